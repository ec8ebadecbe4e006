/*
 * Names the kinds of battle that DungeonTable stores; 0 is Normal, and 5 and 24 to 98 have no
 * name.
 */
namespace Qel.Shared;

public enum DungeonType
{
    None = -1, Normal = 0, Weekly = 1, Hero = 2, PVP = 3, Occupy = 4, Raid = 6, TimeTower = 7, Guild = 8, Maze = 9, dummy2 = 10,
    DeathMatch = 11, BreakInTime = 12, Competition = 13, Intro = 14, Intro_Raid = 15, Guild_Raid = 16, Subjugation = 17, GrandArena = 18,
    WorldRaid = 19, Friendly = 20, Raid_Solo = 21, GuildWar = 22, Infinity = 23, EditorMode = 99
}
