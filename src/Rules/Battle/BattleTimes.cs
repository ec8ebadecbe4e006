/*
 * Looks up the time limit of a battle among the global values, by the kind of dungeon and, for
 * duels, the round.
 */
namespace Qel.Shared;

/// <summary>How long a battle may last, in seconds.</summary>
public static class BattleTimes
{
    private const int UsualKey = 1031, RaidKey = 1732, GuildRaidKey = 1963, WorldRaidKey = 3106;
    private const int DuelKey = 1460, FirstRoundKey = 1727, LaterRoundKey = 1728;

    /// <summary>
    /// A type without a key of its own, or whose value isn't above 0, gets the usual time. The
    /// intro types are in effect unlimited.
    /// </summary>
    public static float AgainstMonsters(DungeonType type) => type switch
    {
        DungeonType.Raid => Seconds(RaidKey),
        DungeonType.Guild_Raid => Seconds(GuildRaidKey),
        DungeonType.WorldRaid => Seconds(WorldRaidKey),
        DungeonType.Intro or DungeonType.Intro_Raid => float.MaxValue,
        _ => 0,
    } is > 0 and var own ? own : Seconds(UsualKey);

    /// <summary>
    /// Rounds count from 0, and matter only for DeathMatch.
    /// </summary>
    public static float OfDuel(DungeonType type, int round) => Seconds(type != DungeonType.DeathMatch ? DuelKey : round > 0 ? LaterRoundKey : FirstRoundKey);

    private static float Seconds(int key) => (float)Global.Value(key);
}
