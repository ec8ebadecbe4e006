using Host;
using static HudLooks;

/// <summary>Shows newcomers to raids how to walk: a few words that go soon, and the pad with its arrows until they have used it. They keep
/// away for a while then.</summary>
[Template("uis/kor/battle/guide_virtual_pad"), Window(eUIType.battle_GuidePad)]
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
        // The pad as it is when a thumb lies on it.
        Disc("pad", 121, 221, 136).Color = new(1, 1, 1, 0.85f);
        Disc("stick", 121, 221, 58);
        foreach (var (icon, x, y) in new[] { ("up", 121, 270), ("back", 72, 221), ("next", 170, 221), ("down", 121, 172) })
            Icon(all, icon, icon).At(Alignment.LowerLeft, x - 15, y - 15, 30, 30).Color = Theme.Gold;
        var hint = Plate(all, "words", "pill").At(Alignment.LowerLeft, 12, 302, 236, 40).SceneObject;
        Words(hint, "hint", 18, caption: "uBattleGuide_Pad.hint").Rect.Fill(10);
        words_ = hint.AddComponent<CanvasGroup>();
        return look;

        Image Disc(string name, float x, float y, float size)
        {
            var disc = Plate(all, name, "round").At(Alignment.LowerLeft, x - size / 2, y - size / 2, size, size);
            disc.Type = ImageType.Simple;
            return disc;
        }
    }

    protected override void OnFrame()
    {
        if (!IsShow) return;
        remainTime_ -= QelTime.DeltaTime;
        fadeTime_ = Math.Clamp(fadeTime_ + (remainTime_ > 0 ? -QelTime.DeltaTime : QelTime.DeltaTime), 0, FADE_TIME);
        // Whoever presents himself has his words there.
        bool isCovered = CutsceneCameraActorController.instance is { BattleObject: not null };
        canvasGroup_.Alpha = isCovered ? 0 : fadeTime_ / FADE_TIME;
        seenFor += QelTime.DeltaTime;
        words_.Alpha = Math.Clamp((ReadingTime - seenFor) / FADE_TIME, 0, 1);
    }
}
