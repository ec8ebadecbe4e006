/*
 * Turns the war's numbers and state into text for its screens, mostly by passing them to
 * ResultTexts or GuildWar with the right text number. PhaseLeft joins the phase's name to the time
 * left, and falls back to the waiting text when no seconds remain or no phase is named.
 */
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>Words that the screens of the guild war share.</summary>
internal static class WarTexts
{
    public const int TitleText = LevelTexts.GuildWar, MovedOnText = Texts.WarMovedOn, NoOpponentText = 11455, NotAtWarText = 11493;
    public const int UnmatchedText = Texts.WonWithoutOpponent;
    public const int NoEntrantText = 11452;
    public const int MasterOnlyText = 11468;
    public const int WaitingText = Texts.Waiting, PowerText = 11293;

    public static string Rank(int rank) => ResultTexts.Rank(rank);
    public static string Points(long score) => ResultTexts.Points(score);
    /// <summary>
    /// The part is an object so that Members can pass a coloured string where others pass a number.
    /// </summary>
    public static string Share(object part, int whole) => ResultTexts.Format(Texts.OutOf, part, whole);
    /// <summary>
    /// The colour is given as hex digits alone; the number sign is added here.
    /// </summary>
    public static string Members(int count, string colour) => Share($"<color=#{colour}>{count}</color>", WarRules.MostMembers);
    public static string Title(GuildWar.MemberInfo member) => GuildWar.MemberRankToString(member.castle, member.position, false);

    /// <summary>What the war waits for, and how long that takes.</summary>
    public static string PhaseLeft() => GuildWar.GetLeftTime(true) is ( > 0 and var seconds, not GuildWar.NoPhaseText and var phase)
        ? $"{phase.zorSystemString()} {TimeHelper.GetLeftText(TimeSpan.FromSeconds(seconds))}"
        : WaitingText.zorSystemString();
}
