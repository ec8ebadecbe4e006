/*
 * Sends two requests of a raid's room: the change of a member's own party and the invitation of
 * other players. Both go through Ask, each with its own time limit.
 */
using System.Collections;
using Halvex;
using Qel.Shared;

/// <summary>What a member of a raid's room asks before the battle.</summary>
public static partial class ProtocolLobby
{
    /// <summary>
    /// In seconds, passed to Ask. The member request also allows one retry.
    /// </summary>
    private const double MemberInfoTime = 30, InviteTime = 15;

    /// <param name="after">Follows any answer.</param>
    public static IEnumerator ReqMyPartyChange(
        Coroutine task,
        MultiplayChangeMemberInfoReq request,
        Action? after,
        Action? missing = null
    ) =>
        Ask<MultiplayChangeMemberInfoResp>(
            task,
            request,
            static _ => QelDebug.Log("MultiplayChangeMemberInfoResp - Result : True"),
            after: after,
            missing: missing,
            seconds: MemberInfoTime,
            retries: 1
        );

    /// <param name="callback">Hears how many have got the invitation.</param>
    public static IEnumerator RequestMultiplayPartyInvite(Coroutine task, List<long> userIds, Action<int>? callback) =>
        Ask<MultiplayInviteResp>(
            task,
            new MultiplayInviteReq { PartyId = Qel.Logics.Battle.instance.PartyID, InviteIdList = userIds },
            answer =>
            {
                QelDebug.Log("MultiplayInviteResp - Result : True");
                // An answer without a list counts everybody who was asked. With three userIds, no
                // list gives 3, a list of two gives 2 and an empty list gives 0, the same as a
                // refusal.
                callback?.Invoke(answer.InvitedIdList?.Count ?? userIds.Count);
            },
            _ => callback?.Invoke(0),
            seconds: InviteTime
        );
}
