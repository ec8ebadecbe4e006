using Server.Fights;

namespace Server.Tests.Features;

/// <summary>The rules of a fight, with a referee whose units the test hurts itself.</summary>
public sealed class FightTests : IReferees, IReferee
{
    private const int Raid = 60101, Duel = 410001, DeathMatch = 900001;

    private readonly List<RefereeUnit> units = [];
    private readonly List<RefereeCall> calls = [];
    private DateTime now = DateTime.UnixEpoch;

    public FightTests() => ServerWorld.LoadTables();

    bool IReferee.IsReady => true;

    [Theory]
    [InlineData(Raid, 100, 0, false, FightOutcome.TeamA)]
    [InlineData(Raid, 0, 50, false, FightOutcome.TeamB)]
    [InlineData(Raid, 100, 1, true, FightOutcome.TeamB)]
    [InlineData(Duel, 0, 1, false, FightOutcome.TeamB)]
    [InlineData(Duel, 51, 50, true, FightOutcome.TeamA)]
    [InlineData(Duel, 50, 50, true, FightOutcome.TeamB)]
    public void A_fallen_side_loses_and_at_the_limit_the_raid_or_the_weaker(int dungeon, int hpOfA, int hpOfB, bool timeOut, byte winner)
    {
        var fight = Start(dungeon, dungeon == Raid ? [1, 0] : [1, 2]);
        (units[0].Hp, units[1].Hp) = (hpOfA, hpOfB);
        while (fight.Outcome is null) Pass(fight, 1);
        Assert.Equal((winner, timeOut, timeOut ? 180 : 2), (fight.Outcome.WinsTeam, fight.Outcome.TimeOut, fight.Outcome.Seconds));
    }

    [Fact]
    public void A_side_that_gets_up_again_at_once_has_not_lost()
    {
        var fight = Start(Duel, [1, 2]);
        units[0].Hp = 0;
        Pass(fight, 0.5);
        units[0].Hp = 1;
        Pass(fight, 5);
        Assert.Null(fight.Outcome);
    }

    [Theory]
    [InlineData(Duel, true)]
    [InlineData(Raid, false)]
    public void Giving_up_ends_only_a_duel(int dungeon, bool ends)
    {
        var fight = Start(dungeon, [1, 2]);
        fight.Take(2, [new() { Type = (sbyte)SyncType.Result, IntParam2 = 1 }], now);
        Assert.Equal(ends, fight.Outcome is { GiveUp: true, WinsTeam: FightOutcome.TeamA });
    }

    [Fact]
    public void The_second_round_comes_when_every_pair_is_decided_and_has_a_time_of_its_own()
    {
        var fight = Start(DeathMatch, [1, 2, 3, 4], [(1, 2), (3, 4)]);
        units[0].Hp = 0;
        Assert.Empty(Pass(fight, 5).Concat(Pass(fight, 5)));
        units[3].Hp = 0;
        Assert.True(Assert.Single(Pass(fight, 1).Concat(Pass(fight, 1))).Is(SyncType.NextRound));
        Assert.Empty(Pass(fight, 500));

        fight.Start(now);
        units[1].Hp = 10;
        Assert.Empty(Pass(fight, 119));
        var result = Assert.Single(Pass(fight, 1));
        Assert.Equal((true, FightOutcome.TeamA), (result.Is(SyncType.Result), result.IntParam1));
    }

    [Fact]
    public void What_only_the_room_may_say_and_what_is_no_number_never_reaches_the_referee()
    {
        var fight = Start(Duel, [1, 2]);
        DeathMatchSyncInfo Of(int type) => new() { Type = (sbyte)type };
        var broadcast = fight.Take(1,
        [
            Of(SyncType.Damage), Of(SyncType.NextRound), Of(SyncType.ReflectDamage), Of(SyncType.HpSuction), new() { Type = (sbyte)SyncType.Result, IntParam1 = 1 },
            new() { Type = (sbyte)SyncType.DirectionMove, FloatParam2 = float.NaN }, Of(SyncType.DirectionMove),
        ], now);
        Assert.Equal([Of(SyncType.DirectionMove)], broadcast.SyncInfoLists!);
        Assert.Equal(Fight.LongestBatch, fight.Take(1, [.. Enumerable.Repeat(Of(SyncType.KeepAlive), Fight.LongestBatch + 1)], now).SyncInfoLists!.Count);
        Assert.Empty(fight.Take(9, [Of(SyncType.KeepAlive)], now).SyncInfoLists!);
    }

    [Fact]
    public void The_simulator_also_speaks_for_the_monsters_and_for_who_is_absent_or_in_the_background()
    {
        var fight = Start(Raid, [1, 3, 5]);
        fight.SetAbsent(3, true);
        fight.Take(5, [new() { Type = unchecked((sbyte)SyncType.ApplicationState), IntParam1 = 1 }], now);
        Assert.Equal([5], calls[^1].SpeaksFor!);
        fight.Take(1, [], now);
        Assert.Equal([1, 0, 3, 5], calls[^1].SpeaksFor!);
    }

    IReferee IReferees.Open(RefereeSetUp setUp) => this;

    RefereeReport IReferee.Judge(RefereeCall heard)
    {
        calls.Add(heard);
        return new() { Records = heard.Records, Units = units };
    }

    void IDisposable.Dispose() { }

    /// <param name="users">Odd ones are of team A; 0 is the boss.</param>
    private Fight Start(int dungeon, long[] users, (long, long)[]? pairs = null)
    {
        units.AddRange(users.Select(static user => new RefereeUnit { UserId = user, IsATeam = user % 2 == 1, Hp = 100, MaxHp = 100 }));
        var members = users.Where(static user => user > 0).Select(static user => new MultiplayMember
        {
            UserId = user, ConnectState = MultiplayConnectType.Connect, PlayerProfile = new() { IamATeam = user % 2 == 1 },
        });
        var fight = new Fight(this, new(1, dungeon, [.. members]) { Pairs = pairs ?? [] }) { Simulator = 1 };
        fight.Start(now);
        return fight;
    }

    private List<DeathMatchSyncInfo> Pass(Fight fight, double seconds) => fight.Tick(now = now.AddSeconds(seconds))?.SyncInfoLists ?? [];
}
