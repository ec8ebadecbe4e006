using Host;
using Qel.Helpers;
using static HudLooks;

/// <summary>Switches between the normal and the fast speed of a battle.</summary>
public class uBattleSpeedButton : Component, ILook
{
    [Set] private ToggleBG toggleBG_ = null!;

    private bool isInit;

    public bool IsOffered => toggleBG_.SceneObject.ActiveSelf;

    public void Init(bool isForce)
    {
        if (isInit && !isForce) return;
        isInit = true;
        UpdateType(BattleHelper.SpeedSystem);
    }

    public void UpdateType(BattleHelper.SpeedState state)
    {
        toggleBG_.Show(state != BattleHelper.SpeedState.Hide);
        toggleBG_.OnToggle(state == BattleHelper.SpeedState.Enable && BattleHelper.IsBattleSpeedFast());
    }

    public void OnSpeedToggle()
    {
        if (!Enabled) return;
        bool fast = !BattleHelper.IsBattleSpeedFast();
        toggleBG_.OnToggle(fast);
        BattleHelper.SetBattleSpeed(fast, isSave: true);
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all);
        var button = RoundButton(all, "none", OnSpeedToggle).SceneObject;
        toggleBG_ = button.AddComponent<ToggleBG>();
        (toggleBG_.toggleObjArray_, toggleBG_.toggleOffObjArray_) = ([Speed("Fast", Theme.Gold).Hidden()], [Speed("Normal", Theme.Cream)]);
        return look;

        SceneObject Speed(string name, Color color)
        {
            var part = Layer(button, name);
            Icon(part, "icon", "fast", 11).Color = color;
            Footnote(part, color, caption: $"{nameof(uBattleSpeedButton)}.{name}");
            return part;
        }
    }

    protected override void OnEnabled() => Init(isForce: false);
}
