using Host;
using Qel;
using Qel.Shared;

/// <summary>What the screens of the contests show alike.</summary>
internal static class ContestTexts
{
    public const int ScoreText = Texts.Score, PointsText = Texts.PointsShort, OwnTeamText = 50_033_000, OtherTeamText = 50_033_001;
    private const int OnePointText = 60193201;

    public static string Points(long score) =>
        Utill.GetNumericString(score) + (Math.Abs(score) == 1 ? OnePointText : PointsText).zorSystemString();

    /// <summary>Whoever has never fought has the first score.</summary>
    public static long Shown(long competitionScore) => competitionScore < 1 ? ContestRules.FirstScore : competitionScore;

    public static void ShowGrade(Icon? icons, Image image, PvPPrizeTable? grade, long score)
    {
        if (grade is null) QelDebug.LogError($"PvPPrizeTable is null! [ pvpPoint :  {score} ]");
        image.ShowEmblem(icons, grade);
    }
}
