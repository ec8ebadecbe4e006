/*
 * Checks units in a battle and the rules they follow: reuse from pools, places around a target,
 * choice of an enemy, damage statistics, ultimate skills and time scale. UnitLifeTests watches
 * units over time through Rig, UnitRuleTests acts directly on a few prepared units, and
 * UnitClockTests needs only a time scaler. Several tests change tags, health or positions step by
 * step, so the order of their lines is part of the case.
 */
using System.Numerics;
using BattleSystem;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace Client.Tests.Battle;

public class UnitLifeTests : BattleWorld
{
    private const int Golem = 2016;

    [Fact]
    public void Monsters_come_walk_are_struck_at_clip_events_fall_and_serve_again()
    {
        var monsters = new List<(BattleMonster Unit, Guid Life)>();
        var (moved, strikes) = (false, 0);
        QelNotify.Battle.HitPointEvent.Regist(_ => strikes++);
        Rig.Begin();
        Rig.Until(() =>
        {
            // A life is a unit together with its guid_, since a pooled unit comes back with a new
            // one. Except reads the whole list into a set before it yields, so the list can grow
            // while the query runs.
            monsters.AddRange(Rig.Monsters.Where(static m => m.IsLive).Select(static m => (m, m.guid_)).Except(monsters));
            moved |= Rig.Monsters.Any(static m => m.IsLive && Vector3.Distance(m.Transform.Position, m.SpawnInfo.SpawnPosition) > 1);
            return Rig.Game.IsBattleResultAction;
        }, 600);
        Rig.Play(5);

        Assert.True(moved && strikes > 0);
        // Fewer units than lives means reuse: two units with three recorded lives, for example.
        Assert.True(monsters.DistinctBy(static m => m.Unit).Count() < monsters.Count, "No monster came from the pool.");
        Assert.Empty(BattleMonsterManager.instance!);
        Assert.All(monsters, static m => Assert.False(m.Unit.SceneObject.ActiveSelf));
        Assert.All(Rig.Heroes, static hero => Assert.True(BattleObjectEventManager.instance!.GetStatistic(hero.HeroId)![BattleStatistic.Type.GivenDamage] > 0));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Attackers_spread_around_their_target()
    {
        Rig.SetParty([101, 101, 101, 101]);
        Rig.Spar([Golem], level: 30);
        Rig.Until(() => Rig.Actors.All(static actor => actor.Has(ActorTag.Battle)));
        ConditionWorld.Pacify(Rig.Monsters[0].BattleActor);
        Rig.Play(6);

        var golem = Rig.Monsters[0].BattleActor;
        Assert.All(Rig.Heroes, hero =>
        {
            Assert.InRange(BattleActorAgent.GetDist(hero.BattleActor, golem), 0, hero.AttackRange);
            Assert.False(hero.BattleActor.PossessPosition(hero.Transform.Position), Rig.ToString());
        });
    }

    [Fact]
    public void A_unit_that_leaves_during_its_search_keeps_nobody_waiting()
    {
        Rig.Spar([Golem]);
        var (registry, hero) = (Rig.Game.BattleActorAgent, Rig.Heroes[0]);
        // The move check leaves a search pending, seen in CheckDestination; hiding the hero must
        // take it back.
        hero.BattleActor.CheckBattleMove(Rig.Monsters[0].BattleActor, false);
        Assert.True(registry.CheckDestination);
        hero.ShowObject(false);
        Assert.False(registry.CheckDestination);
    }
}

public class UnitRuleTests : ConditionWorld
{
    private BattleActorAgent Registry => Rig.Game.BattleActorAgent;

    [Fact]
    public void The_nearest_enemy_is_the_first_of_equals_and_the_untouchable_come_last()
    {
        // Both foes stand 4 away on opposite sides, a tie that goes to Foe.
        Foe.Transform.Position = Knight.Transform.Position + new Vector3(0, 0, 4);
        OtherFoe.Transform.Position = Knight.Transform.Position - new Vector3(0, 0, 4);
        var knight = Knight.BattleActor;
        Assert.Same(Foe.BattleActor, Registry.FindEnemy(knight, 5));

        OtherFoe.Transform.Position -= new Vector3(0, 0, 4);
        // OtherFoe is now 8 away. While it can still be attacked, the untouchable Foe isn't chosen
        // even as the only one within 5, so FindEnemy gives null; FindEnemyNear takes no range and
        // finds OtherFoe.
        Foe.BattleActor.Machine.Tag.Reset((int)ActorTag.EnableBeAttack);
        Assert.Null(Registry.FindEnemy(knight, 5));
        Assert.Same(OtherFoe.BattleActor, Registry.FindEnemyNear(knight));

        // With no attackable foe left, the untouchable ones count again, and Foe at 4 is within 5.
        OtherFoe.BattleActor.Machine.Tag.Reset((int)ActorTag.EnableBeAttack);
        Assert.Same(Foe.BattleActor, Registry.FindEnemy(knight, 5));

        knight.Machine.Tag.On((int)ActorTag.MindControl);
        Assert.Same(Healer.BattleActor, Registry.FindEnemyNear(knight));
    }

