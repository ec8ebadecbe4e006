using Qel.Shared;
using Server.Features;

namespace Server.Tests.Features;

public class GameTests : ServerWorld
{
    private const int First = 10101, Second = 10102, Trial = 210005; // the trial of this day

    [Fact]
    public void A_win_pays_once_opens_the_next_stage_and_outlasts_a_restart()
    {
        Assert.Equal(ResultCode.NotFoundNeedDungeonRecord, Refused(Start(Second)));
        var (energy, gold, drops) = (Me.User.Energy, Me.User.GameMoney, DungeonDropTable.GetData(First));
        string token = Begin(First);
        Assert.Equal(energy, Me.User.Energy);
        Restart();
        Ask<GameResumeResp>(new GameResumeReq { GameToken = token });

        var rewards = Ask<GameEndResp>(End(token, 2)).Rewards!;
        Assert.InRange(rewards.GameMoney - drops.FirstWinItemCount, drops.GoldMin, drops.GoldMax);
        Assert.Equal((gold + rewards.GameMoney, drops.GetUserExp, drops.GetHeroExp), (Me.User.GameMoney, Me.User.Exp, Me.Heroes[0].Exp));
        Assert.Equal(ResultCode.NotFoundKey, Refused(End(token, 3)));
        Assert.Equal(ResultCode.NotFoundKey, Refused(End("", 3)));

        Ask<GameEndResp>(End(Begin(Second), 3));
        Assert.Equal(energy - DungeonTable.GetData(Second).NeedEnergy, Assert.Single(Pushed<EntryTicketConsumed>()).Remaining);
        Assert.InRange(Ask<GameEndResp>(End(Begin(First), 1)).Rewards!.GameMoney, drops.GoldMin, drops.GoldMax);
        Assert.Equal((Second, 5, 2), (Me.User.AdvDungeonId, Me.Chapters.Single().Stars, Me.RecordOf(First)!.Clearance));
    }

    [Theory]
    [InlineData(First, false, 0f, 0), InlineData(Trial, false, 0f, 1), InlineData(Trial, false, 1f, 0), InlineData(Trial, true, 1f, 0)]
    public void Nobody_is_paid_for_a_fight_before_it_can_be_over(int stage, bool givesUp, float damage, int kills)
    {
        (TakesTime, Me.Profile.Level) = (false, 20);
        var report = End(Begin(stage), 3);
        (report.GiveUp, report.BossDamage, report.BossKillCnt) = (givesUp, damage, kills);
        Assert.Equal(ResultCode.IllegalCondition, Refused(report));
        Assert.Equal(1, Faults.RemoveAll(static fault => fault.Contains("nobody could have")));
        Pass(TimeSpan.FromSeconds(2));
        Assert.True(Ask<GameEndResp>(report).Rewards!.GameMoney > 0);
    }

    [Fact]
    public void Buffs_raise_what_a_win_pays_until_their_stages_or_their_time_are_over()
    {
        const int HourOfAccountExp = 102, StagesOfGold = 104, StagesOfHeroExp = 105;
        var drops = DungeonDropTable.GetData(First);
        Me.RecordWin(DungeonTable.GetData(First), 3);
        Me.Own<ActiveBuffs>().Buffs =
        [
            new() { BuffId = HourOfAccountExp, ExpireTime = Realm.Now.AddHours(1) },
            new() { BuffId = StagesOfGold, RemainCount = 1 },
            new() { BuffId = StagesOfHeroExp, RemainCount = 3 },
        ];
        Ask<GameEndResp>(new GameEndReq { GameToken = Begin(First) }); // a loss uses no stage

        var raised = Ask<GameEndResp>(End(Begin(First), 3)).Rewards!;
        Assert.InRange(raised.GameMoney, 2 * drops.GoldMin, 2 * drops.GoldMax);
        Assert.Equal((drops.GetUserExp * 3 / 2, 2 * drops.GetHeroExp), (raised.UserExp, raised.HeroExp));

        Pass(TimeSpan.FromHours(1));
        var plain = Ask<GameEndResp>(End(Begin(First), 3)).Rewards!;
        Assert.InRange(plain.GameMoney, drops.GoldMin, drops.GoldMax);
        Assert.Equal(drops.GetUserExp, plain.UserExp);
        Assert.Equal(1, Assert.Single(Ask<BuffListResp>(new BuffListReq()).BuffList!).RemainCount);
    }

