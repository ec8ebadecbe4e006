/*
 * Turns messages about a multiplayer room into requests, window changes and battle loading.
 * FollowRoom registers the handlers that suit Content.DungeonType, and FollowRoomNoMore takes them
 * off again. A PvP or guild battle room goes from login through WaitReady, AllReady and Enter,
 * each answered by a state request or, at Enter, by a coroutine that loads the battle. Raid rooms
 * share the AllReady step but start through the raid logic, and departures are settled in
 * OnMemberLeft. The handlers share the player data in Battle, which leaving the room clears.
 */
using System.Collections;
using Host;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using QelNotify;

namespace Qel.View.Action;

// Follows a room from the log-in until its battle is loaded.
public partial class BattleEntry
{
    private const int RoomClosedText = 2034;
    /// <summary>
    /// Seconds that CoEnter waits between announcing the match result and loading the battle.
    /// </summary>
    private const float VersusTime = 2;

    private static Logics.Battle Battle => Logics.Battle.instance;
    private static bool IsGuildRaid => Dungeon.instance.BattleDungeonType == DungeonType.Guild_Raid;
    private static bool IsRaid => IsGuildRaid || Dungeon.instance.BattleDungeonType == DungeonType.Raid;
    /// <summary>
    /// Falls back to the normal raid for every dungeon that is not a guild raid, so the value means
    /// something only when IsRaid holds.
    /// </summary>
    private static int RaidMatchingType => IsGuildRaid ? Logics.GuildRaid.instance.MatchingType : Logics.Raid.instance.MatchingType;

    /// <summary>
    /// Logs in to the room only for the two battle types in the pattern; any other matching result
    /// is dropped here.
    /// </summary>
    public static void OnMultiplayInvitation(IMessenger message)
    {
        if (
            message
            is not MultiplayMatchingDone
            {
                matchingData: { BattleType: PartyBattleType.CompetitionPVP or PartyBattleType.GuildBattle } room
            }
        )
            return;
        ClientCoroutine.Start(task => Multiplay.RequestMultiplayLogin(task, room, OnPvPRoomLoginResult));
    }

    public static void OnPvPRoomLoginResult(bool result)
    {
        // Success needs no work here, because the room state messages drive the next steps.
        if (result) return;
        UIManager.CloseUI(eUIType.lobby_PVPMatching);
        UIManager.CloseUI(eUIType.lobby_ReadyBlock);
        Battle.ClearPlayerData();
    }

    public static void OnMultiplayChangeState(IMessenger message)
    {
        if (message is not MultiplayChangeState change) return;
        if (change.userMultiplayState == null) QelDebug.LogError("User Multiplay State is null.");
        // Reacts only to the player's own departure. A null member list also ends here, after the
        // error above has been logged.
        if (
            change.userMultiplayState?.Find(static member => member.UserId == Logics.User.MyId) is not { } me
            || !HasLeft(me.MultiplayState)
        )
            return;
        Dialog.Note(RoomClosedText);
        LeaveRoom(eUIType.lobby_PVPMatching);
    }

    public static void OnRaidMultiplayChangeState(IMessenger message)
    {
        if (message is not MultiplayChangeState { userMultiplayState: { } members })
            return;
        foreach (var member in members)
        {
            QelDebug.Log(
                $"<color=red>RaidMuliplayChangeState : </color><color=yellow>userId : {member.UserId}</color>, <color=cyan>state : {member.MultiplayState}</color>"
            );
            if (member.MultiplayState == MultiplayStateType.ReadyOff)
                RaidUserPartyMatchResult.TempInstance.BroadCast();
            else if (member.MultiplayState == MultiplayStateType.ReadyOn)
                QelNotify.Lobby.BattleEntry.OnReadyParty(member.UserId);
            else if (HasLeft(member.MultiplayState) && !OnMemberLeft(member.UserId))
                return;
        }
    }

