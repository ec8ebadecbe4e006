using System.Numerics;
using BattleSystem;
using Host;
using Qel.Shared;
using Rendering;
using SkillSystem;

// From the first moment of a skill until it takes effect the player sees for whom it is meant: a ring is under his feet, and if they are
// one or two, an arrow points to each until it has arrived. Red is what strikes the player's side, gold what he strikes himself, green what
// helps. Of several skills at once only the leading one has rings.
public partial class ZORBattleObject
{
    // Each line is drawn anew before the last one has gone.
    private const float LineEvery = 0.22f, LineLife = 0.45f, LineFade = 0.01f, LineArrives = 0.12f, GiantsLine = 1.3f;

    // Where more are meant, their rings say it calmly.
    private const int MostLines = 2;

    // What flies still has to reach them, and what strikes is seen for a moment.
    private const float EffectTime = 0.45f;

    private const float ShotFlies = 0.7f;

    // Until then what he sends is still before his own body, and the arrow tells of it.
    private const float OutOfHand = 0.18f;

    // Creatures are of all sizes.
    private const float RingOfRadius = 1.5f, LeastRing = 0.9f, GreatestRing = 3;

    private readonly GridRingEffect aimRing = new();
    private readonly List<ZORBattleObject> aimedAtBy = [];
    private readonly List<ZORBattleObject> aimedAt = [];
    private readonly List<(Glint Line, float Since)> lines = [];
    private float nextLines, nextBlowLine, aimsUntil, readUntil, landedAt;
    private bool guesses, hasStruck, hasArrived, leavesHand;

    // Until another one leads, or nobody, and while the turn of what he has done still comes.
    private bool ShowsAims => Aims || DamagePlotter.instance is { } numbers && (numbers.Leading == this || numbers.HasTurn(this));

    /// <summary>For whom its skill is meant, while it is cast and seen.</summary>
    internal IReadOnlyList<ZORBattleObject> MeantFor => aimedAt;

    /// <summary>While marked ground waits for its blow, whoever steps in or out of it changes that.</summary>
    internal bool AimsAtGround =>
        BattleMode.IsRaid
        && call.Length == 0
        && this is BattleMonster { IsBoss: true }
        && DamagePlotter.instance is { } numbers
        && numbers.HasMarked(this);

    /// <summary>It points at this one before it has marked the ground.</summary>
    protected bool IsPointedAt => aimedAtBy.Exists(static by => by is { Leads: true, ThreatensAll: true, BearsSign: true });

    private bool Aims => BearsSign && sign!.IsUnderWay || Clock.Time < aimsUntil;

    // Until a raid's boss has marked the ground that he will strike, he points at everybody.
    private bool ThreatensAll =>
        BattleMode.IsRaid
        && call.Length == 0
        && this is BattleMonster { IsBoss: true }
        && !hasStruck
        && !GroundMark.Visible.Any(static mark => mark.Body > 0 && mark.Tint.A > 0);

    /// <summary>What he leads with flies already or has struck: from then on it tells of itself.</summary>
    internal bool HasLetGo =>
        DamagePlotter.instance is { } numbers
        && (numbers.Leading == this ? hasArrived || hasStruck : !DrawsAnew && (IsShotFlying || numbers.HasMet(this)));

    private bool IsShotFlying =>
        Clock.Time < flewAt + ShotFlies && (!SendsSpells || Clock.Time >= flewAt + OutOfHand && !DrawsAnew);

    // For his next shot, while the last one has just been read.
    private bool DrawsAnew => SendsSpells && DamagePlotter.instance is { } numbers && numbers.DrawsAnew(this, flewAt);

    /// <summary>In raids marked ground tells whom an enemy strikes, and he himself needs no ring: there is nobody else to strike.</summary>
    protected virtual GridRingEffect.Type RingOfAims()
    {
        if (BattleMode.IsRaid && IsTeam(BattleActor.Team.Enemy)) return GridRingEffect.Type.None;
        var ring = GridRingEffect.Type.None;
        bool isFoe = IsTeam(BattleActor.Team.Enemy), isMarked = !BattleMode.IsRaid || isFoe;
        for (int i = aimedAtBy.Count - 1; i >= 0; i--)
        {
            var by = aimedAtBy[i];
            if (!by.ShowsAims || !by.aimedAt.Contains(this)) aimedAtBy.RemoveAt(i);
            else if (!by.Leads) continue;
            // The sign over whoever has been helped says the rest.
            else if (Helps(by)) ring = ring == GridRingEffect.Type.None && !by.hasStruck ? GridRingEffect.Type.Helped : ring;
            else if (isMarked) ring = isFoe ? GridRingEffect.Type.Aimed : GridRingEffect.Type.Warned;
        }
        return ring == GridRingEffect.Type.None && isMarked && BlowAtThis is { } striker && !Helps(striker)
            ? isFoe ? GridRingEffect.Type.Aimed : GridRingEffect.Type.Warned
            : ring;
    }

