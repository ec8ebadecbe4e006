/*
 * Reads, saves and swaps the decks of a world raid; a save carries whole decks, while a swap sends
 * just two index numbers.
 */
using Halvex;

namespace Qel.Shared;

[Message(1200)] public partial class WorldRaidPartyListReq : Request;

[Message(1201)] public partial class WorldRaidPartyListResp : Response
{
    public partial List<GrandArenaDeckInfo>? PartyList { get; set; }
}

[Message(1202)] public partial class WorldRaidPartySaveReq : Request
{
    /// <summary>
    /// Nullable like the other two, and it brings its own IndexNum, so the field's name isn't the
    /// only sign of its place.
    /// </summary>
    public partial WorldRaidPartySaveInfo? Deck1 { get; set; }
    public partial WorldRaidPartySaveInfo? Deck2 { get; set; }
    public partial WorldRaidPartySaveInfo? Deck3 { get; set; }
}

[Message(1203)] public partial class WorldRaidPartySaveResp : Response;

/// <summary>Swaps two decks.</summary>
[Message(1204)] public partial class WorldRaidPartyChangeIdxReq : Request
{
    /// <summary>
    /// As the decks trade places, 1 and 3 give the same result as 3 and 1.
    /// </summary>
    public partial byte SrcIndexNum { get; set; }
    public partial byte DstIndexNum { get; set; }
}

[Message(1205)] public partial class WorldRaidPartyChangeIdxResp : Response;
