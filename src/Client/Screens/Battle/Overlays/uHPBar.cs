using System.Numerics;
using Host;
using Qel.Shared;
using QelNotify.Battle;
using static BattleSystem.BattleActor;
using static Host.Alignment;
using static HudLooks;
using FootEffects = BattleSystem.Conditions.Actor.FootEffects;

/// <summary>The bar above a unit, with its conditions, and thin bars for a skill being cast and for what holds the unit.</summary>
[Template("uis/kor/battle/hpbar_new")]
public class uHPBar : uBaseHPBar, ILook
{
    private const int MAX_CCICON_COUNT = 8;
    private const float OthersScale = 0.55f;

    // The room of a bar in a stack, and how fast it finds its place there.
    private const float Wide = 84, Height = 16, IconSize = 20, LiftPace = 8, MiddleOfBar = 26, Aside = 6, RoomOfNumber = 44;

    // The face of somebody who towers over the heroes.
    private const float Face = 150, FaceWide = 190, Body = 110;

    [Set] private Image battleTypeImg_ = null!;
    [Set] private UIProgressbar progressDotBar_ = null!, progressHealBar_ = null!, progressCastingBar_ = null!, progressCCTimeBar_ = null!;
    [Set] private SceneObject bossMark_ = null!, lengths_ = null!, conditions_ = null!;

    private static readonly List<uHPBar> stacked = [];

    private readonly ProgressAni CCTimeAni_ = new();
    private readonly Qel.Flags.Battle.CrowdControl crowdControlFlag_ = new();
    private Vector2 place;
    private float lift, wantedLift, lowered;

    /// <summary>The name of a condition, which stands on the bar for a moment.</summary>
    internal uBattleEnchantDesc? Word { get; set; }

    /// <summary>What the unit says; meanwhile its conditions have only their icons.</summary>
    internal uBattleSkillDesc? Speech { get; set; }

    /// <summary>The icon of the skill that the unit has begun, over all else.</summary>
    internal uSkillSign? Sign { get; set; }

    /// <summary>Where the bar ends, with its icons but without a word.</summary>
    internal Vector2 Top =>
        SceneObject.Rect.AnchoredPosition
        + Transform.LocalScale.X * new Vector2(Aside, MiddleOfBar - Height / 2 + (HasIcons ? Height + IconSize : Height));

    /// <summary>Whether a number fits between it and the panels.</summary>
    internal bool HasRoomAbove => Top.Y + RoomOfNumber < BattleOverlays.Ceiling;

    /// <summary>From the point that the bar follows to the middle of something that stands next to it.</summary>
    internal Vector2 Beside(bool left, Vector2 size) =>
        new((left ? -1 : 1) * ((Wide * Transform.LocalScale.X + size.X) / 2 + 2), lift - lowered + MiddleOfBar * Transform.LocalScale.X);

    public long HeroId => anchoredObject_ == null ? 0 : anchoredObject_.HeroId;

    public static uHPBar? Take() => BattleOverlays.Take<uHPBar>();

    public void Init(ZORBattleObject anchoredObject)
    {
        Anchor(anchoredObject, 1);
        lift = 0;
        progressDotBar_.Value = progressHealBar_.Value = 0;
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

    /// <summary>A bar that would cover the one of somebody nearer goes up above it.</summary>
    public static void Stack(Transform bars)
    {
        stacked.Clear();
        foreach (var node in bars.Children)
            if (node.GetComponent<uHPBar>() is { IsActiveAndEnabled: true, anchoredObject_: not null } bar) stacked.Add(bar);
        stacked.Sort(static (a, b) => a.place.Y.CompareTo(b.place.Y));
        float share = MathF.Min(1, LiftPace * QelTime.DeltaTime);
        for (int i = 0; i < stacked.Count; i++)
        {
            var bar = stacked[i];
            bar.wantedLift = 0;
            for (int j = 0; j < i; j++)
            {
                var below = stacked[j];
                float room = Wide * (bar.Transform.LocalScale.X + below.Transform.LocalScale.X) / 2;
                if (MathF.Abs(bar.place.X - below.place.X) >= room) continue;
                bar.wantedLift = MathF.Max(bar.wantedLift, below.place.Y + below.wantedLift + below.Tall - bar.place.Y);
            }
            bar.wantedLift = MathF.Min(bar.wantedLift, MathF.Max(0, bar.HighestPlace - bar.place.Y));
            bar.lift = float.Lerp(bar.lift, bar.wantedLift, share);
        }
    }

    /// <summary>Whether something of that size, seen from the middle of the screen, would cover a bar or a boss's face.</summary>
    /// <param name="bodies">Whoever stands below his bar counts too, not only the faces of bosses.</param>
    public static bool IsAt(Vector2 middle, Vector2 size, bool bodies = false)
    {
        foreach (var bar in stacked)
        {
            if (bar == null || !bar.IsActiveAndEnabled || bar.anchoredObject_ == null) continue;
            float scale = bar.Transform.LocalScale.X;
            var (wide, face) = FootEffects.Suit(bar.anchoredObject_) ? (FaceWide, Face) : (Wide * scale, bodies ? Body * scale : 0);
            float tall = bar.Tall + face;
            var apart = Vector2.Abs(bar.place + new Vector2(0, bar.lift + (MiddleOfBar - Height / 2) * scale + tall / 2 - face) - middle);
            if (apart.X < (size.X + wide) / 2 && apart.Y < (size.Y + tall) / 2) return true;
        }
        return false;
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(76).Height(12);
        var groove = Node(all, "groove").At(MiddleCenter, Aside, MiddleOfBar, 72, 12);
        lengths_ = Plate(groove, nameof(lengths_), "gauge").SceneObject;
        DesignBars(lengths_, () =>
        {
            progressHealBar_ = Bar(lengths_, nameof(progressHealBar_), Color.Hex("2E8F57"));
            progressDotBar_ = Bar(lengths_, nameof(progressDotBar_), Color.Hex("A678F0"));
        });
        progressCastingBar_ = Gauge(lengths_, nameof(progressCastingBar_), Theme.Gold).At(LowerCenter, 0, -6, 64, 4);
        progressCCTimeBar_ = Gauge(lengths_, nameof(progressCCTimeBar_), Color.Hex("D9A6FF")).At(LowerCenter, 0, -12, 64, 4);
        battleTypeImg_ = Icon(lengths_, nameof(battleTypeImg_)).At(MiddleLeft, -17, 0, 22, 22);
        bossMark_ = Icon(lengths_, nameof(bossMark_), "crown").At(MiddleRight, -20, 2, 24, 24).SceneObject.Hidden();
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

    private float Tall =>
        (HasIcons ? Height + IconSize : Height) * Transform.LocalScale.X
        + (Sign != null ? uSkillSign.Height
            : Word != null ? uBattleEnchantDesc.Height
            : 0);

    private float HighestPlace => BattleOverlays.Ceiling - MiddleOfBar - Tall;

    private bool Place()
    {
        if (anchoredObject_ == null || anchoredObject_.ModelData == null) return false;
        if (BattleOverlays.PlaceOf(BattleOverlays.Above(anchoredObject_), anchoredObject_) is not { } seen) return false;
        lowered = MathF.Max(0, seen.Y - HighestPlace);
        place = seen with { Y = seen.Y - lowered };
        SceneObject.Rect.AnchoredPosition = Vector2.Round(place with { Y = place.Y + lift });
        lengths_.SetActive(NeedsBar(anchoredObject_));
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
