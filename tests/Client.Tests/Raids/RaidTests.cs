/*
 * Checks the rules of raids without any window: the ranking after a fight, the least battle power
 * for a dungeon, and the choice of boss and difficulty. Tables are filled by hand with just the
 * rows that a case needs.
 */
using Qel.Logics;
using Qel.Objects;
using Qel.Shared;
using QelNotify.Lobby;

namespace Client.Tests.Raids;

public class RaidTests : ClientWorld
{
    /// <summary>
    /// Ids count from 1, so unpaid 0 means that everybody was paid. Equal damage shares a rank and
    /// the next one is skipped: 0, 0, 2. After a victory an unpaid member goes last with -1; after
    /// a defeat he keeps his place in the order, and the others their ranks 1 and 2. No damage
    /// gives -1.
    /// </summary>
    [Theory]
    [InlineData(true, 0, new long[] { 100, 300, 300 }, "2:0 3:0 1:2")]
    [InlineData(true, 2, new long[] { 100, 300, 200 }, "3:0 1:1 2:-1")]
    [InlineData(false, 2, new long[] { 100, 300, 200 }, "2:-1 3:1 1:2")]
    [InlineData(true, 0, new long[] { 0 }, "1:-1")]
    public void Members_are_placed_by_damage_unless_they_were_not_paid(bool won, long unpaid, long[] damage, string places)
    {
        List<BattlePlayer> players = [.. damage.Select(static (_, place) => new BattlePlayer(new UserProfile { Id = place + 1 }, []))];
        var lines = RaidStatistic.Of(players, user => damage[user - 1], user => user != unpaid, won);
        Assert.Equal(places, string.Join(' ', lines.Select(static line => $"{line.Player.UserID}:{line.RankIndex}")));
        Assert.Equal(damage.Sum() == 0 ? 0 : 1, lines.Sum(static line => line.DamagePercent), 3);
    }

    /// <summary>
    /// Exactly 80 percent of 12,345 is 9,876; in single precision the product falls just short and
    /// loses its fraction.
    /// </summary>
    [Theory]
    [InlineData(80, 12_345, 9_875)]
    [InlineData(70, 10_000, 7_000)]
    public void The_least_power_is_cut_off_in_single_precision(short percent, int standard, int least) =>
        Assert.Equal(least, new DungeonTable { BattlePowerGap01 = percent, StandardBattlePower = standard }.LeastPower());

    [Fact]
    public void A_boss_limits_the_difficulty_and_outlasts_a_destroyed_room()
    {
        BossRaidTable[] rows =
        [
            new() { Index = 1, RaidType = (short)RaidType.Raid, TabNum = -1 },
            new() { Index = 2, RaidType = (short)RaidType.Raid, TabNum = 1, DungeonIndex01 = 11, DungeonIndex04 = 14 },
            new() { Index = 3, RaidType = (short)RaidType.Raid, TabNum = 2, DungeonIndex01 = 21, DungeonIndex02 = 22 },
        ];
        foreach (var row in rows) BossRaidTable.table_.AddData(row.Index, row);
        _ = new Qel.Logics.Battle();
        var raid = new Raid();
        raid.OnCreate();
        raid.OnInit();

        // The first boss on offer has its last dungeon in the fourth place, so 5 is cut to 3. Row
        // 1 with TabNum -1 is passed over.
        DungeonDifficulty.SetDifficulty(DungeonType.Raid, 5);
        DungeonDifficulty.SetDifficulty(DungeonType.Guild_Raid, 0);
        Assert.Equal((2, 3), (raid.SelectedTable!.Index, (int)raid.RaidDifficulty));
        raid.SelectBoss(2);
        // There is no boss 9, so the choice of row 3 stays, and its two dungeons limit the
        // difficulty to 1.
        raid.SelectBoss(9);
        raid.OnCleanUp();
        Assert.Equal((3, 1), (raid.SelectedTable!.Index, (int)raid.RaidDifficulty));
    }
}
