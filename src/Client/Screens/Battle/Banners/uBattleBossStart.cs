using System.Collections;
using Host;
using static HudLooks;

/// <summary>Face, name and title of a boss that enters.</summary>
[Template("uis/kor/battle/boss_start"), Window(eUIType.battle_BossStart)]
public partial class uBattleBossStart : BattleBanner, ILook
{
    /// <summary>Seconds; as long as the boss's entrance, behind which the fight begins.</summary>
    private const float ShowTime = 2.5f;

    private const float ArrivalTime = 0.5f, Slide = 260, FirstSize = 2.2f, FaceSize = 580, Coming = 420;

    // The window into the boss's land, out of which he steps onto the ribbon.
    private const float Wide = 700, High = 372, FromTop = 92, Frame = 15, RibbonWidth = 900, RibbonTop = 440, OnRibbon = 104;

    [Set] private QelText bossName_ = null!, bossTitle_ = null!;
    [Set] private Image face_ = null!, land_ = null!;
    [Set] private Transform fx_TopLeft_ = null!, fx_BottomRight_ = null!;

    public class Param
    {
        public string bossName = "", bossTitle = "";
        public int skin;
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        if (param is not Param boss) yield break;
        SetName(boss.bossName);
        SetTitle(boss.bossTitle);
        Looks.Show(face_, PictureKinds.LoomingBoss.Of(boss.skin));
        Looks.ShowPlace(land_, Land, Looks.Undimmed, PictureKinds.LandmarkAtRight);
    }

    private static string Land =>
        DungeonTable.table_.FindData(Qel.Logics.Dungeon.instance.BattleDungeonIndex)?.DungeonResources ?? "meadow_green";

    /// <summary>Paints the pictures of a boss's entrance, which would falter else.</summary>
    public static void PaintAhead(int skin)
    {
        Sprites.Awaited.Add((PictureKinds.LoomingBoss.Of(skin).Name, FaceSize));
        Sprites.Awaited.Add((PictureKinds.LandmarkAtRight.Of(Land).Name, High));
        foreach (string panel in (string[])["popup", "herald-foe"]) Sprites.Awaited.Add(("panel/" + panel, 0));
    }

    public void SetName(string bossName) => bossName_.text = bossName;
    public void SetTitle(string bossTitle) => bossTitle_.text = bossTitle;
    public void OnClose() => UIManager.CloseUI(this);

    public override void OnShowUI()
    {
        if (UIManager.GetUI(eUIType.battle_mainUI) is { } hud) SortingOrder = hud.SortingOrder;
        DoActivate(true);
        GlintManager.GetGlintOnSortingOrder(
            true,
            GlintManager.eEffectTag.BossStartEffect1,
            SortingOrder + 1,
            fx_TopLeft_,
            out _,
            reuse: true
        );
        GlintManager.GetGlintOnSortingOrder(
            true,
            GlintManager.eEffectTag.BossStartEffect2,
            SortingOrder + 1,
            fx_BottomRight_,
            out _,
            reuse: true
        );
        QelUISoundPlayer.PlaySound(eUISound.BossAppear, false);
        StopAllTasks();
        StartTask(During(ArrivalTime, Arrive));
        StartTask(CloseLater());
    }

    Box ILook.Look()
    {
        var look = Banner(out var ribbon, "herald-foe", RibbonWidth, RibbonTop);
        // The field is dimmed meanwhile.
        var dusk = Layer(look.Element, "dusk", margin: -400).AddComponent<Image>();
        (dusk.Color, dusk.RaycastTarget) = (Theme.Ink with { A = 0.5f }, false);
        var window = Plate(look.Element, "window", "popup").At(Alignment.UpperCenter, 0, FromTop, Wide, High).SceneObject;
        window.Transform.SetAsFirstSibling();
        dusk.Transform.SetAsFirstSibling();
        land_ = new SceneObject(nameof(land_), window, ui: true).AddComponent<CoverImage>();
        land_.Rect.Fill(Frame);
        land_.RaycastTarget = false;
        var rage = Icon(window, "rage").At(Alignment.MiddleCenter, 0, 0, Wide, High);
        (rage.Sprite, rage.Color, rage.Additive) = ("particle/glow", Color.Hex("FF6A3C") with { A = 0.4f }, 1);
        rage.PreserveAspect = false;
        face_ = Icon(ribbon, nameof(face_)).At(Alignment.UpperCenter, 0, OnRibbon - FaceSize, FaceSize, FaceSize);
        bossTitle_ = Words(ribbon, nameof(bossTitle_), 28, Color.Hex("FFE9A8")).At(Alignment.UpperCenter, 0, 58, 560, 34);
        bossName_ = Words(ribbon, nameof(bossName_), 62, Theme.Cream).At(Alignment.UpperCenter, 0, 84, 580, 72);
        Looks.Edge(bossName_, 5);
        fx_TopLeft_ = Node(ribbon, nameof(fx_TopLeft_)).At(Alignment.UpperLeft, 200, -50, 100, 100).Transform;
        fx_BottomRight_ = Node(ribbon, nameof(fx_BottomRight_)).At(Alignment.LowerRight, 200, -50, 100, 100).Transform;
        return look;
    }

    // The title comes from one side and he from the other, and the name out of the picture.
    private void Arrive(float t)
    {
        canvasGroup_.Alpha = t;
        bossTitle_.Rect.AnchoredPosition = bossTitle_.Rect.AnchoredPosition with
        {
            X = Ease.Evaluate(EaseType.OutQuart, -Slide, 0, t),
        };
        face_.Rect.AnchoredPosition = face_.Rect.AnchoredPosition with
        {
            X = Ease.Evaluate(EaseType.OutQuart, Coming, 0, t),
        };
        bossName_.Transform.LocalScale = new(Ease.Evaluate(EaseType.OutQuart, FirstSize, 1, t));
    }

    private IEnumerator CloseLater()
    {
        yield return new WaitSeconds(ShowTime);
        OnClose();
    }
}
