using Host;
using static HudLooks;

/// <summary>Warns that more enemies are coming. Whoever opens it closes it.</summary>
[Template("uis/kor/battle/wavestart")]
public partial class uBattleWaveStart : BattleBanner, ILook
{
    private const float ArrivalTime = 0.25f, Slant = 2.5f;

    [Set] private Transform ribbon_ = null!;

    public override void OnShowUI()
    {
        base.OnShowUI();
        StartTask(
            During(ArrivalTime, t => (canvasGroup_.Alpha, ribbon_.LocalScale) = (t, new(Ease.Evaluate(EaseType.OutCubic, 1.5f, 1, t))))
        );
    }

    Box ILook.Look()
    {
        var look = Banner(out var ribbon, 1000, 84, Color.Hex("A3203A"), Color.Hex("FFB45C"), top: 92);
        var words = Words(ribbon, "wave", 50, caption: "uBattleWaveStart.wave");
        words.Style = LetterStyle.BoldItalic;
        Looks.Edge(words, 4);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Icon(ribbon, "horn", "skull").At(Alignment.MiddleCenter, side * 290, 0, 54, 54);
        (ribbon_, ribbon.Transform.LocalAngles) = (ribbon.Transform, new(0, 0, Slant));
        return look;
    }
}
