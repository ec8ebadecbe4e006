/*
 * Checks dungeon levels and the battle data read from them. The first test opens the level of
 * every dungeon in the table and compares its marks, monster kinds and spawn points with what that
 * dungeon needs. The second builds a small level from indented text and pins how a round counts,
 * numbers, places and filters its monsters; the third pins the places of a party. The first two
 * get their level through Open, which refreshes its data before a round is asked for anything.
 */
using System.Numerics;
using BattleSystem.Component;
using Host;
using Qel.Helpers;
using Qel.Shared;

namespace Client.Tests.Battle;

public class LevelTests : ClientWorld
{
    public LevelTests() => GameStart.Define();

    [Fact]
    public void Every_dungeon_has_a_level_with_the_marks_that_its_kind_needs()
    {
        LoadTables();
        foreach (var dungeon in DungeonTable.table_.Values)
        {
            string path = BattleHelper.GetEventDataPath(dungeon.Index, false);
            var level = Open(BuiltIn.Load<SceneObject>(path) ?? throw new InvalidOperationException($"{dungeon.Index} has no level '{path}'."));
            var rounds = level.GetComponentsById(ComponentIDs.RoundTrigger).Cast<RoundTrigger>().ToList();
            var marks = (level.GetCountOfComponentsById(ComponentIDs.StartPosition), rounds.Count, level.GetCountOfComponentsById(ComponentIDs.RaidTrigger));
            // The first matching arm wins, so the Maze arm with the condition has to precede the
            // plain one: index 1205 gives 1205 % 100 = 5 and needs (2, 2, 0), while 1204 goes on
            // to (1, 1, 0). A type named in no arm needs one start and three rounds.
            var needed = dungeon.eDungeonType switch
            {
                DungeonType.PVP or DungeonType.Friendly or DungeonType.Competition or DungeonType.GuildWar => (2, 2, 0),
                DungeonType.GrandArena => (6, 6, 0),
                DungeonType.DeathMatch => (16, 0, 0),
                DungeonType.Raid or DungeonType.Guild_Raid or DungeonType.WorldRaid => (3, 0, 1),
                DungeonType.Maze when dungeon.Index % 100 == 5 => (2, 2, 0),
                DungeonType.Maze or DungeonType.Hero or DungeonType.Raid_Solo or DungeonType.Occupy or DungeonType.Intro => (1, 1, 0),
                _ => (1, 3, 0),
            };
            Assert.True(needed == marks, $"{dungeon.Index} needs {needed} starts, rounds and raid marks; '{path}' has {marks}.");
            // Waves and steps count from 1. The check covers the first step of each wave, and a
            // round without waves adds nothing, since Range(1, 0) is empty.
            foreach (var entry in rounds.SelectMany(static round => Enumerable.Range(1, round.GetWaveCount()).SelectMany(wave => round.GetSpawnList(wave, 1)!)))
            {
                Assert.True(BattleHelper.GetMonsterIndex(BattleHelper.GetBattleLevelTable(dungeon), entry.MonsterKind) > 0, $"{dungeon.Index} lacks {entry.MonsterKind}.");
                Assert.True(WalkGround.Nearest(entry.SpawnPosition, out _, within: 0.01f), $"{path} has a monster beside its ground.");
            }
            // WalkGround is asked without naming a level, so each copy goes before the next is
            // opened.
            HostObject.DestroyNow(level.SceneObject);
        }
    }

    [Fact]
    public void A_round_counts_numbers_and_places_its_monsters()
    {
        var round = (RoundTrigger)Open(ObjectText.Template("""
            level
              + LevelEventData
              rounds
                nothing
                round at=40,0,0 turn=0,90,0
                  + RoundTrigger heroCenterPosition_=0,0,-4
                  wave
                    + Wave
                    a at=0,0,3
                      + WaveMonster kind=Monster_4 count=3
                    b at=0,0,5
                      + WaveMonster kind=Monster_3
                  wave
                    + Wave
                    c
                      + WaveMonster kind=25 count=2
                  wave
                    + Wave
                    d
                      + WaveMonster kind=None
            """, "level")).GetComponentsById(ComponentIDs.RoundTrigger).Single();
        // Wave 1 has 3 + 1 = 4 monsters in 3 steps, the largest count among its entries; its
        // second step holds just one, because b has a count of 1. With the 2 of wave 2 that makes
        // 6. The third wave has nothing but kind None and does not count as a wave.
        Assert.Equal((2, 3, 4, 1, 6), (round.GetWaveCount(), round.GetStepCount(1), round.GetSpawnCount(1), round.GetSpawnCount(1, 2), round.GetSpawnCountAll()));
        Assert.Equal([2_010_100, 2_010_200], round.GetSpawnList(1, 1)!.Select(static entry => entry.Guid));
        var second = round.GetSpawnInfo(2_010_200);
        // The round's quarter turn about Y takes b's local (0, 0, 5) to (5, 0, 0), and the round's
        // own place adds 40.
        Assert.True(Vector3.Distance(new(45, 0, 0), second.SpawnPosition) < 0.001f);
        // The round's forward is +X after its turn, and the monster faces the other way, towards
        // the heroes' centre at x = 36.
        Assert.True(Vector3.Distance(-Vector3.UnitX, Vector3.Transform(Vector3.UnitZ, second.SpawnRotation)) < 0.001f);
        Assert.Equal(MonsterKind.Random_Monster, round.GetSpawnList(2, 2)!.Single().MonsterKind);

        // Dropping b, the one Monster_3, takes the total from 6 to 5 and leaves a alone in the
        // first step.
        round.KeepOnly(static kind => kind != MonsterKind.Monster_3);
        Assert.Equal((5, 1), (round.GetSpawnCountAll(), round.GetSpawnList(1, 1)!.Count));
    }

    /// <summary>
    /// Slots are written as x/z: first the members from front to back, then 0/0 for empty places,
    /// and last the spirit, 1 behind the rearmost line in use. Lines stand at z = 2.5, 0 and -2
    /// with members 2 apart around x = 0, so one in the back puts the spirit at -3. Four in a line
    /// are not spread, yet the spirit still stands at 2.5 - 1 = 1.5.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 1, "-1/2.5 1/2.5 0/-2 0/0 0/0 0/-3")]
    [InlineData(0, 3, 0, "-2/0 0/0 2/0 0/0 0/0 0/-1")]
    [InlineData(4, 0, 0, "0/0 0/0 0/0 0/0 0/0 0/1.5")]
    public void A_party_stands_in_its_lines_with_the_spirit_behind(int front, int middle, int back, string slots)
    {
        var layout = ObjectText.Template("layout\n  + BattleObjectPositionInfo objectPositions_=0|0|0|0|0|0", "layout").GetComponent<BattleObjectPositionInfo>()!;
        Assert.Equal(slots, string.Join(' ', layout.GetCalcPosition(front, middle, back).Select(static slot => FormattableString.Invariant($"{slot.X}/{slot.Z}"))));
    }

    private static LevelEventData Open(SceneObject template)
    {
        var level = template.Copy().GetComponent<LevelEventData>()!;
        level.RefreshData();
        return level;
    }
}
