/*
 * Handles what members do for their guild day by day and what they get for it. Each handler first
 * gets the guild through RequireGuild, then checks the request, takes the payment if there is one,
 * and only then changes the guild and grants the reward. What was donated since the last reset is
 * counted on the player's User, while stock, experience and mission progress belong to the guild.
 * The handlers for checking in and donating, and the listener for spent coins, all feed the
 * mission through Guild.Count.
 */
using Qel.Consts;

namespace Server.Features;

/// <summary>Checking in, donating, the milestones of the mission and the guild's skills.</summary>
internal sealed class GuildLife : Feature
{
    protected override void Open()
    {
        On<GuildAttendanceCheckReq>(CheckIn);
        On<GuildDonateGoldReq>(DonateGold);
        On<GuildDonateItemReq>(DonateItems);
        On<GuildDonateResetReq, GuildDonateResetResp>(ResetDonations);
        On<GuildMissionRewardReq>(Claim);
        On<GuildSkillLevelUpReq>(RaiseSkill);
        When<Spent>(static (player, spent) =>
        {
            // One purchase counts once, however many coins it took; who has no guild is passed
            // over.
            if (spent.Code == ItemCode.GuildCoin) player.Guild?.Count(GMContents.GuildCoinShop);
        });
        Daily("guild donations", () => Players.All.FindAll(static player => !player.IsSample).ForEach(Guild.ForgetDonations));
    }

    private static GuildLevelTable LevelOf(Guild guild) => GuildLevelTable.GetData(guild.State.Level);

    private static GuildAttendanceCheckResp CheckIn(Player player, GuildAttendanceCheckReq request)
    {
        var guild = player.RequireGuild();
        // Compares his last check-in with the latest daily reset. That time is kept with the
        // player, so a change of guild brings no second prize on the same day.
        Require(!Guild.HasCheckedIn(player), ResultCode.IllegalCondition);
        guild.CheckIn(player);
        // Item and count are paired by position, and pairs with a zero in either place are dropped
        // before the grant.
        var prizes = LevelOf(guild).RewardItem.Zip(LevelOf(guild).RewardItemCount, static (item, count) => new Prize(item, count));
        return new() { Rewards = player.Grant(prizes.Where(static prize => prize is { Index: > 0, Count: > 0 }), Reason.GuildAttendance) };
    }

    private static GuildDonateGoldResp DonateGold(Player player, GuildDonateGoldReq request)
    {
        var guild = player.RequireGuild();
        // Measured against the guild's level before this donation, as Receive may raise it.
        int steps = Steps(request.Amount, GuildConst.GuildDonateGoldBase, player.User.GuildDonateGold, LevelOf(guild).DonateGoldCountMax, ResultCode.GuildDonateGoldMax);
        player.Pay(ItemCode.Gold, request.Amount, Reason.GuildDonateGold);
        // Holds the amount, not the steps; Steps divides it again next time.
        player.User.GuildDonateGold += request.Amount;
        guild.Receive(player, steps, 0);
        return new() { Amount = request.Amount, Reward = Thank(player, GuildRules.CoinsForGold(request.Amount), Reason.GuildDonateGold) };
    }

    private static GuildDonateItemResp DonateItems(Player player, GuildDonateItemReq request)
    {
        var guild = player.RequireGuild();
        // The client names the item, but only this one is taken.
        Require(request.UseItem == ItemCode.GuildDonateItem);
        int steps = Steps(request.Amount, GuildConst.GuildDonateItemBase, player.User.GuildDonateItem, LevelOf(guild).DonateItemCountMax, ResultCode.GuildDonateItemMax);
        player.Pay(request.UseItem, request.Amount, Reason.GuildDonateItem);
        player.User.GuildDonateItem += request.Amount;
        guild.Receive(player, 0, steps);
        return new() { UseItem = request.UseItem, Amount = request.Amount, Reward = Thank(player, GuildRules.CoinsForItems(request.Amount), Reason.GuildDonateItem) };
    }

