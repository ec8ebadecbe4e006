/*
 * Turns a name written in a guide page into the current number of the game's rules, through a
 * table of functions that Of looks up and calls.
 */
using Qel.Consts;
using Qel.Shared;

/// <summary>The numbers that the guide's pages name, so that they follow the design tables.</summary>
public static class GuideNumbers
{
    /// <summary>
    /// The two keys are looked up with Global.Int, whose values are taken as seconds. The division
    /// is between whole numbers, so 1800 gives 30 minutes and 100 gives 1.
    /// </summary>
    private const int CompetitionTicketKey = 1637, OccupationTicketKey = 1471, SecondsInMinute = 60, Percent = 100;

    /// <summary>
    /// Functions and not values, so the rules and tables are read when a page asks and not when the
    /// class is first used. The names are matched exactly, including case, and must agree with
    /// those in the pages. Counts of stages take the row with the most entries above 0, and the fee
    /// is what is missing from the proceeds of 100: proceeds of 95 would give 5.
    /// </summary>
    private static readonly Dictionary<string, Func<int>> numbers = new()
    {
        ["PartySize"] = static () => GameConsts.MaxPartyMembers,
        ["StagesInChapter"] = static () => DungeonRules.StagesInChapter,
        ["StoryDifficulties"] = static () => Common.GetMaxGrade(world: 1) + 1,
        ["MostStars"] = static () => DungeonRules.MostStars,
        ["LostPageStages"] = static () => EntryRules.OpenEpisodes.Max(static row => row.Stages().Count(static stage => stage > 0)),
        ["TrialDifficulties"] = static () =>
            HeroDungeonTable.table_.Values.Max(static row => row.DungeonIndex.Count(static stage => stage > 0)),
        ["DailyDungeonEntries"] = static () => ItemConst.WeekDailyLimit,
        ["RaidPartySize"] = static () => RaidRules.PartySize,
        ["WorldRaidEntries"] = static () => ItemConst.WorldRaidTicketMax,
        ["CompetitionTickets"] = static () => ItemConst.CPvPTicketRechargeMax,
        ["CompetitionTicketMinutes"] = static () => Global.Int(CompetitionTicketKey) / SecondsInMinute,
        ["OccupationTickets"] = static () => ItemConst.OPvPTicketRechargeMax,
        ["OccupationTicketMinutes"] = static () => Global.Int(OccupationTicketKey) / SecondsInMinute,
        ["ArenaTeams"] = static () => ArenaRules.Rounds,
        ["ArenaRoundsToWin"] = static () => ArenaRules.RoundsToWin,
        ["GuildRaidEntries"] = static () => ItemConst.GuildRaidTicketMax,
        ["FriendCoins"] = static () => FriendConst.FriendSendPoint,
        ["MarketFee"] = static () => Percent - MarketRules.Proceeds(Percent),
    };

    public static string Of(string name)
    {
        // An unknown name is logged and becomes an empty text, so the rest of the page can still
        // be read.
        if (numbers.TryGetValue(name, out var number)) return Utill.GetNumericString(number());
        QelDebug.LogError($"The guide names an unknown number: {name}");
        return "";
    }
}
