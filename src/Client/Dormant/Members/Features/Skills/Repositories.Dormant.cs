/*
 * Reads and sets mastery data that may not be loaded: without a skill list the count is 0 and
 * lookups give null.
 */
using Qel.Shared;

namespace Qel.Repositories;

public partial class Mastery
{
    public int CountOfMasterySkills => SkillList?.Count ?? 0;
    public SelectMasterySkill? GetMasterySkill(int index) => SkillList?.ElementAtOrDefault(index);
    public void SetSelectMasteryInfo(int index, SelectMasteryInfo? preset) => MasterySets?.SetPreset(index, preset);
}
