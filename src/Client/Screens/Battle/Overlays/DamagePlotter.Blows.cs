using Host;

// Of plain blows too only one leads, from the swing or the shot until its number has been read. All that belongs to others is small and
// pale meanwhile. The player's heroes come before enemies, and a skill before every blow. What has led is seen in full until the next one
// lands, so that the field always tells of somebody.
public partial class DamagePlotter
{
    // How long a blow may take to land, and how long it is read: by rule, beside a hero's own, and after a skill.
    private const float Strikes = 0.7f, Reads = 0.4f, ReadsFoes = 0.25f, ReadsSkill = 0.55f;

    // For so long the field tells of a blow if no other one follows.
    private const float Remembers = 1.2f;

    private (ZORBattleObject? Unit, float At, float Until, ZORBattleObject? Prey) landed;
    private (ZORBattleObject? Unit, float Until, ZORBattleObject? Prey) coming;

    /// <summary>Who leads now, with a skill or with a plain blow, also while the next one hasn't begun.</summary>
    internal ZORBattleObject? Told => Leading is { } skilled ? skilled : Blow.By;

    /// <summary>The plain blow that leads, and whom it is meant for or has struck.</summary>
    internal (ZORBattleObject? By, ZORBattleObject? Prey) Blow
    {
        get
        {
            float now = (float)Clock.Time;
            if (Leading != null) return default;
            if (coming is { Unit.IsDead: false, Prey.IsDead: false } && now < coming.Until) return (coming.Unit, coming.Prey);
            float until = landed.Prey is { IsDead: true } ? landed.Until : landed.At + Remembers;
            return landed.Unit is { IsDead: false } && now < until ? (landed.Unit, landed.Prey) : default;
        }
    }

    /// <summary>Whether what it does is drawn in full.</summary>
    internal bool IsLoud(ZORBattleObject unit)
    {
        var skilled = Leading;
        if (unit == skilled) return true;
        return skilled == null && (unit == landed.Unit || unit == coming.Unit);
    }

    /// <summary>Whether nothing has landed since that is drawn in full.</summary>
    internal bool IsLatest(ZORBattleObject unit) => (unit == landed.Unit || unit == read.Unit) && IsLoud(unit);

    /// <summary>Somebody swings or shoots. He leads if nobody else does.</summary>
    internal void BeginBlow(ZORBattleObject unit, ZORBattleObject? prey)
    {
        if (MayLead(unit)) coming = (unit, (float)Clock.Time + Strikes, prey);
    }

    internal void LandBlow(ZORBattleObject unit, ZORBattleObject prey)
    {
        float now = (float)Clock.Time;
        if (unit != landed.Unit && !MayLead(unit)) return;
        landed = (unit, now, now + Reads, prey);
        coming = default;
    }

    /// <summary>A skill takes effect.</summary>
    internal void LandSkill(ZORBattleObject unit)
    {
        if (Leading == unit) read = (unit, (float)Clock.Time + ReadsSkill);
    }

    /// <summary>In how many seconds the turn of his skill comes.</summary>
    internal float WaitOf(ZORBattleObject unit)
    {
        foreach (var (other, from) in turns)
            if (other == unit) return MathF.Max(0, from - (float)Clock.Time);
        return 0;
    }

    private bool MayLead(ZORBattleObject unit)
    {
        if (Leading != null) return false;
        float now = (float)Clock.Time;
        bool isBefore = !IsFoe(unit);
        if (coming.Unit is { } other && other != unit && now < coming.Until && !other.IsDead && !(isBefore && IsFoe(other))) return false;
        return coming.Unit == unit
            || landed.Unit is not { } last
            || now >= (isBefore && IsFoe(last) ? MathF.Min(landed.Until, landed.At + ReadsFoes) : landed.Until);
    }

    private static bool IsFoe(ZORBattleObject unit) => unit.IsTeam(BattleSystem.BattleActor.Team.Enemy);
}
