using Halvex;

namespace Qel.Shared;

[Message(258)] public partial class UserOptionDataReq : Request;

[Message(259)]
public partial class UserOptionDataResp : Response
{
    public partial int Version { get; set; }
    public partial string Value { get; set; }
}

[Message(260)]
public partial class UserOptionDataSaveReq : Request
{
    public partial int Version { get; set; }
    public partial string Value { get; set; }
}

[Message(261)] public partial class UserOptionDataSaveResp : Response;

/// <summary>Tells that the player went from one main view to another.</summary>
[Message(352)]
public partial class UIMoveNotiReq : Request
{
    public partial string PrevUIName { get; set; }
    public partial string NextUIName { get; set; }
    public partial int StayTime { get; set; } // whole seconds in the view that was left
}

[Message(353)] public partial class UIMoveNotiResp : Response;
