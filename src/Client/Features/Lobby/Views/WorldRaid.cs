/*
 * Has the dungeon type initialised before the world raid's window opens, gives the view its own
 * bar with the default shortcuts, and closes the main windows after the base's exit.
 */
using System.Collections;
using Rendering;
using eInfoType = uUserBaseInfo.eInfoType;

namespace Qel.View.Action;

public class WorldRaid : LobbyView
{
    public WorldRaid(ViewSystem viewSystem) : base(viewSystem, eMainViewType.WorldRaidView, eUIType.lobby_WorldRaid)
    {
        renderType = ZoneType.CombatLobby;
        Bar = eInfoType.WorldRaidLobby | eInfoType.DefaultShortcut;
    }

    public override IEnumerator OnEnter(object? data)
    {
        Logics.Dungeon.instance.InitDungeonType();
        yield return OpenAndWait();
    }

    public override void OnExit()
    {
        base.OnExit();
        UIManager.CloseMainUIAll(false);
    }
}
