using Host;

// One leads at a time, with a skill or with a plain blow: whatever tells who acts, on whom and with what belongs to him alone, and all
// that others do is small and pale. He leads for long enough to be read, and whoever strikes meanwhile doesn't take his place. A skill
// comes before every blow. What has led is seen in full until the next one begins, so that the field always tells of somebody.
public partial class DamagePlotter
{
    // How long a blow may take to land, and how long it and a skill are read.
    private const float Strikes = 0.7f, Reads = 0.45f, ReadsSkill = 0.55f;

    // For so long everybody leads at least, and at most if others wait.
    private const float Least = 0.5f, Most = 1.4f;

    // Even a raid's boss lets the last one be read for so long, unless he strikes sooner than that; and his own blow is read for this long.
    private const float BeforeGround = 0.3f, LeastGround = 0.85f, ReadsGround = 0.65f, ReadsSky = 0.9f, Lands = 0.25f;

    // While the ground still warns for longer than this, others may lead; but whoever leads with it already isn't broken off so late.
    private const float Threatens = 1.3f, GoesOnThreatening = 2.1f;

    // A blow that has killed is read at once.
    private const float ReadsFatal = 0.3f;

    // For so long the field tells of a blow if no other one follows.
    private const float Remembers = 0.8f, Lingers = 0.2f;

    // For so long a skill that has been announced may keep others of the same side waiting before it strikes.
    private const float MostGathering = 2.2f;

    private (ZORBattleObject? Unit, float At, float Until, ZORBattleObject? Prey) landed;
    private (ZORBattleObject? Unit, float Until, ZORBattleObject? Prey) coming;

    // Who has begun his blow while the last one was still read.
    private (ZORBattleObject? Unit, float Until, ZORBattleObject? Prey) next;
    private (ZORBattleObject? Unit, ZORBattleObject? Prey, bool IsSkill, float Since) told;
    private (float From, float Until) rest;

    // How many of the player's side have led since an enemy has.
    private const int MostInARow = 2;
    private int inARow;

    // Who has felled the last enemy, or somebody in a duel: he leads until that one lies.
    private (ZORBattleObject? Unit, ZORBattleObject? Prey, bool IsSkill, float Since, float Until) final;

    // Since when whoever has led with a skill does so with a plain blow.
    private float plainSince = float.NegativeInfinity;

    // Whoever draws back for his next blow, once the last one has been read.
    private (ZORBattleObject? Unit, float At) drawsBack;
    private (ZORBattleObject? Unit, float Until) struck;
    private (ZORBattleObject? Unit, float At) begun;
    private float toldUntil;

    // Whoever has marked ground, when it is struck, and until when that is read.
    private (ZORBattleObject? Unit, float Since, float Strikes, float Until, bool IsTold, bool IsFromSky) ground;

    // Who has struck whom. It may be some time before he leads with it.
    private readonly List<(ZORBattleObject By, ZORBattleObject Prey, bool IsSkill, float At)> met = [];

    /// <summary>Who leads now, with a skill or with a plain blow, also while the next one hasn't begun.</summary>
    public ZORBattleObject? Told => Tell().Unit;

    /// <summary>From when on he leads.</summary>
    internal float LeadsSince => Tell().Since;

    /// <summary>When it began its skill, if that is the latest.</summary>
    internal float BegunBy(ZORBattleObject unit) => begun.Unit == unit ? begun.At : float.NegativeInfinity;

    /// <summary>When the leader has begun what he does now: his last skill ends with his next blow.</summary>
    internal float OwnSince(ZORBattleObject leader) => told.IsSkill ? BegunBy(leader) : MathF.Max(BegunBy(leader), plainSince);

    /// <summary>Who leads with a skill that is cast or takes effect.</summary>
    internal ZORBattleObject? Leading => Tell() is { IsSkill: true, Unit: var unit } ? unit : null;

