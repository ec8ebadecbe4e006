namespace Halvex;

/// <summary>Brings the sender's key.</summary>
[Message(LinkEventType.HandshakeReq)]
public partial class HandshakeReq : Event
{
    [Secret] public partial byte[]? Data { get; set; }
}

/// <summary>Brings the receiver's key back.</summary>
[Message(LinkEventType.HandshakeResp)]
public partial class HandshakeResp : Event
{
    [Secret] public partial byte[]? Data { get; set; }
}

/// <summary>Tells whether the key came back right.</summary>
[Message(LinkEventType.HandshakeAck)]
public partial class HandshakeAck : Event
{
    public partial bool Result { get; set; }
}
