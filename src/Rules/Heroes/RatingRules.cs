namespace Qel.Shared;

/// <summary>What a player may say of a hero.</summary>
public static class RatingRules
{
    public const int MostStars = 5, LongestComment = 100;
}
