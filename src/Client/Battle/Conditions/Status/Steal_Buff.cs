/*
 * Lets the caster of a hit take buffs off its target in one instant, since Duration is 0. Apply
 * works out how many to take, picks that many from the owner's effect list, copies them to the
 * caster and, when AddResultValue01 is 1, withdraws them from the owner. Picking is finished
 * before the first copy is posted, so nothing is posted or revoked while the list is being
 * enumerated.
 */
using BattleSystem.Events;
using BattleSystem.Servers;
using Qel.Shared;

namespace BattleSystem.Conditions.Actor;

/// <summary>The caster gets copies of the unit's oldest buffs, past any immunity. The row says whether the unit loses them.</summary>
public class Steal_Buff() : ActorCondition<Steal_Buff.Entity>(IDs.Steal_Buff)
{
    public class Entity : ActorEntity
    {
        /// <summary>
        /// Filled and emptied within one Apply, so no buff carries over to the next.
        /// </summary>
        private readonly List<IActorSkillInfo> stolen = [];

        protected override Shows Look => Shows.Nothing;

        protected override float Duration(BattleActorSkillAffect affect) => 0;

        protected override void Apply(BattleActorSkillAffect affect)
        {
            // The cast drops the fraction: a product of 2.7 takes two buffs, and 0.9 takes none
            // and ends here.
            int count = (int)(SkillInfo.SkillValue = HitValue() * affect.overlapArea);
            if (count < 1) return;
            ShowOnce();
            // In multiplayer only the value and the display are handled here; nothing is copied or
            // withdrawn.
            if (ConditionUtil.IsMultiplay) return;
            foreach (var effect in Owner.ConditionStatus.skillAffectList)
                if (stolen.Count < count && effect.SkillHitTable.eBuffType == BuffType.Buff) stolen.Add(effect);
            foreach (var buff in stolen) Copy(buff, affect.casterGuid);
            if (Hit.AddResultValue01 == 1)
                foreach (var buff in stolen) Withdraw(buff);
            stolen.Clear();
        }

        private void Copy(IActorSkillInfo buff, int thief)
        {
            var hit = buff.SkillHitTable;
            // A buff that unit 7 put on itself, stolen by unit 3, names 3 as its caster; one that
            // 7 cast on others still names 7.
            int caster = hit.eSkillTarget == SkillTarget.Self || hit.SkillType is IDs.Immolation or IDs.Reflect ? thief : buff.Caster;
            var copy = BattleActorSkillAffect.Pop();
            copy.battleActorGuid = thief;
            copy.casterGuid = caster;
            copy.skillTable = buff.SkillTable;
            // The copy lasts for the SkillDurationTime of the stealing hit, whatever time the buff
            // had left.
            copy.skillHitTable = hit;
            (copy.isIgnoreIFF, copy.lifeTime) = (true, Hit.SkillDurationTime);
            GameServer.Post(copy);
            if (QelDebug.Tracing)
                QelDebug.Log(
                    $"<color=magenta>Steal Buff - Add buff</color> (SkillHit: {hit.Index}, SkillType: {hit.eSkillType}, OwnerGuid: {thief}, "
                        + $"CasterGuid: {caster}, Duration: {Hit.SkillDurationTime})"
                );
        }

        private void Withdraw(IActorSkillInfo buff)
        {
            // The buff is found by its skill and the sequence of its hit there; Hit.Index belongs
            // to the stealing hit.
            Owner.Sequence_BattleActorSkillRevoke(
                buff.SkillTable,
                ConditionUtil.GetHitSequence(buff.SkillIndex, buff.SkillHitIndex),
                Hit.Index
            );
            if (QelDebug.Tracing)
                QelDebug.Log(
                    $"<color=purple>Steal Buff - Remove buff</color> (TargetGuid: {Owner.Param.Guid}, SkillHit: {buff.SkillHitIndex})"
                );
        }
    }
}
