using BattleSystem.Events;
using BattleSystem.Servers;

namespace BattleSystem.Conditions.Actor;

/// <summary>Calls helpers to the unit's side. Unless the hit may overlap, they take the place of its earlier ones.</summary>
[Kind(Traits.ReachesOthers, Name = 9017, Sign = "horn-good")]
public class Summons() : ActorCondition<Summons.Entity>(IDs.Summons)
{
    public class Entity : ActorEntity
    {
        protected override Shows Look => Shows.Nothing;

        protected override void Apply(BattleActorSkillAffect affect)
        {
            EndsAtOnce();
            if (Hit.SkillOverlap <= 1) BattleSummonManager.instance!.NotifySummonerDead(Unit);
            var spawn = BattleGameSpawnBattleSummoned.Pop();
            spawn.casterGUI = Owner.Param.Guid;
            spawn.skillTableIndex = SkillInfo.SkillIndex;
            spawn.skillHitTableIndex = SkillInfo.SkillHitIndex;
            GameServer.Post(spawn);
        }
    }
}
