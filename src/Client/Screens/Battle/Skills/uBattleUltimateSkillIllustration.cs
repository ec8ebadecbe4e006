using System.Collections;
using System.Numerics;
using DesignConfig;
using Host;
using static DesignConfig.BattleSkillConfig.UltimateSkillIllustrationProperties;
using static HudLooks;

/// <summary>The band behind what a hero calls out with an ultimate. Where no cut-in shows him, it holds his
/// portrait.</summary>
[Template("uis/kor/battle/ultimateskillillustration")]
public partial class uBattleUltimateSkillIllustration : QelScenelet, ILook
{
    // The band, which ends before the hero in a cut-in.
    private const float BandWidth = 900, InCutIn = 780, BandHeight = 124;

    [Set] private UIRect bgObject_ = null!, band_ = null!, imageObject_ = null!;
    [Set] private Image image_ = null!;
    [Set] private CanvasGroup canvasGroup_ = null!;

    private readonly HudEffect showEffect_ = new(GlintManager.eEffectTag.BattleUltimateIllustEffect, orderOverHud: -1);

    public bool IsShown => bgObject_.SceneObject.ActiveSelf && canvasGroup_.Alpha >= 1;

    private static BattleSkillConfig.UltimateSkillIllustrationProperties Config =>
        BattleSkillConfig.Config.ultimateSkillIllustrationProperties;

    public void Show(long heroId)
    {
        Clear();
        if (Qel.Logics.Hero.instance.GetHero(heroId)?.SkinTable is not { } skin)
        {
            QelDebug.LogError($"uBattleUltimateSkillIllustration.Show() - not exist hero! [ heroId : {heroId} ]");
            return;
        }
        bool inCutIn = SkillSystem.SkillSystem.ShowsCutScenes;
        band_.At(Alignment.LowerLeft, 0, 0, inCutIn ? InCutIn : BandWidth, BandHeight);
        if (!inCutIn) PlaceFigure(skin.Icon);
        StartTask(Direct(Config.ultimateIllustrationMoveType_));
    }

    public void Clear()
    {
        StopAllTasks();
        showEffect_.Hide();
        bgObject_.Show(false);
        canvasGroup_.Alpha = 1;
        bgObject_.AnchoredPosition = Vector2.Zero;
        imageObject_.AnchoredPosition = Vector2.Zero;
        image_.Color = Color.White;
        SetIllustrationEnable(false);
    }

    public void SetIllustrationEnable(bool isEnable) => image_.Enabled = isEnable;

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(2).Height(2);
        canvasGroup_ = all.AddComponent<CanvasGroup>();
        bgObject_ = Layer(all, nameof(bgObject_)).Rect;
        band_ = Ribbon(bgObject_.SceneObject, "bgImage_", Color.Hex("4A1650") with { A = 0.94f }, Theme.Gold, fromLeft: true)
            .At(Alignment.LowerLeft, 0, 0, BandWidth, BandHeight)
            .Rect;
        var window = Node(all, "window").At(Alignment.LowerLeft, 0, 0, BandWidth, BandHeight);
        window.AddComponent<RectMask>();
        imageObject_ = Layer(window, nameof(imageObject_)).Rect;
        image_ = Icon(imageObject_.SceneObject, nameof(image_)).At(Alignment.LowerLeft, 0, 0, 512, 512);
        image_.Rect.Pivot = new(0.5f, 0);
        return look;
    }

    protected override void OnDisabled() => Clear();

    private void PlaceFigure(int icon)
    {
        image_.ShowPicture(HudPictures.Figure(icon));
        image_.SetNativeSize();
        // All figures are framed alike, so the usual layout suits each.
        image_.Rect.AnchoredPosition = new(Config.defaultPosX_ + Config.imagePosX_, Config.defualtPosY_ + Config.imagePosY_);
        image_.Transform.LocalScale = new(Config.defaultScale_ * Config.imageScale_);
        showEffect_.Play(image_.Transform);
    }

    private IEnumerator Direct(MoveType type)
    {
        var config = Config;
        float fade = config.ultimateIllustrationFadeTime_,
            gap = config.ultimateIllustrationGapTime_,
            whole = config.ultimateIllustrationWaitTime_;
        float width = image_.Rect.Width;
        StartTask(Fade(0, 1, ShowFigure));
        if (type == MoveType.FixedLocation) yield return new WaitSeconds(whole - fade);
        else
        {
            float from = type == MoveType.RightInLeftOut ? UIManager.ScreenWidth : -(width + image_.Rect.AnchoredPosition.X);
            imageObject_.AnchoredPosition = new(from, 0);
            if (type == MoveType.TimeDiffrence)
            {
                bgObject_.Show(true);
                StartTask(Slide(bgObject_, -BandWidth, 0));
                yield return new WaitSeconds(gap);
            }
            yield return Slide(imageObject_, from, 0);
            yield return new WaitSeconds(whole - (config.ultimateIllustrationMoveTime_ + gap));
        }
        if (type == MoveType.LeftInLeftOut) StartTask(Slide(imageObject_, 0, -width));
        yield return Fade(1, 0, alpha => canvasGroup_.Alpha = alpha);
        Clear();

        void ShowFigure(float alpha) => image_.Color = Color.White with { A = alpha };
    }

    private static IEnumerator Fade(float from, float to, Action<float> show) =>
        During(Config.ultimateIllustrationFadeTime_, t => show(Ease.Evaluate(Config.ultimateIllustrationFadeTween_, from, to, t)));

    private static IEnumerator Slide(UIRect part, float from, float to) =>
        During(
            Config.ultimateIllustrationMoveTime_,
            t => part.AnchoredPosition = new(Ease.Evaluate(Config.ultimateIllustrationMoveTween_, from, to, t), 0)
        );
}