    /// <summary>A boss tells of his greatest skill before he begins it, whatever else he does meanwhile.</summary>
    internal bool Threatens =>
        !BattleMode.IsRaid
        && UnitTable is { ActSkill: > 0 and var greatest }
        && SkillManager.ExecuteSkill.SkillIndex != greatest
        && DamagePlotter.instance is { } numbers
        && numbers.HasMarked(this);

    private SkillData? Told => Threatens ? SkillManager.GetSkillData(UnitTable!.ActSkill) : SkillManager.ExecuteSkill.SkillData;

    // Whose plain blow leads and is meant for this one.
    private ZORBattleObject? BlowAtThis => DamagePlotter.instance is { Blow: var (by, prey) } && prey == this ? by : null;

    private bool Helps(ZORBattleObject by) => IsTeam(BattleActor.Team.Enemy) == by.IsTeam(BattleActor.Team.Enemy);

    private void ShowAims()
    {
        StrikeOn();
        LeaveHand();
        if (AimsAtGround) AimAtGround();
        LeaveOutFallen();
        var ring = RingOfAims();
        if (IsDead || ring == GridRingEffect.Type.None) aimRing.Despawn();
        else aimRing.Change(ModelData, ring, this is BattleMonster ? Math.Clamp(Radius * RingOfRadius, LeastRing, GreatestRing) : 0);
        AimBlow();
        ShowArms();
        Call();
        if (aimedAt.Count == 0 || Clock.Time < nextLines) return;
        if (!ShowsAims) aimedAt.Clear();
        // Of whoever dares others nothing flies that would tell it.
        if (!Leads || hasArrived && call != StrokeEffects.Dare) return;
        if (ThreatensAll || ReadsTome || aimedAt.Count(other => other != this) <= MostLines)
            foreach (var target in aimedAt)
                if (target != this && target is { IsLive: true, ModelData: not null }) LineTo(target);
        nextLines = (float)Clock.Time + LineEvery;
    }

    private void AimBlow()
    {
        if (Clock.Time < nextBlowLine || !BearsBlowSign) return;
        if (DamagePlotter.instance is not { Blow: var (by, prey) } numbers || by != this) return;
        if (prey is not { IsDead: false, ModelData: not null })
        {
            EndLines(LineArrives);
            return;
        }
        // He may draw back for long, and once more for the next blow.
        if (numbers.IsRead(this)) return;
        bool isNext = numbers.IsComing(this) || numbers.DrawsBack(this);
        if (!isNext && (numbers.HasMet(this) || ElbowRoom.ShowsBlow(this, prey)))
        {
            EndLines(LineArrives);
            return;
        }
        // Whoever strikes by hand is there himself, or will be soon, and a shot shows its own way.
        bool needsArrow = ElbowRoom.WayTo(this, prey) == default || ElbowRoom.IsFar(this, prey);
        if ((!IsShotFlying || landedAt < flewAt) && needsArrow) LineTo(prey);
        nextBlowLine = (float)Clock.Time + LineEvery;
    }

    /// <summary>For whom a skill would be meant that it hasn't begun yet.</summary>
    internal List<ZORBattleObject> Foresee(SkillTable? skill)
    {
        if (skill == null || SkillManager.GetSkillData(skill) is not { } data) return [];
        bool guessed = guesses;
        var found = MeantBy(data).Where(static one => one is { HasActor: true, BattleActor.IsGuest: false }).Distinct().ToList();
        guesses = guessed;
        return found;
    }

    private void EndAims()
    {
        aimRing.Despawn();
        aimedAtBy.Clear();
        aimedAt.Clear();
    }

    private void Aim()
    {
        aimedAt.Clear();
        nextLines = aimsUntil = 0;
        guesses = hasStruck = hasArrived = leavesHand = strikesOn = false;
        if (ThreatensAll && BattleHeroManager.instance is { } heroes && heroes != null)
        {
            foreach (var hero in heroes.AliveObjects)
                if (hero.IsMyMainHero) AimAt(hero);
        }
        else if (Told is { } data)
        {
            foreach (var target in MeantBy(data)) AimAt(target);
            // There is nobody else to strike, whatever stands between them now.
            bool strikes = data.GetFirstSkillHitTable(0) is { } first && BattleIdentify.IsEnemyTarget(first.eSkillTarget);
            bool hasBoss = BattleMode.IsRaid && this is BattleHero;
            if (aimedAt.Count == 0 && strikes && hasBoss && BattleMonster.BoosMonster is { IsDead: false } boss) AimAt(boss);
        }
    }

    private void AimAtGround()
    {
        if (ThreatensAll || BattleHeroManager.instance is not { } heroes || heroes == null) return;
        for (int i = aimedAt.Count - 1; i >= 0; i--)
            if (aimedAt[i] is not BattleHero { IsInMarkedGround: true }) aimedAt.RemoveAt(i);
        foreach (var hero in heroes.AliveObjects)
            if (hero is BattleHero { IsInMarkedGround: true }) AimAt(hero);
    }

