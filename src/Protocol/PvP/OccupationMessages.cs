/*
 * Carries the request for an occupation group, the recovery of one hero at a cost, and four
 * notices without fields of their own, so a client that needs details after a notice has to ask
 * for them.
 */
using Halvex;

namespace Qel.Shared;

[Message(1300)] public partial class OccupationGroupReq : Request;

[Message(1301)] public partial class OccupationGroupResp : Response
{
    /// <summary>
    /// Can be null, and so can its Members list, so check both before reading.
    /// </summary>
    public partial OccupationGroup? Group { get; set; }
}

[Message(1302)] public partial class OccupationHeroRecoverReq : Request
{
    public partial long HeroId { get; set; }
}

[Message(1303)] public partial class OccupationHeroRecoverResp : Response
{
    public partial int Cost { get; set; }
}

[Message(1905)] public partial class OccupationStartEvent : ServiceNotification;
[Message(1906)] public partial class OccupationEndEvent : ServiceNotification;
[Message(1907)] public partial class ShrineOpenEvent : ServiceNotification;
[Message(1908)] public partial class ShrineCloseEvent : ServiceNotification;
