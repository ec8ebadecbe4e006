/*
 * Plays whole stage battles through Rig and checks how they are won, lost, revived, repeated,
 * paused, given up or refused. A test first sets what the entry depends on (party, ticket, level
 * source), then enters, moves time on with Until, Play or Finish, and reads the outcome from
 * Rig.Game.BattleInfo and BattleSceneCloser. Finish returns whether the battle was won, so a lost
 * or abandoned one is expected to give false.
 */
using BattleSystem;
using BattleSystem.Events;
using BattleSystem.Servers;
using Host;
using QelNotify.Battle;

namespace Client.Tests.Battle;

public class StageFlowTests : BattleWorld
{
    private const int ThirdChapter = 10305, Intro = 610000, Hurdle = 10108, FirstBoss = 10110;

    [Fact]
    public void The_starting_party_wins_the_first_chapter_and_has_to_grow_for_its_end()
    {
        for (int stage = 10101; stage < FirstBoss; stage++)
        {
            // Stages 10101 to 10107 use the party as it stands; the stronger one set here stays
            // for 10108, 10109 and the boss.
            if (stage == Hurdle) Rig.SetParty(BattleRig.StartingParty, level: 12, evolve: 2);
            Win(stage, bosses: 0);
        }

        // The boss has a shield that only ultimates break.
        Rig.Begin(FirstBoss);
        // The attempt with Semi has to be lost, so that the win after CastAllSkills shows that the
        // skills decide.
        QelNotify.Battle.SetAutoSkill.OnSetAutoSkill(SkillSystem.SkillAutoLevel.Semi);
        Assert.False(Rig.Finish());
        Rig.CastAllSkills();
        Win(FirstBoss, bosses: 1);
        AssertNoErrors();

        void Win(int stage, int bosses)
        {
            Rig.Begin(stage);
            // Read before the fight as the expected kill total. Rounds 0 to 2 are asked for, so a
            // stage passed to Win must have all three.
            int monsters = Enumerable.Range(0, 3).Sum(static round => Qel.Logics.Battle.instance.GetRoundTrigger(round)!.GetSpawnCountAll());
            Assert.True(Rig.Finish(), $"{stage}: {Rig}");
            // killMonsterCount leaves bosses out, so both counters are added: with 12 spawns and
            // one boss they have to read 11 and 1.
            Assert.Equal((monsters, bosses), (Rig.Game.BattleInfo.killMonsterCount + Rig.Game.BattleInfo.killMonsterBossCount, Rig.Game.BattleInfo.killMonsterBossCount));
        }
    }

    [Fact]
    public void A_beaten_party_is_revived_and_fights_on()
    {
        Rig.Begin(ThirdChapter);
        Assert.False(Rig.Finish());
        Assert.Equal((LoseReason.AllDead, 5), (BattleSceneCloser.instance!.LoseReason, Rig.Game.BattleInfo.deadHeros));
        var (round, before) = (Rig.Game.BattleInfo.roundIdx, Rig.Monsters.Sum(static monster => monster.HP));

        Rig.Game.OnRevivalGame();
        Rig.Until(() => Rig.Game.IsBattleProcessAction);
        Assert.Equal((round, 0), (Rig.Game.BattleInfo.roundIdx, Rig.Game.BattleInfo.deadHeros));
        // Both halves are needed: monsters losing health shows that the heroes strike again, a
        // hurt hero that the monsters do.
        Rig.Until(() => Rig.Monsters.Sum(static monster => monster.HP) < before && Rig.Heroes.Any(static hero => hero.HP < hero.MaxHP));
        Rig.Until(() => Rig.Game.IsBattleResultAction, 600);
        AssertNoErrors();
    }

    [Fact]
    public void The_same_seed_gives_the_same_battle_also_with_units_from_the_pools()
    {
        var first = Record(() => Rig.Begin(10105));
        Same(first, Record(() => Rig.Begin(10105)));
        Same(first, Record(() =>
        {
            // A unit's luck follows from its number, and a restart would count on.
            ((StageBattleServer)GameServer.Instance!).LastNumber = 0;
            BattleRestart.TempInstance.BroadCast();
            // The seed is set only once set-up is reached, so draws made before it can't shift the
            // sequence; the wait after it brings the recording to the fight.
            Rig.Until(() => Rig.Game.Machine.IsInAction(BattleSystem.Actions.Game.IDs.BattleSetUp));
            Dice.Seed(1);
            Rig.Until(() => Rig.Game.IsBattleProcessAction);
        }));
        // Another seed must give another record, otherwise equal records would prove nothing.
        Assert.NotEqual(first, Record(() => Rig.Begin(10105, seed: 2)));
        AssertNoErrors();

        static void Same(List<string> first, List<string> second)
        {
            // Comparing pairs instead of whole lists lets a failure name the first frame that
            // differs and show both states.
            foreach (var (frame, (was, now)) in first.Zip(second).Index()) Assert.True(was == now, $"Frame {frame}:\n{was}\nagainst\n{now}");
        }

        List<string> Record(Action begin)
        {
            begin();
            List<string> frames = [];
            Rig.Until(() =>
            {
                // The condition doubles as the recorder. It adds the state before it tests for the
                // result, so the final frame is kept as well.
                frames.Add(Rig.ToString());
                return Rig.Game.IsBattleResultAction;
            }, 600);
            return frames;
        }
    }

