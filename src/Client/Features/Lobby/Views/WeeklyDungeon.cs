using System.Collections;
using Qel.Scene;
using QelNotify;
using Rendering;

namespace Qel.View.Action;

public class WeeklyDungeon : LobbyView
{
    private bool isReceiveList, isAsking;

    public WeeklyDungeon(ViewSystem viewSystem) : base(viewSystem, eMainViewType.WeeklyDungeonView, eUIType.lobby_WeeklyDungeon)
    {
        renderType = ZoneType.CombatLobby;
        HasBackground = true;
        Bar = uUserBaseInfo.Usual;
    }

    public override IEnumerator OnEnter(object? data)
    {
        CloseCommonChatUI.TempInstance.BroadCast();
        (isReceiveList, isAsking) = (false, true);
        ClientCoroutine.Start(Ask);
        yield return WaitOrLeave("The dungeons of the week", () => !isAsking);
        if (isReceiveList) Open();
        else SceneManager.LeaveToTown();
    }

    // The request calls back only when it succeeds; after a refusal nobody shall go on waiting.
    private IEnumerator Ask(Halvex.Coroutine task)
    {
        for (var request = ProtocolLobby.OnWeeklyDungeon(task, () => isReceiveList = true); request.MoveNext(); )
            yield return request.Current;
        isAsking = false;
    }
}
