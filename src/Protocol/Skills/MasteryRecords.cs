using Halvex;

namespace Qel.Shared;

/// <summary>A skill in a mastery group: the chosen one in a preset, a learnt one in a list of skills.</summary>
[Record] public partial class SelectMasterySkill : Cell
{
    public partial int Group { get; set; }
    public partial int SkillCode { get; set; } // 0: none chosen
}

/// <summary>One preset of mastery skills.</summary>
[Record] public partial class SelectMasteryInfo : Cell
{
    public partial string Name { get; set; } // empty while the player gave none
    public partial List<SelectMasterySkill>? SelectSkill { get; set; }
}

/// <summary>The eight presets; slot 1 has the preset index 0.</summary>
[Record] public partial class SelectMasteryList : Cell
{
    public partial int ActiveSlot { get; set; } // a preset index
    public partial SelectMasteryInfo? Slot1 { get; set; }
    public partial SelectMasteryInfo? Slot2 { get; set; }
    public partial SelectMasteryInfo? Slot3 { get; set; }
    public partial SelectMasteryInfo? Slot4 { get; set; }
    public partial SelectMasteryInfo? Slot5 { get; set; }
    public partial SelectMasteryInfo? Slot6 { get; set; }
    public partial SelectMasteryInfo? Slot7 { get; set; }
    public partial SelectMasteryInfo? Slot8 { get; set; }
}

[Record] public partial class MasterySkills : Cell
{
    public partial int SkillCode { get; set; }
    public partial int Lv { get; set; }
}

/// <summary>What a player brings into battle besides heroes: line, mastery, book and guild skills.</summary>
[Record] public partial class MasterySkillAndBattleArray : Cell
{
    public partial long UserId { get; set; }
    public partial byte Forward { get; set; } // positions of the chosen line skills: front 0 to 2, middle 3 to 5, back 6 to 8
    public partial byte Middle { get; set; }
    public partial byte Backward { get; set; }
    public partial byte ForwardLv { get; set; }
    public partial byte MiddleLv { get; set; }
    public partial byte BackwardLv { get; set; }
    public partial List<SelectMasterySkill>? SelMasteries { get; set; }
    public partial List<Skill>? CatalogSkillList { get; set; }
    public partial List<Skill>? GuildSkillList { get; set; }
}