    [Fact]
    public void A_start_needs_energy_and_heroes_and_replaces_the_open_game()
    {
        Me.RecordWin(DungeonTable.GetData(First), 3);
        string lost = Begin(First), open = Begin(Second);
        Assert.Equal(ResultCode.NotFoundKey, Refused(End(lost, 3)));
        Me.User.Energy = 0;
        Assert.Equal(ResultCode.InsufficientEnergy, Refused(Start(First)));
        Me.Parties[0].Heroes = [];
        Assert.Equal(ResultCode.IllegalCondition, Refused(Start(First)));
        Assert.Equal(ResultCode.InvalidParameter, Refused(End(open, 4)));
        Ask<GameEndResp>(End(open, 3));
    }

    [Theory]
    [InlineData(true, 6), InlineData(false, 10)]
    public void Essence_is_charged_only_for_a_win(bool wins, int left)
    {
        int essence = ItemTable.table_.Values.First(static row => row.eSubType == ItemSubType.SpiritEssence).Index;
        Me.Grant(essence, 10, Reason.None);
        var report = End(Begin(First), 3);
        (report.Complete, report.SpiritSkillLog) = (wins, [new() { ItemId = essence, ItemCost = 4 }]);
        Ask<GameEndResp>(report);
        Assert.Equal((left, wins), (Me.Count(essence), Me.HasCleared(First)));
    }

    [Fact]
    public void Revivals_cost_more_each_time_until_none_is_left()
    {
        Me.User.Dia = 10_000;
        var revival = new GameRevivalReq { GameToken = Begin(First) };
        int most = Global.Int(1947);
        for (int used = 0; used < most; used++) Ask<GameRevivalResp>(revival);
        Assert.Equal(ResultCode.ReachedLimit, Refused(revival));
        Assert.Equal(10_000 - most * Global.Int(1945) - most * (most - 1) / 2 * Global.Int(1946), Me.User.Dia);
    }

    [Fact]
    public void The_rewards_of_a_chapter_are_claimed_in_order_and_once()
    {
        foreach (int stage in DungeonRules.StagesOf(1001)) Me.RecordWin(DungeonTable.GetData(stage), 2);
        Assert.Equal(ResultCode.IllegalCondition, Refused(Claim(2)));
        Assert.Equal(ChapterTable.GetData(1001).RewardItemNum01, Ask<ChapterCompletionRewardResp>(Claim(1)).Rewards!.GameMoney);
        Assert.Equal(ResultCode.ProcessedAlready, Refused(Claim(1)));
        Ask<ChapterCompletionRewardResp>(Claim(2));
        Assert.Equal(ResultCode.IllegalCondition, Refused(Claim(3)));

        static ChapterCompletionRewardReq Claim(byte step) => new() { ChapterId = 1001, Completion = step };
    }

    [Theory]
    [InlineData(0f, 0), InlineData(0.5f, 0), InlineData(1f, 1)]
    public void A_trial_pays_by_damage_and_is_cleared_only_by_a_kill(float damage, int kills)
    {
        Me.Profile.Level = 20;
        var report = End(Begin(Trial), 1);
        (report.BossDamage, report.BossKillCnt) = (2, kills);
        Assert.Equal(ResultCode.InvalidParameter, Refused(report));
        report.BossDamage = damage;
        var drops = DungeonDropTable.GetData(Trial);
        Assert.InRange(Ask<GameEndResp>(report).Rewards!.GameMoney, (int)(damage * drops.GoldMin), damage * drops.GoldMax);
        Assert.Equal(kills > 0, Me.HasCleared(Trial));
    }

    [Fact]
    public void The_stages_of_an_episode_come_in_order_and_a_replay_keeps_the_progress()
    {
        Me.Profile.Level = 20;
        var episode = BreakInTimeTable.table_.Values[0];
        Assert.Equal(ResultCode.NotFoundNeedDungeonRecord, Refused(Start(episode.Dungeon02)));
        foreach (int stage in (int[])[episode.Dungeon01, episode.Dungeon02, episode.Dungeon01]) Ask<GameEndResp>(End(Begin(stage), 3));
        Assert.Equal((episode.Index, episode.Dungeon02), (Me.User.BreakinTimeEpisode, Me.User.BreakinTimeDif));
    }

    private static GameStartReq Start(int stage) => new() { DungeonId = stage, PartyType = PartyType.Adventure };

    private static GameEndReq End(string token, byte stars) => new() { GameToken = token, Complete = true, Stars = stars };

    private string Begin(int stage) => Ask<GameStartResp>(Start(stage)).GameToken;
}
