using BattleObjectEvent;
using BattleSystem.Tags.Actor;
using Qel.Consts;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;
using SkillData = SkillSystem.SkillData;

namespace Client.Tests.Battle;

/// <summary>Every skill of the tables is used once, by a unit that may do nothing else, among others who do nothing at all.</summary>
public class SkillTableTests : BattleWorld
{
    private const int Golem = 2016, PartySize = 5, FullyGrown = 5, Sturdy = 100;

    /// <summary>These only make sense on the ground that a raid's boss has marked; <see cref="BossTests"/> plays them there.</summary>
    private static readonly (int From, int To) raidOnly = (4900, 4999);

    /// <summary>Hits that are a step on the way to an effect, and no effect themselves.</summary>
    private static readonly SkillType[] steps = [SkillType.Charge, SkillType.Teleport, SkillType.RearMove, SkillType.FrontMove, SkillType.ReturnMove];
    private static readonly SkillType[] gates = [SkillType.Probability, SkillType.MultiProbability, SkillType.ConditionCheck];

    private readonly HashSet<int> used = [], tookHold = [], hurt = [];
    private readonly List<string> faults = [];
    private int executed;

    public SkillTableTests() => QelNotify.Battle.BattleEvent.Regist(message =>
    {
        switch (((QelNotify.Battle.BattleEvent)message).battleEvent)
        {
            case OnExecuteSkillEvent skill when skill.actor is not BattleSummon: executed = skill.skillTableIndex; break;
            case OnConditionOnEvent condition: tookHold.Add(condition.skillHitTableIndex); break;
            case OnDamageEvent damage when damage.afterHP < damage.beforeHP:
                hurt.Add(damage.skillHitTableIndex);
                damage.actor!.HP = damage.beforeHP;
                break;
        }
    });

    private IEnumerable<ZORBattleObject> Units => Rig.Actors.Select(static actor => actor.Agent).Where(static unit => unit is not BattleSummon);

