/*
 * Checks a raid battle in which six units form three decks, one led by the player and two by
 * others. Rig.EnterWorldRaid starts it, and the tests wait for the state they need and then pick
 * actors by team: Hero is the deck in control, SubHero the rest. Positions, points and time are
 * read before and after steps or a drawing pass, so the order of these readings matters.
 */
using System.Numerics;
using BattleSystem;
using Host;
using Qel.Logics;
using Team = BattleSystem.BattleActor.Team;

namespace Client.Tests.Battle;

public class WorldRaidTests : BattleWorld
{
    private const int Lair = 63101;

    /// <summary>
    /// Units three places apart share a deck: control team 2, counted from 0, holds 103 and 203.
    /// </summary>
    private static readonly int[] units = [101, 102, 103, 201, 202, 203];

    [Fact]
    public void The_pad_moves_only_the_deck_in_control_and_the_formation_follows_it()
    {
        Rig.EnterWorldRaid(Lair, units, level: 30, evolve: 4);
        // The loop below calls the handler without a null check, so it has to be attached first.
        Rig.Until(static () => QelTouchComponent.instance!.onMoveDpad != null);
        Rig.Play(1);
        Assert.Equal((2, 4), (Rig.Actors.Count(static actor => actor.IsTeam(Team.Hero)), Rig.Actors.Count(static actor => actor.IsTeam(Team.SubHero))));
        var agent = Rig.Game.BattleActorAgent;
        for (int i = 0; i < 90; i++)
        {
            QelTouchComponent.instance!.onMoveDpad!(Vector2.UnitX);
            Rig.Step();
        }
        var (steered, others) = (agent.CalcTeamCenterPosition(Team.Hero), agent.CalcTeamCenterPosition(Team.SubHero));
        Assert.True(Vector3.Distance(steered, others) > 4, Rig.ToString());
        var hero = Rig.Actors.First(static actor => actor.IsTeam(Team.Hero)).Agent;
        Assert.True(Vector3.Distance(BattlePositionManager.instance!.GetHeroFormation(hero), steered) < 5);

        WorldRaid.instance.SetControlTeam(2);
        Assert.Equal([103, 203], Rig.Actors.Where(static actor => actor.IsTeam(Team.Hero)).Select(static actor => actor.Agent.UnitTable!.Index));
        AssertNoErrors();
    }

    [Fact]
    public void Other_parties_are_seen_elsewhere_but_stand_where_the_fight_has_them()
    {
        Rig.EnterWorldRaid(Lair, units, level: 30, evolve: 4);
        Rig.Until(() => Rig.Game.IsBattleProcessAction);
        Rig.Play(2);
        // One array fixes the order, so the places before, during and after drawing match by
        // index.
        var (heroes, drawn) = (Rig.Actors.Where(static actor => !actor.IsTeam(Team.Enemy)).ToArray(), Array.Empty<Vector3>());
        var before = Places();
        // Within the drawing pass guests stand more than 4 away; afterwards each position has to
        // be back exactly.
        Camera.ShowAll(() => drawn = Places());
        Assert.Equal(before, Places());
        for (int i = 0; i < heroes.Length; i++)
            Assert.Equal(heroes[i].IsGuest, Vector3.Distance(before[i], drawn[i]) > 4);

        Vector3[] Places() => [.. heroes.Select(static hero => hero.Transform.Position)];
    }

    [Fact]
    public void Other_decks_begin_no_ultimate_while_that_of_the_player_is_under_way()
    {
        Rig.EnterWorldRaid(Lair, units, level: 30, evolve: 4);
        Rig.Until(() => Rig.Game.IsBattleProcessAction);
        var others = Rig.Actors.Where(static actor => actor.IsTeam(Team.SubHero)).Select(static actor => actor.Agent).ToArray();
        // Slot 0 counts ultimates begun while the player's isn't running, slot 1 those begun
        // during it.
        int[] begun = [0, 0];
        for (int i = 0; i < 60 * 30; i++)
        {
            bool isUnderWay = BattleHeroManager.instance!.IsUltimateUnderWay;
            // Full points before the step and fewer after it mean that an ultimate was begun, as
            // it costs all points.
            var ready = Array.FindAll(others, static hero => hero.SP >= Qel.Consts.SkillConst.MaxSP);
            Rig.Step();
            // In the step in which it ends they may begin.
            begun[isUnderWay && BattleHeroManager.instance.IsUltimateUnderWay ? 1 : 0] += ready.Count(static hero => hero.SP < Qel.Consts.SkillConst.MaxSP);
        }
        // Slot 0 must be above zero too, otherwise a run without any ultimate would pass.
        Assert.True(begun is [> 0, 0], string.Join(' ', begun));
    }

    [Fact]
    public void Nobody_fights_and_no_time_passes_when_the_server_does_not_count_the_entry()
    {
        Rig.GrantsEntry = false;
        Rig.EnterWorldRaid(Lair, units);
        Rig.Until(() => Rig.Game.IsBattleProcessAction);
        Rig.Play(1);
        // Taken only after the fighting state is reached, so that standing still can't be mistaken
        // for loading.
        var (health, time) = (Rig.Checksum(), QelTime.StageTime);
        Rig.Play(10);
        Assert.Equal((health, time), (Rig.Checksum(), QelTime.StageTime));
    }

    [Fact]
    public void The_boss_changes_his_ways_with_time_as_he_loses_no_health()
    {
        Rig.EnterWorldRaid(Lair, units, level: 50, evolve: 6);
        // Reaching phase 1 is itself the check, with 90 as the limit of the wait.
        Rig.Until(() => Rig.Actors.OfType<BattleActorForSeq>().Any(static boss => boss.SequenceParam.phase == 1), 90);
        AssertNoErrors();
    }
}
