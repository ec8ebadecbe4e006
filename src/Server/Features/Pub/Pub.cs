/*
 * Runs a mission from scroll to reward. Register puts it into a free slot, Start sends heroes out
 * and notes the time, and End removes it and pays; Reset swaps a mission that hasn't started for
 * another of its group. The missions live in the player's saved PubBoard, which the handlers reach
 * through the Missions extension. Conditions are tested with Require, and a finished mission is
 * reported as a MissionDone deed.
 */
namespace Server.Features;

/// <summary>The missions of the pub: a scroll puts one into a slot, heroes set out on it, and it pays when they are back.</summary>
internal sealed class Pub : Feature
{
    protected override void Open()
    {
        // A hero who is out on a mission can't be given up, as the mission still refers to him by
        // id.
        When<HeroGivenUp>((player, deed) => Require(!player.IsOnMission(deed.Hero.HeroId), ResultCode.MissionContainsHero));
        On<MissionListReq>((player, _) => new MissionListResp { List = player.Missions });
        On<MissionRegistrationReq>(Register);
        On<MissionStartReq>(Start);
        On<MissionEndReq>(End);
        On<MissionResetReq>(Reset);
    }

    public static bool HasFinished(Player player) => player.Missions.Exists(mission =>
        mission.Started && PubRules.SecondsLeft(PubTable.GetData(mission.Id), mission, player.Realm.Now) < 1);

    private static MissionRegistrationResp Register(Player player, MissionRegistrationReq request)
    {
        var scroll = ItemTable.table_.FindData(request.ItemId) is { } item && PubRules.IsScroll(item) ? item : throw Refuse(ResultCode.ErrItemID);
        Require(player.HasReached(TownContents.Pub), ResultCode.NotFoundNeedDungeonRecord);
        // GroupId counts from one and the rule from zero, so group 1 is asked about as 0.
        Require(PubRules.Takes(request.GroupId - 1, scroll, player.Profile.Level), ResultCode.IllegalCondition);
        Require(!player.Missions.Exists(mission => mission.GroupId == request.GroupId), ResultCode.PubMissionStart);
        player.Pay(scroll.Index, 1, Reason.MissionRegistration);
        return new() { Mission = Add(player, request.GroupId, PubTable.table_.FindData(scroll.TypeValue) ?? throw Refuse(ResultCode.NotFoundKey)) };
    }

    private MissionStartResp Start(Player player, MissionStartReq request)
    {
        var (mission, row) = Find(player, request.GroupId, request.MissionId);
        Require(!mission.Started, ResultCode.PubMissionStart);
        var heroes = request.Heroes ?? [];
        // The number must match the row exactly and nobody may be named twice: where two are
        // needed, both [5] and [5, 5] are refused.
        Require(heroes.Count == row.Heroes && heroes.Distinct().Count() == heroes.Count);
        foreach (long id in heroes)
        {
            var hero = player.Hero(id) ?? throw Refuse(ResultCode.InvalidParameter);
            Require(Presets.CanFight(hero) && !player.IsOnMission(id), ResultCode.IllegalCondition);
            // Battle power is passed as a function, so it is calculated just when the rule asks
            // for it.
            Require(PubRules.Suits(row, UnitTable.GetData(hero.Unit), hero.Evolve, hero.Rank, () => StatusCalculator.Of(hero)[StatusType.BattlePower]), ResultCode.IllegalCondition);
        }
        (mission.Started, mission.StartTime, mission.Heroes) = (true, Now, heroes);
        return new() { Mission = mission };
    }

    private MissionEndResp End(Player player, MissionEndReq request)
    {
        var (mission, row) = Find(player, request.GroupId, request.MissionId);
        Require(mission.Started, ResultCode.IllegalCondition);
        // The last second is free, so that a client whose clock is a little ahead isn't refused.
        int cost = Math.Max(0, PubRules.InstantCost(row, mission, Now));
        // Without Instant the wait must be over: 0 seconds left passes, 1 is refused.
        Require(request.Instant || PubRules.SecondsLeft(row, mission, Now) < 1, ResultCode.IllegalCondition);
        if (cost > 0) player.Pay(ItemCode.Dia, cost, Reason.MissionInstantCompletion);

        // Frees the slot for a new scroll, and the heroes no longer count as being on this
        // mission.
        player.Missions.Remove(mission);
        // Chance is tested for each reward by itself, so one mission may pay several of them or
        // none.
        var rewards = player.Grant([.. row.Pay().Where(reward => Chance.Happens(reward.Chance)).Select(static reward => new Prize(reward.Item, reward.Count))], Reason.MissionReward);
        rewards.HeroExp = row.RewardEXP;
        // GainHeroExp wants a party, so the mission's heroes are wrapped in a passing one that
        // isn't stored. Members skips ids that no longer belong to a hero.
        player.GainHeroExp(new() { Heroes = mission.Heroes }, row.RewardEXP);
        player.Report(new MissionDone(row));
        return new() { Mission = mission, Success = true, Exp = row.RewardEXP, Rewards = rewards, Dia = cost };
    }

    private MissionResetResp Reset(Player player, MissionResetReq request)
    {
        var (mission, row) = Find(player, request.GroupId, request.MissionId);
        Require(!mission.Started, ResultCode.PubMissionStart);
        // The present row is left out, so a reset brings a different mission. Rows without a
        // positive probability can't be drawn.
        var others = PubTable.table_.Values.Where(other => other.QuestGroup == row.QuestGroup && other != row && other.Probability > 0).ToList();
        // Tested before payment, so that nobody pays for a reset with nothing to draw from.
        Require(others.Count > 0, ResultCode.NotFoundKey);
        player.Pay(ItemCode.Dia, PubRules.ResetCost, Reason.MissionReset);
        player.Missions.Remove(mission);
        return new() { Mission = mission, NextMission = Add(player, mission.GroupId, Chance.Pick(others, static other => other.Probability)) };
    }

    private static Mission Add(Player player, int group, PubTable row)
    {
        player.Missions.Add(new() { Id = row.Index, GroupId = group, Heroes = [] });
        return player.Missions[^1];
    }

    /// <summary>
    /// Group and id must both match, so a request about a mission that has since been replaced in
    /// its slot is refused. The table is read after the mission is found.
    /// </summary>
    private static (Mission, PubTable) Find(Player player, int group, int id) =>
        (player.Missions.Find(mission => mission.GroupId == group && mission.Id == id) ?? throw Refuse(ResultCode.NotFoundKey), PubTable.GetData(id));
}

[Saved("pub")]
internal sealed class PubBoard
{
    public List<Mission> Missions { get; set; } = [];
}

internal sealed record MissionDone(PubTable Row) : Deed;

internal static class PlayerMissions
{
    extension(Player player)
    {
        public List<Mission> Missions => player.Own<PubBoard>().Missions;

        // A registered mission has an empty hero list until Start fills it, so it holds nobody
        // back.
        public bool IsOnMission(long heroId) => player.Missions.Exists(mission => mission.Heroes?.Contains(heroId) == true);
    }
}
