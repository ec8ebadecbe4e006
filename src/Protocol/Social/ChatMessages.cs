using Halvex;

namespace Qel.Shared;

[Message(2100)] public partial class ChattingReq : Request
{
    public partial byte ChannelType { get; set; } // a ChannelType
    public partial long SubId { get; set; } // a room's number or the partner of a whisper
    public partial string Title { get; set; }
    public partial string Text { get; set; }
    public partial int UseItem1 { get; set; } // the megaphone that the line uses up
}

[Message(2101)] public partial class ChattingRes : Response
{
    public partial byte ChannelType { get; set; }
    public partial long SubId { get; set; }
    public partial int UseItem1 { get; set; }
}

/// <summary>A line somebody said. The server sends it on its own, though it is built as a response.</summary>
[Message(2102)] public partial class ChattingNoti : Response
{
    public partial byte ChannelType { get; set; }
    public partial ChatMessage? ChatMessage { get; set; }
    public partial long SubId { get; set; }
}

[Message(2110)] public partial class ChattingSubscribeReq : Request
{
    public partial byte ChannelType { get; set; }
    public partial long SubId { get; set; } // a room's number, 0 for any
    [Initial(-1)] public partial short PreferredLanguage { get; set; } // -1: none
}

[Message(2111)] public partial class ChattingSubscribeResp : Response
{
    public partial byte ChannelType { get; set; }
    public partial long SubId { get; set; }
    public partial List<ChatMessage>? Messages { get; set; }
}

[Message(2112)] public partial class ChattingUnsubscribeReq : Request
{
    public partial byte ChannelType { get; set; }
}

[Message(2113)] public partial class ChattingUnsubscribeResp : Response;

[Message(2114)] public partial class ChattingMessageListReq : Request
{
    public partial byte ChannelType { get; set; }
    public partial int Sequence { get; set; }
}

[Message(2115)] public partial class ChattingMessageListResp : Response
{
    public partial List<ChatMessage>? Messages { get; set; }
}
