using Host;

// The player's own great moment: whoever uses his ultimate leads alone, from its cast until its blow has been read.
public partial class DamagePlotter
{
    // How long a cast may take at most, how long its blow is read, and within which time several ultimates are one chain, in turns.
    private const float LongestCast = 3, ReadsClimax = 1.15f, ReadsMore = 0.7f, Longest = 3.4f, OneChain = 0.4f;

    private (ZORBattleObject? Unit, float Since, float Until, bool HasStruck) climax;

    /// <summary>Whose great moment it is.</summary>
    internal ZORBattleObject? Climax => IsClimax((float)Clock.Time) ? climax.Unit : null;

    /// <summary>Whether its blow is still to come.</summary>
    internal bool GathersClimax => Climax != null && !climax.HasStruck;

    /// <summary>To be called when the player's hero presents himself, and when he begins to cast his ultimate.</summary>
    public void BeginClimax(ZORBattleObject unit)
    {
        float now = (float)Clock.Time;
        bool isChain = now - climax.Since < OneChain && climax.Unit != unit;
        climax = (isChain ? null : unit, now, now + LongestCast, false);
        turns.Clear();
        final = default;
    }

    /// <summary>Something has broken off the cast.</summary>
    internal void BreakClimax(ZORBattleObject unit)
    {
        if (climax.Unit == unit) climax = default;
    }

    /// <summary>It takes effect, maybe again.</summary>
    internal void StrikeClimax(ZORBattleObject unit)
    {
        if (Climax != unit) return;
        // His numbers wait for nobody's.
        Loudest = default;
        float now = (float)Clock.Time, until = now + (climax.HasStruck ? ReadsMore : ReadsClimax);
        climax.Until = climax.HasStruck ? MathF.Max(climax.Until, MathF.Min(until, climax.Since + Longest)) : until;
        climax.HasStruck = true;
    }

    /// <summary>Whether one reads what an ultimate has done to it.</summary>
    internal bool TellsUltimateOn(ZORBattleObject unit)
    {
        foreach (var number in Flying)
            if (number.IsOfUltimateOn(unit)) return true;
        return false;
    }

    private bool IsClimax(float now) => climax.Unit is { IsDead: false } && now < climax.Until;
}
