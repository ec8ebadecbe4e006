/*
 * Carries the talk about pub missions as request and response pairs: list, start, end, reset and
 * registration. Start, end and reset name a mission by its slot, GroupId, together with its
 * MissionId, while registration names only the slot and the scroll. The answers bring back Mission
 * records, which replace what the client holds for that slot.
 */
using Halvex;

namespace Qel.Shared;

[Message(700)] public partial class MissionListReq : Request;

[Message(701)] public partial class MissionListResp : Response
{
    public partial List<Mission>? List { get; set; }
}

[Message(702)] public partial class MissionStartReq : Request
{
    public partial int GroupId { get; set; }
    public partial int MissionId { get; set; }
    /// <summary>
    /// Hero ids of the same type as in Mission.Heroes. The list can be null as well as empty, so
    /// test it before looping.
    /// </summary>
    public partial List<long>? Heroes { get; set; }
}

[Message(703)] public partial class MissionStartResp : Response
{
    public partial Mission? Mission { get; set; }
}

[Message(704)] public partial class MissionEndReq : Request
{
    public partial int GroupId { get; set; }
    public partial int MissionId { get; set; }
    public partial bool Instant { get; set; } // true: end it now for diamonds
}

[Message(705)] public partial class MissionEndResp : Response
{
    public partial Mission? Mission { get; set; }
    /// <summary>
    /// Separate from Mission and nullable on its own, so a reader has to cope with an answer that
    /// brings only one of the two.
    /// </summary>
    public partial Mission? NextMission { get; set; }
    public partial bool Success { get; set; }
    public partial int Exp { get; set; }
    public partial Rewards? Rewards { get; set; }
    public partial int Dia { get; set; }
}

[Message(706)] public partial class MissionResetReq : Request
{
    public partial int GroupId { get; set; }
    public partial int MissionId { get; set; }
}

[Message(707)] public partial class MissionResetResp : Response
{
    public partial Mission? Mission { get; set; }
    public partial Mission? NextMission { get; set; }
}

/// <summary>Uses a quest scroll to fill a slot.</summary>
[Message(708)] public partial class MissionRegistrationReq : Request
{
    public partial int GroupId { get; set; }
    public partial int ItemId { get; set; } // the scroll
}

[Message(709)] public partial class MissionRegistrationResp : Response
{
    public partial Mission? Mission { get; set; }
}
