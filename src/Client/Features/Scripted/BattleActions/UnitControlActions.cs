/*
 * Script steps that steer how units fight: their AI, skills, time scale, side, target and
 * protective tags. They run through UnitAction, which calls Act for each unit in Units; the two
 * abstract classes here narrow that choice to living heroes or living monsters. Several of them
 * switch counted tags, so what one action switches on needs another to switch it off.
 */
using BattleSystem;
using ActorTag = BattleSystem.Tags.Actor.IDs;
using Move = BattleSystem.Actions.Actor.IDs;

namespace Qel.GameTrigger.Battle;

public sealed class UnitAIAction : UnitAction
{
    public bool pause;

    protected override void Act(ZORBattleObject unit)
    {
        // A paused unit can't be targeted either. The tags are counted, so one pause needs one
        // resume.
        unit.Switch(!pause, ActorTag.EnableAttack, ActorTag.EnableBeTarget);
        // The move is stopped before the order to idle, so that it doesn't carry on underneath.
        if (pause) unit.BattleActor.StopBattleMoveCoroutine();
        unit.BattleActor.Sequence_DoAction(pause ? Move.Idle : Move.BattleLogic);
    }
}

public abstract class HeroSkillAction : UnitAction
{
    public enum SkillType { Active, Ultimate }

    public SkillType skillType;

    /// <summary>
    /// Leaves out the spirits that HeroAll brings elsewhere; the casts to BattleHero in
    /// UnitSkillReadyAction rely on getting heroes alone.
    /// </summary>
    protected override List<ZORBattleObject> Units => UnitTags.Heroes(tag).FindAll(UnitTags.IsAlive);
}

public sealed class UnitSkillReadyAction : HeroSkillAction
{
    protected override void Act(ZORBattleObject unit)
    {
        if (skillType == SkillType.Ultimate) ((BattleHero)unit).UpdateSkillPointImmediate(Consts.SkillConst.MaxSP);
        else ((BattleHero)unit).SetReadyActiveSkill();
    }
}

/// <summary>A skill that the hero refuses stays unused.</summary>
public sealed class UnitSkillExecuteAction : HeroSkillAction
{
    protected override void Act(ZORBattleObject unit)
    {
        // The active skill is the one at position 0; without one, nothing happens.
        if (skillType == SkillType.Ultimate)
            unit.ExcuteUltimateSkill(isManualControl: false);
        else if (unit.SkillManager.GetActiveSkillDataOfSkillPos(0) is { } skill)
            unit.ExecuteActiveSkill(skill.SkillIndex, isManualControl: false);
    }
}

public sealed class UnitTimeScaleAction : UnitAction
{
    public float deltaScale;
    public bool isAdd = true;

    protected override void Act(ZORBattleObject unit)
    {
        if (deltaScale == 0) return;
        if (isAdd) unit.ObjectTimeScaler.OnAddTimeScale(deltaScale);
        else unit.ObjectTimeScaler.OnRemoveTimeScale(deltaScale);
    }
}

public abstract class MonsterAction : UnitAction
{
    protected override List<ZORBattleObject> Units => UnitTags.Monsters(tag).FindAll(UnitTags.IsAlive);
}

/// <summary>A neutral monster doesn't fight and doesn't count among the enemies.</summary>
public sealed class UnitTypeChangeAction : MonsterAction
{
    public bool natural;

    protected override void Act(ZORBattleObject unit)
    {
        var (actor, info) = (unit.BattleActor, BattleGame.Instance!.BattleInfo);
        // A unit already on the wanted side is left alone, or its Battle tag and the battle record
        // would be changed twice.
        if (actor.IsTeam(BattleActor.Team.Natural) == natural) return;
        unit.Switch(!natural, ActorTag.Battle);
        // The unit is counted out and in as the monster that it was.
        if (natural) info.Record_Remove(actor);
        actor.Param.SetTeam(natural ? BattleActor.Team.Natural : BattleActor.Team.Monster);
        if (!natural) info.Record_Revival(actor);
        if (unit.HPBar != null) unit.HPBar.ShowHP(!natural);
    }
}

public sealed class UnitInvincibleAction : MonsterAction
{
    public bool invincible;

    protected override void Act(ZORBattleObject unit) => unit.Switch(invincible, ActorTag.Invincible);
}

public sealed class ResetAttackTargetAction : UnitAction
{
    /// <summary>
    /// Matches one exact name, so HeroAll isn't spread out to the heroes, and the dead are
    /// included.
    /// </summary>
    protected override List<ZORBattleObject> Units => UnitTags.InSlot(tag);

    protected override void Act(ZORBattleObject unit) => unit.BattleActor.Param.SetTargetGuid(-1);
}

public sealed class SetTagAction : UnitAction
{
    public bool dontDie;

    protected override void Act(ZORBattleObject unit) => unit.Switch(dontDie, ActorTag.DontDie);
}
