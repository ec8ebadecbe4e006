using System.Collections;
using DesignConfig;
using Host;
using static DesignConfig.BattleSkillConfig.ActiveSkillIllustrationProperties;
using static HudLooks;

/// <summary>Who does what to whom: a fighter's face, the sign and the name of his skill, and those for whom it is meant. Blue from the left
/// for a hero, red from the right for a foe.</summary>
[Template("uis/kor/battle/activeskillillustration")]
public class uBattleActiveSkillIllustration : QelUIScenelet, ILook
{
    private const float Height = 56, skillNameBgPosX = 156, SignSize = 44, SignRoom = 52, NameSize = 27, NameWidth = 240;

    // The faces behind the name: for whom the skill is meant.
    private const float FaceSize = 52, FromName = 12, ArrowSize = 30;

    // The ground's width by that of the words: it fades towards its end, behind the last word.
    private const float Ground = 1.4f;

    // How far away the strip appears: no further than the buttons beside it.
    private const float ComesFrom = 14;

    // Seconds for which a skill's effect is seen longer than its sign.
    private const float AfterEffect = 0.4f;

    private static readonly Color foesGround = Color.Hex("5A1420") with { A = 0.86f }, foesLines = Color.Hex("FF5A4A");

    [Set] private UIRect activeContetns_ = null!, bg_ = null!, skillNameBg_ = null!;
    [Set] private Image image_ = null!, sign_ = null!, arrow_ = null!;
    [Set] private QelText skillName_ = null!;
    [Set] private CanvasGroup group_ = null!;
    [Set] private TargetFaces meant_ = null!;

    private bool isFoe, isPlain;
    private ZORBattleObject? caster;
    private readonly List<ZORBattleObject> struck = [];

    public bool IsShown => activeContetns_.SceneObject.ActiveSelf;
    private bool IsUnderWay => caster is { Leads: true };

    /// <summary>How large the skill's icon is on the screen.</summary>
    internal static float SignShown => SignSize * Config.imageScale_;

    private static BattleSkillConfig.ActiveSkillIllustrationProperties Config => BattleSkillConfig.Config.activeSkillIllustrationProperties;

    /// <param name="user">With whom it goes when he falls.</param>
    public void Show(int icon, SkillTable skill, ZORBattleObject user)
    {
        bool follows = IsShown;
        Fill(icon, skill, user, skill.SkillName > 0 ? skill.SkillName.zorLevelString() : "", isBlow: false);
        StartTask(Direct(follows));
    }

    /// <summary>A plain blow: it is there at once, and stays until it is hidden.</summary>
    public void ShowBlow(int icon, SkillTable blow, ZORBattleObject by, ZORBattleObject? prey)
    {
        struck.Clear();
        if (prey != null) struck.Add(prey);
        Fill(icon, blow, by, BlowNames.Of(by).zorSystemString(), isBlow: true);
        float size = Config.imageScale_;
        (group_.Alpha, activeContetns_.LocalScale) = (1, new(isFoe ? -size : size, size, 1));
        activeContetns_.AnchoredPosition = bg_.AnchoredPosition = image_.Rect.AnchoredPosition = default;
        skillNameBg_.AnchoredPosition = new(skillNameBgPosX, 0);
        SetEnable(true);
    }

    private void Fill(int icon, SkillTable skill, ZORBattleObject user, string name, bool isBlow)
    {
        Hide();
        (caster, isPlain) = (user, isBlow);
        if (!isFoe && user.IsTeam(BattleSystem.BattleActor.Team.Enemy)) TurnRound();
        image_.ShowPicture(HudPictures.Strip(icon));
        QelIcon?.At(skill.SkillIconFolder).Get(skill.Picture(), sign_);
        skillName_.text = name;
        meant_.Clear();
        ShowMeant();
    }

    public void Hide()
    {
        StopAllTasks();
        SetEnable(false);
        caster = null;
    }