    /// <summary>The plain blow that leads, and whom it is meant for or has struck.</summary>
    public (ZORBattleObject? By, ZORBattleObject? Prey) Blow =>
        Tell() is { IsSkill: false, Unit: var by, Prey: var prey } ? (by, prey) : default;

    /// <summary>Whether ground that the leader has marked still waits for his blow: nothing else is to be seen meanwhile.</summary>
    public bool IsWarning => OfGround((float)Clock.Time) != null && Clock.Time < ground.Strikes;

    /// <summary>Only one deed is to be seen: an ultimate until its blow has been read, or what a boss has announced.</summary>
    internal bool IsGreatMoment => Climax != null || OfGround((float)Clock.Time) != null;

    /// <summary>From when on the field tells of nothing but what has happened since. Whoever leads on with another skill begins anew.
    /// </summary>
    internal float ClearSince
    {
        get
        {
            float since = begun.Unit != null && begun.Unit == told.Unit ? MathF.Max(told.Since, begun.At) : told.Since;
            return OfGround((float)Clock.Time) == told.Unit ? MathF.Max(since, ground.Strikes) : since;
        }
    }

    /// <summary>A raid's boss has marked ground, which he strikes in so many seconds, or raises a shield. Until that has been seen he
    /// leads, whatever others do.</summary>
    /// <param name="isFromSky">Several things fall, and the last one lands a little later.</param>
    public void MarkGround(ZORBattleObject unit, float seconds, bool isFromSky = false)
    {
        float strikes = (float)Clock.Time + MathF.Max(seconds, 0);
        if (ground.Unit == unit && strikes < ground.Strikes) return;
        float now = (float)Clock.Time, since = ground.Unit == unit && now < ground.Strikes ? ground.Since : now;
        ground = (unit, since, strikes, strikes + (isFromSky ? ReadsSky : ReadsGround), false, isFromSky);
    }

    /// <summary>Whether ground that it has marked still waits for its blow, whoever leads.</summary>
    internal bool HasMarked(ZORBattleObject unit) => ground.Unit == unit && IsGroundMarked;

    /// <summary>How much of the time has passed for which its ground warns; nothing while none does.</summary>
    internal float WarnedShare(ZORBattleObject unit) =>
        HasMarked(unit) ? ((float)Clock.Time - ground.Since) / MathF.Max(ground.Strikes - ground.Since, Least) : 0;

    /// <summary>Who will strike all who stand on ground that he has marked, with one blow.</summary>
    internal ZORBattleObject? GroundOf => IsGroundMarked && !ground.IsFromSky ? ground.Unit : null;

    /// <summary>Whether any ground waits for its blow.</summary>
    internal bool IsGroundMarked => Clock.Time < ground.Strikes;

    /// <summary>Whether it does so soon that everybody must know.</summary>
    internal bool IsGroundUrgent => IsGroundMarked && Clock.Time >= ground.Strikes - Threatens;

    /// <summary>For how many seconds what it has struck on marked ground is still read.</summary>
    internal float ReadsGroundOf(ZORBattleObject unit) =>
        ground.Unit == unit && Clock.Time >= ground.Strikes ? ground.Until - (float)Clock.Time : 0;

    /// <summary>In how many seconds it strikes ground that it has marked; below 0 since then.</summary>
    internal float? StrikesGroundIn(ZORBattleObject unit) => ground.Unit == unit ? ground.Strikes - (float)Clock.Time : null;

    /// <summary>Whether the ground has just been struck and nobody stood there; said once.</summary>
    /// <param name="isEmpty">Nobody has stood there for a while, so nothing has to land first.</param>
    /// <param name="since">From when on it has warned.</param>
    internal bool HasMissed(bool isEmpty, out ZORBattleObject by, out float since)
    {
        (by, since) = (ground.Unit!, ground.Since);
        if (by == null || ground.IsTold || Clock.Time < ground.Strikes + (isEmpty ? 0 : Lands)) return false;
        ground.IsTold = true;
        // Of other parties nothing is told.
        foreach (var one in met)
            if (one.By == by && one.At > ground.Strikes - Lands && !one.Prey.BattleActor.IsOfOtherParty) return false;
        return !by.IsDead;
    }

