namespace Qel.Shared;

public static class BuffRules
{
    /// <summary>The row has a bit for each type of dungeon.</summary>
    public static bool ActsOn(BuffTable row, DungeonType type) => (row.BitShiftDungeonType & 1 << (int)type) > 0;
}
