using Qel.Shared;

namespace Qel.Repositories;

public class Spirit : IRepository
{
    public Dictionary<long, Objects.Spirit> Sprits { get; } = [];

    /// <summary>The spirits in the order of their units.</summary>
    public List<Objects.Spirit> SortedSpirits { get; } = [];
}

public partial class Mastery : IRepository
{
    /// <summary>The skills that the player has learned; null until they were loaded.</summary>
    public List<SelectMasterySkill>? SkillList { get; set; }
    public SelectMasteryList? MasterySets { get; set; }

    /// <summary>The presets as the server knows them.</summary>
    public SelectMasteryList OriginalMasterySets { get; } = new();

    /// <summary>The learned skills of each group.</summary>
    public Dictionary<int, HashSet<int>> EnabledSkills { get; } = [];

    public int ActivePresetIndex { get => MasterySets?.ActiveSlot ?? 0; set => MasterySets?.ActiveSlot = value; }

    public SelectMasteryInfo? GetSelectMasteryInfo(int index) => MasterySets?.GetPreset(index);
    public SelectMasteryInfo? GetOriginalSelectMasteryInfo(int index) => OriginalMasterySets.GetPreset(index);
    public void SetOriginalSelectMasteryInfo(int index, SelectMasteryInfo? preset) => OriginalMasterySets.SetPreset(index, preset);

    public void SetEnableSkills(List<SelectMasterySkill>? skills)
    {
        foreach (var skill in skills ?? [])
        {
            if (!EnabledSkills.TryGetValue(skill.Group, out var learned)) EnabledSkills[skill.Group] = learned = [];
            learned.Add(skill.SkillCode);
        }
    }
}
