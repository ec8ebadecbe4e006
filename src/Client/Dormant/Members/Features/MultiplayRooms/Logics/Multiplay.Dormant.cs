/*
 * Reports this player's loading progress for the current battle party and exposes the room's
 * remaining wait time.
 */
using System.Collections;
using Halvex;
using Qel.Shared;
using static ProtocolLobby;

namespace Qel.Logics;

public partial class Multiplay
{
    /// <summary>
    /// This isn't an iterator itself, so PartyID is read when the method is called, not when the
    /// coroutine first runs.
    /// </summary>
    public static IEnumerator RequestMultiplayLoadingInfo(Coroutine task, int loadingPercent) =>
        Ask<MultiplayLoadingInfoResp>(
            task,
            new MultiplayLoadingInfoReq { PartyId = Battle.instance.PartyID, LoadingPercent = loadingPercent },
            block: Block.None,
            quietly: true
        );

    /// <summary>How many seconds the room may still stay in its state.</summary>
    public static float RemainRoomWaitTime => remainRoomWaitTime_;
}