    public static void OnMultiplayChangeRoomState(IMessenger message)
    {
        switch ((message as MultiplayChangeRoomState)?.roomState)
        {
            case MultiplayRoomStateType.WaitReady:
                // A refused ReadyOn means the player cannot take part, so he leaves the room at
                // once.
                AskFor(MultiplayStateType.ReadyOn, static ready =>
                {
                    if (!ready) LeaveRoom(eUIType.lobby_PVPMatching);
                });
                break;
            case MultiplayRoomStateType.AllReady:
                AskFor(MultiplayStateType.Enter);
                break;
            case MultiplayRoomStateType.Enter:
                CoroutineSystem.Play(Content.DungeonType == DungeonType.GuildWar ? CoEnterGuildWarBattle() : CoEnterCompetitionPvP());
                break;
        }
    }

    /// <summary>
    /// Unlike the PvP handler this one has no WaitReady case, so it does not request ReadyOn.
    /// </summary>
    public static void OnMultiplayChangeRaidRoomState(IMessenger message)
    {
        QelDebug.Log("[[BattleEntry]] Called On Multiplay state Change in Raid Room");
        if (message is not MultiplayChangeRoomState change) return;
        QelDebug.Log($"<color=yellow>MultiplayChangeRoomState : {change.roomState}</color>");
        switch (change.roomState)
        {
            case MultiplayRoomStateType.AllReady:
                AskFor(MultiplayStateType.Enter);
                break;
            case MultiplayRoomStateType.Enter:
                QelDebug.Log("[[BattleEntry]] State is Enter");
                if (IsGuildRaid) Logics.GuildRaid.instance.MultiplayGameStart();
                else Logics.Raid.instance.MultiplayGameStart();
                break;
            case MultiplayRoomStateType.Destroy:
                // Only the room is gone; the list of bosses stays.
                Multiplay.CloseRoomLink();
                if (IsGuildRaid) Logics.GuildRaid.instance.ClearUserParty();
                else Logics.Raid.instance.ClearUserParty();
                Battle.ClearPlayerData();
                ChangePriviousView();
                break;
        }
    }

    public static IEnumerator CoEnterCompetitionPvP() =>
        CoEnter(static () => ProtocolLobby.EnterBattle(eMainViewType.BattleCompetitionPVPView, ignoreSceneCheck: false));

    public static IEnumerator CoEnterGuildWarBattle() => CoEnter(Logics.GuildWar.LoadDungeon);

    private static IEnumerator CoEnter(System.Action load)
    {
        QelNotify.UserPartyMatchResult.TempInstance.BroadCast();
        yield return new WaitSeconds(VersusTime);
        // The player data can be cleared during the wait, for instance by LeaveRoom; without the
        // player's own entry the battle must not load.
        if (Battle.GetMyInfo() != null) load();
    }

    private static void FollowRoom()
    {
        bool isRaid = Content.DungeonType is DungeonType.Raid or DungeonType.Guild_Raid;
        if (!isRaid) MultiplayMatchingDone.Regist(OnMultiplayInvitation);
        MultiplayChangeRoomState.Regist(isRaid ? OnMultiplayChangeRaidRoomState : OnMultiplayChangeRoomState);
        // Only Competition takes the handler that watches the player alone. Guild war therefore
        // combines the PvP room handler with the raid member handler.
        MultiplayChangeState.Regist(Content.DungeonType == DungeonType.Competition ? OnMultiplayChangeState : OnRaidMultiplayChangeState);
        if (isRaid && Battle.PartyID != 0) CatchUpWithParty();
    }

