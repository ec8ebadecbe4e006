using Halvex;

namespace Qel.Shared;

/// <summary>
/// Which messages come from which side. A link that takes only these cannot be made to pass on a request that its peer
/// has forged.
/// </summary>
public static class PeerRules
{
    public static bool IsFromClient(Event e) => e is
        Request or AuthRequest or ProbeReq or LogOut or AccountDeleteReq or AccountMarkDeleteReq or NicknameCheckReq
        or MultiplayGameEventReq or MultiplayGameSync or MultiplayGameSyncSend;

    public static bool IsFromLobbyServer(Event e) => !IsFromClient(e);

    public static bool IsFromRoomServer(Event e) => e is
        MultiplayResponse or MultiplayNotification or MultiplayBroad or MultiplayGameEvenAck;
}
