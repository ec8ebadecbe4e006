using Halvex;

namespace Qel.Shared;

/// <summary>Base of the requests to a room server.</summary>
[Message(3320)] public partial class MultiplayRequest : Request
{
    public partial int PartyId { get; set; }
}

/// <summary>Base of the answers of a room server.</summary>
[Message(3321)] public partial class MultiplayResponse : Response;

/// <summary>Base of a room server's pushes to one member.</summary>
[Message(3322)] public partial class MultiplayNotification : Event
{
    public partial long UserId { get; set; }
}

/// <summary>Base of a room server's pushes to everybody in the room.</summary>
[Message(3323)] public partial class MultiplayBroad : Event
{
    public partial int PartyId { get; set; }
}
