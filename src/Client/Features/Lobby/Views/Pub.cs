/*
 * Asks for the missions and opens the window only after they have come. OnEnter clears a flag,
 * listens for PubMissionEvent, sends the request and waits; OnPubMissionEvent sets the flag when
 * the event announces the mission list.
 */
using System.Collections;
using Qel.Logics;
using QelMessenger;
using QelNotify.Lobby;
using Rendering;

namespace Qel.View.Action;

/// <summary>The tavern, where missions are given out. Its window needs their list.</summary>
public class Pub : LobbyView
{
    private bool isReceiveMissionList;

    public Pub(ViewSystem viewSystem) : base(viewSystem, eMainViewType.PubView, eUIType.lobby_QuestMain)
    {
        renderType = ZoneType.Lobby;
        HasBackground = true;
        Bar = uUserBaseInfo.Usual;
    }

    public override IEnumerator OnEnter(object? data)
    {
        isReceiveMissionList = false;
        // Listening starts before the request, so that a quick answer isn't missed. The finally
        // drops the listener even when the wait ends without a list, and then the window stays
        // shut.
        PubMissionEvent.Regist(OnPubMissionEvent);
        try
        {
            PubMission.RequestMissions(checkOpen: false, notify: false);
            yield return WaitOrLeave("The list of missions", () => isReceiveMissionList);
        }
        finally { PubMissionEvent.UnRegist(OnPubMissionEvent); }
        if (isReceiveMissionList) yield return OpenAndWait(data);
    }

    private void OnPubMissionEvent(IMessenger message)
    {
        if (message is PubMissionEvent { eventType: PubMissionEvent.EventType.MissionList }) isReceiveMissionList = true;
    }

    public override IEnumerator OnEntered(object? data)
    {
        Promotion.PlacementShow("EnterQuest");
        return PlayLobbyMusicAndWait();
    }
}
