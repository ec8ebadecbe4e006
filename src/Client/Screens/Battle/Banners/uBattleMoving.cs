using Host;
using static HudLooks;

/// <summary>Pulses while the party walks on to the next round, once the stage's title has gone.</summary>
[Template("uis/kor/battle/battlemoving")]
public partial class uBattleMoving : BattleBanner, ILook
{
    [Set] private int secondPerCount_ = 2;

    private float phase;

    public override void OnShowUI()
    {
        (phase, canvasGroup_.Alpha) = (0, 0);
        DoActivate(true);
    }

    Box ILook.Look()
    {
        var look = Banner(out var ribbon, 560, 56, Night, Theme.Gold, top: 70);
        Words(ribbon, "moving", 26, caption: "uBattleMoving.moving").At(Alignment.MiddleCenter, -30, 0, 220, 40);
        Icon(ribbon, "arrows", "fast").At(Alignment.MiddleCenter, 100, 0, 36, 36).Color = Theme.Gold;
        return look;
    }

    protected override void OnFrame()
    {
        if (!IsShow || UIManager.GetUI(eUIType.battle_Start) is { IsShow: true }) return;
        canvasGroup_.Alpha = 1 - MathF.Abs((phase = (phase + QelTime.DeltaTime * secondPerCount_) % 2) - 1);
    }
}