    // Whoever falls before the skill strikes isn't meant any more. If nobody else is, it will strike others.
    private void LeaveOutFallen()
    {
        if (hasStruck || aimedAt.RemoveAll(IsBeaten) == 0) return;
        if (aimedAt.Count == 0 && Told is { } data)
            foreach (var target in MeantBy(data))
                if (target is { IsDead: false }) AimAt(target);
        EndLines();
        nextLines = 0;
    }

    // By another one, or by an earlier blow.
    private bool IsBeaten(ZORBattleObject other) =>
        other.IsDead && !other.Helps(this) && !(other.IsFelledBy(this) && other.StruckBy is { IsSkill: true });

    private void AimAt(ZORBattleObject target)
    {
        if (target == null || target is { HasActor: true, BattleActor.IsGuest: true } || aimedAt.Contains(target)) return;
        aimedAt.Add(target);
        target.aimedAtBy.Add(this);
    }

    // Now whom chance has chosen is known too.
    private void HoldAims()
    {
        // Marked ground says the rest.
        if (BattleMode.IsRaid && this is BattleMonster) EndLines();
        hasStruck = true;
        if (call == StrokeEffects.Dare) nextCall = 0;
        if (guesses && SkillManager.PreTargets.Count > 0) aimedAt.Clear();
        guesses = false;
        // A raid's boss still keeps those whom he has struck before: what helps isn't meant for them.
        if (aimedAt.Count == 0)
            foreach (var target in SkillManager.PreTargets)
                if (call is not (StrokeEffects.Mend or StrokeEffects.Ward) || target.Helps(this)) AimAt(target);
        aimsUntil = readUntil = (float)Clock.Time + EffectTime;
    }

    /// <summary>What it shoots flies along its arrow, which goes as soon as that is on its way.</summary>
    internal bool SendsSpells => BattleType is BattleType.Magic or BattleType.Support or BattleType.Shooter;

    /// <summary>Its next skill has begun already: what still arrives is of the last one.</summary>
    internal bool StrikesLate => IsYetToStrike;

    /// <summary>The same if its skill only helps its own: what strikes an enemy meanwhile is of an earlier one.</summary>
    internal bool StrikesLateAt(ZORBattleObject prey) =>
        StrikesLate || !Helps(prey) && aimedAt.Count > 0 && aimedAt.TrueForAll(Helps);

    /// <summary>A skill that it has begun hasn't struck yet.</summary>
    internal bool IsYetToStrike => BearsSign && sign!.IsUnderWay && !hasStruck;

    // What flies shows the way itself.
    private void LetFly()
    {
        // That isn't what he threatens with.
        if (Threatens) return;
        flewAt = (float)Clock.Time;
        leavesHand = SendsSpells;
        if (Leads && !leavesHand) Arrive();
    }

    private void LeaveHand()
    {
        if (!leavesHand || Clock.Time < flewAt + ShotFlies) return;
        leavesHand = false;
        if (Leads) Arrive();
    }

    // What is on its way needs no arrow any more.
    private void Arrive()
    {
        hasArrived = true;
        if (call != StrokeEffects.Dare) EndLines(LineArrives);
    }

    // Of those among whom chance will choose each may be meant, and later hits may go to whoever was struck before.
    private IEnumerable<ZORBattleObject> MeantBy(SkillData data)
    {
        for (int i = 0; i < SkillData.HitSequenceCount; i++)
        {
            if (data.GetFirstSkillHitTable(i) is not { } hit) continue;
            if (hit.eTargetType == TargetType.Random)
            {
                if (i > 0 || !BattleIdentify.IsEnemyTarget(hit.eSkillTarget)) continue;
                guesses = true;
                foreach (var target in BattleIdentify.GetEnemyList(this, true)) yield return target;
                continue;
            }
            if (i > 0 && hit.eTargetType is TargetType.Pre_Target or TargetType.Pre_AniTarget) continue;
            foreach (var target in SkillManager.GetTargets(hit, data) ?? []) yield return target;
        }
    }

    private void LineTo(ZORBattleObject target)
    {
        string kind =
            target.Helps(this) ? StrokeEffects.Friend
            : IsTeam(BattleActor.Team.Enemy) ? StrokeEffects.Enemy
            : StrokeEffects.Own;
        var end = target.ModelData[eModelBone.Bip001_Spine1];
        bool isThreat = ThreatensAll;
        GlintManager.SpawnEffectWithOption(
            ModelData,
            isThreat ? GiantsLine : 1,
            StrokeEffects.Named(StrokeEffects.Aim, kind),
            isStuckOnCharacter: false,
            eModelBone.Bip001_Spine1,
            default,
            default,
            1,
            line =>
            {
                line.Glint.SetGravityTarget(end);
                lines.Add((line.Glint, (float)Clock.Time));
            }
        );
        lines.RemoveAll(static line => Clock.Time - line.Since > LineLife);
    }

    // As soon as it has arrived or another one leads. What is older has ended and may belong to him already.
    private void EndLines(float fade = LineFade)
    {
        foreach (var (line, since) in lines)
            if (line != null && Clock.Time - since <= LineLife)
            {
                if (fade <= LineFade) line.Vanish();
                line.StopSmoothly(fade);
            }
        lines.Clear();
    }
}
