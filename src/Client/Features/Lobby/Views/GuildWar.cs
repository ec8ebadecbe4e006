using System.Collections;
using Rendering;
using eInfoType = uUserBaseInfo.eInfoType;

namespace Qel.View.Action;

public class GuildWar : LobbyView
{
    public GuildWar(ViewSystem viewSystem) : base(viewSystem, eMainViewType.GuildWarView, eUIType.lobby_GuildWar)
    {
        renderType = ZoneType.Lobby;
        Bar = GoldAndDia | eInfoType.GuildWarCoin;
    }

    public override IEnumerator OnEnter(object? data)
    {
        Logics.Multiplay.NewNetworkServer = true;
        Logics.Dungeon.instance.SetDungeonReady(DungeonTable.GetData(GlobalVariable.guildWarDungeonIndex), isScenario: false);
        yield return OpenAndWait();
    }

    public override IEnumerator OnEntered(object? data) { yield break; }

    public override void OnExit()
    {
        base.OnExit();
        UIManager.CloseMainUIAll(false);
    }
}
