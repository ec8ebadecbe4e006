using Halvex;

namespace Qel.Shared;

/// <summary>The base of every lobby request.</summary>
[Message(1)]
public partial class Request : Event
{
    public partial long UserId { get; set; }
}

/// <summary>The base of every lobby answer. One without a result is a failure.</summary>
[Message(2)]
public partial class Response : Event
{
    public partial long UserId { get; set; }
    public partial bool Result { get; set; }
    public partial int ResultCode { get; set; }
}

/// <summary>Sent after a reconnection, to see whether the server really answers.</summary>
[Message(3)]
public partial class ProbeReq : Event
{
    public partial int Id { get; set; }
}

[Message(4)]
public partial class ProbeResp : Event
{
    public partial int Id { get; set; }
}
