/*
 * Selects the world raid's bosses and drop rows from the design tables, and gets a boss's HP by
 * running its stage's unit, level and evolve through StatusCalculator.
 */
namespace Qel.Shared;

public static class WorldRaidRules
{
    /// <summary>They take turns, one for each season.</summary>
    public static List<BossRaidTable> Bosses() =>
        [.. BossRaidTable.table_.Values.Where(static row => row is { Index: > 0, TabNum: >= 0, eRaidType: RaidType.World_Raid })];

    /// <summary>No battle scores more.</summary>
    public static int BossHp(DungeonTable stage)
    {
        var (level, status) = (BattleLevelTable.GetData(stage.Index), new StatusCalculator());
        status.CalcMonsterStatus(UnitTable.GetData(level.MonIdx1), level.BossLv, level.BossEvolve);
        return (int)status[StatusType.HP];
    }

    /// <summary>What a battle pays, by bands of its score.</summary>
    public static IEnumerable<DungeonDropTable> DropRows(DungeonTable stage) =>
        DungeonDropTable.table_.Values.Where(row => row.GroupID == stage.Droplink_GroupID && row.eDungeonDropType == DungeonDropType.Score);

    /// <summary>
    /// Both limits are inclusive and a negative upper one is open: a row from 1000 to -1 takes
    /// 5000. The first fitting row counts; null if none fits.
    /// </summary>
    public static DungeonDropTable? DropOf(DungeonTable stage, long score) =>
        DropRows(stage).FirstOrDefault(row => row.TypeValue_Min <= score && (row.TypeValue_Max < 0 || score <= row.TypeValue_Max));
}
