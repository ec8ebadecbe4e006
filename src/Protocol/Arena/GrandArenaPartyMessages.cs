using Halvex;

namespace Qel.Shared;

[Message(1070)] public partial class GrandArenaPartyListReq : Request;

[Message(1071)] public partial class GrandArenaPartyListResp : Response
{
    public partial List<GrandArenaDeckInfo>? PartyList { get; set; }
    public partial List<long>? HiddenHeroes { get; set; }
    public partial List<long>? HiddenHeroesPaid { get; set; }
    public partial DateTime HiddenExpired { get; set; }
}

[Message(1072)] public partial class GrandArenaPartySaveReq : Request
{
    public partial GrandAreanaPartySaveInfo? Deck1 { get; set; }
    public partial GrandAreanaPartySaveInfo? Deck2 { get; set; }
    public partial GrandAreanaPartySaveInfo? Deck3 { get; set; }
}

[Message(1073)] public partial class GrandArenaPartySaveResp : Response;

/// <summary>Swaps two decks.</summary>
[Message(1074)] public partial class GrandArenaPartyChangeIdxReq : Request
{
    public partial byte SrcIndexNum { get; set; }
    public partial byte DstIndexNum { get; set; }
}

[Message(1075)] public partial class GrandArenaPartyChangeIdxResp : Response;

/// <summary>Chooses the heroes that opponents can't see.</summary>
[Message(1076)] public partial class GrandArenaPartyHiddenSaveReq : Request
{
    public partial List<long>? HiddenHeroes { get; set; }
    public partial List<long>? HiddenHeroesPaid { get; set; }
}

[Message(1077)] public partial class GrandArenaPartyHiddenSaveResp : Response
{
    public partial List<long>? HiddenHeroes { get; set; }
    public partial List<long>? HiddenHeroesPaid { get; set; }
    public partial DateTime HiddenExpired { get; set; }
}