    public void SetEnable(bool isEnable)
    {
        activeContetns_.Show(isEnable);
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(2).Height(2);
        var contents = Node(all, nameof(activeContetns_));
        (activeContetns_, group_) = (FromLeft(contents.Rect, Height), contents.AddComponent<CanvasGroup>());
        bg_ = FromLeft(Ribbon(contents, nameof(bg_), Color.Hex("16305E") with { A = 0.86f }, Mana, fromLeft: true).Rect, Height);
        image_ = Icon(contents, nameof(image_));
        FromLeft(image_.Rect, 3 * Height);
        skillNameBg_ = FromLeft(Node(contents, nameof(skillNameBg_)).Rect, SignRoom + NameWidth);
        sign_ = Icon(skillNameBg_.SceneObject, nameof(sign_)).At(Alignment.MiddleLeft, 0, 0, SignSize, SignSize);
        skillName_ = Words(skillNameBg_.SceneObject, nameof(skillName_), NameSize, at: Alignment.MiddleLeft);
        skillName_.Rect.At(Alignment.MiddleLeft, SignRoom, 0, NameWidth, Height);
        arrow_ = Icon(skillNameBg_.SceneObject, nameof(arrow_), "next").At(Alignment.MiddleLeft, 0, 0, ArrowSize, ArrowSize);
        meant_ = TargetFaces.Design(skillNameBg_.SceneObject, FaceSize, NameSize).At(Alignment.MiddleLeft, 0, 0, 0, 0);
        return look;

        static UIRect FromLeft(UIRect part, float width)
        {
            part.At(Alignment.MiddleLeft, 0, 0, width, Height).Pivot = new(0, 0.5f);
            return part;
        }
    }

    protected override void OnFrame()
    {
        if (caster is { IsDead: true }) Hide();
        else if (IsShown) ShowMeant();
    }

    private void ShowMeant()
    {
        float from = SignRoom + MathF.Min(skillName_.PreferredWidth, NameWidth) + FromName;
        if (!meant_.Show(isPlain ? struck : caster != null ? caster.MeantFor : null, new(from + ArrowSize + FromName, 0)))
            return;
        arrow_.Enabled = meant_.Width > 0;
        arrow_.At(Alignment.MiddleLeft, from, 0, ArrowSize, ArrowSize);
        activeContetns_.SizeDelta = new(skillNameBgPosX + from + ArrowSize + FromName + meant_.Width, Height);
        bg_.SizeDelta = activeContetns_.SizeDelta with { X = activeContetns_.SizeDelta.X * Ground };
    }

    // All is mirrored but the letters and the sign.
    private void TurnRound()
    {
        isFoe = true;
        foreach (var stripe in bg_.SceneObject.GetComponentsInChildren<Image>(includeInactive: true))
            stripe.Color = stripe.Rect == bg_ ? foesGround : foesLines;
        skillName_.Rect.LocalScale = sign_.Rect.LocalScale = new(-1, 1, 1);
        skillName_.Alignment = Alignment.MiddleRight;
        meant_.TurnRound();
    }

    // What takes the place of another skill doesn't slide in.
    private IEnumerator Direct(bool follows)
    {
        var config = Config;
        float stay = config.activeIllustrationPlayTime_ - config.activeIllustrationFadeTime_;
        bool inTurn = config.activeIllustrationMoveType_ == MoveType.TimeDiffrence;
        (group_.Alpha, activeContetns_.LocalScale) = (1, new(isFoe ? -config.imageScale_ : config.imageScale_, config.imageScale_, 1));
        bool slides = !follows && config.activeIllustrationMoveType_ == MoveType.LeftIn;
        activeContetns_.AnchoredPosition = new(!slides ? 0 : isFoe ? ComesFrom : -ComesFrom, 0);
        bg_.AnchoredPosition = image_.Rect.AnchoredPosition = new(inTurn ? -activeContetns_.Width : 0, 0);
        skillNameBg_.AnchoredPosition = new(inTurn ? -activeContetns_.Width : skillNameBgPosX, 0);
        SetEnable(true);
        StartTask(inTurn ? ComeInTurn() : Slide(activeContetns_, 0, MathF.Min(config.activeIllustraionMoveTime_, stay), EaseType.OutQuart));
        yield return new WaitSeconds(stay);
        if (IsUnderWay)
        {
            while (IsUnderWay) yield return null;
            yield return new WaitSeconds(AfterEffect);
        }
        yield return During(config.activeIllustrationFadeTime_, t => group_.Alpha = Ease.Evaluate(EaseType.OutQuart, 1, 0, t));
        Hide();
    }

    private IEnumerator ComeInTurn()
    {
        StartTask(Slide(image_.Rect, 0, Config.activeIllustrationImageMoveTime_, EaseType.OutQuart));
        yield return new WaitSeconds(Config.activeIllustrationStartGapTime_);
        StartTask(Slide(bg_, 0, Config.activeIllustrationBgMoveTime_, EaseType.OutQuart));
        yield return new WaitSeconds(Config.activeIllustrationStartGapTime_);
        yield return Slide(skillNameBg_, skillNameBgPosX, Config.activeIllustrationTextMoveTime_, EaseType.InQuart);
    }

    private static IEnumerator Slide(UIRect part, float to, float seconds, EaseType ease) =>
        During(seconds, t => part.AnchoredPosition = new(Ease.Evaluate(ease, part.AnchoredPosition.X, to, t), 0));
}
