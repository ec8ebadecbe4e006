using BattleSystem;
using BattleSystem.Tags.Actor;
using Qel.Shared;
using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace Client.Tests.Battle;

/// <summary>Two heroes and two monsters in a running fight, who do nothing by themselves: only the test's own hits happen.</summary>
public abstract class ConditionWorld : BattleWorld
{
    protected const int Golem = 2016;

    private const int PlainValue = -1212302571;
    private static readonly ActorTag[] abilities =
        [ActorTag.EnableMove, ActorTag.EnableAttack, ActorTag.EnablePassiveSkill, ActorTag.EnableActiveSkill, ActorTag.EnableUltimateSkill];

    private int lastRow = 9_000_000;

    protected ConditionWorld()
    {
        Rig.SetParty([101, 401]);
        Rig.Spar([Golem, Golem]);
        Rig.Until(() => Rig.Actors.All(static actor => actor.Machine.Tag.IsOn(ActorTag.Battle)));
        foreach (var actor in Rig.Actors) Pacify(actor);
        Rig.Play(3);
        foreach (var actor in Rig.Actors) actor.Agent.HP = actor.Agent.MaxHP;
        (Knight, Healer, Foe, OtherFoe) = (Rig.Heroes[0], Rig.Heroes[1], Rig.Monsters[0], Rig.Monsters[1]);
    }

    protected ZORBattleObject Knight { get; }
    protected ZORBattleObject Healer { get; }
    protected ZORBattleObject Foe { get; }
    protected ZORBattleObject OtherFoe { get; }

    protected static int Lost(ZORBattleObject unit) => unit.MaxHP - unit.HP;

    internal static void Pacify(BattleActor actor)
    {
        foreach (var ability in abilities) actor.Machine.Tag.Off(ability);
        actor.Agent.BattleStatus.AddConditionStatusValue(StatusType.DodgeProb, -100);
        actor.Sequence_DoAction(BattleSystem.Actions.Actor.IDs.BattleLogic);
    }

    /// <summary>A hit that is worth exactly that value, as the only one of a skill with the same index.</summary>
    protected SkillHitTable Row(SkillType type, float value = 0, float seconds = 0, Action<SkillHitTable>? more = null)
    {
        int index = ++lastRow;
        var hit = new SkillHitTable
        {
            Index = index, SkillType = (short)type, SkillDurationTime = seconds, SkillTarget = (short)SkillTarget.Enemy, TargetCount = 1,
            AddResultValue01 = -1, SkillValue = "none", Immune = "None", StatusTargetType = "None",
        };
        more?.Invoke(hit);
        SkillHitTable.table_.AddData(index, hit);
        SkillFormulaValueTable.table_.AddData(index, new() { Index = index, FuncHashCode = PlainValue, Value1 = value });
        SkillTable.table_.AddData(index, new() { Index = index, SkillHit01 = index, DungeonType = "None", AnimClip = "none" });
        Qel.Logics.Skill.instance.OnInit();
        return hit;
    }

    /// <summary>Lets the hit land, on friend or foe.</summary>
    protected void Cast(ZORBattleObject caster, SkillHitTable hit, ZORBattleObject target, int times = 1)
    {
        hit.SkillTarget = (short)(BattleIdentify.CheckAgressive(caster, target) ? SkillTarget.Enemy : SkillTarget.Ally);
        for (; times > 0; times--)
        {
            target.BattleActor.Sequence_BattleActorSkillAffect(caster.BattleActor, SkillTable.GetData(hit.Index), hit, false, true, false);
            Rig.Step();
        }
    }

    protected void Strike(ZORBattleObject caster, int damage, ZORBattleObject target) => Cast(caster, Row(SkillType.Damage, damage), target);
}
