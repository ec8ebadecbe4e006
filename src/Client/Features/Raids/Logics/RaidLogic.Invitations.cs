/*
 * Handles invitations from both sides: fetching whom the player may invite, sending invitations,
 * and answering one that was received. The two public lists are emptied before each request and
 * filled from the answer before screens read them. Sending and accepting go either to the room
 * server or to the lobby server, depending on Multiplay.NewNetworkServer. An invitation to answer
 * is looked up in Chat by its party id.
 */
using Qel.Shared;

namespace Qel.Logics;

public abstract partial class RaidLogic<T>
{
    public List<Shared.Friend> InviteFriendList { get; } = [];

    /// <summary>Without the player, and without those who are in the list of friends.</summary>
    public List<GuildUserRecord> InviteGuildUserList { get; } = [];

    /// <summary>
    /// When false, the list of friends stays empty, and so guild members who are also friends are
    /// no longer left out.
    /// </summary>
    protected virtual bool InvitesFriends => true;

    public void OnRequestPartyInviteUserList(Action? callback)
    {
        if (!IsAvailable) return;
        // SetInviteList only adds, so without this the candidates of an earlier request would show
        // up again.
        ClearInviteList();
        ClientCoroutine.Start(task => ProtocolLobby.RequestPartyInviteUserList(task, BattleType, SetInviteList, callback));
    }

    public void OnRequestUserPartyInvite(List<long> userIds, Action<int>? callback)
    {
        if (!IsAvailable) return;
        // The caller may change its list while the request runs; the copy keeps ids and count
        // steady. The lobby server answers for all at once, so three guests are reported as 3 or
        // as 0.
        List<long> guests = [.. userIds];
        if (Multiplay.NewNetworkServer)
            ClientCoroutine.Start(ProtocolLobby.RequestMultiplayPartyInvite, guests, callback);
        else
            ClientCoroutine.Start(task =>
                ProtocolLobby.RequestUserPartyInvite(
                    task,
                    BattleType,
                    guests,
                    answer => callback?.Invoke(answer is { Result: true, Success: true } ? guests.Count : 0)
                )
            );
    }

    public void OnRequestUserPartyInviteAccept(bool isAccept, int partyId, Action<bool>? callback)
    {
        if (!IsAvailable || Chat.instance.GetInviteInfo(partyId) is not { } invitation) return;
        // Declining only marks the invitation as done; no request is sent and the callback isn't
        // called.
        if (!isAccept) invitation.SetComplete();
        else if (Multiplay.NewNetworkServer) ClientCoroutine.Start(Multiplay.RequestMultiplayLoginByInvite, invitation, callback);
        else RequestUserPartyInviteAccept(invitation, callback);
    }

    private void RequestUserPartyInviteAccept(InviteInfo invitation, Action<bool>? callback)
    {
        // As a member of a formed room the player gets no automatic countdown when the match
        // result arrives, since that handler looks at this type.
        MatchingType = PartyMatchingType.CreateRoom;
        ClientCoroutine.Start(task => ProtocolLobby.RequestUserPartyInviteAccept(task, invitation.Notify, answer =>
        {
            invitation.SetComplete();
            if (answer.Result) Dungeon.instance.SetDungeonReady(invitation.Notify.BattleIndex, false);
            else TellRefusal(answer);
            callback?.Invoke(answer.Result);
        }));
    }

    /// <summary>
    /// Other result codes show no note here; the callback still hears false.
    /// </summary>
    private static void TellRefusal(Response answer)
    {
        switch (answer.ResultCode)
        {
            case ResultCode.InvalidParameter or ResultCode.ProcessedAlready or ResultCode.GuildRaidEnd:
                Dialog.Note(Texts.PartyGone);
                break;
            case ResultCode.UserPartyFull: Dialog.Note(Texts.PartyFull); break;
        }
    }

    private void SetInviteList(PartyInviteUserListResp answer)
    {
        // Friends go in first, because the filter for guild members below searches this list. A
        // list missing from the answer counts as empty.
        if (InvitesFriends) InviteFriendList.AddRange(answer.FriendList?.OfType<Shared.Friend>() ?? []);
        InviteGuildUserList.AddRange(answer.GuildMemberList?.OfType<GuildUserRecord>()
            .Where(member => member.UserId != User.MyId && !InviteFriendList.Exists(friend => friend.FriendId == member.UserId)) ?? []);
    }

    private void ClearInviteList()
    {
        InviteFriendList.Clear();
        InviteGuildUserList.Clear();
    }
}
