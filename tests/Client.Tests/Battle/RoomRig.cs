using BattleSystem;
using BattleSystem.Servers;
using Halvex;
using Host;
using Qel.Shared;
using Server.Fights;
using Logics = Qel.Logics;

namespace Client.Tests.Battle;

/// <summary>
/// A battle in a room without sockets: this world is the first member, the others are absent, and the real relay and
/// referee stand where the room server would. Like <see cref="BattleRig"/>, it also serves measurements.
/// </summary>
public sealed class RoomRig(BattleRig rig, IReferees referees) : IDisposable
{
    public const int Raid = 60101;

    private readonly Queue<(int Due, MultiplayGameSyncBroadcast Broadcast, MultiplayGameSnapShotNoti Truth)> underWay = [];
    private readonly List<DeathMatchSyncInfo> batch = [];
    private DateTime now = new(2027, 1, 13, 12, 0, 0, DateTimeKind.Utc);
    private int frame, lastHero;

    public Fight Fight { get; private set; } = null!;

    /// <summary>So many frames a broadcast takes at least; and as many more at random.</summary>
    public int Delay { get; set; }

    /// <summary>Broadcasts get lost, as on a link that is cut.</summary>
    public bool IsDeaf { get; set; }

    /// <summary>All that the room has sent.</summary>
    public List<DeathMatchSyncInfo> Heard { get; } = [];

    /// <summary>Where this member, after a broadcast, had other HP than the referee when he sent it.</summary>
    public List<string> Differences { get; } = [];

    /// <summary>What relay and referee have cost so far.</summary>
    public System.Diagnostics.Stopwatch Judging { get; } = new();

    public static MultiplayBattleServer Server => (MultiplayBattleServer)GameServer.Instance!;

    private static long Me => Logics.User.MyId;

    /// <param name="place">0 is the player himself.</param>
    public MultiplayMember Member(int place, int[] units, int level = 1, int evolve = 1, bool isATeam = true)
    {
        Hero[] heroes = [.. units.Select(unit => new Hero { HeroId = 1000 + ++lastHero, Unit = unit, Level = level, Evolve = evolve, BattleHeroIdx = (byte)lastHero })];
        if (place == 0) rig.SetParty(heroes);
        var profiles = heroes.Select(static hero =>
            new HeroProfile { HeroId = hero.HeroId, Unit = hero.Unit, Level = hero.Level, Evolve = hero.Evolve, BattleHeroIdx = hero.BattleHeroIdx });
        return new()
        {
            UserId = Me + place, ConnectState = place == 0 ? MultiplayConnectType.Connect : MultiplayConnectType.Breakout, AccountBuff = new(),
            PlayerProfile = new() { IamATeam = isATeam, UserProfile = new() { Id = Me + place, Nickname = $"Member{place}", Level = 1, Image = UnitTable.GetData(units[0]).Skin }, HeroProfiles = [.. profiles] },
        };
    }

    /// <summary>Returns when the fight has begun.</summary>
    public void Begin(FightSetUp setUp)
    {
        Fight = new(referees, setUp) { Simulator = Me };
        new MultiplayGameSync().Bind<MultiplayGameSync>(OnSync);
        new MultiplayGameReady().Bind<MultiplayGameReady>(OnReady);
        new MultiplayGameBarrier().Bind<MultiplayGameBarrier>(OnBarrier);
        new MultiplayGameEndReq().Bind<MultiplayGameEndReq>(OnEnd);
        rig.Begin(setUp.Dungeon, () => AddPlayers(setUp));
    }

    public void Step()
    {
        rig.Step();
        (now, frame) = (now.AddSeconds(BattleRig.Frame), frame + 1);
        Judging.Start();
        var broadcast = batch.Count > 0 ? Fight.Take(Me, batch, now) : frame % 3 == 0 ? Fight.Tick(now) : null;
        Judging.Stop();
        batch.Clear();
        if (Fight.Fault is { } fault) throw new InvalidOperationException(fault);
        Heard.AddRange(broadcast?.SyncInfoLists ?? []);
        if (broadcast is not null && !IsDeaf) underWay.Enqueue((frame + Delay + Dice.Range(0, Delay + 1), broadcast, Fight.Snapshot(Me)));
        while (underWay.TryPeek(out var next) && next.Due <= frame)
        {
            Server.OnMultiplayGameSyncEvent(underWay.Dequeue().Broadcast);
            Server.Update();
            if (rig.Game.IsBattleResultAction) continue;
            Differences.AddRange(next.Truth.MultiplaySnapShot!.Where(static hero => BattleActorAgent.FindActor(hero.BattleObjIdx)!.Agent.HP != hero.Hp)
                .Select(static hero => $"At {hero.ElapseTime} s hero {hero.BattleObjIdx} has {BattleActorAgent.FindActor(hero.BattleObjIdx)!.Agent.HP} HP, not {hero.Hp}."));
        }
    }

    /// <summary>What a member claims, past his own game.</summary>
    public List<DeathMatchSyncInfo> Claim(long sender, params DeathMatchSyncInfo[] records) => Fight.Take(sender, records, now).SyncInfoLists!;

    public void Play(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += BattleRig.Frame) Step();
    }

    /// <summary>Until the room has decided, and all that it has sent is applied.</summary>
    public FightOutcome Finish()
    {
        while (Fight.Outcome is null || underWay.Count > 0) Step();
        rig.Step(2);
        return Fight.Outcome;
    }

    public void Dispose()
    {
        new MultiplayGameSync().Unbind<MultiplayGameSync>(OnSync);
        new MultiplayGameReady().Unbind<MultiplayGameReady>(OnReady);
        new MultiplayGameBarrier().Unbind<MultiplayGameBarrier>(OnBarrier);
        new MultiplayGameEndReq().Unbind<MultiplayGameEndReq>(OnEnd);
        Fight?.Dispose();
    }

    private void AddPlayers(FightSetUp setUp)
    {
        // The last battle has gone on until now.
        batch.Clear();
        var battle = Logics.Battle.instance;
        foreach (var member in setUp.Members)
        {
            int pair = setUp.Pairs.ToList().FindIndex(pair => pair.A == member.UserId || pair.B == member.UserId);
            battle.AddPlayer(member).StageIndex = Math.Max(pair, 0);
        }
        (battle.PartyID, battle.LeaderID) = (setUp.PartyId, Me);
    }

    private static void OnReady(MultiplayGameReady ready) => Server.OnMultiplayGameLogonAck(new() { Result = true });

    private static void OnEnd(MultiplayGameEndReq report) => new MultiplayGameEndResp { Result = true }.InResponseOf(report).Post();

    private void OnSync(MultiplayGameSync sync) => batch.Add(sync.ToRecord());

    private void OnBarrier(MultiplayGameBarrier barrier)
    {
        if (barrier.Type == (sbyte)BattleSystem.Events.IDs.BattleGameGroupStart) Fight.Start(now);
        Server.OnMultiplayGameBarrierComplete(new() { Type = barrier.Type, Result = true });
    }
}
