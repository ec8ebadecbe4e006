using BattleSystem;
using BattleSystem.Conditions.Actor;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Battle;
using Rendering;
using SkillSystem;

// What a unit does, as the picture tells it: a skill is named when it begins, rings are under those for whom it is meant, and whoever leads
// is outlined in the light of his side.
public partial class ZORBattleObject
{
    // How strongly the effects of those who don't lead are seen.
    internal const float Quiet = 0.3f;

    // A creature's ring as a share of its radius, and the least and the greatest size of a ring.
    private const float RingShare = 1.5f, LeastRing = 0.9f, GreatestRing = 3;

    // Great skills show what they are named after.
    private const string Namesakes = "grand/", Greatest = Namesakes + "ultimate/";

    // An arrow is drawn anew before the last one has gone. Where there are more targets, their rings are enough.
    private const float BetweenArrows = 0.22f;
    private const int MostArrows = 2;

    private static readonly Color ownLight = Color.Hex("FFE27A"), foesLight = Color.Hex("FF4A1E");

    private readonly GridRingEffect ring = new();
    private List<ZORBattleObject> meantFor = [];
    private SkillTable? begun;
    private bool isLit;
    private float nextArrow;

    /// <summary>For whom its latest skill is meant.</summary>
    internal IReadOnlyList<ZORBattleObject> MeantFor => meantFor;

    /// <summary>Of all who act at once he is the one who stands out.</summary>
    internal bool Leads => LeadingAct.By == this;

    /// <summary>How strongly its blows and shots are seen now.</summary>
    internal float Loudness => Leads || LeadingAct.By == null ? 1 : Quiet;

    internal bool StrikesFromAfar => BattleType is BattleType.Magic or BattleType.Support or BattleType.Shooter;

    private bool MayLead => HasActor && !IsDead && !BattleActor.IsOfOtherParty;

    /// <summary>What has been announced with its casting isn't once more when the skill itself begins.</summary>
    public void Announce(SkillTable? row)
    {
        if (row is not { SkillName: > 0 } skill || !HasActor || BattleActor.IsGuest || IsDead || SkinTable is not { } skin) return;
        meantFor = Foresee(skill);
        if (begun == skill) return;
        begun = skill;
        bool isUltimate = IsMyMainHero && skill.eSkillDivision == SkillDirection.Ultimate;
        if (MayLead) LeadingAct.Begin(this, isUltimate ? LeadingAct.Rank.Ultimate : LeadingAct.Rank.Skill);
        var news = SkillBegun.TempInstance;
        (news.icon, news.skill, news.caster) = (skin.Icon, skill, this);
        news.BroadCast();
    }

    /// <summary>A plain blow or a shot begins.</summary>
    internal void BeginBlow()
    {
        if (MayLead && begun == null) LeadingAct.Begin(this, LeadingAct.Rank.Blow, CurrentPrey());
    }

    /// <summary>To be called before the effect of a blow appears on this body.</summary>
    public void ShowBlow(Glint effect, ZORBattleObject? by)
    {
        (effect.Struck, effect.Striker) = (this, by);
        effect.DimFromTheStart();
    }

    /// <summary>For whom a skill would be meant now.</summary>
    internal List<ZORBattleObject> Foresee(SkillTable? skill)
    {
        if (skill == null || SkillManager.GetSkillData(skill) is not { } data || data.GetFirstSkillHitTable(0) is not { } hit) return [];
        bool isChance = hit.eTargetType == TargetType.Random && BattleIdentify.IsEnemyTarget(hit.eSkillTarget);
        var targets = isChance ? BattleIdentify.GetEnemyList(this, true) : SkillManager.GetTargets(hit, data);
        return [.. (targets ?? []).Where(static one => one is { HasActor: true, BattleActor.IsGuest: false }).Distinct()];
    }

    /// <summary>Red is what strikes the player's side, gold what he strikes, green what helps. In raids marked ground says it.</summary>
    protected virtual GridRingEffect.Type RingOfAims()
    {
        if (LeadingAct.By is not { } by || by == this || IsDead || BattleMode.IsRaid || !LeadingAct.Targets.Contains(this))
            return GridRingEffect.Type.None;
        bool isFoe = IsTeam(BattleActor.Team.Enemy);
        return isFoe == by.IsTeam(BattleActor.Team.Enemy) ? GridRingEffect.Type.Helped
            : isFoe ? GridRingEffect.Type.Aimed
            : GridRingEffect.Type.Warned;
    }

    /// <summary>Outlines the unit: in the light of whoever leads, else in the colour of its side, if that is shown.</summary>
    protected void ShowOutline() =>
        RenderManager.ShowSide(ModelData, !isLit ? SideColor : IsTeam(BattleActor.Team.Enemy) ? foesLight : ownLight);

    private void ShowAct()
    {
        bool leads = Leads && !IsDead;
        if (leads != isLit)
        {
            isLit = leads;
            ShowOutline();
        }
        Point();
        if (RingOfAims() is var wanted && wanted == GridRingEffect.Type.None) ring.Despawn();
        else ring.Change(ModelData, wanted, this is BattleMonster ? Math.Clamp(Radius * RingShare, LeastRing, GreatestRing) : 0);
    }

    // Draws arrows from one who strikes from afar to his targets, until he has struck.
    private void Point()
    {
        if (!Leads || !StrikesFromAfar || !LeadingAct.IsAwaited || Clock.Time < nextArrow) return;
        nextArrow = (float)Clock.Time + BetweenArrows;
        if (LeadingAct.Targets.Count > MostArrows) return;
        foreach (var target in LeadingAct.Targets)
        {
            if (target == this || target is not { IsLive: true, ModelData: not null }) continue;
            bool isFoe = IsTeam(BattleActor.Team.Enemy), helps = isFoe == target.IsTeam(BattleActor.Team.Enemy);
            string kind = helps ? StrokeEffects.Friend : isFoe ? StrokeEffects.Enemy : StrokeEffects.Own;
            if (GlintManager.SpawnAtFeet(ModelData, StrokeEffects.Named(StrokeEffects.Aim, kind)) is not { } arrow) continue;
            arrow.Transform.Position = ModelData[eModelBone.Bip001_Spine1].Position;
            arrow.SetGravityTarget(target.ModelData[eModelBone.Bip001_Spine1]);
        }
    }

    private void EndAct()
    {
        ring.Despawn();
        (begun, isLit) = (null, false);
        meantFor.Clear();
    }

    /// <summary>What is seen behind him while he presents his ultimate.</summary>
    internal string Entrance =>
        NamesakeOf(SkillManager.GetChangedUltimateSkill()?.SkillTable) is { } picture
        && picture.StartsWith(Greatest, StringComparison.Ordinal)
            ? picture[Greatest.Length..]
            : ModelData.element_;

    private static string? NamesakeOf(SkillTable? skill) =>
        skill != null
        && SkillHelper.GetSkillHitTable(skill.SkillHit01) is { } hit
        && ConditionUtil.ResultOf(hit, 0)?.ExtraEffect is { } picture
        && picture.StartsWith(Namesakes, StringComparison.Ordinal)
            ? picture
            : null;

    // Shows at its targets what the skill that strikes now is named after.
    private void ShowNamesake()
    {
        var picture = NamesakeOf(begun);
        begun = null;
        if (picture == null) return;
        foreach (var target in meantFor)
            if (target is { IsLive: true, ModelData: not null } && GlintManager.SpawnAtFeet(target.ModelData, picture) is { } shown)
                (shown.Struck, shown.Striker) = (target, this);
    }
}
