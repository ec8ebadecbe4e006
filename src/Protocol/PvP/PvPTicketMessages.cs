/*
 * Tells a client that its PvP tickets changed, and carries their purchase; the notices come
 * unasked, while the purchase is a request with a response.
 */
using Halvex;

namespace Qel.Shared;

[Message(414)] public partial class PvPTicketConsumed : PlayerNotification
{
    public partial int Count { get; set; }
    public partial int Reason { get; set; } // a Reason
    /// <summary>
    /// The number left, so a client can set its counter to it rather than subtract Count and drift
    /// after a missed notice.
    /// </summary>
    public partial int Remaining { get; set; }
}

[Message(415)] public partial class PvPTicketAcquired : PlayerNotification
{
    public partial int Count { get; set; }
    public partial int Reason { get; set; } // a Reason
    public partial int Remaining { get; set; }
}

[Message(1010)] public partial class PvPTicketPurchaseReq : Request;

[Message(1011)] public partial class PvPTicketPurchaseResp : Response
{
    public partial int TicketsAcquired { get; set; }
    public partial int ResultantCount { get; set; }
    public partial int Cost { get; set; }
    public partial int Balance { get; set; }
}