    /// <summary>He has been broken off before he struck it.</summary>
    internal void LeaveGround(ZORBattleObject unit)
    {
        if (ground.Unit == unit && Clock.Time < ground.Strikes) ground = default;
    }

    /// <summary>Whether what it does is drawn in full.</summary>
    internal bool IsLoud(ZORBattleObject unit) => unit == Told;

    /// <summary>Whether it leads with this very shot.</summary>
    internal bool IsTold(ZORBattleObject unit, QelProjectile shot)
    {
        var (leader, _, isSkill, _) = Tell();
        if (leader != unit || shot.SkillTable is not { } skill) return leader == unit;
        bool isPlain = SkillSystem.SkillType.IsNormalAttack(skill.Index);
        return isPlain != isSkill && (isSkill || IsComing(unit) || landed.Unit == unit && shot.ShotAt <= landed.At);
    }

    /// <summary>Whether the plain blow that leads is still on its way to it.</summary>
    internal bool IsAwaitedBy(ZORBattleObject unit) => Blow is ({ } by, { } prey) && prey == unit && IsComing(by);

    /// <summary>Whether what the one who leads does to this unit belongs to what he leads with. What he has sent to others before doesn't.
    /// </summary>
    internal bool Concerns(ZORBattleObject unit)
    {
        var (leader, prey, isSkill, _) = Tell();
        if (leader == null) return true;
        return isSkill ? leader.MeantFor.Count == 0 || leader.MeantFor.Contains(unit) || IsMet(unit) : prey == null || prey == unit;
    }

    /// <summary>The last of those whom the one who leads has struck, and when, unless he is about to strike again.</summary>
    internal (ZORBattleObject By, ZORBattleObject Prey, float At)? Met
    {
        get
        {
            var (leader, _, isSkill, _) = Tell();
            if (leader == null || !isSkill && IsComing(leader)) return null;
            for (int i = met.Count - 1; i >= 0; i--)
                if (met[i].By == leader && met[i].IsSkill == isSkill) return (leader, met[i].Prey, met[i].At);
            return null;
        }
    }

    /// <summary>Whether nothing has landed since that is drawn in full.</summary>
    internal bool IsLatest(ZORBattleObject unit) => (unit == landed.Unit || unit == read.Unit) && IsLoud(unit);

    /// <summary>Whether the one who leads has struck it: until another one does, both bodies tell of it.</summary>
    /// <param name="isLast">Also while he draws back for the next blow.</param>
    internal bool IsMet(ZORBattleObject unit, bool isLast = false)
    {
        var (leader, _, isSkill, _) = Tell();
        // Nobody reels before he is struck.
        if (leader == null || !isSkill && !isLast && IsComing(leader)) return false;
        foreach (var one in met)
            if (one.Prey == unit && one.By == leader && one.IsSkill == isSkill && Clock.Time >= one.At) return true;
        return false;
    }

    /// <summary>Whether it leads with a blow that has just landed.</summary>
    internal bool HasMet(ZORBattleObject unit)
    {
        if (!IsLoud(unit) || IsComing(unit)) return false;
        foreach (var one in met)
            if (one.By == unit && Clock.Time < one.At + Reads) return true;
        return false;
    }

    internal void Meet(ZORBattleObject unit, ZORBattleObject prey, bool isSkill)
    {
        float now = (float)Clock.Time;
        var leader = Told;
        met.RemoveAll(one => one.By == unit && (!isSkill || one.Prey == prey) || one.By != leader && now > one.At + Patience);
        met.Add((unit, prey, isSkill, now + unit.PagesFly));
    }

