using BattleSystem.Events;

namespace BattleSystem.Conditions.Actor;

/// <summary>
/// Asks a fallen unit to rise, with the hit that follows this one. The battle waits while it asks; the unit's action of rising ends the
/// entity and
/// holds the battle from then on.
/// </summary>
[Kind(Traits.ReachesOthers, Name = Texts.Revivals, Sign = "feather-gold-good")]
public class Revival() : ActorCondition<Revival.Entity>(IDs.Revival)
{
    public class Entity : ActorEntity
    {
        /// <summary>After this many updates the request has been delivered and the action has begun, unless the unit has refused.</summary>
        private const int UpdatesUntilRefused = 3;

        private int updates;

        protected override SkillHitTable? ShownHit => Hit.GetAddHitTable();

        public override bool OnUpdate(float deltaTime) => ++updates < UpdatesUntilRefused;

        protected override bool Accepts(BattleActorSkillAffect affect) =>
            EnterCount == 1 && BattleActorAgent.FindActor(affect.casterGuid) != null;
        protected override float Duration(BattleActorSkillAffect affect) => UnlimitTime;

        protected override void Begin()
        {
            updates = 0;
            Owner.Sequence_BattleActorRevival(Caster!, SkillInfo.SkillTable, ShownHit);
            BattleGame.Instance!.Machine.Tag.On(Tags.Game.IDs.WaitForRevival);
        }

        protected override void Undo()
        {
            if (BattleGame.Instance != null) BattleGame.Instance.Machine.Tag.Off(Tags.Game.IDs.WaitForRevival);
        }
    }
}
