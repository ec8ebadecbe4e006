using Halvex;

namespace Qel.Shared;

[Message(340)]
public partial class PartySetAddReq : Request
{
    public partial sbyte PartySetStep { get; set; }
}

[Message(341)]
public partial class PartySetAddResp : Response
{
    public partial sbyte PartySetStep { get; set; }
    public partial int Cost { get; set; }
}

/// <summary>Which party set a kind of content uses.</summary>
[Record]
public partial class PartyContentsIndex : Cell
{
    public partial byte PType { get; set; } // a PartyType
    public partial byte PIndex { get; set; } // 255 while none was chosen
}

/// <summary>The kinds of content that keep a party of their own.</summary>
[Constants]
public static partial class PartyType
{
}
