using System.Collections;
using QelNotify;
using Rendering;

namespace Qel.View.Action;

public class WeeklyDungeon : LobbyView
{
    private bool isReceiveList;

    public WeeklyDungeon(ViewSystem viewSystem) : base(viewSystem, eMainViewType.WeeklyDungeonView, eUIType.lobby_WeeklyDungeon)
    {
        renderType = ZoneType.CombatLobby;
        HasBackground = true;
        Bar = uUserBaseInfo.Usual;
    }

    public override IEnumerator OnEnter(object? data)
    {
        CloseCommonChatUI.TempInstance.BroadCast();
        isReceiveList = false;
        ClientCoroutine.Start(ProtocolLobby.OnWeeklyDungeon, (System.Action)(() => isReceiveList = true));
        yield return WaitOrLeave("The dungeons of the week", () => isReceiveList);
        if (isReceiveList) Open();
    }
}
