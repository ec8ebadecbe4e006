/*
 * Lets shields soak up damage before it reaches the unit's HP. ProcessDamage passes a blow through
 * the shields in list order, each taking what it can, then removes those that are used up and
 * returns the rest. For a BattleActorForSeq, broken and timed-out shields are also noted in its
 * sequence parameters. Ending a shield clears its value and refreshes the bars.
 */
using BattleSystem.Events;

namespace BattleSystem.Conditions.Actor;

/// <summary>Shields. Each lasts until its time, its value or its number of blows is used up.</summary>
[Kind(Name = 9011)]
public partial class Protect() : ActorCondition<Protect.Entity>(IDs.Protect)
{
    /// <summary>
    /// Keys are gathered here and removed after the loop, because removing a shield would change
    /// the list while it is being walked.
    /// </summary>
    private readonly List<int> clearList_ = [];

    public override void OnEntered(object? data) => Owner.Agent.UpdateHPBar();

    public int GetProtectValue()
    {
        int sum = 0;
        foreach (var shield in Entities) sum += shield.ProtectValue;
        return sum;
    }

    /// <summary>Answers with what gets through.</summary>
    public int ProcessDamage(int damage)
    {
        clearList_.Clear();
        foreach (var shield in Entities)
        {
            bool wasEmpty = shield.ProtectValue <= 0;
            if (wasEmpty || !shield.Absorb(ref damage)) clearList_.Add(shield.Key);
            // Later shields keep their value and their count of blows once nothing is left. With
            // shields of 30 and 50, a blow of 40 uses up the first, leaves 40 on the second and
            // returns 0. A shield that was already empty doesn't stop the walk.
            if (!wasEmpty && damage == 0) break;
        }
        bool bossMustKnow = false;
        foreach (int key in clearList_)
        {
            EntityList!.Leave(key);
            // Each key is noted only once; for other owners the removal is all that happens.
            if (Owner is not BattleActorForSeq boss || boss.SequenceParam.breakSkillHits.Contains(key)) continue;
            if (QelDebug.Tracing) QelDebug.LogError($"Protect.ProcessDamage - Add To BreakSkillHits({key})");
            boss.SequenceParam.breakSkillHits.Add(key);
            bossMustKnow = true;
        }
        // Runs once after the loop, when all the new keys are in place, however many shields
        // broke.
        if (bossMustKnow) Owner.Sequence_DoAction(Actions.Actor.IDs.BattleLogic);
        return damage;
    }

    public class Entity : ActorEntity
    {
        /// <summary>Blows that it may still take; no limit when it began at 0 or less.</summary>
        private int remainderValue;

        public int ProtectValue { get; set; }

        /// <summary>The share of it that is left.</summary>
        public float Left => ProtectValue / MathF.Max(SkillInfo.SkillValue, 1);

        protected override Shows Look => Shows.Effect | Shows.Timer;

        public override string GetDescription() => $"protect value : {ProtectValue}";

        /// <summary>False when the shield is used up by it.</summary>
        public bool Absorb(ref int damage)
        {
            int absorbed = Math.Min(ProtectValue, damage);
            (ProtectValue, damage) = (ProtectValue - absorbed, damage - absorbed);
            // A blow counts however little it takes, so a shield on its last blow goes even with
            // value left. A count that began at 0 is never lowered and sets no limit.
            bool wasLastBlow = remainderValue > 0 && --remainderValue == 0;
            return ProtectValue > 0 && !wasLastBlow;
        }

        public override void OnTimeOut()
        {
            // Noted by the index of the row, and only once, even if several shields of that row
            // run out.
            if (Owner is BattleActorForSeq boss && !boss.SequenceParam.timeOutSkillHits.Contains(Hit.Index))
                boss.SequenceParam.timeOutSkillHits.Add(Hit.Index);
        }

        protected override void Apply(BattleActorSkillAffect affect)
        {
            remainderValue = Hit.SkillApplyCount;
            // SkillValue keeps the full amount while ProtectValue falls, which is what Left
            // compares: 60 of 100 gives 0.6.
            SkillInfo.SkillValue = ProtectValue = (int)HitValue();
        }

        protected override void Undo()
        {
            // Has to come before the bars are refreshed, or they would still count this shield.
            ProtectValue = remainderValue = 0;
            Unit.UpdateHPBar();
            if (Unit is BattleMonster { IsBoss: true } boss) boss.UpdateBossHPBar();
        }
    }
}
