namespace Qel.Shared;

/// <summary>How the dungeons of a raid boss belong together, who may fight them and what they drop.</summary>
public static class RaidRules
{
    public const int PartySize = 3;

    /// <summary>The first boss of any kind who has that dungeon.</summary>
    public static BossRaidTable? BossOf(int dungeon) => BossRaidTable.table_.Values.FirstOrDefault(row => row.DungeonIndex.Contains(dungeon));

    public static bool IsSolo(int dungeon) => BossOf(dungeon)?.eRaidType == RaidType.Raid_Solo;

    public static IEnumerable<BossRaidTable> Bosses(RaidType kind) =>
        BossRaidTable.table_.Values.Where(row => row.Index >= 1 && row.TabNum >= 0 && row.eRaidType == kind);

    /// <summary>The row of a boss in another kind of raid.</summary>
    public static BossRaidTable? As(this BossRaidTable boss, RaidType kind) =>
        BossRaidTable.table_.Values.FirstOrDefault(row => row.eRaidType == kind && row.GroupID == boss.GroupID);

    /// <summary>A win at the difficulty before opens it, whether alone or in a party.</summary>
    public static bool IsOpen(this BossRaidTable boss, int difficulty, Func<int, bool> isCleared) => difficulty == 0
        || new[] { RaidType.Raid, RaidType.Raid_Solo }.Any(kind => boss.As(kind) is { } row && isCleared(row.DungeonIndex[difficulty - 1]));

    /// <summary>A percentage of the dungeon's standard power, in single precision.</summary>
    public static float PowerShare(this DungeonTable dungeon, short percent) => percent * 0.01f * dungeon.StandardBattlePower;

    /// <summary>What one of the player's parties must have.</summary>
    public static int LeastPower(this DungeonTable dungeon) => (int)dungeon.PowerShare(dungeon.BattlePowerGap01);

    /// <param name="place">By damage, from 1; in the world raid, the damage itself. It doesn't count in a solo raid.</param>
    public static DungeonDropTable? DropsOf(DungeonTable dungeon, int place) => IsSolo(dungeon.Index)
        ? DungeonDropTable.table_.FindData(dungeon.Droplink)
        : DungeonDropTable.table_.Values.FirstOrDefault(row => row.GroupID == dungeon.Droplink_GroupID && row.TypeValue_Min <= place && place <= row.TypeValue_Max);
}
