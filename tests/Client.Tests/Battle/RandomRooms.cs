using BattleSystem;
using Qel.Helpers;
using Qel.Shared;
using Server.Fights;
using ActionId = BattleSystem.Actions.Actor.IDs;

namespace Client.Tests.Battle;

/// <summary>Any parties in any kind of room, on a quick link or a slow one, with all skills cast by themselves.</summary>
public sealed class RandomRooms(BattleRig rig, IReferees referees)
{
    /// <summary>No unit of a running fight waits so long for a record.</summary>
    private const float LongestWait = 6;

    private const int DuelLevel = 60, DuelEvolve = 6;

    private static readonly DungeonType[] kinds = [DungeonType.Raid, DungeonType.Guild_Raid, DungeonType.Competition, DungeonType.DeathMatch];

    private readonly int[] heroes = [.. UnitTable.table_.Values.Where(static unit => unit.eType == UnitType.Hero).Select(static unit => unit.Index)];

    /// <summary>Fights the battle of a seed, and answers how long it took and what the referee needed of that; throws when anything is amiss.</summary>
    public (DungeonType Kind, FightOutcome Outcome, float Seconds, double Judged) Fight(int seed)
    {
        var chance = new Random(seed);
        var kind = kinds[seed % kinds.Length];
        int[] dungeons = [.. DungeonTable.table_.Values.Where(row => row.eDungeonType == kind).Select(static row => row.Index)];
        int dungeon = dungeons[chance.Next(dungeons.Length)];
        using var room = new RoomRig(rig, referees) { Delay = chance.Next(2) * 4 };
        try
        {
            room.Begin(SetUp(room, dungeon, kind, chance));
            rig.CastAllSkills();
            float seconds = Watch(room);
            var outcome = room.Finish();
            if (room.Fight.Refused > 0) throw new InvalidOperationException($"{room.Fight.Refused} honest records were refused.");
            if (room.Differences is [var first, ..]) throw new InvalidOperationException($"{first} ({room.Differences.Count} times)");
            return (kind, outcome, seconds, room.Judging.Elapsed.TotalSeconds);
        }
        catch (InvalidOperationException e)
        {
            throw new InvalidOperationException($"Seed {seed}, in {dungeon} with a delay of {room.Delay}: {e.Message}", e);
        }
    }

    private FightSetUp SetUp(RoomRig room, int dungeon, DungeonType kind, Random chance)
    {
        bool isRaid = kind is DungeonType.Raid or DungeonType.Guild_Raid;
        var boss = isRaid ? BattleHelper.GetBattleLevelTable(dungeon) : null;
        int count = isRaid ? MultiPlayConst.RaidMemberCount : kind == DungeonType.DeathMatch ? 4 : 2;
        List<MultiplayMember> members = [.. Enumerable.Range(0, count).Select(place =>
        {
            chance.Shuffle(heroes);
            return room.Member(place, heroes[..5], boss?.NamedLv ?? DuelLevel, boss?.NamedEvolve ?? DuelEvolve, isRaid || place % 2 == 0);
        })];
        return new(chance.Next(1, 1000), dungeon, members)
        {
            BossHp = kind == DungeonType.Guild_Raid ? 2_000_000 : 0,
            Pairs = kind == DungeonType.DeathMatch ? [.. members.Chunk(2).Select(static pair => (pair[0].UserId, pair[1].UserId))] : [],
        };
    }

    private float Watch(RoomRig room)
    {
        var waited = new Dictionary<int, float>();
        float seconds = 0;
        for (; room.Fight.Outcome is null; seconds += BattleRig.Frame)
        {
            room.Step();
            foreach (var actor in rig.Actors)
            {
                bool waits = rig.Game.IsBattleProcessAction && actor.Has(BattleSystem.Tags.Actor.IDs.Battle)
                    && actor.Machine.Current is { Id: ActionId.Idle } or { Complete: true };
                if ((waited[actor.Guid] = waits ? waited.GetValueOrDefault(actor.Guid) + BattleRig.Frame : 0) > LongestWait)
                    throw new InvalidOperationException($"{actor} waits in {actor.Machine.Current} after {actor.Machine.Prev} for a record that doesn't come.");
            }
        }
        return seconds;
    }
}
