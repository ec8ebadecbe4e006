/*
 * Decides which notification kinds a dot watches for a content of the town. It takes two steps:
 * GetRegistAllCheckListType turns the content into a list type, and KindsOf turns that into kinds
 * through the table. AutoRegist runs both and leaves the result in checkList_. TownContents.PVP,
 * for example, becomes PVPAll, which stands for nine kinds from 601 to 1402.
 */
using Qel.Shared;

// What the dot of each content watches.
public partial class uNotification
{
    public enum RegistAllCheckListType
    {
        /// <summary>
        /// None stands first and so has the value 0, which registType_ holds until something sets
        /// it.
        /// </summary>
        None, Hero, Inventory, Pub, Achievement, Book, Knightage, Guild, ChallengeAll, Exchange, GachaShop, Mail, DailyMission, Attendance, OccupyPVP,
        CompetitionPVP, DeathMatch, WeeklyDungeon, HeroDungeon, Maze, BreakInTime, Raid, Friend, ConnectionReward, Spirit, PVPAll, TownNaviMenuAll,
        Subjugation, GrandArena, WorldRaid, CashShop,
    }

    /// <summary>
    /// The numbers are values of eNotificationType, cast without a check. Collective lists repeat
    /// the numbers of single ones instead of referring to them: PVPAll is OccupyPVP,
    /// CompetitionPVP, DeathMatch and GrandArena together, and ChallengeAll holds those of
    /// WeeklyDungeon, HeroDungeon, Maze, BreakInTime, Raid, Subjugation and WorldRaid. A kind added
    /// to a single list must therefore be added to its collective list too, or the collective dot
    /// stays dark for it. TownNaviMenuAll also has numbers that no other list has, such as 3 and
    /// 205.
    /// </summary>
    private static readonly Dictionary<RegistAllCheckListType, int[]> kinds = new()
    {
        [RegistAllCheckListType.Hero] = [1, 2, 4],
        [RegistAllCheckListType.Inventory] = [51, 52, 53, 54, 55, 56, 57],
        [RegistAllCheckListType.Pub] = [101, 102],
        [RegistAllCheckListType.Achievement] = [151, 152],
        [RegistAllCheckListType.Book] = [201, 202, 203, 204],
        [RegistAllCheckListType.Knightage] = [251, 252, 253, 254, 255, 256],
        [RegistAllCheckListType.Guild] = [301, 302, 303, 304, 305],
        [RegistAllCheckListType.ChallengeAll] = [751, 801, 802, 851, 901, 951, 952, 1301, 1451, 1452, 1453],
        [RegistAllCheckListType.Exchange] = [351, 352, 353],
        [RegistAllCheckListType.GachaShop] = [401, 402],
        [RegistAllCheckListType.Mail] = [451],
        [RegistAllCheckListType.DailyMission] = [501, 502],
        [RegistAllCheckListType.Attendance] = [551],
        [RegistAllCheckListType.OccupyPVP] = [601, 602, 603],
        [RegistAllCheckListType.CompetitionPVP] = [651, 652],
        [RegistAllCheckListType.DeathMatch] = [701, 702],
        [RegistAllCheckListType.WeeklyDungeon] = [751],
        [RegistAllCheckListType.HeroDungeon] = [801, 802],
        [RegistAllCheckListType.Maze] = [851],
        [RegistAllCheckListType.BreakInTime] = [901],
        [RegistAllCheckListType.Raid] = [951, 952],
        [RegistAllCheckListType.Friend] = [1001, 1002],
        [RegistAllCheckListType.ConnectionReward] = [1051],
        [RegistAllCheckListType.Spirit] = [4],
        [RegistAllCheckListType.PVPAll] = [601, 602, 603, 651, 652, 701, 702, 1401, 1402],
        [RegistAllCheckListType.TownNaviMenuAll] =
        [
            1, 2, 3, 4, 5, 6, 7, 8, 251, 252, 253, 254, 255, 256, 51, 52, 53, 54, 55, 56, 57, 201, 202, 203, 204, 205, 206, 207, 208, 401, 402,
            151, 152, 153, 154, 155, 156, 351, 352, 353, 1001, 1002, 301, 302, 303, 304, 305, 101, 102,
        ],
        [RegistAllCheckListType.Subjugation] = [1301],
        [RegistAllCheckListType.GrandArena] = [1401, 1402],
        [RegistAllCheckListType.WorldRaid] = [1451, 1452, 1453],
        [RegistAllCheckListType.CashShop] = [1501, 1502, 1503],
    };

    /// <summary>
    /// Several contents may share a type, as Quest and Pub do. Mail, Attendance, ConnectionReward,
    /// TownNaviMenuAll and GrandArena are never returned here, so a dot gets them only when its
    /// type is set directly. A content that isn't listed gives None, which leaves the dot's present
    /// kinds untouched.
    /// </summary>
    public static RegistAllCheckListType GetRegistAllCheckListType(TownContents content) => content switch
    {
        TownContents.Gacha => RegistAllCheckListType.GachaShop,
        TownContents.DailyMission => RegistAllCheckListType.DailyMission,
        TownContents.Quest or TownContents.Pub => RegistAllCheckListType.Pub,
        TownContents.DailyDungeon => RegistAllCheckListType.WeeklyDungeon,
        TownContents.PVP => RegistAllCheckListType.PVPAll,
        TownContents.Guild => RegistAllCheckListType.Guild,
        TownContents.HeroDungeon => RegistAllCheckListType.HeroDungeon,
        TownContents.Raid => RegistAllCheckListType.Raid,
        TownContents.Achivement => RegistAllCheckListType.Achievement,
        TownContents.Maze => RegistAllCheckListType.Maze,
        TownContents.BreakInTime => RegistAllCheckListType.BreakInTime,
        TownContents.DeathMatch => RegistAllCheckListType.DeathMatch,
        TownContents.HeroInfo => RegistAllCheckListType.Hero,
        TownContents.Inventory => RegistAllCheckListType.Inventory,
        TownContents.Market => RegistAllCheckListType.Exchange,
        TownContents.Friend => RegistAllCheckListType.Friend,
        TownContents.Collection => RegistAllCheckListType.Book,
        TownContents.Combat => RegistAllCheckListType.ChallengeAll,
        TownContents.Competition => RegistAllCheckListType.CompetitionPVP,
        TownContents.Knightage => RegistAllCheckListType.Knightage,
        TownContents.Occupy => RegistAllCheckListType.OccupyPVP,
        TownContents.CashShop => RegistAllCheckListType.CashShop,
        TownContents.Spirit => RegistAllCheckListType.Spirit,
        TownContents.Subjugation => RegistAllCheckListType.Subjugation,
        TownContents.WorldRaid => RegistAllCheckListType.WorldRaid,
        _ => RegistAllCheckListType.None,
    };

    /// <summary>
    /// Only None has no entry in the table, and it yields an empty sequence instead of an error.
    /// </summary>
    private static IEnumerable<eNotificationType> KindsOf(RegistAllCheckListType type) => (kinds.GetValueOrDefault(type) ?? []).Select(static kind => (eNotificationType)kind);
}
