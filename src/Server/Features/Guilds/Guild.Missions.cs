using Qel.Consts;

namespace Server.Features;

// The mission on which all members work together.
internal sealed partial record Guild
{
    private const int MissionDays = 3, SeasonedLevel = 3;

    /// <summary>The running one. When its days are over the next in the table follows; young guilds get only those for beginners.</summary>
    public GuildMission Mission
    {
        get
        {
            var state = State;
            if (state.Mission.End > Realm.Now) return state.Mission;
            var rows = GuildMissionTable.table_.Values.Where(row => row.eGMType == GMType.Beginner || state.Level >= SeasonedLevel).ToList();
            var next = rows.Find(row => row.Index > state.Mission.Id) ?? rows[0];
            return state.Mission = new() { Id = next.Index, Start = Realm.Now, End = Realm.Now.GetNextDailyResetTime(-1).AddDays(MissionDays - 1) };
        }
    }

    /// <summary>Says what members have done; it counts if the mission asks for it.</summary>
    public void Count(GMContents deed, int times = 1)
    {
        var mission = Mission;
        var row = GuildMissionTable.GetData(mission.Id);
        if (row.eGMContents != deed) return;
        mission.Count += times;
        while (mission.Reached.Count < GuildRules.Milestones && mission.Count >= row.NeedCount_Milestone[mission.Reached.Count]) mission.Reached.Add(Realm.Now);
    }

    /// <summary>What he has claimed belongs to one mission, whose start the detail remembers.</summary>
    public GuildUserDetail DetailOf(Player member)
    {
        var own = member.Own<Membership>();
        if (own.Detail.MissionRewardUpdatedAt != Mission.Start)
            own.Detail = new() { LastGuildCheckTime = own.Detail.LastGuildCheckTime, MissionRewardUpdatedAt = Mission.Start };
        return own.Detail;
    }

    public static bool HasCheckedIn(Player member) =>
        member.Own<Membership>().Detail.LastGuildCheckTime >= member.Realm.Now.GetNextDailyResetTime(-1).AddDays(-1);

    public void CheckIn(Player member)
    {
        DetailOf(member).LastGuildCheckTime = Realm.Now;
        Count(GMContents.GuildAttend);
    }

    /// <summary>Takes in donations that the member has paid for.</summary>
    public void Receive(Player member, int goldSteps, int itemSteps)
    {
        var (seat, gold, items) = (Seat(member.Id)!, goldSteps * GuildConst.GuildDonateGoldBase, itemSteps * GuildConst.GuildDonateItemBase);
        (seat.GivenGold, seat.GivenItems) = ((int)Math.Min(int.MaxValue, (long)seat.GivenGold + gold), seat.GivenItems + items);
        Stock(gold, items);
        GainExp(goldSteps * GuildConst.GuildDonateGoldExp + itemSteps * GuildConst.GuildDonateItemExp);
        Count(GMContents.GuildDonate, goldSteps + itemSteps);
    }
}
