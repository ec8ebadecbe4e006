/*
 * Takes what a room server sends unasked and turns it into changes of the shared Battle and
 * announcements for the rest of the client. OnCreate ties the message types to their handlers:
 * invitations and member log-ins come over the session client, the other messages over the
 * multiplay client. Where a handler both changes Battle and announces something, it changes Battle
 * first, so that listeners find the new values there. The room's state and its countdown are
 * static; setting a state picks its time limit, and OnUpdate runs the time down.
 */
using Host;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>
/// The client's view of a room on a room server. The members stand in <see cref="Battle"/>; here are the room's state and what the room
/// says unasked, which goes on to the screens and the battle as announcements.
/// </summary>
public partial class Multiplay : BaseLogic<Multiplay>
{
    private const int BattleTimeKey = 1460;

    private static byte roomState_;
    /// <summary>
    /// What is left of the current state's time limit. It is set by RoomState and lowered once per
    /// update.
    /// </summary>
    private static float remainRoomWaitTime_;

    /// <summary>
    /// Writes the two fields rather than the property RoomState, so that the reset doesn't start
    /// the time limit of any state.
    /// </summary>
    static Multiplay() => World.OnReset(static () => (NewNetworkServer, roomState_, remainRoomWaitTime_) = (false, 0, 0));

    /// <summary>Shared battles run on a room server, not as a party of the lobby.</summary>
    public static bool NewNetworkServer { get; set; }

    /// <summary>A MultiplayRoomStateType. It stays when the room is left.</summary>
    public static byte RoomState
    {
        get => roomState_;
        set
        {
            roomState_ = value;
            // A state without a limit of its own keeps the time that is left: going from Battle to
            // Result with 40 left leaves 40, still running down. Setting the same state again
            // starts its limit anew, since old and new aren't compared.
            remainRoomWaitTime_ = value switch
            {
                MultiplayRoomStateType.AllReady => MultiPlayConst.EnterTimeOut,
                MultiplayRoomStateType.Enter => MultiPlayConst.LoadingTimeOut,
                MultiplayRoomStateType.EnterComplated => MultiPlayConst.EnterCutSceneTimeOut,
                MultiplayRoomStateType.BattleWait => MultiPlayConst.BattleWaitTimeOut,
                MultiplayRoomStateType.Battle => (float)GlobalTable.GetData(BattleTimeKey).Value,
                _ => remainRoomWaitTime_,
            };
        }
    }

    public override void OnCreate()
    {
        Listen<ServerReconnected>(OnServerReconnected);
        Listen<ServerDisconnected>(OnServerDisconnected);
        var device = NetDevice.instance;
        // The two listeners above don't need a device and are in place by now; without one, none
        // of the messages below is bound.
        if (device == null) return;
        device.SessionClient.Bind(new MultiplayInvitationNoti(), OnMultiplayInvitationNoti);
        device.SessionClient.Bind(new MultiplayLoginBroad(), OnMultiplayLoginBroad);
        var room = device.MultiplayClient;
        room.Bind(new MultiplayChangeStateBroad(), OnMultiplayChangeStateBroad);
        room.Bind(new MultiplayChangeRoomStateBroad(), OnMultiplayChangeRoomStateBroad);
        room.Bind(new MultiplayPingNoti(), OnMultiplayPingNoti);
        room.Bind(new MultiplayChangeLeaderBroad(), OnMultiplayChangeLeaderBroad);
        room.Bind(new MultiplayChangeMemberInfoBroad(), OnMultiplayMemberInfoChaned);
        room.Bind(new MultiplayBattleIndexBroad(), OnMultiplayBattleIndexFixed);
    }

    public override void OnUpdate(float deltaTime)
    {
        UpdateRemainRoomTime(deltaTime);
        // Behind the result a room may be silent.
        bool speaks = RoomState is >= MultiplayRoomStateType.WaitReady and < MultiplayRoomStateType.Result;
        // The first argument holds while the link is to be kept and either the room's state is one
        // in which it speaks, or the player isn't in the room. In the room at Result it is
        // therefore false. Outside a room null stands for the byte count, and Link isn't touched.
        if (NetDevice.instance != null) LostRoom.Look(IsLinkKept && (speaks || !IsInRoom), IsInRoom ? Link.Diag.TotalBytesReceived : null);
    }

    /// <summary>Drops the room link for good: nothing reconnects it.</summary>
    public static void CloseRoomLink()
    {
        // Both redirects stop before the link is cut, so that neither is still at work to bring it
        // back. A NetDevice must exist when this is called.
        QelRedirector.Stop(eRedirect.multiplayClient);
        QelRedirector.Stop(eRedirect.multiGame);
        NetDevice.instance!.DisconnectMultiplay();
    }

    /// <summary>Takes a state of the room and announces it.</summary>
    public static void ChangeRoomState(byte state)
    {
        // One instance serves all announcements of this kind, so it is cleared, filled and sent in
        // one go; nothing of the last one may remain in it.
        var news = MultiplayChangeRoomState.TempInstance;
        news.Reset();
        (news.beforeState, news.roomState) = (RoomState, state);
        // Comes after the old state has been read for the message, and before the broadcast, so
        // that a listener who reads RoomState gets the new state.
        RoomState = state;
        news.BroadCast();
    }

