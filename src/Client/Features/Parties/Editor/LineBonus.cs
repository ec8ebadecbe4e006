using Qel.Helpers;
using Qel.Shared;

/// <summary>One hit that strengthens a line: of a hero's passive skill, or of the skill that the player has applied to the line.</summary>
public readonly record struct LineBonus(int SkillHitIndex, int SkillLevel, bool IsFormationSkill, int Unit)
{
    public const int MaxSlotCount = 6;
    public const int FormationSkillText = 1180002, NoneText = 1180014;

    /// <summary>Values that depend on a status are shown for one of this size, which makes them percentages.</summary>
    private const float ShownStatus = 100;

    public SkillHitTable? Hit => SkillHelper.GetSkillHitTable(SkillHitIndex);
    public string UnitName => UnitTable.table_.FindData(Unit)?.Name.zorLevelString() ?? "";
    public string StatusName => Hit is { } hit ? Utill.GetOptionString(hit, AttackType.Attack) : "";
    public string Value => Hit is { } hit ? ValueText(hit, SkillLevel) : "";

    public static string ValueText(SkillHitTable hit, int level) => Utill.GetPlusValueStringText(hit, level, ShownStatus);

    /// <summary>What the heroes of a party add to a line, as far as a panel has room. Tells the player when that is nothing.</summary>
    public static List<LineBonus> Of(DungeonType dungeonType, int presetIndex, BattleArrayLine line)
    {
        var slots = Qel.Logics.Party.instance.GetParty(dungeonType, presetIndex)?.HeroPartyList() ?? [];
        var found = new List<LineBonus>();
        foreach (var (slot, id) in slots.Index())
        {
            if (Qel.Logics.Hero.instance.GetHero(id) is not { } hero) continue;
            found.AddRange(Qel.Objects.BattlePlayer.LinePassivesOf(hero, PartyRules.LineOf(slot)).Where(reach => reach.Line == line)
                .Select(reach => new LineBonus(reach.Skill.skillHitIndex, reach.Skill.skillLevel, false, hero.HeroUnit)));
        }
        if (found.Count == 0) Dialog.Note(NoneText);
        return [.. found.Take(MaxSlotCount)];
    }
}
