using Host;
using static HudLooks;

/// <summary>Shows newcomers to raids how to walk; it keeps away for a while after they have done so.</summary>
[Template("uis/kor/battle/guide_virtual_pad")]
public class uBattleGuide_Pad : UIBase, ILook
{
    private const float FADE_TIME = 0.15f, REMAIN_TIME = 30;

    [Set] private CanvasGroup canvasGroup_ = null!;

    private float fadeTime_, remainTime_;

    public uBattleGuide_Pad() => layer_ = eUILayer.layer2;

    public static bool CheckShowGuidePad() =>
        !BossRaidTable.table_.Values.Any(static raid => raid.Index > 0 && raid.DungeonIndex.Any(Qel.Logics.Dungeon.instance.IsCleared));

    public static void OnMovePad()
    {
        if (UIManager.GetUI<uBattleGuide_Pad>(eUIType.battle_GuidePad) is { } guide) guide.remainTime_ = REMAIN_TIME;
    }

    public static void OnStopPad() => OnMovePad();

    public override void OnShowUI()
    {
        base.OnShowUI();
        remainTime_ = 0;
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all);
        canvasGroup_ = all.AddComponent<CanvasGroup>();
        canvasGroup_.BlocksInput = false;
        var plate = Plate(all, "pad", "glass").At(Alignment.LowerLeft, 40, 160, 220, 200).SceneObject;
        Icon(plate, "knob", "orb").At(Alignment.MiddleCenter, 0, 24, 48, 48);
        foreach (var (icon, x, y) in new[] { ("up", 0, 1), ("down", 0, -1), ("back", -1, 0), ("next", 1, 0) })
            Icon(plate, icon, icon).At(Alignment.MiddleCenter, x * 46, 24 + y * 46, 30, 30);
        Words(plate, "hint", 17, caption: "uBattleGuide_Pad.hint").At(Alignment.LowerCenter, 0, 8, 200, 46);
        return look;
    }

    protected override void OnFrame()
    {
        if (!IsShow) return;
        remainTime_ -= QelTime.DeltaTime;
        fadeTime_ = Math.Clamp(fadeTime_ + (remainTime_ > 0 ? -QelTime.DeltaTime : QelTime.DeltaTime), 0, FADE_TIME);
        canvasGroup_.Alpha = fadeTime_ / FADE_TIME;
    }
}
