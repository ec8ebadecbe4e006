using Host;
using Qel;
using Qel.Shared;

/// <summary>What the screens of the contests show alike.</summary>
internal static class ContestTexts
{
    public const int ScoreText = 1133, PointsText = 5114;

    /// <summary>Whoever has never fought has the first score.</summary>
    public static long Shown(long competitionScore) => competitionScore < 1 ? ContestRules.FirstScore : competitionScore;

    public static void ShowGrade(Icon? icons, Image image, PvPPrizeTable? grade, long score)
    {
        image.Enabled = false;
        if (grade is null) QelDebug.LogError($"PvPPrizeTable is null! [ pvpPoint :  {score} ]");
        else icons?.At(grade.IconFolder).Get(grade.Icon, image);
    }
}
