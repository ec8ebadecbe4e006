using Qel.Shared;

namespace DesignConfig;

/// <summary>Groups of hit kinds that trigger conditions of skills refer to by their position.</summary>
public sealed class BattleSkillFlagConfig : ConfigAsset<BattleSkillFlagConfig>
{
    public List<SkillActiveConditionGroup?> SkillActiveConditionGroups = [];

    public List<SkillType>? GetSkillTypeGroup(int groupNumber) => SkillActiveConditionGroups.ElementAtOrDefault(groupNumber)?.SkillTypes;

    public sealed class SkillActiveConditionGroup
    {
        public List<SkillType> SkillTypes = [];
    }
}
