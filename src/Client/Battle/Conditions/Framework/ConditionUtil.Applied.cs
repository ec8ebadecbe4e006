using Qel.Shared;
using SkillSystem;

namespace BattleSystem.Conditions.Actor;

/// <summary>One chain of hits of a skill, whose effects are to be withdrawn together.</summary>
public readonly record struct RemoveConditionData(int SkillIndex, int HitSequence);

/// <remarks>Questions about the effects that run on a unit.</remarks>
public static partial class ConditionUtil
{
    private static readonly List<RemoveConditionData> removeConditionDatas = new(16);

    /// <summary>The last chain of the skill that holds the hit; -1 when none does.</summary>
    public static int GetHitSequence(int skillIndex, int skillHitIndex)
    {
        var skill = SkillData.TableDataOf(skillIndex);
        for (int sequence = SkillData.HitSequenceCount - 1; sequence >= 0; sequence--)
        {
            if (skill?.GetSkillHitChain(sequence) is not { } chain) continue;
            for (int link = 0; chain.GetSkillHitTable(link) is { } hit; link++)
                if (hit.Index == skillHitIndex) return sequence;
        }
        return -1;
    }

    public static List<RemoveConditionData> GetRemoveConditionDatas(BattleActor actor, BuffType buffType) =>
        Chains(actor, buffType, static (effect, wanted) => effect.SkillHitTable.eBuffType == wanted);

    public static List<RemoveConditionData> GetRemoveConditionDatas(BattleActor actor, int forceRemoveSkillHit) =>
        Chains(actor, forceRemoveSkillHit, static (effect, wanted) => effect.SkillHitIndex == wanted);

    public static int GetConditionBuffCount(BattleActor actor, BuffType buffType)
    {
        int count = 0;
        foreach (var effect in actor.ConditionStatus.skillAffectList)
            if (effect.SkillHitTable.eBuffType == buffType) count++;
        return count;
    }

    public static bool IsInSkillTypeGroup(BattleActor actor, int skillTypeGroupIndex)
    {
        if (DesignConfig.BattleSkillFlagConfig.Config.GetSkillTypeGroup(skillTypeGroupIndex) is not { } group)
        {
            QelDebug.LogError(
                $"Cannot find SkillTypeGroup by number. Check 'BattleSkillFlagConfig' (SkillTypeGroup: {skillTypeGroupIndex})"
            );
            return false;
        }
        foreach (var effect in actor.ConditionStatus.skillAffectList)
            if (group.Contains(effect.SkillHitTable.eSkillType)) return true;
        return false;
    }

    private static List<RemoveConditionData> Chains<T>(BattleActor actor, T wanted, Func<IActorSkillInfo, T, bool> isSatisfied)
    {
        removeConditionDatas.Clear();
        foreach (var effect in actor.ConditionStatus.skillAffectList)
        {
            if (!isSatisfied(effect, wanted)) continue;
            var chain = new RemoveConditionData(effect.SkillIndex, GetHitSequence(effect.SkillIndex, effect.SkillHitIndex));
            if (chain.HitSequence >= 0 && !removeConditionDatas.Contains(chain)) removeConditionDatas.Add(chain);
        }
        return removeConditionDatas;
    }
}
