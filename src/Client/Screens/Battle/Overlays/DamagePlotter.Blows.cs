using Host;

// Of plain blows too only one leads, from the swing or the shot until its number has been read. All that belongs to others is small and
// pale meanwhile. The player's heroes come before enemies, and a skill before every blow. What has led is seen in full until the next one
// lands, so that the field always tells of somebody.
public partial class DamagePlotter
{
    // How long a blow may take to land, and how long it is read: by rule, beside a hero's own, and after a skill.
    private const float Strikes = 0.7f, Reads = 0.4f, ReadsFoes = 0.25f, ReadsSkill = 0.55f;

    private (ZORBattleObject? Unit, float At, float Until) landed;
    private (ZORBattleObject? Unit, float Until) coming;

    /// <summary>Whether what it does is drawn in full.</summary>
    internal bool IsLoud(ZORBattleObject unit)
    {
        var skilled = Leading;
        if (unit == skilled) return true;
        if (unit == landed.Unit) return skilled == null || Clock.Time < landed.Until;
        return skilled == null && unit == coming.Unit;
    }

    /// <summary>Whether nothing has landed since that is drawn in full.</summary>
    internal bool IsLatest(ZORBattleObject unit) => unit == landed.Unit && IsLoud(unit);

    /// <summary>Somebody swings or shoots. He leads if nobody else does.</summary>
    internal void BeginBlow(ZORBattleObject unit)
    {
        if (MayLead(unit)) coming = (unit, (float)Clock.Time + Strikes);
    }

    internal void LandBlow(ZORBattleObject unit)
    {
        float now = (float)Clock.Time;
        if (unit != landed.Unit && !MayLead(unit)) return;
        landed = (unit, now, now + Reads);
        coming = default;
    }

    /// <summary>A skill takes effect.</summary>
    internal void LandSkill(ZORBattleObject unit)
    {
        if (Leading == unit) landed = (unit, (float)Clock.Time, (float)Clock.Time + ReadsSkill);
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