    /// <summary>
    /// Turns an amount into whole steps and refuses what goes over the day's cap. With a step of
    /// 100, a cap of 5 and 200 already given, 300 makes 3 + 2 = 5 and returns 3, while 400 makes 6
    /// and is refused. Zero, negative and uneven amounts are refused as well.
    /// </summary>
    private static int Steps(int amount, int step, int givenToday, int stepsADay, int tooMany)
    {
        Require(amount > 0 && amount % step == 0);
        Require(amount / step + givenToday / step <= stepsADay, tooMany);
        return amount / step;
    }

    private static int Thank(Player player, int coins, int reason)
    {
        // A donation too small for a coin is still answered, with 0.
        if (coins > 0) player.Grant(ItemCode.GuildCoin, coins, reason);
        return coins;
    }

    private static void ResetDonations(Player player, GuildDonateResetReq request)
    {
        player.RequireGuild();
        // One counter above zero is enough; with both at zero he would pay for nothing.
        Require(player.User is not { GuildDonateGold: 0, GuildDonateItem: 0 }, ResultCode.IllegalCondition);
        player.Pay(ItemCode.Dia, GuildConst.GuildDonateInitialize, Reason.GuildDonateReset);
        // Only the day's counters go back to zero. The guild keeps its stock, and his seat keeps
        // its totals.
        Guild.ForgetDonations(player);
    }

    private static GuildMissionRewardResp Claim(Player player, GuildMissionRewardReq request)
    {
        var guild = player.RequireGuild();
        // DetailOf starts with fresh claims when the mission has changed, and the row is then read
        // for that same mission. Clients count milestones from 1, the arrays from 0.
        var (detail, row, milestone) = (guild.DetailOf(player), GuildMissionTable.GetData(guild.Mission.Id), request.Milestone - 1);
        // Has to stand before the milestone is used as an index below.
        Require(milestone is >= 0 and < GuildRules.Milestones);
        Require(GuildRules.MayClaim(guild.Record(), guild.Seat(player.Id)!.Joined, detail, milestone), ResultCode.IllegalCondition);
        // The detail is the player's own record, so the mark lasts until DetailOf replaces it for
        // another mission.
        if (milestone == 0) detail.MilestoneReward1 = true;
        else if (milestone == 1) detail.MilestoneReward2 = true;
        else detail.MilestoneReward3 = true;
        return new() { Rewards = player.Grant(row.Reward_Milestone[milestone], row.RewardCount_Milesone[milestone], Reason.GuildMission) };
    }

    /// <summary>No skill outgrows its guild.</summary>
    private static GuildSkillLevelUpResp RaiseSkill(Player player, GuildSkillLevelUpReq request)
    {
        var guild = player.RequireGuild(GuildType.Master);
        int level = guild.State.SkillLevels.GetValueOrDefault(request.SkillId);
        // The client names the level it wants, which must be the next one. From level 2 it asks
        // for 3; the same request sent again is refused, as 4 is now due.
        Require(request.SkillLevel == level + 1 && GuildRules.Skills.Any(skill => skill.Id == request.SkillId && skill.UnlockLevel <= guild.State.Level));
        Require(level < guild.State.Level, ResultCode.IllegalCondition);
        // The row is found by the level the skill has now, not by the one it is to reach.
        int cost = UnitGrowthTable.table_.Values.First(row => row.eGrowthType == GrowthType.GuildSkill && row.GrowthStep == level).ItemCount1;
        // Refuses when the guild has too little gold, and so stands before the level is written.
        guild.Spend(cost);
        guild.State.SkillLevels[request.SkillId] = request.SkillLevel;
        guild.Log(GuildLogType.GuildSkillLevelUp, player, request.SkillLevel);
        return new() { Skill = new() { Id = request.SkillId, Level = request.SkillLevel }, Cost = cost };
    }
}
