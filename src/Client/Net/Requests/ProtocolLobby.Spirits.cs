/*
 * Ranks up and locks spirits, changing the local state only once the server has agreed.
 */
using System.Collections;
using Halvex;
using Qel.Shared;
using SpiritLogic = Qel.Logics.Spirit;
using User = Qel.Logics.User;

public static partial class ProtocolLobby
{
    public static IEnumerator RequestSpiritRankUp(Coroutine task, long spiritId, int cost, List<long> materials) =>
        Ask<SpiritRankUpResp>(task, new SpiritRankUpReq { SpiritId = spiritId, MaterialSpiritIdList = materials }, answer =>
        {
            // The gold is taken locally by the caller's cost, since only the rank is read from the
            // answer; cost must therefore be positive and match what the server charges.
            User.instance.ChangeResource(eResrouceType.Gold, -cost, true);
            SpiritLogic.instance.ResponseSpiritRankUp(spiritId, answer.Rank, materials);
        }, timeOutLog: TimeOutLogWithColon);

    public static IEnumerator RequestSpiritLock(Coroutine task, long spiritId, bool isLock) =>
        Ask<SpiritLockResp>(task, new SpiritLockReq { SpiritId = spiritId, Lock = isLock },
            _ => SpiritLogic.instance.ResponseSpiritLock(spiritId, isLock), timeOutLog: TimeOutLogWithColon);
}