    [Fact]
    public void A_wave_that_is_called_early_skips_the_steps_left_and_nobody_waits_for_a_monster_that_the_dungeon_lacks()
    {
        Rig.Enter(level: """
            level
              + LevelEventData
              starts
                start at=62,0,0 turn=0,90,0
                  + StartPosition
              rounds
                round at=70,0,0 turn=0,90,0
                  + RoundTrigger heroCenterPosition_=0,0,-3 SpawnDelayTime_=0
                  wave
                    + Wave nextOnDeathOf=leader
                    leader at=0,0,3
                      + WaveMonster kind=Monster_4 tag=leader
                    follower at=2,0,3
                      + WaveMonster kind=Monster_5 count=3
                    nobody at=-2,0,3
                      + WaveMonster kind=Monster_3
                  wave
                    + Wave
                    late at=0,0,3
                      + WaveMonster kind=Monster_2
            """);
        Rig.Until(() => Rig.Game.IsBattleProcessAction);
        Assert.Equal(5, Rig.Game.BattleInfo.groupEnemyCount);
        // The next wave hangs on the death of the monster tagged leader, so the test relies on
        // that one standing at index 0.
        Rig.Monsters[0].ForceDead(false);
        Rig.Play(0.5f);
        Assert.Equal(2, Rig.Game.BattleInfo.groupEnemyCount);
        Assert.True(Rig.Finish());
        // The leader and the two still counted after its death make 3, though the layout names 1 +
        // 3 + 1 + 1 = 6 monsters.
        Assert.Equal(3, Rig.Game.BattleInfo.killMonsterCount);
        AssertNoErrors();
    }

    [Fact]
    public void An_introductory_battle_costs_nothing_and_leaves_its_end_to_the_story()
    {
        Rig.GrantsEntry = false;
        Qel.Logics.Party.instance.SetTutorialPartyHero(Rig.NewHero(new() { Unit = 201, Level = 60, Evolve = 6 }).HeroId, 0);
        Rig.Enter(Intro, level: BattleSystem.Component.LevelPatterns.TextOf("occupy_01")); // the same round without its scenes
        Rig.Until(() => Rig.Game.IsBattleResultAction);
        // Time goes on after the result action so that a late win would show; IsWin has to stay
        // false although 5 kills are counted.
        Rig.Play(3);
        Assert.Equal((true, 5, false), (Rig.Game is ScenarioBattleGame, Rig.Game.BattleInfo.killMonsterCount, BattleSceneCloser.instance!.IsWin));
        AssertNoErrors();
    }

    [Fact]
    public void A_paused_battle_stands_still_and_can_be_given_up_on_the_way()
    {
        Rig.Begin();
        Rig.Until(() => Rig.Game.IsNextRoundMoveAction);
        Rig.Play(1);
        Rig.Game.OnPauseGame();
        // The places are copied into an array now; a lazy query would run only after the 90 and
        // compare the later places with themselves.
        var places = Array.ConvertAll(Rig.Heroes, static hero => hero.Transform.Position);
        Rig.Play(90);
        Assert.Equal(places, Rig.Heroes.Select(static hero => hero.Transform.Position));
        Rig.Game.OnResumeGame();
        Rig.Game.OnGiveUpGame();
        Assert.False(Rig.Finish());
        Assert.Equal(LoseReason.GiveUp, BattleSceneCloser.instance!.LoseReason);
        AssertNoErrors();
    }

    [Theory]
    [InlineData(BattleSystem.Actions.Game.IDs.RoundStart)]
    [InlineData(BattleSystem.Actions.Game.IDs.GroupEnd)]
    public void What_is_given_up_between_two_fights_ends_before_the_next(int step)
    {
        Rig.Begin();
        Rig.Until(() => Rig.Game.Machine.IsInAction(step));
        Rig.Game.OnGiveUpGame();
        // Taken right after giving up; the same number at the end shows that no further monster
        // fell.
        int fallen = Rig.Game.BattleInfo.killMonsterCount;
        Assert.False(Rig.Finish());
        Assert.Equal((LoseReason.GiveUp, fallen), (BattleSceneCloser.instance!.LoseReason, Rig.Game.BattleInfo.killMonsterCount));
        AssertNoErrors();
    }

    [Theory]
    [InlineData("ticket")]
    [InlineData("level")]
    public void A_battle_that_cannot_go_on_says_so_and_lets_the_player_leave(string missing)
    {
        Rig.GrantsEntry = missing != "ticket";
        if (missing == "level") BuiltIn.Add(new BrokenLevels());
        Rig.Enter();
        Rig.Until(static () => SceneObject.FindFirst<uPopupCommon>() is { IsShow: true });
        Rig.Play(1);
        var popup = SceneObject.FindFirst<uPopupCommon>()!;
        Assert.Equal(missing == "level" ? StageBattleGame.NotLoadedText.zorSystemString() : RefusalTexts.Of(new Qel.Shared.EntryTicketUseResp()), popup.Description.text);
        popup.OnConfirm();
        Rig.Until(static () => Qel.Scene.SceneManager.instance!.reserved == eScene.lobby);
    }

    private sealed class BrokenLevels : IAssetSource
    {
        /// <summary>
        /// Paths under the prefix, matched with case, get an object instead of null, so the failure
        /// lies in the content and not in a missing asset.
        /// </summary>
        public object? Load(string path, Type kind) => path.StartsWith("map/eventdata/", StringComparison.Ordinal) ? SceneObject.NewTemplate("empty") : null;
    }
}