    [Fact]
    public void Every_skill_takes_effect_and_leaves_status_and_tags_as_they_were()
    {
        var units = UnitTable.table_.Values;
        foreach (int[] party in units.Where(static unit => unit.Index < 900).Select(static unit => unit.Index).Chunk(PartySize))
        {
            Meet(party, [Golem, Golem, Golem]);
            foreach (var hero in Rig.Heroes) UseOwnSkills(hero);
        }

        var monsters = units.Where(static unit => unit.eType == UnitType.Monster).DistinctBy(static unit => (unit.PasSkill01, unit.ActSkill));
        foreach (int[] pack in monsters.Select(static unit => unit.Index).Chunk(PartySize))
        {
            Meet(BattleRig.StartingParty, pack);
            foreach (var monster in Rig.Monsters) UseOwnSkills(monster);
        }

        // What is left comes from spirits, gear, lines, masteries and the like.
        Meet(BattleRig.StartingParty, [Golem]);
        foreach (var row in SkillTable.table_.Values.Where(row => !used.Contains(row.Index) && (row.Index < raidOnly.From || row.Index > raidOnly.To)))
        {
            var hero = Rig.Heroes[0];
            hero.SkillManager.SetSkillData(row.Index, 1);
            Use(hero, hero.SkillManager.GetSkillData(row.Index)!, borrowed: true);
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Passives_answer_their_triggers_in_a_real_fight_that_may_be_left_at_any_time()
    {
        Rig.SetParty([106, 205, 305, 407, 507], evolve: FullyGrown);
        Rig.Spar([Golem, Golem, Golem], Sturdy);
        QelNotify.Battle.SetAutoSkill.OnSetAutoSkill(SkillSystem.SkillAutoLevel.Full);
        int[] passives = [10604, 20504, 30504, 50704];
        Rig.Until(() => passives.All(passive => tookHold.Contains(passive * 10 + 1)));

        Rig.Until(() => Rig.Heroes.Any(static hero => hero.BattleActor.Machine.GetCondition((int)SkillType.GroundSkill) != null));
        Rig.Begin();
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(306, 30602, 30601, 306022, 306013)]
    [InlineData(308, 30802, 30801, 308024, 308013)]
    public void Some_hits_are_only_for_those_whom_another_skill_has_marked(int hero, int marking, int striking, int mark, int reserved)
    {
        Meet([hero], [Golem, Golem, Golem]);
        var caster = Rig.Heroes[0];
        Start(caster, caster.SkillManager.GetSkillData(striking)!, borrowed: false);
        Rig.Play(5);
        Assert.DoesNotContain(reserved, tookHold);

        Start(caster, caster.SkillManager.GetSkillData(marking)!, borrowed: false);
        Rig.Until(() => tookHold.Contains(mark), 8);
        Rig.Play(2);
        Start(caster, caster.SkillManager.GetSkillData(striking)!, borrowed: false);
        Rig.Until(() => tookHold.Contains(reserved), 8);
        if (hero == 306) Rig.Until(() => !Units.Any(unit => unit.BattleActor.Machine.HasConditionEntity(mark)), 2);
    }

    private static List<SkillData> SkillsOf(ZORBattleObject unit) => [.. Enumerable.Range(0, 9).Select(unit.SkillManager.GetSkillDataInTable).OfType<SkillData>()];

    private static bool IsLasting(SkillData skill) => skill.SkillGroup is eSkillGroup.RoundStart or eSkillGroup.Aura;

    private void Meet(int[] party, int[] monsters)
    {
        Rig.SetParty(party, evolve: FullyGrown);
        Rig.Spar(monsters, Sturdy);
        foreach (var unit in Units) SkillsOf(unit).ForEach(static skill => skill.Enabled = false);
        Rig.Until(() => Rig.Actors.All(static actor => actor.Machine.Tag.IsOn(ActorTag.Battle)));
        QelNotify.Battle.SetAutoSkill.OnSetAutoSkill(SkillSystem.SkillAutoLevel.Full);
        Rig.Play(2);
        WithdrawLastingEffects();
    }

    /// <summary>What has no end of its own, or a far one; also what a unit gets whenever it enters the fight.</summary>
    private void WithdrawLastingEffects()
    {
        foreach (var unit in Units)
        {
            foreach (var effect in unit.BattleActor.ConditionStatus.skillAffectList) unit.SkillManager.RemoveSkillBuff(effect.SkillIndex);
        }
        Rig.Step();
    }

    private void UseOwnSkills(ZORBattleObject unit)
    {
        foreach (var skill in SkillsOf(unit).Where(skill => skill.IsValid && !used.Contains(skill.SkillIndex))) Use(unit, skill, borrowed: false);
    }

    private void Use(ZORBattleObject caster, SkillData skill, bool borrowed)
    {
        var hits = skill.GetSkillHits().ToList();
        used.Add(skill.SkillIndex);
        QelTime.instance!.SetStageTime(999);
        foreach (var unit in Units) unit.HP = unit.MaxHP * 9 / 10;
        string before = State();
        if (hits.Exists(static hit => hit.eSkillType == SkillType.Revival)) Fell(Rig.Heroes.First(hero => hero != caster));
        tookHold.Clear();
        hurt.Clear();

        var expected = skill.SelectMany(chain => chain.TakeWhile(IsForAnybody)).Where(hit => !steps.Contains(hit.eSkillType)).ToList();
        try
        {
            Start(caster, skill, borrowed);
            Rig.Until(() => expected.TrueForAll(HasActed), 8);
            Rig.Until(() => caster.BattleActor.Machine.Current is not BattleSystem.Actions.Actor.Striking, 8);
        }
        catch (TimeoutException)
        {
            faults.Add($"{skill.SkillIndex} of {caster.UnitTable!.Index} in {caster.BattleActor.Machine.Current?.GetType().Name}, {(executed == skill.SkillIndex ? "begun" : "never begun")}: "
                + $"no effect of {string.Join(", ", expected.Where(hit => !HasActed(hit)).Select(static hit => $"{hit.Index} {hit.eSkillType}"))}");
        }
        skill.Enabled = false;

        for (float passed = 0; passed < 12 && Units.Any(IsStillAffected); passed += 0.5f) Rig.Play(0.5f);
        WithdrawLastingEffects();
        BattleSummonManager.instance!.NotifySummonerDead(caster);
        for (float passed = 0; passed < 8 && (passed == 0 || State() != before); passed += 0.2f) Rig.Play(0.2f);
        if (State() != before)
            faults.Add($"{skill.SkillIndex} has left {string.Join("; ", State().Split('\n').Zip(before.Split('\n')).Where(static unit => unit.First != unit.Second))}");
    }

    private void Start(ZORBattleObject caster, SkillData skill, bool borrowed)
    {
        var skills = caster.SkillManager;
        if (IsLasting(skill))
        {
            skills.ApplySkillBuff(skill.SkillIndex);
            return;
        }
        (skill.Enabled, executed) = (true, 0);
        skill.SetReady();
        if (borrowed) skills.OnImmediatelySkill(skill, force: true);
        else if (skill.HasTrigger) skills.ReserveSkills.Add(skill);
        else if (skill.SkillGroup == eSkillGroup.UltimateSkill) caster.UpdateSkillPoint(SkillConst.MaxSP);

        // The unit itself walks into range and picks its targets.
        Rig.Until(() => executed == skill.SkillIndex, 15);
        skill.Enabled = false;
    }

    private void Fell(ZORBattleObject hero)
    {
        hero.ForceDead(false);
        Rig.Play(2);
    }

    private static bool IsForAnybody(SkillHitTable hit) => !gates.Contains(hit.eSkillType) && hit.eStatusTarget == StatusTarget.None;

    // A hit that goes through the target's defence is a blow, and must have cost health.
    private bool HasActed(SkillHitTable hit) => (hit.eReferenceType == ReferenceType.None ? tookHold : hurt).Contains(hit.Index);

    private static bool IsStillAffected(ZORBattleObject unit) => !unit.BattleActor.Machine.Tag.IsOn(ActorTag.Battle)
        || unit.BattleActor.ConditionStatus.skillAffectList.Exists(static effect => effect.SkillHitTable.SkillDurationTime > 0);

    private string State() => string.Join('\n', Units.Select(static unit =>
        string.Join(' ', Enumerable.Range(1, (int)StatusType.CriticalDefence).Select(type => MathF.Round(unit.Status[(StatusType)type], 1) + 0))
        + " | " + string.Concat(Enumerable.Range(0, (int)ActorTag.Count).Select(unit.BattleActor.Machine.Tag.GetValue))));
}
