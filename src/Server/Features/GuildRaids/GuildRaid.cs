using Qel.Consts;
using Phase = Qel.Shared.GuildRaidStatusType;

namespace Server.Features;

/// <summary>The way to a guild's raid. Its phases follow from the clock; whoever looks calls <see cref="CatchUp"/> first.</summary>
internal sealed partial record GuildRaid(Guild Guild)
{
    private static readonly TimeSpan preparation = TimeSpan.FromMinutes(1);

    public GuildRaidState State => Guild.Own<GuildRaidState>();

    public DungeonTable Stage => DungeonTable.GetData(State.Dungeon);

    public int BossHp => GuildRaidRules.BossHp(State.Dungeon);

    public long HpLeft => Math.Max(0, BossHp - State.Damage);

    /// <summary>Nothing runs, and the rest after the last raid is over.</summary>
    public bool IsIdle => State.Phase == Phase.None || State.Phase == Phase.End && Now >= State.End + GuildRaidRules.CoolDown;

    public int OpenedToday => State.Start.GetNextDailyResetTime(-1) > Now ? State.OpenedThatDay : 0;

    private DateTime Now => Guild.Realm.Now;

    public RaidShare ShareOf(long member) => IsIdle ? new() : State.Shares.GetValueOrDefault(member) ?? new();

    public bool HasEntry(Player member) => ShareOf(member.Id).Battles < ItemConst.GuildRaidTicketMax;

    /// <summary>Whether a sample member may go into a fight. Nobody is in two at once.</summary>
    public bool IsFree(Player member) => HasEntry(member) && !State.Battles.Exists(battle => battle is { Room: 0, IsOver: false } && battle.Members.Contains(member.Id))
        && !Room.All(Guild.Realm).Exists(room => room.SeatOf(member.Id) is not null);

    /// <summary>The members who have fought, the best first; equal damage shares a place.</summary>
    public List<(long Member, RaidShare Share, int Rank)> Ranking() =>
    [
        .. State.Shares.Where(static line => line.Value.Battles > 0).OrderByDescending(static line => line.Value.Damage)
            .Select(line => (line.Key, line.Value, 1 + State.Shares.Values.Count(other => other.Damage > line.Value.Damage))),
    ];

    /// <summary>What is left unclaimed of the last raid goes by mail.</summary>
    public void Open(DungeonTable stage)
    {
        Require(IsIdle && OpenedToday < GuildConst.GuildRaidOpenMax, ResultCode.GuildRaidAlready);
        var cost = GuildRaidRules.CostOf(stage) ?? throw Refuse(ResultCode.InvalidParameter);
        Guild.Spend(cost.RewardINum02, cost.RewardINum01);
        foreach (long id in State.Unpaid.ToList()) MailPrizes(Guild.Realm.Players[id]);
        var start = Now + preparation;
        Guild.Realm.Store.Put(Guild.Id, new GuildRaidState
        {
            Dungeon = stage.Index, Start = start, End = start + GuildRaidRules.BattleTime, NextSampleBattle = start, OpenedThatDay = OpenedToday + 1,
        });
        Guild.Own<GuildRaidParties>().Parties.Clear();
        Announce(Phase.Ready, GuildLogType.GuildRaidReady, MessageType.GuildRaidReady);
    }

    public GuildRaid CatchUp()
    {
        var state = State;
        if (state.Phase == Phase.Ready && Now >= state.Start) Announce(Phase.Start, GuildLogType.GuildRaidStart, MessageType.GuildRaidStart);
        if (state.Phase == Phase.Start) LetSamplesFight();
        if (state.Phase == Phase.Start && Now >= state.End) Finish(state.End, isWin: false);
        // Rooms don't outlast the server.
        foreach (var battle in state.Battles.Where(battle => battle is { IsOver: false, Room: > 0 } && Room.Find(Guild.Realm, battle.Room) is null)) battle.IsOver = true;
        return this;
    }