    /// <summary>Somebody swings or shoots. He leads if nobody else does.</summary>
    internal void BeginBlow(ZORBattleObject unit, ZORBattleObject? prey)
    {
        if (IsBeaten(prey, unit)) return;
        Queue(unit);
        float until = (float)Clock.Time + Strikes;
        bool isFirst = StrikesAnew(unit);
        // Whoever has felled somebody is read before he turns to the next one.
        // What leads already is on its way now.
        bool isTold = told.Unit == unit && IsComing(unit);
        if (!isTold && !MayLead(unit) || IsFinal((float)Clock.Time))
        {
            if (isFirst || !IsNext((float)Clock.Time) || ComesBefore(unit, next.Unit!) || !HasToWait(unit)) next = (unit, until, prey);
            return;
        }
        if (!IsComing(unit)) DrawBack(unit);
        coming = (unit, until, prey);
    }

    private bool IsNext(float now) => next is { Unit: { IsDead: false, IsThrown: false }, Prey.IsDead: false } && now < next.Until;

    internal void DrawBack(ZORBattleObject unit)
    {
        float now = (float)Clock.Time;
        if (!DrawsBack(unit)) drawsBack = (unit, struck.Unit == unit ? MathF.Max(now, struck.Until) : now);
        if (IsFinal(now) && final.Unit == unit) drawsBack.At = MathF.Max(drawsBack.At, final.Until);
    }

    /// <summary>Whether its last blow is still read, even if the next one is under way.</summary>
    internal bool IsRead(ZORBattleObject unit) => struck.Unit == unit && Clock.Time < struck.Until;

    /// <summary>Whether it draws back for its next blow, and the last one has been read.</summary>
    internal bool DrawsBack(ZORBattleObject unit) =>
        drawsBack.Unit == unit && Clock.Time >= drawsBack.At;

    /// <summary>Whether it draws back for another blow than the one that flew then.</summary>
    internal bool DrawsAnew(ZORBattleObject unit, float flewAt) => DrawsBack(unit) && flewAt < drawsBack.At;

    /// <summary>Whether what is so old was left by a blow before the one for which it draws back.</summary>
    internal bool IsOfLastBlow(ZORBattleObject unit, float age) =>
        DrawsBack(unit) && told is { IsSkill: false } && (float)Clock.Time - drawsBack.At < age - Fresh;

    /// <summary>Whether its blow is still under way.</summary>
    internal bool IsComing(ZORBattleObject unit) => coming.Unit == unit && Clock.Time < coming.Until;

    internal void LandBlow(ZORBattleObject unit, ZORBattleObject prey)
    {
        float now = (float)Clock.Time;
        if (drawsBack.Unit == unit) drawsBack = default;
        if (next.Unit == unit) next = default;
        if (told.Unit == unit) struck = (unit, now + Reads);
        bool isTold = told is { IsSkill: false } && told.Unit == unit && IsComing(unit);
        if (IsBeaten(prey, unit) || !isTold && !MayLead(unit)) return;
        landed = (unit, now, now + Reads, prey);
        coming = default;
    }

    /// <summary>A skill takes effect.</summary>
    internal void LandSkill(ZORBattleObject unit)
    {
        StrikeClimax(unit);
        if (Leading == unit) read = (unit, (float)Clock.Time + unit.PagesFly + ReadsSkill);
    }

    /// <summary>To be called when he does something else.</summary>
    /// <returns>Not while it still has to be read.</returns>
    internal bool EndSkill(ZORBattleObject unit)
    {
        if (Leading != unit || Clock.Time < told.Since + Reads) return false;
        if (read.Unit == unit) read = default;
        turns.RemoveAll(turn => turn.Unit == unit);
        performing.Remove(unit);
        toldUntil = 0;
        return true;
    }

    /// <summary>Whether it leads, or could at once.</summary>
    internal bool IsFree(ZORBattleObject unit) => FreeFrom(unit) <= Clock.Time;

    /// <summary>In how many seconds the turn of his skill comes.</summary>
    internal float WaitOf(ZORBattleObject unit)
    {
        foreach (var (other, from, _) in turns)
            if (other == unit) return MathF.Max(0, from - (float)Clock.Time);
        return 0;
    }

