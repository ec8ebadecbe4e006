using Halvex;

namespace Qel.Shared;

[Message(242)] public partial class MailBoxReq : Request;

[Message(243)] public partial class MailBoxResp : Response
{
    public partial List<Mail>? MailBox { get; set; }
}

[Message(244)] public partial class MailReceiveReq : Request
{
    public partial long Id { get; set; }
    public partial int SelectRewardId { get; set; } // the item chosen from a select ticket, otherwise -1
    public partial int GroupIndex { get; set; }
}

[Message(245)] public partial class MailReceiveResp : Response
{
    public partial long Id { get; set; }
    public partial Rewards? Rewards { get; set; }
}

[Message(292)] public partial class MailBatchReceiveReq : Request
{
    public partial int MailGroupType { get; set; }
    public partial int StartIndex { get; set; }
    public partial int Count { get; set; }
}

[Message(293)] public partial class MailBatchReceiveResp : Response
{
    public partial long StartId { get; set; }
    public partial long EndId { get; set; }
    public partial List<long>? FailedIdList { get; set; }
    public partial Rewards? Rewards { get; set; }
}

[Message(411)] public partial class NewMailReceived : PlayerNotification
{
    public partial long MailId { get; set; }
    public partial int MailType { get; set; } // a MailType
    public partial Reward? Attachment { get; set; }
}
