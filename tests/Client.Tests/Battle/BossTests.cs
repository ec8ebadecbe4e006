using System.Numerics;
using BattleSystem;
using BattleSystem.Component;
using Qel.Shared;

namespace Client.Tests.Battle;

public class BossTests : BattleWorld
{
    private const int BossGuid = 9000;

    // The one monster, far away, only keeps the round going.
    private const string Level = """
        lair
          + LevelEventData
          starts
            start at=66,0,0 turn=0,90,0
              + StartPosition
          rounds
            round at=70,0,0 turn=0,90,0
              + RoundTrigger heroCenterPosition_=0,0,-3.5
              wave
                + Wave
                monster at=0,0,30
                  + WaveMonster kind=2
          bosses
            boss at=74,0,0 turn=0,270,0
              + RaidTrigger
        """;

    private static readonly Vector3 outOfReach = new(58, 0, 0);

    public static TheoryData<int> All => [.. typeof(QelAI.SequenceText).Assembly.GetManifestResourceNames()
        .Where(static name => name.StartsWith("bosses/")).Select(static name => int.Parse(name["bosses/".Length..]))];

    [Theory, MemberData(nameof(All))]
    public void A_boss_strikes_only_who_stays_in_his_mark_and_changes_his_ways_when_he_is_hurt(int unit)
    {
        var boss = Meet(unit);
        var state = boss.SequenceParam;
        var (stays, leaves) = (Rig.Heroes[0], Rig.Heroes[1]);

        Rig.Until(() => state.skillInfo?.SelectedSkillRanges.Exists(static range => range.SceneObject.ActiveSelf) == true, 20);
        var mark = state.skillInfo!.SelectedSkillRanges[0];
        Assert.True(Rig.Heroes.All(hero => hero.Radius <= mark.Body), "Heroes can be hit beside the drawn ground.");
        var inside = Enumerable.Range(1, 10).Select(step => mark.Transform.Position + mark.Transform.Forward * step).First(place => mark.CheckCollision(place, 0));
        stays.BattleActor.Vehicle.Warp(inside);
        leaves.BattleActor.Vehicle.Warp(outOfReach);
        Rig.Until(() => state.skillInfo == null || !mark.SceneObject.ActiveSelf, 20);
        Assert.True(stays.HP < stays.MaxHP && leaves.HP == leaves.MaxHP, Rig.ToString());

        stays.BattleActor.Vehicle.Warp(outOfReach + Vector3.UnitZ);
        boss.Agent.HP = boss.Agent.MaxHP / 5;
        int last = state.aiSequence!.SequencePhases.Count - 1;
        Rig.Until(() => state.phase == last && state.attackSequence >= 4);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(2101), InlineData(2105), InlineData(2106)]
    public void Rain_falls_in_four_places_at_once(int unit)
    {
        var boss = Meet(unit);
        foreach (var hero in Rig.Heroes) hero.BattleActor.Vehicle.Warp(outOfReach);
        var rain = boss.SequenceParam.aiSequence!.SkillInfos.Single(static info => info.SkillIndex == 4906);
        Rig.Until(() => rain.SkillRanges.TrueForAll(static range => range.SceneObject.ActiveSelf), 40);
    }

    [Fact]
    public void A_boss_turns_his_head_to_where_he_will_strike_and_back()
    {
        var body = Meet(2103).Agent.ModelData.usedMeshRenderer_[0];
        Rig.Until(() => body.HeadTurn.Y < -25, 20);
        Rig.Until(() => body.HeadTurn == Vector2.Zero, 20);
    }

    [Theory]
    [InlineData(2103), InlineData(2113)]
    public void The_heroes_can_break_a_shield_however_much_health_its_boss_has(int unit)
    {
        var boss = Meet(unit);
        foreach (var hero in Rig.Heroes) hero.BattleActor.Vehicle.Warp(outOfReach);
        boss.Agent.HP = boss.Agent.MaxHP * 6 / 10;
        Rig.Until(() => boss.Agent.BattleStatus.GetSheildValue() > 0, 40);
        int shield = boss.Agent.BattleStatus.GetSheildValue();
        Assert.InRange(shield / boss.Agent.Status[StatusType.Attack], 20, 50);
        Rig.Until(() => boss.SequenceParam.phase == 1, 10);
        boss.Agent.ApplyDamage(eDamageResultType.Damage, false, shield + 1, 0, Rig.Heroes[1], true, null, null);
        Rig.Step(2);
        Rig.Until(() => boss.SequenceParam.phase == 2, 10);
    }

    [Fact]
    public void A_small_blow_is_seen_in_the_bar_of_a_boss()
    {
        var boss = (BattleMonster)Meet(2103).Agent;
        var hud = UIManager.GetUI<uBattleMain>(eUIType.battle_mainUI)!;
        hud.OnShowBossHPBar(0, 1);
        var bars = hud.BossHPBar.GetComponentsInChildren<UIProgressbar>();
        var lost = bars.Single(static bar => bar.SceneObject.Name == "progressDamageBar_");
        boss.HP -= boss.MaxHP / 200;
        boss.UpdateBossHPBar();
        Assert.InRange(hud.BossHPBar.Value, 0.99f, 0.996f);
        Assert.True(lost.Value > hud.BossHPBar.Value);
    }

    private BattleActorForSeq Meet(int unit)
    {
        BattleLevelTable.GetData(BattleRig.FirstStage).MonIdx1 = unit;
        Rig.SetParty([101, 102], level: 20);
        Rig.Enter(level: Level);
        Rig.Until(() => Rig.Game.IsBattleProcessAction);
        foreach (var actor in Rig.Actors) ConditionWorld.Pacify(actor);

        Qel.Logics.Dungeon.instance.battleDungeonType_ = DungeonType.Intro_Raid;
        BattleMonsterManager.instance!.SpawnMonster(BossGuid, 0, (int)MonsterKind.Monster_1, false);
        Rig.Until(() => Rig.Actors.OfType<BattleActorForSeq>().Any(), 5);
        return Rig.Actors.OfType<BattleActorForSeq>().Single();
    }
}
