using Host;
using Qel.Shared;
using QelNotify.Battle;
using static BattleSystem.BattleActor;
using static Host.Alignment;
using static HudLooks;

/// <summary>The bar above a unit, with its conditions, and thin bars for a skill being cast and for what holds the unit.</summary>
[Template("uis/kor/battle/hpbar_new")]
public partial class uHPBar : uBaseHPBar, ILook
{
    private const int MAX_CCICON_COUNT = 8;
    private const float OthersScale = 0.55f;

    [Set] private Image battleTypeImg_ = null!;
    [Set] private UIProgressbar progressDotBar_ = null!, progressHealBar_ = null!, progressCastingBar_ = null!, progressCCTimeBar_ = null!;
    [Set] private UIRect tail_ = null!;
    [Set] private CanvasGroup group_ = null!;
    [Set] private SceneObject bossMark_ = null!, lengths_ = null!, conditions_ = null!;

    private readonly ProgressAni CCTimeAni_ = new();
    private Refill refill = new();
    private float length = 1, dot;

    // What the bar has shown last.
    private int health;

    private bool showsConditions;
    private readonly Qel.Flags.Battle.CrowdControl crowdControlFlag_ = new();

    /// <summary>The name of a condition, which stands on the bar for a moment.</summary>
    internal uBattleEnchantDesc? Word { get; set; }

    /// <summary>What the unit says; meanwhile its conditions have only their icons.</summary>
    internal uBattleSkillDesc? Speech { get; set; }

    /// <summary>The icon of the skill that the unit has begun, over all else.</summary>
    internal uSkillSign? Sign { get; private set; }

    public long HeroId => anchoredObject_ == null ? 0 : anchoredObject_.HeroId;

    public static uHPBar? Take() => BattleOverlays.Take<uHPBar>();

    public void Init(ZORBattleObject anchoredObject)
    {
        Anchor(anchoredObject, length = 1);
        health = anchoredObject.HP;
        refill.Stop();
        (shift, wanted, givesWay, group_.Alpha) = (default, default, false, 1);
        (number, hasTwin) = (0, false);
        twin_.SetActive(false);
        dot = progressDotBar_.Value = progressHealBar_.Value = 0;
        battleTypeImg_.Sprite = CommonSprites.GetCardBattleType(anchoredObject.BattleType);
        CCTimeAni_.Init(progressCCTimeBar_);
        HideTimers();
        ListenNoMore();
        Listen<HPBarShowEvent>(message => ShowHP(message.show));
        Listen<SkillAffectNotify>(OnSkillAffectNotify);
        Listen<SkillCasting>(OnSkillCasting);
        Listen<CrowdControl>(OnCrowdControl);
        Listen<CrowdControlTime>(OnCrowdControlTime);
    }

    public void Release()
    {
        ListenNoMore();
        Anchor(null, 1);
    }

    public void ShowHP(bool s)
    {
        if (anchoredObject_ == null || !anchoredObject_.SceneObject.ActiveInHierarchy) return;
        this.Show(s);
        if (s) Place();
    }

    public override void SetHPProgressBar(float value)
    {
        int now = anchoredObject_ != null ? anchoredObject_.HP : 0, healed = now - health;
        health = now;
        if (value == length) return;
        float gain = value - length;
        length = value;
        // It also grows when a shield or a poison ends.
        if (gain > 0 && healed > 0 && IsActiveAndEnabled) Fill(progressHPBar_.Value);
        else if (refill.Runs)
        {
            refill.Lose(-gain);
            damageAni_.SetValue(MathF.Max(0, value));
        }
        else
        {
            refill.Stop();
            Move(value, isLost: healed < 0);
            ShowDanger();
        }
    }

    /// <summary>What has been healed is seen together with its number, even if he has lost as much since.</summary>
    internal void ShowHealed(float share)
    {
        if (!IsActiveAndEnabled) return;
        Fill(progressHPBar_.Value);
        progressHPBar_.Value = refill.Show(share, length);
    }

    private void Fill(float from)
    {
        EndFlash();
        progressDamageBar_.SetProgressColor(Healed);
        refill.Begin(from, length);
        damageAni_.SetValue(length);
    }

    /// <summary>Heroes of other parties have blue bars, and small ones: up to ten of them stand beside the player's.</summary>
    public void SetHPImage()
    {
        if (anchoredObject_ is not { BattleActor: { } actor }) return;
        bool isOther = actor.IsOfOtherParty;
        progressHPBar_.SetProgressColor(isOther ? Mana : actor.IsTeam(Team.Hero) ? Health : Danger);
        ShowDanger();
        battleTypeImg_.Show(!isOther);
        // In the crowd of a raid they would be specks in the air.
        showsConditions = !isOther || !BattleSystem.BattleMode.IsRaid;
        conditions_.SetActive(showsConditions);
        Transform.LocalScale = new(isOther && !BattleSystem.BattleMode.IsDuel ? OthersScale : 1);
    }

