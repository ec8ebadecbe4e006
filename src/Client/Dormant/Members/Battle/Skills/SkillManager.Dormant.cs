using ActorTag = BattleSystem.Tags.Actor.IDs;

namespace SkillSystem;

public partial class SkillManager
{
    public bool IsAutoSpiritSkill => false;
    public SkillData? GetFirstNormalAttackData() => GetNormalAttackData(0);

    /// <summary>How many columns of a unit's row name skills; their entries stand first in the list of all.</summary>
    private const int SkillColumnCount = 9;

    public bool EnableNormalAttack =>
        IsOnTag(ActorTag.EnableAttack) && NormalAttacks.Exists(static skill => skill.IsValid && skill.Enabled);

    public SkillData? GetSkillDataInTable(int tableField) =>
        (uint)tableField < Math.Min(SkillColumnCount, skillDatas_.Count) ? skillDatas_[tableField] : null;

    public List<SkillData> GetSkillDatas(bool checkEnable) =>
        skillDatas_.FindAll(skill => HasDivision(skill) && (!checkEnable || skill.Enabled));
}
