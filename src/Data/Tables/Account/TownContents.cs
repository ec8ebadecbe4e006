/*
 * Numbers the town's contents as TownContentsTable stores them. A content added at the end takes
 * 47 and moves Max to 48 and Count to 47, because Count leaves out None and so equals the last
 * content.
 */
namespace Qel.Shared;

public enum TownContents
{
    None = 0, Gacha = 1, DailyMission = 2, SkillUp = 3, Quest = 4, Store = 5, DailyDungeon = 6, PVP = 7, Guild = 8, HeroDungeon = 9,
    Territory = 10, Pub = 11, Raid = 12, Temple = 13, Achivement = 14, Maze = 15, BreakInTime = 16, DeathMatch = 17, HeroInfo = 18,
    Inventory = 19, Market = 20, Friend = 21, Collection = 22, Combat = 23, Adventure = 24, Competition = 25, Knightage = 26, Occupy = 27,
    GuildRaid = 28, GuildWar = 29, GuildTerritory = 30, CashShop = 31, Intro_Adventure = 32, Intro_Raid = 33, Lobby = 34, Spirit = 35,
    Package = 36, Event = 37, Costume = 38, Subjugation = 39, GrandArena = 40, WorldRaid = 41, Episode2 = 42, Episode3 = 43,
    Challenge = 44, Roulette_Costume = 45, Infinity = 46, Max = 47, Count = 46
}
