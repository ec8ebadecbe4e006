using BattleSystem.Actions.Actor;

namespace BattleSystem;

/// <summary>A spirit follows the party and casts its one skill; it neither attacks nor falls.</summary>
public class BattleActorForSpirit : BattleActor
{
    protected override FSMachine.Action[] CreateActions() =>
    [
        new None(), new Spawn(), new Idle(), new RoundStart(), new RoundMove(), new RoundEnd(), new SpiritBattleLogic(), new BattleMove(),
        new EventMove(), new FormationMove(), new Result(), new SkillCasting(), new ActiveSkill(),
    ];
}