    /// <summary>The first member leads.</summary>
    public void Begin(List<PlayerProfile> members, DateTime when, int room = 0)
    {
        var battle = new RaidBattle { Room = room, Begun = when };
        State.Battles.Add(battle);
        Guild.Own<GuildRaidParties>().Parties.Add(new()
        {
            Id = State.Battles.Count, Members = [], BattleProfiles = [], LeaderId = members[0].UserProfile!.Id, GuildId = Guild.Id,
            BattleType = PartyBattleType.GuildRaid, BattleIndex = State.Dungeon, Difficulty = (sbyte)Stage.DungeonGrade,
        });
        foreach (var member in members) Join(battle, member);
    }

    /// <summary>Joining costs the member an entry.</summary>
    public void Join(RaidBattle battle, PlayerProfile member)
    {
        var (party, id) = (Guild.Own<GuildRaidParties>().Parties[State.Battles.IndexOf(battle)], member.UserProfile!.Id);
        battle.Members.Add(id);
        party.Members!.Add(id);
        party.BattleProfiles!.Add(member);
        Credit(id, battles: 1);
        Guild.Count(GMContents.GuildRaidAttend);
    }

    public void Credit(long member, int battles = 0, long damage = 0)
    {
        var share = State.Shares[member] = State.Shares.GetValueOrDefault(member) ?? new();
        (share.Battles, share.Damage) = (share.Battles + battles, share.Damage + damage);
    }

    /// <param name="score">All that this party has dealt by now.</param>
    public void Score(RaidBattle battle, long score, DateTime when)
    {
        if (score == battle.Score) return;
        var state = State;
        (state.Damage, battle.Score) = (Math.Min(BossHp, state.Damage + score - battle.Score), score);
        Guild.Push(() => new GuildRaidBossHPNoti { GuildId = Guild.Id, DungeonId = state.Dungeon, BossHpTotal = BossHp, BossHpRemain = (int)state.Damage });
        if (state.Phase == Phase.Start && HpLeft == 0) Finish(when, isWin: true);
    }

    /// <summary>For his place, of nothing if he hasn't fought; and for the outcome.</summary>
    public Prize[] PrizesOf(Player member)
    {
        var rows = GuildRaidRules.Prizes(Stage.DungeonGrade);
        int rank = Ranking().Find(line => line.Member == member.Id).Rank;
        var place = rows.Find(row => row.eRewardType == SeasonRewardType.Rank && row.PvPRankRewardMin <= rank && rank <= row.PvPRankRewardMax);
        var outcome = rows.Find(row => row.eRewardType != SeasonRewardType.Rank && row.Grade == (State.IsWin ? GuildRaidRules.Won : GuildRaidRules.Lost));
        return [new(place?.RewardItemIndex ?? -1, place?.PvPWinBattleCoin ?? 0), new(outcome?.WeeklyReward1 ?? -1, outcome?.WeeklyRewardNum1 ?? 0)];
    }

    /// <summary>For who hasn't taken them, and can't any more.</summary>
    public void MailPrizes(Player member)
    {
        if (!State.Unpaid.Remove(member.Id)) return;
        foreach (var prize in PrizesOf(member).Where(static prize => prize.Count > 0)) member.SendMail(MailType.RaidReward, prize);
    }

    private void Finish(DateTime when, bool isWin)
    {
        (State.End, State.IsWin) = (when, isWin);
        State.Unpaid = [.. Guild.State.Members.Where(member => member.Joined <= when && !Guild.Realm.Players[member.Id].IsSample).Select(static member => member.Id)];
        foreach (var battle in State.Battles.Where(static battle => battle.Room == 0)) battle.IsOver = true;
        if (isWin) Guild.Count(GMContents.GuildRaidClear);
        Announce(Phase.End, GuildLogType.GuildRaidEnd, MessageType.GuildRaidEnd, isWin ? 1 : 0);
    }

    private void Announce(sbyte phase, sbyte logLine, byte chatLine, int value = 0)
    {
        State.Phase = phase;
        Guild.Log(logLine, value: value);
        Guild.Say(chatLine, value: value);
    }
}
