/*
 * Carries the requests that list, save, rename, dismiss and display hero parties. Type and Index
 * together name the preset to save, rename or dismiss, as they do in HeroParty. The responses to
 * those requests declare no fields, so a client that updates its own copy has to remember what it
 * sent.
 */
using Halvex;

namespace Qel.Shared;

[Message(214)] public partial class HeroPartyListReq : Request;

[Message(215)]
public partial class HeroPartyListResp : Response
{
    public partial List<HeroParty>? HeroPartyList { get; set; }
    public partial List<HeroParty>? InfinityPartyList { get; set; }
    public partial List<PartyContentsIndex>? ContentsPartyList { get; set; }
}

[Message(216)]
public partial class HeroPartySaveReq : Request
{
    public partial byte Type { get; set; }
    public partial byte Index { get; set; }
    /// <summary>
    /// HeroParty keeps its heroes by slot with 0 for a free one, so free slots belong in this list
    /// too.
    /// </summary>
    public partial List<long>? Heroes { get; set; }
    public partial bool BroadCast { get; set; } // tells the other members of the player's room
    public partial long SpiritId { get; set; }
    public partial byte Mastery { get; set; }
}

[Message(217)] public partial class HeroPartySaveResp : Response;

[Message(218)]
public partial class HeroPartyNameSaveReq : Request
{
    public partial byte Type { get; set; }
    public partial byte Index { get; set; }
    public partial string Name { get; set; }
}

[Message(219)] public partial class HeroPartyNameSaveResp : Response;

[Message(220)]
public partial class HeroPartyDismissReq : Request
{
    public partial byte Type { get; set; }
    public partial byte Index { get; set; }
}

[Message(221)] public partial class HeroPartyDismissResp : Response;

/// <summary>Chooses the party that others see and fight in friendly battles.</summary>
[Message(378)]
public partial class HeroPartyDisplayReq : Request
{
    /// <summary>
    /// Sent without a Type, unlike in the requests above, so the index alone makes the choice.
    /// </summary>
    public partial byte Index { get; set; }
}

[Message(379)] public partial class HeroPartyDisplayResp : Response;