    /// <summary>Somebody may have left while the player arranged his party, and the room may be gone with him.</summary>
    private static void CatchUpWithParty()
    {
        // FindAll builds a separate list, so it stays intact while OnMemberLeft changes
        // Battle.Players.
        var gone = Battle.Players.FindAll(static member => HasLeft(member.MultiplayState));
        if (gone.Count == 0) return;
        // One departure that concerns the whole room is enough to run the full leave handling. In
        // a CreateRoom party with leader 7, if only 8 and 9 are gone nothing matches, and both are
        // simply removed below with one broadcast.
        if (gone.Find(static member => member.UserID == Logics.User.MyId || EndsRoom(member.UserID)) is { } last)
        {
            if (Multiplay.RoomState == MultiplayRoomStateType.Destroy) Multiplay.CloseRoomLink();
            OnMemberLeft(last.UserID);
        }
        Battle.Players.RemoveAll(gone.Contains);
        RaidUserPartyMatchResult.TempInstance.BroadCast();
    }

    /// <summary>
    /// Takes off every handler FollowRoom can add, whatever the dungeon type is by now. A handler
    /// added there needs its counterpart here, or it keeps reacting after the room is no longer
    /// followed.
    /// </summary>
    private static void FollowRoomNoMore()
    {
        MultiplayMatchingDone.UnRegist(OnMultiplayInvitation);
        MultiplayChangeRoomState.UnRegist(OnMultiplayChangeRaidRoomState);
        MultiplayChangeRoomState.UnRegist(OnMultiplayChangeRoomState);
        MultiplayChangeState.UnRegist(OnMultiplayChangeState);
        MultiplayChangeState.UnRegist(OnRaidMultiplayChangeState);
    }

    /// <summary>
    /// A failed entry counts as a departure, just like an exit.
    /// </summary>
    private static bool HasLeft(byte state) => state is MultiplayStateType.Exit or MultiplayStateType.FailEnter;

    /// <summary>A room that somebody has opened lives on as long as he is there.</summary>
    private static bool EndsRoom(long userId) => RaidMatchingType != PartyMatchingType.CreateRoom || userId == Battle.LeaderID;

    /// <returns>Whether the members after him still matter.</returns>
    private static bool OnMemberLeft(long userId)
    {
        if (userId == Logics.User.MyId)
        {
            if (IsRaid && RaidMatchingType == PartyMatchingType.AutoMatch) Dialog.Note(RoomClosedText);
            LeaveRoom(eUIType.lobby_RaidList);
            return false;
        }
        var player = Battle.GetPlayerInfo(userId);
        // Once the battle has started the player keeps his entry and is only marked as
        // disconnected.
        if (IsGuildRaid ? Logics.GuildRaid.instance.BattleStart : Logics.Raid.instance.BattleStart)
        {
            if (player != null) player.IsConnected = false;
            else QelDebug.LogError($"player is null (user id: {userId})");
            return true;
        }
        Battle.ClearReadyState();
        // The message instance is shared, so the id must be set before the broadcast. The player
        // is removed only afterwards, so a listener running during the broadcast can still look
        // him up.
        RaidUserPartyLeave.TempInstance.leaveUserID = userId;
        RaidUserPartyLeave.TempInstance.BroadCast();
        if (player == null) return false;
        Battle.RemovePlayer(userId);
        if (!IsRaid) return true;
        // With CreateRoom and leader 7, the departure of 9 ends here and auto ready goes on; that
        // of 7 stops auto ready and leaves the party. With other matching types anyone's departure
        // does so.
        if (!EndsRoom(userId)) return false;
        if (IsGuildRaid) Logics.GuildRaid.instance.StopAutoReady();
        else Logics.Raid.instance.StopAutoReady();
        BattleSystem.RaidEnd.LeaveParty();
        return true;
    }

    /// <summary>
    /// Without a callback the answer is ignored, as for the Enter requests, where the next room
    /// state message carries on.
    /// </summary>
    private static void AskFor(byte state, Action<bool>? answered = null) =>
        ClientCoroutine.Start(task => Multiplay.RequestMultiplayChangeState(task, state, answered));

    private static void LeaveRoom(eUIType window)
    {
        UIManager.CloseUI(window);
        UIManager.CloseUI(eUIType.lobby_ReadyBlock);
        Battle.ClearPlayerData();
        Multiplay.CloseRoomLink();
    }
}
