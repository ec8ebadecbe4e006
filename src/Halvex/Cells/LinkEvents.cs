namespace Halvex;

[Constants]
public static partial class LinkEventType
{
    public const int LinkSessionConnected = -10;
    public const int LinkSessionDisconnected = -11;
    public const int HandshakeReq = -12;
    public const int HandshakeResp = -13;
    public const int HandshakeAck = -14;
}

/// <summary>An attempt to connect has ended, successfully or not. The context is the session.</summary>
[Message(LinkEventType.LinkSessionConnected, Local = true)]
public partial class LinkSessionConnected : Event
{
    public partial string LinkName { get; set; }
    public partial bool Result { get; set; }
    public partial object? Context { get; set; }
}

/// <summary>A session that had a handle has ended.</summary>
[Message(LinkEventType.LinkSessionDisconnected, Local = true)]
public partial class LinkSessionDisconnected : Event
{
    public partial string LinkName { get; set; }
    public partial int Handle { get; set; }
    public partial object? Context { get; set; }
}
