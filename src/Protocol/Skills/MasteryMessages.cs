/*
 * Reads, saves, names and switches a player's mastery presets. MasterySkillsResp delivers the
 * presets and the skills; the other requests each change one thing and get an answer without
 * fields of its own, so a client learns no new state from it. SkillPointAcquired is pushed without
 * a request.
 */
using Halvex;

namespace Qel.Shared;

[Message(262)] public partial class MasterySkillsReq : Request;

[Message(263)] public partial class MasterySkillsResp : Response
{
    public partial SelectMasteryList? Mastery { get; set; }
    public partial List<SelectMasterySkill>? SkillList { get; set; }
}

/// <summary>Saves one preset.</summary>
[Message(264)] public partial class SelectMasterySkillsReq : Request
{
    /// <summary>
    /// One more than the preset index: slot 3 here is index 2, held in SelectMasteryList.Slot3.
    /// </summary>
    public partial int SelectSlot { get; set; } // counted from 1
    public partial SelectMasteryInfo? MasteryInfo { get; set; }
    public partial int Group { get; set; } // the group that was changed
}

[Message(265)] public partial class SelectMasterySkillsResp : Response;

/// <summary>Buys a further preset page.</summary>
[Message(268)] public partial class OpenMasterySkillsReq : Request
{
    /// <summary>
    /// A preset index counts from 0, unlike the slots above: the page of Slot4 is 3. The name is
    /// the same as that of the mastery group in SelectMasterySkill, but the meaning differs.
    /// </summary>
    public partial int Group { get; set; } // the preset index of the page
}

[Message(269)] public partial class OpenMasterySkillsResp : Response;

[Message(270)] public partial class SelectMasteryReq : Request
{
    public partial int SelectSlot { get; set; }
}

[Message(271)] public partial class SelectMasteryResp : Response;

[Message(310)] public partial class MasterySkillSlotNameReq : Request
{
    public partial int Slot { get; set; } // counted from 1
    public partial string Name { get; set; }
}

[Message(311)] public partial class MasterySkillSlotNameResp : Response;

[Message(406)] public partial class SkillPointAcquired : PlayerNotification
{
    public partial int Count { get; set; }
    public partial int Reason { get; set; } // a Reason
    public partial int Remaining { get; set; }
}
