namespace Qel.Shared;

public static partial class SharedExtensions
{
    /// <summary>The skill in use with that id. Learned potentiality skills are not searched.</summary>
    public static Skill? GetSkill(this Skills? skills, int skillId) =>
        skills == null ? null : SkillsInUse(skills).FirstOrDefault(slot => slot.Skill?.Id == skillId).Skill;

    public static Skill? GetSkill(this List<Skill>? skills, int skillId) => skills?.Find(skill => skill?.Id == skillId);

    /// <summary>The name of the slot that holds the skill; "None" without any skills, and null when no slot has it.</summary>
    public static string? GetSkillType(this Skills? skills, int skillId) =>
        skills == null ? "None" : SkillsInUse(skills)
            .Concat((skills.Potentiality ?? []).Select(skill => ((Skill?)skill, "Potential")))
            .FirstOrDefault(slot => slot.Item1?.Id == skillId).Item2;

    static IEnumerable<(Skill? Skill, string Slot)> SkillsInUse(Skills skills) =>
    [
        (skills.Active, "Active1"), (skills.Active2, "Active2"),
        .. (skills.Passive ?? []).Select(skill => ((Skill?)skill, "Normal")),
        (skills.Rank, "Passive"), (skills.Ultimate, "Ultimate"), (skills.Line, "LinePassive"),
    ];

    public static bool IsFullParty(this List<long>? heroIds) =>
        heroIds is { Count: >= GameConsts.MaxPartyMembers } && heroIds.Take(GameConsts.MaxPartyMembers).All(id => id > 0);

    public static bool IsFullyEquipped(this Hero? hero) =>
        hero?.Gears is { Count: >= GameConsts.MaxGearSlots } gears && gears.TrueForAll(gear => gear != null);

    public static EquipItem? GetEquipItem(this Hero? hero, long serial) => hero?.Gears?.Find(gear => gear?.Serial == serial);

    /// <summary>Puts a piece in the place of the worn one with that serial, which is returned; null when none has it.</summary>
    public static EquipItem? ReplaceEquipItem(this Hero? hero, long serial, EquipItem equipItem)
    {
        int at = hero?.Gears?.FindIndex(gear => gear?.Serial == serial) ?? -1;
        if (at < 0)
            return null;
        var worn = hero!.Gears![at];
        hero.Gears[at] = equipItem;
        return worn;
    }
}
