using System.Collections;
using Host;
using static HudLooks;

/// <summary>Face, name and title of a boss that enters.</summary>
[Template("uis/kor/battle/boss_start")]
public partial class uBattleBossStart : BattleBanner, ILook
{
    /// <summary>As long as his entrance: the fight begins behind it.</summary>
    private const float ShowTime = 2.5f;

    private const float ArrivalTime = 0.5f, Slide = 260, FirstSize = 2.2f, FaceSize = 580, Aside = -190, Standing = 370, Coming = 420;

    /// <summary>His land shines through the band.</summary>
    private static readonly Color blood = new(0.92f, 0.2f, 0.3f, 0.3f);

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
        Looks.Show(face_, IconAtlases.Looming(boss.skin));
        string place = DungeonTable.table_.FindData(Qel.Logics.Dungeon.instance.BattleDungeonIndex)?.DungeonResources ?? "meadow_green";
        Looks.ShowPlace(land_, place, view: Looks.LargeView);
        land_.Color = blood;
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
        var look = Banner(out var ribbon, 1900, 146, Color.Hex("5A0E22") with { A = 0.95f }, Theme.Gold, top: 574);
        // The field is dimmed meanwhile.
        var dusk = Layer(look.Element, "dusk", margin: -400).AddComponent<Image>();
        (dusk.Color, dusk.RaycastTarget) = (Theme.Ink with { A = 0.46f }, false);
        dusk.Transform.SetAsFirstSibling();
        land_ = new SceneObject(nameof(land_), ribbon, ui: true).AddComponent<CoverImage>();
        land_.Fill(ribbon, 0, 2, 0, 2);
        land_.RaycastTarget = false;
        Stripe(ribbon, "edge", Theme.Gold).Band(ribbon, -3, 5);
        bossTitle_ = Words(ribbon, nameof(bossTitle_), 28, Theme.Gold).At(Alignment.UpperCenter, Aside, 10, 760, 38);
        bossName_ = Words(ribbon, nameof(bossName_), 84, Theme.Cream).At(Alignment.LowerCenter, Aside, 6, 760, 98);
        Looks.Edge(bossName_, 5);
        // He stands before the band, from head to foot.
        var rage = Icon(ribbon, "rage").At(Alignment.LowerCenter, Standing, -240, 1000, 1000);
        (rage.Sprite, rage.Color, rage.Additive) = ("particle/glow", Color.Hex("FF5A3C") with { A = 0.45f }, 1);
        face_ = Icon(ribbon, nameof(face_)).At(Alignment.LowerCenter, Standing, -24, FaceSize, FaceSize);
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
            X = Ease.Evaluate(EaseType.OutQuart, Aside - Slide, Aside, t),
        };
        face_.Rect.AnchoredPosition = face_.Rect.AnchoredPosition with
        {
            X = Ease.Evaluate(EaseType.OutQuart, Standing + Coming, Standing, t),
        };
        bossName_.Transform.LocalScale = new(Ease.Evaluate(EaseType.OutQuart, FirstSize, 1, t));
    }

    private IEnumerator CloseLater()
    {
        yield return new WaitSeconds(ShowTime);
        OnClose();
    }
}
