namespace Qel.Shared;

public static class ScoreRules
{
    /// <summary>The lead in score with which a player is expected to win ten matches of eleven.</summary>
    private const double Lead = 400;

    /// <summary>What a match does to a score: the less its outcome was to be expected, the more, and at least one point.</summary>
    public static int Change(long own, long other, bool won, int most = 32)
    {
        double expected = 1 / (1 + Math.Pow(10, (other - own) / Lead));
        int points = Math.Max(1, (int)Math.Round(most * (won ? 1 - expected : expected)));
        return won ? points : -points;
    }
}
