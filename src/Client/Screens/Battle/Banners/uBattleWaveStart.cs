using Host;
using static HudLooks;

/// <summary>Warns that more enemies are coming. Whoever opens it closes it.</summary>
[Template("uis/kor/battle/wavestart"), Window(eUIType.battle_WaveStart)]
public partial class uBattleWaveStart : BattleBanner, ILook
{
    private const float ArrivalTime = 0.25f;

    [Set] private Transform ribbon_ = null!;

    public override void OnShowUI()
    {
        base.OnShowUI();
        ShowFoes(DungeonTable.table_.FindData(Qel.Logics.Dungeon.instance.BattleDungeonIndex));
        StartTask(
            During(ArrivalTime, t => (canvasGroup_.Alpha, ribbon_.LocalScale) = (t, new(Ease.Evaluate(EaseType.OutCubic, 1.5f, 1, t))))
        );
    }

    Box ILook.Look()
    {
        var look = Banner(out var ribbon, "herald-foe", 680, top: 100);
        Looks.Edge(Words(ribbon, "wave", 44, caption: "uBattleWaveStart.wave").At(Alignment.UpperCenter, 0, 42, 320, 64), 4);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Icon(ribbon, "skull", "skull").At(Alignment.UpperCenter, side * 182, 55, 40, 40);
        ribbon_ = ribbon.Transform;
        return look;
    }
}
