namespace Qel.Shared;

/// <summary>Times, cost, boss and prizes of a guild raid.</summary>
public static class GuildRaidRules
{
    /// <summary>The grades of the prize rows for the outcome.</summary>
    public const int Won = 1, Lost = 2;

    public static TimeSpan BattleTime => TimeSpan.FromMinutes(Global.Int(1961));

    /// <summary>From the end until the rewards can be taken.</summary>
    public static TimeSpan Settlement => TimeSpan.FromMinutes(Global.Int(2123));

    /// <summary>From the end until the next can be opened.</summary>
    public static TimeSpan CoolDown => TimeSpan.FromMinutes(Global.Int(2124));

    public static int PartySize => Global.Int(2128);

    /// <summary>A row whose first reward is the oil, and the second the gold that the guild pays.</summary>
    public static ItemDropTable? CostOf(DungeonTable dungeon) => ItemDropTable.table_.FindData(dungeon.NeedItem);

    public static int BossHp(int dungeon)
    {
        var (level, status) = (BattleLevelTable.GetData(dungeon), new StatusCalculator());
        status.CalcMonsterStatus(UnitTable.GetData(level.MonIdx1), level.BossLv, level.BossEvolve);
        return status.MaxHP;
    }

    /// <param name="grade">The difficulty, from 1.</param>
    public static List<PvPPrizeTable> Prizes(int grade) =>
        [.. PvPPrizeTable.table_.Values.Where(row => row.ePvPContentsType == PvPContentsType.GuildRaid && row.GradeStage == grade)];
}
