using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Qel.Logics.GuildRaid.GuildRaidStatus;
using Content = Qel.Logics.Content;

// Each content knows its own hours or its season.
public partial class uContentTimeDisplay
{
    /// <summary>There is a time to be shown.</summary>
    public static bool IsActive(TownContents contents) => contents switch
    {
        TownContents.HeroDungeon => Dungeon.instance.HeroDungeonIndex > 0,
        TownContents.GuildRaid => GuildRaid.instance.eGuildRaidStatus == GuildRaid_Progress,
        TownContents.GuildWar => Guild.instance.MyGuildRecord is not null,
        _ => true,
    };

    /// <summary>Contents that come and go, and whose times the player has since the log-in.</summary>
    public static bool HasHours(TownContents contents) =>
        contents
            is TownContents.HeroDungeon
                or TownContents.DeathMatch
                or TownContents.Occupy
                or TownContents.GuildRaid
                or TownContents.GrandArena
        || contents == TownContents.WorldRaid && WorldRaid.instance.onSeason_ >= 0
        || contents == TownContents.GuildWar && GuildWar.GetNextSeasonOpenTime() != default;

    public static bool IsOpen(TownContents contents)
    {
        switch (contents)
        {
            case TownContents.HeroDungeon: return Dungeon.instance.curHeroDungeonEndTime_ > TimeHelper.GetUtcNow();
            case TownContents.Raid or TownContents.Competition or TownContents.DeathMatch:
                return ContentHelper.CheckOpenTimeContents(contents, false);
            case TownContents.Occupy: return OccupyPvP.instance.GetRemainSeasonEndTime() > TimeSpan.Zero;
            case TownContents.GuildRaid: return GuildRaid.instance.eGuildRaidStatus == GuildRaid_Progress;
            case TownContents.GuildWar: return GuildWar.WarState != 0;
            case TownContents.GrandArena: return Arena.instance.IsSeasonTime();
            case TownContents.WorldRaid: return WorldRaid.instance.IsOnSeason();
            default:
                QelDebug.LogError($"Not implemented content open time check system. (ContentType: {contents})");
                return false;
        }
    }

    /// <summary>A trial has ended since the server was asked for its times.</summary>
    private static bool IsOutdated(TownContents contents) =>
        contents == TownContents.HeroDungeon && IsActive(contents) && Dungeon.instance.nextHeroDungeonStartTime_ <= TimeHelper.GetUtcNow();

    private static bool IsAlwaysOpen(TownContents contents) =>
        contents is TownContents.Raid or TownContents.Competition
        && ContentHelper.GetCurrentDailyScheduleTable(contents) is { } hours
        && OpeningHours.LastsAllDay(hours);

    public static string GetCurrentEndTime(TownContents contents) => TimeHelper.GetRemainText(contents switch
    {
        TownContents.HeroDungeon => Dungeon.instance.curHeroDungeonEndTime_,
        TownContents.Raid or TownContents.Competition or TownContents.DeathMatch => ContentHelper.GetCurrentDailyScheduleTable(contents)
            is { EndSchedule: not "-1" } row
            ? TimeHelper.ConvertToDateTimeEnd(row)
            : default,
        TownContents.Occupy => OccupyPvP.instance.OccupyPvPSeasonEnd,
        TownContents.GuildRaid => GuildRaid.instance.GuildRaidEndTime,
        TownContents.GuildWar => GuildWar.GetCurrentSeasonCloseTime(),
        TownContents.GrandArena => Arena.instance.SeasonEndTime,
        TownContents.WorldRaid => WorldRaid.instance.SeasonEndTime,
        _ => default,
    });

    public static string GetNextOpenTime(TownContents contents) => TimeHelper.GetRemainText(contents switch
    {
        TownContents.HeroDungeon => Dungeon.instance.nextHeroDungeonStartTime_,
        TownContents.Raid or TownContents.Competition or TownContents.DeathMatch => ContentHelper.GetNextDailyScheduleTable(contents)
            is { StartSchedule: not "-1" } row
            ? Content.GetNextScheduleTable(row)
            : default,
        TownContents.Occupy => OccupyPvP.instance.OccupyPvPSeasonStart,
        TownContents.GuildRaid => GuildRaid.instance.GuildRaidStartTime,
        TownContents.GuildWar => GuildWar.GetNextSeasonOpenTime(),
        TownContents.GrandArena => Arena.instance.SeasonStartTime,
        TownContents.WorldRaid => WorldRaid.instance.NextSeasonStart,
        _ => default,
    });
}