    /// <summary>The fight is won: until the last one lies whoever has felled him leads, and then for so long nobody.</summary>
    public void Win(ZORBattleObject fallen, float lies, float seconds)
    {
        float now = (float)Clock.Time;
        rest = (now + lies, now + lies + seconds);
        climax.Until = MathF.Min(climax.Until, now + MathF.Max(ReadsFatal, lies - ReadsFatal));
        Fell(fallen, lies);
    }

    /// <summary>Whoever has felled him leads for so long, whoever led before.</summary>
    /// <returns>Whether he may: of other parties nobody leads.</returns>
    internal bool Fell(ZORBattleObject fallen, float seconds)
    {
        float now = (float)Clock.Time;
        if (fallen.StruckBy is not { By: { IsDead: false, BattleActor: not { IsOfOtherParty: true } } } stroke || now - stroke.At > Reads)
            return false;
        Lead(fallen, stroke, seconds);
        return true;
    }

    /// <summary>So does whoever has broken a shield. If others have, nobody leads meanwhile: it would seem to be his work.</summary>
    internal void Break(ZORBattleObject bearer, float seconds)
    {
        if (Climax == null && !Fell(bearer, seconds)) rest = ((float)Clock.Time, (float)Clock.Time + seconds);
    }

    private void Lead(ZORBattleObject fallen, in ZORBattleObject.Stroke stroke, float seconds)
    {
        float now = (float)Clock.Time;
        var (by, isSkill) = (stroke.By, stroke.IsSkill);
        final = (by, fallen, isSkill, now, now + seconds);
        if (drawsBack.Unit == by) drawsBack = default;
        if (coming.Unit == by) coming = default;
        uDamage.ShowLast(fallen, stroke);
        if (isSkill) read = (by, now + seconds);
        else landed = (by, now, now + seconds, fallen);
        Meet(by, fallen, isSkill);
    }

    private bool IsFinal(float now) =>
        now < final.Until && final.Unit is { IsDead: false } by && (final.IsSkill || !IsBeaten(final.Prey, by));

    private (ZORBattleObject? Unit, ZORBattleObject? Prey, bool IsSkill, float Since) Tell()
    {
        float now = (float)Clock.Time;
        if (IsFinal(now)) return Follow((final.Unit, final.IsSkill ? null : final.Prey, final.IsSkill, final.Since));
        if (now >= rest.From && now < rest.Until) return Follow(default);
        if (IsClimax(now)) return Follow((climax.Unit, null, true, climax.Since));
        (ZORBattleObject? unit, ZORBattleObject? prey, bool isSkill) = (Skilled(now), null, true);
        if (unit == null) ((unit, prey), isSkill) = (Striking(now), false);
        // While nobody else does anything he goes on threatening.
        if (unit == null && IsPatient(ground.Unit, now)) (unit, isSkill) = (ground.Unit, true);
        if (unit != null) toldUntil = now + Lingers;
        bool stays =
            unit == null
                ? told.Unit is { IsDead: false } last && now < toldUntil && !IsBeaten(told.Prey, last)
                : unit != told.Unit && now < FreeFrom(unit) && InTurn(now) != unit;
        return stays ? told : Follow((unit, prey, isSkill, unit == told.Unit ? told.Since : now));
    }

    private (ZORBattleObject? Unit, ZORBattleObject? Prey, bool IsSkill, float Since) Follow(
        (ZORBattleObject? Unit, ZORBattleObject? Prey, bool IsSkill, float Since) next
    )
    {
        if (next.Unit != told.Unit || next.IsSkill != told.IsSkill)
            for (int i = met.Count - 1; i >= 0; i--)
                if (met[i].By == told.Unit && met[i].IsSkill == told.IsSkill) met.RemoveAt(i);
        if (next.Unit != told.Unit && next.Unit != null) inARow = IsFoe(next.Unit) ? 0 : inARow + 1;
        if (next.Unit != told.Unit && next.Unit != null) GoLast(next.Unit);
        if (next.Unit == told.Unit && told.IsSkill && !next.IsSkill) plainSince = (float)Clock.Time;
        return told = next;
    }

