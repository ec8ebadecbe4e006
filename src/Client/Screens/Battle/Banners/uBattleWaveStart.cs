using Host;
using static HudLooks;

/// <summary>Warns that more enemies are coming. Whoever opens it closes it.</summary>
[Template("uis/kor/battle/wavestart")]
public class uBattleWaveStart : BattleBanner, ILook
{
    private const float ArrivalTime = 0.25f;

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
        var look = Banner(out var ribbon, 720, 64, Color.Hex("5A1630") with { A = 0.88f }, Danger, top: 96);
        Words(ribbon, "wave", 32, caption: "uBattleWaveStart.wave");
        ribbon_ = ribbon.Transform;
        return look;
    }
}
