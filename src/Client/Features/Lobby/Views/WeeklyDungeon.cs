/*
 * Broadcasts that the common chat shall close, asks for the week's dungeons and opens the window
 * only if the request's callback has set known by the time the wait ends; otherwise it stays
 * closed.
 */
using System.Collections;
using QelNotify;
using Rendering;

namespace Qel.View.Action;

public class WeeklyDungeon : LobbyView
{
    public WeeklyDungeon(ViewSystem viewSystem) : base(viewSystem, eMainViewType.WeeklyDungeonView, eUIType.lobby_WeeklyDungeon)
    {
        renderType = ZoneType.CombatLobby;
        HasBackground = true;
        Bar = uUserBaseInfo.Usual;
    }

    public override IEnumerator OnEnter(object? data)
    {
        CloseCommonChatUI.TempInstance.BroadCast();
        bool known = false;
        ClientCoroutine.Start(ProtocolLobby.OnWeeklyDungeon, (System.Action)(() => known = true));
        yield return WaitOrLeave("The dungeons of the week", () => known);
        if (known) Open();
    }
}
