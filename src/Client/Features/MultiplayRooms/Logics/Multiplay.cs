using System.Collections;
using Host;

namespace Qel.Logics;

[Pending("rooms")]
public class Multiplay : BaseLogic<Multiplay>
{
    /// <summary>Shared battles run on a room server.</summary>
    public static bool NewNetworkServer { get; set; }

    /// <summary>A MultiplayRoomStateType.</summary>
    public static byte RoomState { get; set; }

    [Pending("rooms")]
    public static IEnumerator RequestMultiplayReLogin(Halvex.Coroutine coroutine, Action<bool>? callback)
    {
        Pending.Note();
        callback?.Invoke(false);
        yield break;
    }
}
