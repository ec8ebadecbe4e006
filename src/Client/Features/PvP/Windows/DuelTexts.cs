/// <summary>Words that the screens of duels share.</summary>
internal static class DuelTexts
{
    public const int RankText = 1090004;
    private const int FirstText = 1090006, OtherRankText = 1090009;

    /// <summary>
    /// Ranks ending in 1, 2 or 3 have texts of their own, except 11 to 13: 22 takes 1090007, while
    /// 12 and 112 take 1090009.
    /// </summary>
    public static string Ordinal(int rank) =>
        rank < 1
            ? "-"
            : ResultTexts.Format(
                rank % 10 is 1 or 2 or 3 && rank % 100 is not (11 or 12 or 13) ? FirstText + rank % 10 - 1 : OtherRankText,
                Utill.GetNumericString(rank)
            );

    public static string Level(int level) => ResultTexts.Format(ResultTexts.LevelText, level);
}
