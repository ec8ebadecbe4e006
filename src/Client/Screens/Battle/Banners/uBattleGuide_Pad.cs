using Host;
using static HudLooks;

/// <summary>Shows newcomers to raids how to walk: a few words that go soon, and arrows around the pad until they have used it. They keep
/// away for a while then.</summary>
[Template("uis/kor/battle/guide_virtual_pad")]
public partial class uBattleGuide_Pad : UIBase, ILook
{
    private const float FADE_TIME = 0.15f, REMAIN_TIME = 30, ReadingTime = 3;

    [Set] private CanvasGroup canvasGroup_ = null!, words_ = null!;

    private float fadeTime_, remainTime_, seenFor;

    public uBattleGuide_Pad() => layer_ = eUILayer.layer2;

    public static bool CheckShowGuidePad() =>
        !BossRaidTable.table_.Values.Any(static raid => raid.Index > 0 && raid.DungeonIndex.Any(Qel.Logics.Dungeon.instance.IsCleared));

    public static void OnMovePad()
    {
        if (UIManager.GetUI<uBattleGuide_Pad>(eUIType.battle_GuidePad) is { } guide) guide.remainTime_ = REMAIN_TIME;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        remainTime_ = seenFor = 0;
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all);
        canvasGroup_ = all.AddComponent<CanvasGroup>();
        canvasGroup_.BlocksInput = false;
        foreach (var (icon, x, y) in new[] { ("up", 106, 284), ("back", 10, 188), ("next", 202, 188) })
            Icon(all, icon, icon).At(Alignment.LowerLeft, x, y, 30, 30);
        // Inside the pad, so that they cover nobody.
        var hint = Words(all, "hint", 18, caption: "uBattleGuide_Pad.hint").At(Alignment.LowerLeft, 56, 143, 130, 120);
        words_ = hint.SceneObject.AddComponent<CanvasGroup>();
        return look;
    }

    protected override void OnFrame()
    {
        if (!IsShow) return;
        remainTime_ -= QelTime.DeltaTime;
        fadeTime_ = Math.Clamp(fadeTime_ + (remainTime_ > 0 ? -QelTime.DeltaTime : QelTime.DeltaTime), 0, FADE_TIME);
        canvasGroup_.Alpha = fadeTime_ / FADE_TIME;
        seenFor += QelTime.DeltaTime;
        words_.Alpha = Math.Clamp((ReadingTime - seenFor) / FADE_TIME, 0, 1);
    }
}
