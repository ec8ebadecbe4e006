using Host;
using Qel.Logics;
using Qel.Shared;
using QelMessenger;
using QelNotify;

/// <summary>Opens a room for the dungeon that was made ready, and takes the player into it. Input is blocked until he is there or it has
/// failed.</summary>
public static class RoomCreation
{
    private static IRaidLogic? asked;
    private static bool blocks;

    static RoomCreation() => World.OnReset(static () => (asked, blocks) = (null, false));

    public static void Start(IRaidLogic logic)
    {
        End();
        if (Multiplay.NewNetworkServer)
        {
            asked = logic;
            MultiplayMatchingDone.Regist(OnMultiplayCreateDone);
            MultiplayChangeRoomState.Regist(OnMultiplayJoinRoom);
        }
        logic.OnRequestCreateRoom(static created =>
        {
            if (!created) End();
            else if (!Multiplay.NewNetworkServer) ChangeBattleEntryView();
            else if (asked is not null) UIBlocking.On(blocks = true);
        });
    }

    /// <summary>Whoever waits for another room ends this first.</summary>
    public static void End()
    {
        MultiplayMatchingDone.UnRegist(OnMultiplayCreateDone);
        MultiplayChangeRoomState.UnRegist(OnMultiplayJoinRoom);
        if (blocks) UIBlocking.Off();
        (asked, blocks) = (null, false);
    }

    public static void ChangeBattleEntryView()
    {
        Qel.Helpers.ContentHelper.EnterBattleEntry();
        QelUISoundPlayer.PlaySound(eUISound.PVP_Matching_Success, false);
    }

    private static void OnMultiplayCreateDone(IMessenger message)
    {
        if (message is not MultiplayMatchingDone { matchingData: { } room }) QelDebug.LogError("[[uRaid]] Raid Invitation Notify is NULL");
        else asked?.RequestLoginRoom(room, static entered =>
        {
            if (!entered) End(); // the log-in has said why
        });
    }

    private static void OnMultiplayJoinRoom(IMessenger message)
    {
        if (message is not MultiplayChangeRoomState { roomState: MultiplayRoomStateType.WaitReady })
        {
            Multiplay.CloseRoomLink();
            asked?.ForgetParty();
            End();
            Dialog.Note(Texts.PartyGone);
            return;
        }
        End();
        ChangeBattleEntryView();
    }
}
