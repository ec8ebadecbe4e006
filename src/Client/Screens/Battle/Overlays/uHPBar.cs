using System.Numerics;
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

    // Lengths in the bar's own units, and how fast it finds its place.
    private const float Long = 86, Thick = 14, IconSize = 22, MiddleOfBar = 6, Aside = 7, Wide = 102, Height = 18, Pace = 12;

    // By how many of its heights a bar goes up at most: further up it would seem to be somebody else's.
    private const float Highest = 2;

    [Set] private Image battleTypeImg_ = null!;
    [Set] private UIProgressbar progressDotBar_ = null!, progressHealBar_ = null!, progressCastingBar_ = null!, progressCCTimeBar_ = null!;
    [Set] private SceneObject bossMark_ = null!, lengths_ = null!, conditions_ = null!;
    [Set] private CanvasGroup all_ = null!;

    private readonly ProgressAni CCTimeAni_ = new();
    private static readonly List<uHPBar> stacked = [];

    private readonly Qel.Flags.Battle.CrowdControl crowdControlFlag_ = new();
    private Vector2 place;
    private float lift, wantedLift;
    private int health;

    /// <summary>The name of a condition, which stands on the bar for a moment.</summary>
    internal uBattleEnchantDesc? Word { get; set; }

    /// <summary>Where the bar ends, with its icons but without a word.</summary>
    internal Vector2 Top => SceneObject.Rect.AnchoredPosition + new Vector2(Aside * Transform.LocalScale.X, Tall);

    /// <summary>Who has the large bar at the top has no small one.</summary>
    internal bool IsSeen => all_.Alpha > 0 && (lengths_.ActiveSelf || HasIcons);

    private float Tall => (HasIcons ? Height + IconSize : Height) * Transform.LocalScale.X;

    public long HeroId => anchoredObject_ == null ? 0 : anchoredObject_.HeroId;

    public static uHPBar? Take() => BattleOverlays.Take<uHPBar>();

    public void Init(ZORBattleObject anchoredObject)
    {
        Anchor(anchoredObject, 1);
        all_.Alpha = 1;
        lift = progressDotBar_.Value = progressHealBar_.Value = 0;
        health = anchoredObject.HP;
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

    /// <summary>Under a shield the same health takes up less of the bar, which isn't a loss.</summary>
    public override void SetHPProgressBar(float value)
    {
        int now = anchoredObject_ != null ? anchoredObject_.HP : 0;
        Move(value, isLost: now < health);
        health = now;
    }

    /// <summary>Gives each bar its place: whoever is nearer to the eye has his first, and others go up above it.</summary>
    public static void Stack(Transform bars)
    {
        stacked.Clear();
        foreach (var node in bars.Children)
            if (node.GetComponent<uHPBar>() is { IsActiveAndEnabled: true, anchoredObject_: not null } bar && bar.MakesRoom())
                stacked.Add(bar);
        stacked.Sort(static (a, b) => a.place.Y.CompareTo(b.place.Y));
        for (int i = 0; i < stacked.Count; i++)
        {
            var bar = stacked[i];
            bar.wantedLift = 0;
            for (int j = 0; j < i; j++)
            {
                var below = stacked[j];
                if (MathF.Abs(bar.place.X - below.place.X) > Wide * bar.Transform.LocalScale.X) continue;
                float missing = below.place.Y + below.wantedLift + below.Tall - bar.place.Y;
                if (missing <= Highest * Height) bar.wantedLift = MathF.Max(bar.wantedLift, missing);
            }
            bar.lift = float.Lerp(bar.lift, bar.wantedLift, MathF.Min(1, Pace * QelTime.DeltaTime));
        }
    }

    // Where it would lie on whoever leads, or on whom he means, it goes until it wouldn't.
    private bool MakesRoom()
    {
        bool lies = !anchoredObject_!.Leads && !LeadingAct.Targets.Contains(anchoredObject_)
            && (LeadingAct.By is { } leader && LiesOn(leader) || LeadingAct.Targets.Any(LiesOn));
        all_.Alpha = Math.Clamp(all_.Alpha + (lies ? -Pace : Pace) * QelTime.DeltaTime, 0, 1);
        return IsSeen;
    }

    private bool LiesOn(ZORBattleObject body)
    {
        if (!body.IsLive || BattleOverlays.PlaceOf(BattleOverlays.Below(body), body) is not { } feet) return false;
        if (BattleOverlays.PlaceOf(BattleOverlays.Above(body), body) is not { } head) return false;
        float half = Wide * Transform.LocalScale.X / 2 + (head.Y - feet.Y) * body.Stoutness, middle = place.Y + lift + Tall / 2;
        return MathF.Abs(place.X - feet.X) < half && middle > feet.Y && middle < head.Y;
    }

    /// <summary>Whether something of that size, seen from the middle of the screen, would cover a bar.</summary>
    public static bool IsAt(Vector2 middle, Vector2 size) =>
        stacked.Exists(bar => bar != null && bar.IsActiveAndEnabled
            && MathF.Abs(bar.place.X - middle.X) < (Wide + size.X) / 2
            && MathF.Abs(bar.place.Y + bar.lift + bar.Tall / 2 - middle.Y) < (bar.Tall + size.Y) / 2);

    /// <summary>Heroes of other parties have blue bars, and small ones: up to ten of them stand beside the player's.</summary>
    public void SetHPImage()
    {
        if (anchoredObject_ is not { BattleActor: { } actor }) return;
        bool isOther = actor.IsOfOtherParty;
        progressHPBar_.SetProgressColor(isOther ? Mana : actor.IsTeam(Team.Hero) ? Health : Danger);
        battleTypeImg_.Show(!isOther);
        // In the crowd of a raid they would be specks in the air.
        conditions_.SetActive(!isOther || !BattleSystem.BattleMode.IsRaid);
        Transform.LocalScale = new(isOther && !BattleSystem.BattleMode.IsDuel ? OthersScale : 1);
    }

    public void SetBossMark(bool isBoss) => bossMark_.SetActive(isBoss);
    public void SetHealProgressBar(float value) => progressHealBar_.Value = value;
    public void SetDotDamageProgressBar(float value) => progressDotBar_.Value = value;

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(104).Height(16);
        all_ = all.AddComponent<CanvasGroup>();
        var groove = Node(all, "groove").At(MiddleCenter, Aside, MiddleOfBar, Long, Thick);
        lengths_ = Node(groove, nameof(lengths_)).At(MiddleCenter, 0, 0, Long, Thick);
        Plate(lengths_, "tail", "pill-tail").At(LowerCenter, 0, -8, 15, 11).Type = ImageType.Simple;
        Plate(lengths_, "ground", "gauge");
        DesignBars(lengths_, () =>
        {
            progressHealBar_ = Bar(lengths_, nameof(progressHealBar_), Color.Hex("2E8F57"));
            progressDotBar_ = Bar(lengths_, nameof(progressDotBar_), Color.Hex("A678F0"));
        });
        progressCastingBar_ = Gauge(lengths_, nameof(progressCastingBar_), Theme.Gold).At(LowerCenter, 0, -7, Long - 8, 6);
        progressCCTimeBar_ = Gauge(lengths_, nameof(progressCCTimeBar_), Color.Hex("D9A6FF")).At(LowerCenter, 0, -14, Long - 8, 6);
        battleTypeImg_ = Icon(lengths_, nameof(battleTypeImg_)).At(MiddleLeft, -15, 0, 24, 24);
        bossMark_ = Icon(lengths_, nameof(bossMark_), "crown").At(MiddleRight, -20, 2, 26, 26).SceneObject.Hidden();
        conditions_ = Node(groove, nameof(conditions_)).At(UpperLeft, 0, -1, 0, 0);
        DesignIcons(conditions_, MAX_CCICON_COUNT, inLine: 4, size: IconSize);
        return look;
    }

    protected override void OnDisabled() => HideTimers();

    protected override void OnLateFrame()
    {
        if (!Place() || !crowdControlFlag_.IsOn()) return;
        crowdControlFlag_.CalcCrowdControlTime();
        CCTimeAni_.SetValue(crowdControlFlag_.Rate);
    }

    private bool Place()
    {
        if (anchoredObject_ is not { } unit || BattleOverlays.PlaceOf(BattleOverlays.Above(unit), unit) is not { } seen) return false;
        place = seen with { Y = MathF.Min(seen.Y, BattleOverlays.Ceiling - uBattleEnchantDesc.Height - Tall) };
        SceneObject.Rect.AnchoredPosition = Vector2.Round(place + new Vector2(0, lift));
        lengths_.SetActive(NeedsBar(unit));
        return true;
    }

    // The boss who came last has the large bar at the top of the screen, and in the crowd of other parties only those in danger count.
    private static bool NeedsBar(ZORBattleObject unit) =>
        !(unit is BattleMonster { IsBoss: true } boss && boss == BattleMonster.BoosMonster)
        && !(!BattleSystem.BattleMode.IsDuel && unit.BattleActor is { Param: not null, IsOfOtherParty: true } && unit.HP * 2 >= unit.MaxHP);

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
        if (hit.eSkillType == SkillType.Pulling || !SkillTypeAffecter.IsAbnormalType(hit.eSkillType)) return;
        progressCCTimeBar_.Show(true);
        CCTimeAni_.SetValue(1, 0, hit.SkillDurationTime, () => progressCCTimeBar_.Show(false));
    }
}
