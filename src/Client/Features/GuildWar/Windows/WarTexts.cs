using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>Words that the screens of the guild war share.</summary>
internal static class WarTexts
{
    public const int TitleText = 40037, MovedOnText = 11454, NoOpponentText = 11455, NotAtWarText = 11493, NoEntrantText = 11452;
    public const int MasterOnlyText = 11468;
    public const int WaitingText = 1300264, PowerText = 11293;

    private const int ShareText = 4287, MinutesAgoText = 1099, HoursAgoText = 1100, DaysAgoText = 1101;

    public static string Rank(int rank) => ResultTexts.Format(PrizeLooks.RankText, rank < 1 ? "-" : rank);
    public static string Points(long score) => ResultTexts.Format(PrizeLooks.ScoreText, Utill.GetNumericString(score));
    public static string Share(object part, int whole) => ResultTexts.Format(ShareText, part, whole);
    public static string Members(int count, string colour) => Share($"<color=#{colour}>{count}</color>", WarRules.MostMembers);
    public static string Title(GuildWar.MemberInfo member) => GuildWar.MemberRankToString(member.castle, member.position, false);

    public static string Ago(DateTime time) => (int)(TimeHelper.GetUtcNow() - time).TotalMinutes switch
    {
        < 60 and var minutes => ResultTexts.Format(MinutesAgoText, Math.Max(1, minutes)),
        < 24 * 60 and var minutes => ResultTexts.Format(HoursAgoText, minutes / 60),
        var minutes => ResultTexts.Format(DaysAgoText, minutes / (24 * 60)),
    };
}
