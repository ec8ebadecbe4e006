using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>Words that the screens of the guild war share.</summary>
internal static class WarTexts
{
    public const int TitleText = 40037, MovedOnText = Texts.WarMovedOn, NoOpponentText = 11455, NotAtWarText = 11493, UnmatchedText = 11428;
    public const int NoEntrantText = 11452;
    public const int MasterOnlyText = 11468;
    public const int WaitingText = Texts.Waiting, PowerText = 11293;

    public static string Left(TimeSpan time) => ResultTexts.Format(Texts.Left, TimeHelper.GetRemainText(time));
    public static string Rank(int rank) => ResultTexts.Rank(rank);
    public static string Points(long score) => ResultTexts.Format(PrizeLooks.ScoreText, Utill.GetNumericString(score));
    public static string Share(object part, int whole) => ResultTexts.Format(Texts.OutOf, part, whole);
    public static string Members(int count, string colour) => Share($"<color=#{colour}>{count}</color>", WarRules.MostMembers);
    public static string Title(GuildWar.MemberInfo member) => GuildWar.MemberRankToString(member.castle, member.position, false);

    public static string Ago(DateTime time) => (int)(TimeHelper.GetUtcNow() - time).TotalMinutes switch
    {
        < 60 and var minutes => ResultTexts.Format(Texts.MinutesAgo, Math.Max(1, minutes)),
        < 24 * 60 and var minutes => ResultTexts.Format(Texts.HoursAgo, minutes / 60),
        var minutes => ResultTexts.Format(Texts.DaysAgo, minutes / (24 * 60)),
    };
}
