namespace Qel.Shared;

/// <summary>How the states of members and room follow each other on the way into a battle.</summary>
public static class RoomSteps
{
    /// <summary>The state that the members ask for before the room goes into that one; nothing for a state that comes unasked.</summary>
    public static byte? AskedFor(byte roomState) => roomState switch
    {
        MultiplayRoomStateType.AllReady => MultiplayStateType.ReadyOn,
        MultiplayRoomStateType.Enter => MultiplayStateType.Enter,
        MultiplayRoomStateType.EnterComplated => MultiplayStateType.EnterComplated,
        MultiplayRoomStateType.Battle => MultiplayStateType.Battle,
        _ => null,
    };

    public static UserMultiplayState States(this MultiplayMember member) =>
        new() { UserId = member.UserId, MultiplayState = member.MultiplayState, ConnectState = member.ConnectState, AppState = member.AppState };
}

/// <summary>What stands in the place of a nickname when an invitation is the player's own doing.</summary>
public static class Inviters
{
    /// <summary>The last leads back into a battle from which his game was cut off.</summary>
    public const string Matched = "Matched", Self = "Self", Return = "Return";

    public static bool IsNobody(string name) => name is Matched or Self or Return;
}