    private (ZORBattleObject? By, ZORBattleObject? Prey) Striking(float now)
    {
        bool comes = coming is { Unit: { IsDead: false, IsThrown: false }, Prey.IsDead: false } && now < coming.Until;
        if (!comes && IsNext(now) && IsFree(next.Unit!) && !HasToWait(next.Unit!) && !HasDeedOfOther(next.Unit!))
        {
            DrawBack(next.Unit!);
            (coming, next, comes) = (next, default, true);
        }
        if (comes) return (coming.Unit, coming.Prey);
        bool isSeen = landed.Unit is { IsDead: false, IsThrown: false } last && !IsBeaten(landed.Prey, last);
        return isSeen && now < landed.At + Remembers ? (landed.Unit, landed.Prey) : default;
    }

    // Another one has felled him: whatever this one still does to him tells of nothing.
    private static bool IsBeaten(ZORBattleObject? prey, ZORBattleObject by) => prey is { IsDead: true } && !prey.IsFelledBy(by);

    // From when on this one may lead: until then another one does, and what he has done is read.
    private float FreeFrom(ZORBattleObject? unit)
    {
        if (told.Unit is not { IsDead: false } last || last == unit || !told.IsSkill && IsBeaten(told.Prey, last)) return 0;
        if (IsClimax((float)Clock.Time)) return climax.Unit == unit ? 0 : climax.Until;
        if (OfGround((float)Clock.Time) is { } boss)
            return boss == unit ? MathF.Min(told.Since + BeforeGround, ground.Strikes - LeastGround) : ground.Until;
        // One skill is over before another one of the same side is announced.
        if (told.IsSkill && last.IsYetToStrike && unit != null && IsFoe(unit) == IsFoe(last)) return told.Since + MostGathering;
        float until = told.Since + Least;
        // What he has drawn back for is seen to land.
        if (!told.IsSkill && IsComing(last)) until = MathF.Max(until, coming.Until);
        if (read.Unit == last) until = MathF.Max(until, read.Until);
        if (landed is { Prey.IsDead: true } && landed.Unit == last) until = MathF.Max(told.Since + Least, landed.At + ReadsFatal);
        else if (landed.Unit == last) until = MathF.Max(until, landed.Until);
        // What has landed in time is still read.
        float most = told.Since + Most;
        return MathF.Min(until, landed.Unit == last && landed.At < most ? MathF.Max(most, landed.Until) : most);
    }

    private bool MayLead(ZORBattleObject unit)
    {
        if (unit.IsThrown || Skilled((float)Clock.Time) != null || !IsFree(unit) || HasToWait(unit) || HasDeedOfOther(unit)) return false;
        bool isTaken = coming.Unit is { IsDead: false } other && other != unit && Clock.Time < coming.Until;
        return !isTaken || ComesBefore(unit, coming.Unit!);
    }

    // Heroes come first; but after a few of them one sees what the enemies do.
    private bool ComesBefore(ZORBattleObject unit, ZORBattleObject other) =>
        IsFoe(unit) != IsFoe(other) && IsFoe(unit) == inARow >= MostInARow;

    // Shortly before he strikes it, and until that has been read.
    private ZORBattleObject? OfGround(float now)
    {
        if (IsClimax(now)) return null;
        // What falls from the sky is seen long before it lands.
        float before = ground.IsFromSky || told.Unit == ground.Unit ? GoesOnThreatening : Threatens;
        return ground.Unit is { IsDead: false } boss && now >= ground.Strikes - before && now < ground.Until ? boss : null;
    }

    // He has marked ground, and has time.
    private bool IsPatient(ZORBattleObject? unit, float now) =>
        unit is { IsDead: false } && unit == ground.Unit && now < ground.Strikes - Threatens;

    private static bool IsFoe(ZORBattleObject unit) => unit.IsTeam(BattleSystem.BattleActor.Team.Enemy);
}