    /// <summary>
    /// The inviter's name decides the way, as it may also be one of the fixed marks in Inviters.
    /// Matched and Self go out as a finished matching, Return goes to RoomReturn, and any other
    /// name becomes an invitation in the chat. Without a name there is nothing to decide by, so the
    /// push is logged and dropped.
    /// </summary>
    public static void OnMultiplayInvitationNoti(MultiplayInvitationNoti push)
    {
        if (push.MultiplayInvitation is not { HasInviterNic: true } invitation)
        {
            QelDebug.LogError("[[Multiplay]] Invitation noti hasn't Inviter nickname");
            return;
        }
        if (invitation.InviterNic is Inviters.Matched or Inviters.Self)
        {
            MultiplayMatchingDone.TempInstance.matchingData = invitation;
            MultiplayMatchingDone.TempInstance.BroadCast();
            return;
        }
        if (invitation.InviterNic == Inviters.Return)
        {
            RoomReturn.OnInvitation(invitation);
            return;
        }
        // The chat takes a room's invitation in the form of a party invitation; the address of the
        // room server goes beside it as arguments of its own.
        var notice = new UserPartyInviteInfoNoti
        {
            LeaderName = invitation.InviterNic, LeaderUserId = invitation.LeaderID, LeaderLevel = (int)invitation.InviterLevel,
            LeaderProfileImage = invitation.InviterImage, PartyId = invitation.PartyId,
            BattleType = invitation.BattleType, BattleIndex = invitation.BattleIndex, Difficulty = invitation.Difficulty,
        };
        Chat.instance.OnUserPartyInviteInfoNoti(notice, invitation.ServerIP, invitation.ServerPort);
    }

    public static void OnMultiplayLoginBroad(MultiplayLoginBroad push)
    {
        QelDebug.Log("<color=yellow>[[Multiplay]] ON Multiplay Login Broad MSG</color>");
        if (push.LoginMultiplayMember is not { } member) return;
        Battle.instance.AddPlayer(member);
        // The player's own state isn't announced here, but the refresh below goes out for him as
        // well.
        if (member.UserId != User.MyId) AnnounceStates([member.States()]);
        RefreshBattleEntrySelector.TempInstance.userId = member.UserId;
        RefreshBattleEntrySelector.TempInstance.BroadCast();
    }

    public static void OnMultiplayChangeStateBroad(MultiplayChangeStateBroad push)
    {
        // A push without a list counts as an empty one, and its announcement still goes out.
        var states = push.UserMultiplayState ?? [];
        states.ForEach(Battle.instance.SetPlayerState);
        AnnounceStates(states);
    }

    /// <summary>The steps towards the battle count only for a member who has asked for them.</summary>
    public static void OnMultiplayChangeRoomStateBroad(MultiplayChangeRoomStateBroad push)
    {
        // When AskedFor gives null the state is taken at once. Otherwise the player's own state
        // must equal the needed one; if Battle has no entry for him, the comparison is with null,
        // which never matches, and the step is dropped.
        if (RoomSteps.AskedFor(push.RoomState) is { } needed && Battle.instance.GetMyInfo()?.MultiplayState != needed) return;
        ChangeRoomState(push.RoomState);
    }

    /// <summary>A last one may still come when the player has left the room.</summary>
    public static void OnMultiplayPingNoti(MultiplayPingNoti push)
    {
        // No answer goes out during a redirect, or when Battle has no entry for the player.
        if (!QelRedirector.isProcessRedirect && Battle.instance.GetMyInfo() is not null)
            ClientCoroutine.Start(RequestMultiplayPing, (Action?)null);
    }

    public static void OnMultiplayChangeLeaderBroad(MultiplayChangeLeaderBroad push) => SetRoles(push.LeaderID, push.SimulatorID);

    public void OnMultiplayMemberInfoChaned(MultiplayChangeMemberInfoBroad push)
    {
        if (push.ChangedMultiplayMember is not { } member) return;
        // Must come before the broadcast: the announcement is given only the member's id, so his
        // new data has to be in Battle by then.
        Battle.instance.ChangePlayer(member);
        RaidHeroPartyChange.TempInstance.ChangeUserID = member.UserId;
        RaidHeroPartyChange.TempInstance.BroadCast();
    }

    public void OnMultiplayBattleIndexFixed(MultiplayBattleIndexBroad push) => Battle.instance.FixedBattleIndex(push);

    public void OnServerReconnected(ServerReconnected news)
    {
        // Roles may have moved while the link was down. If the news brings no room, the known ones
        // stay.
        if (news.MultiplayInfo is { } room) SetRoles(room.LeaderID, room.SimulatorID);
    }

    private static void SetRoles(long leader, long simulator)
    {
        Battle.instance.LeaderID = leader;
        Battle.instance.SimulatorID = simulator;
    }

    private static void AnnounceStates(List<UserMultiplayState> states)
    {
        var news = MultiplayChangeState.TempInstance;
        news.Reset();
        news.userMultiplayState = states;
        news.BroadCast();
    }

    private static void UpdateRemainRoomTime(float deltaTime)
    {
        // Stops at zero: with 0.01 left, a frame of 0.03 gives 0 and not -0.02.
        remainRoomWaitTime_ = Math.Max(remainRoomWaitTime_ - deltaTime, 0);
        // Each member has a time of his own for logging in again, which runs down here whatever
        // the room's state is.
        foreach (var player in Battle.instance.Players) player.remainReLoginTime_ = Math.Max(player.remainReLoginTime_ - deltaTime, 0);
    }
}