    public void SetBossMark(bool isBoss) => bossMark_.SetActive(isBoss);
    public void SetHealProgressBar(float value) => progressHealBar_.Value = value;
    public void SetDotDamageProgressBar(float value) => (dot, progressDotBar_.Value) = (value, refill.Runs ? 0 : value);

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(104).Height(16);
        var groove = Node(all, "groove").At(MiddleCenter, Aside, MiddleOfBar, Long, Thick);
        group_ = groove.AddComponent<CanvasGroup>();
        lengths_ = Node(groove, nameof(lengths_)).At(MiddleCenter, 0, 0, Long, Thick);
        var tail = Plate(lengths_, nameof(tail_), "pill-tail").At(LowerCenter, 0, -8, 15, 11);
        (tail.Type, tail_) = (ImageType.Simple, tail.Rect);
        Plate(lengths_, "ground", "gauge");
        DesignBars(lengths_, () =>
        {
            progressHealBar_ = Bar(lengths_, nameof(progressHealBar_), Color.Hex("2E8F57"));
            progressDotBar_ = Bar(lengths_, nameof(progressDotBar_), Color.Hex("A678F0"));
        });
        progressCastingBar_ = Gauge(lengths_, nameof(progressCastingBar_), Theme.Gold).At(LowerCenter, 0, -7, Long - 8, 6);
        progressCCTimeBar_ = Gauge(lengths_, nameof(progressCCTimeBar_), Color.Hex("D9A6FF")).At(LowerCenter, 0, -14, Long - 8, 6);
        battleTypeImg_ = Icon(lengths_, nameof(battleTypeImg_)).At(MiddleLeft, -15, 0, 24, 24);
        twin_ = Plate(lengths_, nameof(twin_), "face-foe").At(MiddleRight, -TwinSize * 0.8f, 0, TwinSize, TwinSize).SceneObject.Hidden();
        twin_.GetComponent<Image>()!.Type = ImageType.Simple;
        number_ = Words(twin_, nameof(number_), TwinSize * 0.8f);
        bossMark_ = Icon(lengths_, nameof(bossMark_), "crown").At(MiddleRight, -20, 2, 26, 26).SceneObject.Hidden();
        conditions_ = Node(groove, nameof(conditions_)).At(UpperLeft, 0, -1, 0, 0);
        DesignIcons(conditions_, MAX_CCICON_COUNT, inLine: 4, size: IconSize);
        return look;
    }

    protected override void OnEnabled()
    {
        refill.Stop();
        progressHPBar_.Value = MathF.Max(0, length);
        base.OnEnabled();
        ShowDanger();
    }

    protected override void OnDisabled() => HideTimers();

    protected override void OnLateFrame()
    {
        var top = Top;
        bool isPlaced = Place();
        if (Sign != null) Sign.GoWith(Top - top);
        if (refill.Runs)
        {
            progressHPBar_.Value = refill.Pass(QelTime.DeltaTime);
            // It would hide what has been healed.
            progressDotBar_.Value = refill.Runs ? 0 : dot;
            ShowDanger();
        }
        if (!isPlaced || !crowdControlFlag_.IsOn()) return;
        crowdControlFlag_.CalcCrowdControlTime();
        CCTimeAni_.SetValue(crowdControlFlag_.Rate);
    }

    // The boss who came last has the large bar at the top of the screen, and in the crowd of other parties only those in danger count.
    private static bool NeedsBar(ZORBattleObject unit) =>
        !(unit is BattleMonster { IsBoss: true } boss && boss == BattleMonster.BoosMonster)
        && !(!BattleSystem.BattleMode.IsDuel && unit.BattleActor is { Param: not null, IsOfOtherParty: true } && unit.HP * 2 >= unit.MaxHP);

    private void ShowDanger()
    {
        if (anchoredObject_ is BattleHero { BattleActor.IsOfOtherParty: false })
            progressHPBar_.SetProgressColor(uBattleHero.ColorOf(progressHPBar_.Value, refill));
    }

    private void HideTimers()
    {
        crowdControlFlag_.Reset();
        progressCastingBar_.Show(false);
        progressCCTimeBar_.Show(false);
    }

    private void OnSkillCasting(SkillCasting cast)
    {
        if (!IsActiveAndEnabled || cast.HeroId != HeroId) return;
        progressCastingBar_.Show(cast.Flag != SkillCasting.UpdateFlag.Off);
        progressCastingBar_.Value = cast.Flag == SkillCasting.UpdateFlag.Update ? cast.Time : 0;
    }

    private void OnCrowdControl(CrowdControl hold)
    {
        if (!IsActiveAndEnabled || hold.HeroId != HeroId) return;
        if (hold.Flag == CrowdControl.UpdateFlag.On) crowdControlFlag_.On();
        if (hold.Flag != CrowdControl.UpdateFlag.Off)
        {
            progressCCTimeBar_.Show(true);
            if (crowdControlFlag_.IsOn()) crowdControlFlag_.Push(hold.DurationTime * hold.Rate, hold.DurationTime);
        }
        else if (crowdControlFlag_.Off() <= 0)
        {
            crowdControlFlag_.Reset();
            progressCCTimeBar_.Show(false);
        }
    }

    private void OnCrowdControlTime(CrowdControlTime hold)
    {
        if (!IsActiveAndEnabled || hold.agent != anchoredObject_ || hold.hitTable is not { } hit) return;
        if (
            hit.eSkillType
            is not (
                SkillType.Stun
                or SkillType.Knockback
                or SkillType.Focus
                or SkillType.Sleep
                or SkillType.Silence
                or SkillType.Entangle
                or SkillType.MindControl
                or SkillType.Airborne
                or SkillType.Down
                or SkillType.Blind
                or SkillType.Fear
            )
        )
            return;
        progressCCTimeBar_.Show(true);
        CCTimeAni_.SetValue(1, 0, hit.SkillDurationTime, () => progressCCTimeBar_.Show(false));
    }
}
