using Host;
using QelNotify.Battle;
using SkillSystem;
using static HudLooks;

/// <summary>Shows and steps how much the heroes do by themselves. The level belongs to the skill system, which also knows where one is
/// demanded.</summary>
public class uBattleAutoButton : QelUIScenelet, ILook
{
    [Set] private SceneObject[] btnAutoSkill_ = [];

    private SkillAutoLevel currentButton_;

    public void OnAutoHeroSkill()
    {
        if (!BattleContents.RefusesInput() && Enabled) SetToggleButton(ToggleAutoSkill.OnToggleAutoSkill());
    }

    public void SetToggleButton(SkillAutoLevel level)
    {
        currentButton_ = level;
        Refresh();
    }

    public void Refresh()
    {
        for (int i = 0; i < btnAutoSkill_.Length; i++) btnAutoSkill_[i].SetActive(i == (int)currentButton_);
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all);
        var button = RoundButton(all, "none", OnAutoHeroSkill).SceneObject;
        btnAutoSkill_ = [Level(SkillAutoLevel.None, Theme.Cream), Level(SkillAutoLevel.Semi, Mana), Level(SkillAutoLevel.Full, Theme.Gold)];
        Refresh();
        return look;

        SceneObject Level(SkillAutoLevel level, Color color)
        {
            var part = Layer(button, level.ToString());
            Icon(part, "icon", "auto", 11).Color = color;
            Footnote(part, color, caption: $"{nameof(uBattleAutoButton)}.{level}");
            return part;
        }
    }

    protected override void OnCreated() => Listen<SetAutoSkill>(message => SetToggleButton(message.SkillAutoType));

    protected override void OnEnabled()
    {
        if (BattleSystem.BattleGame.Instance is { SkillSystem: { } skills }) SetToggleButton(skills.AutoLevel);
    }
}