    [Fact]
    public void Statistics_count_what_passes_a_shield_and_what_was_really_lost()
    {
        var statistics = BattleObjectEventManager.instance!;
        statistics.StartUp();
        // The shield takes 30 of the 100, so 70 are lost and 70 are counted as Damaged.
        Cast(Healer, Row(SkillType.Protect, 30, 10), Knight);
        Hit(Foe, 100, Knight);
        // With 40 health left, a blow of 100 counts as only 40 given.
        Foe.HP = 40;
        Hit(Knight, 100, Foe);
        var knight = statistics.GetStatistic(Knight.HeroId)!;
        Assert.Equal((70, 70, 40), (Lost(Knight), knight[BattleStatistic.Type.Damaged], knight[BattleStatistic.Type.GivenDamage]));

        statistics.GetStatistic(Knight.HeroId, BattleStatistic.Type.Heal, out float share, out _);
        Assert.Equal(0, share);
        // Once this flag is on, the next 10 are left out and the total stays at 40.
        Qel.Flag.On(eFlag.battle_end);
        Hit(Knight, 10, OtherFoe);
        Assert.Equal(40, knight[BattleStatistic.Type.GivenDamage]);

        static void Hit(ZORBattleObject attacker, int damage, ZORBattleObject target) =>
            target.ApplyDamage(eDamageResultType.Damage, false, damage, -1, attacker, true, null, null);
    }

    [Fact]
    public void An_ultimate_skill_costs_all_points_and_a_second_tap_takes_a_reservation_back()
    {
        Assert.False(Knight.ExcuteUltimateSkill(true));
        // The 1000 is cut to the maximum, which is also the value returned.
        Assert.Equal(Qel.Consts.SkillConst.MaxSP, Knight.UpdateSkillPoint(1000));
        Knight.SkillManager.UltimateSkill!.Enabled = true;
        // False here means not cast yet: the tap is kept as a reservation, which the next tap
        // clears. The cast succeeds further down, with foes close by and the EnableUltimateSkill
        // tag on.
        Assert.False(Knight.ExcuteUltimateSkill(true));
        Assert.NotNull(Knight.SkillManager.UserReserveSkill);
        Assert.False(Knight.ExcuteUltimateSkill(true));
        Assert.Null(Knight.SkillManager.UserReserveSkill);

        Foe.Transform.Position = OtherFoe.Transform.Position = Knight.Transform.Position + Vector3.UnitX;
        Knight.BattleActor.Machine.Tag.On((int)ActorTag.EnableUltimateSkill);
        Assert.True(Knight.ExcuteUltimateSkill(true));
        Assert.Equal(0, Knight.SP);
    }

    [Fact]
    public void The_report_of_a_hero_names_his_skills_and_a_monster_has_none()
    {
        Assert.Contains($"[UltimateSkill] SkillIndex : {Knight.UnitTable!.UltimateSkill}, SkillLevel : ", Knight.GetLogHeroInfo());
        Assert.Empty(Foe.GetLogHeroInfo());
    }
}

public class UnitClockTests : ClientWorld
{
    [Fact]
    public void Factors_multiply_an_override_holds_over_them_and_a_pause_over_all()
    {
        var clock = new BattleObjectTimeScaler();
        // Of 0.5 x 0.5 x 3 one 0.5 is taken away, and the event scale of 2 doubles the remaining
        // 1.5 to 3. Removing a 0 that was not added changes nothing, and the 9 doesn't count.
        foreach (float factor in (float[])[0.5f, 0.5f, 3]) clock.AddTimeScale(factor);
        clock.RemoveTimeScale(0.5f);
        clock.RemoveTimeScale(0);
        clock.SetEventTimeScale(2, 1);
        clock.SetEventTimeScale(9, 2);
        Assert.Equal(3, clock.TimeScale);
        // The override replaces the result but leaves OriginTimeScale at 3; a factor of 0 still
        // beats it, so a pause holds during an override.
        clock.ChangeTimeScale = 0.25f;
        Assert.Equal((0.25f, 3), (clock.TimeScale, clock.OriginTimeScale));
        clock.AddTimeScale(0);
        Assert.Equal(0, clock.TimeScale);
    }
}
