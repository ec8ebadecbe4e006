/*
 * Keeps the learned potential skills in PotentialityAll and copies of the registered ones in the
 * slots of Skills.Potentiality. As a slot has a Skill object of its own, a new level has to be
 * written to both places. AddUnlockedSkills fills in the other skills that evolve and rank have
 * opened.
 */
using Qel.Shared;

namespace Qel.Objects;

public partial class Hero
{
    public Skills Skills { get; } = new();

    /// <summary>Every potential skill that was learned; those that are registered stand in <see cref="Skills"/> too.</summary>
    public List<ISkill> PotentialityAll { get; } = [];

    public Skill? GetSkillOfSkillId(int skillId) => Skills.Find(skillId);

    public void OnGetPotentiality(int skillId)
    {
        // A skill that is gained again goes back to level 1, so an id isn't listed twice.
        if (Learned(skillId) is { } known) known.Level = 1;
        else PotentialityAll.Add(new Skill { Id = skillId, Level = 1 });
    }

    public void OnRegistPotentiality(int slotIndex, int skillId)
    {
        // Only a learned skill can be registered, and only in a slot that exists; otherwise
        // nothing changes.
        if (Learned(skillId) is not { } learned || Skills.Potentiality is not { } slots || slotIndex < 0 || slotIndex >= slots.Count)
            return;
        var registered = slots[slotIndex] as Skill ?? new Skill();
        (registered.Id, registered.Level) = (learned.Id, learned.Level);
        slots[slotIndex] = registered;
    }

    public void OnLevelUpPotentiality(int skillId, int level)
    {
        Learned(skillId)?.Level = level;
        Skills.FindIn(Skills.Potentiality, skillId)?.Level = level;
    }

    private Skill? Learned(int skillId) => Skills.FindIn(PotentialityAll, skillId);

    private void SetPotentialitys(List<Shared.Skill>? records)
    {
        // Null leaves the learned skills as they are, while an empty list clears them.
        if (records is null) return;
        PotentialityAll.Clear();
        PotentialityAll.AddRange(records.Where(static record => record is not null).Select(static record => new Skill(record)));
    }

    private void AddUnlockedSkills()
    {
        var due = new Shared.Skills();
        // The rules write into an empty record, and only gaps are filled from it, so a skill that
        // the hero has keeps its level.
        HeroRules.AddUnlockedSkills(due, UnitTable, Evolve, Rank);
        Skills.Active ??= due.Active;
        Skills.Active2 ??= due.Active2;
        Skills.Ultimate ??= due.Ultimate;
        Skills.Rank ??= due.Rank;
        Skills.Line ??= due.Line;
    }
}
