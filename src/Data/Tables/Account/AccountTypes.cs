/*
 * Names the numbers in account table columns; Max follows the last value, whose number Count
 * shares.
 */
namespace Qel.Shared;

public enum ExpansionType
{
    None = 0, Inven = 1, Hero = 2, TeamSet = 3, Spirit = 4, Max = 5, Count = 4
}

public enum NeedType
{
    None = 0, PlayerLv = 1, GuildLv = 2, Max = 3, Count = 2
}

public enum LobbyType
{
    None = 0, Default = 1, DailyContents = 2, WeeklyContents = 3, GuildContents = 4, Max = 5, Count = 4
}
