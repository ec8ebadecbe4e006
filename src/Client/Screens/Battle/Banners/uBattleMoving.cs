using Host;
using static HudLooks;

/// <summary>Stands there while the party walks on to the next round, once the stage's title has gone.</summary>
[Template("uis/kor/battle/battlemoving")]
public partial class uBattleMoving : BattleBanner, ILook
{
    private const float PerSecond = 5, Spoken = 1.1f;

    // What somebody says on the way, in turns.
    private const int FirstRemark = 60198500, Remarks = 8;

    private static int said;

    public override void OnShowUI()
    {
        canvasGroup_.Alpha = 0;
        DoActivate(true);
        Remark();
    }

    private static void Remark()
    {
        if (BattleHeroManager.instance is not { AliveObjects: { Count: > 0 } party }) return;
        if (BattleOverlays.Take<uBattleSkillDesc>() is not { } bubble) return;
        int turn = said++;
        // The nearest to the eye, whose words are below the ribbon.
        party.Sort(static (a, b) => HeadOf(a).CompareTo(HeadOf(b)));
        bubble.ShowWords(party[turn % Math.Min(2, party.Count)], (FirstRemark + turn % Remarks).zorSystemString(), Spoken);
    }

    private static float HeadOf(ZORBattleObject hero) => BattleOverlays.PlaceOf(BattleOverlays.Above(hero), hero)?.Y ?? 0;

    Box ILook.Look()
    {
        var look = Banner(out var ribbon, "herald", 400, top: 78);
        Words(ribbon, "moving", 24, caption: "uBattleMoving.moving").At(Alignment.UpperCenter, -16, 26, 190, 38);
        Icon(ribbon, "arrows", "fast").At(Alignment.UpperCenter, 92, 29, 32, 32).Color = Theme.Gold;
        return look;
    }

    protected override void OnFrame()
    {
        if (!IsShow || UIManager.GetUI(eUIType.battle_Start) is { IsShow: true }) return;
        canvasGroup_.Alpha = MathF.Min(1, canvasGroup_.Alpha + QelTime.DeltaTime * PerSecond);
    }
}
