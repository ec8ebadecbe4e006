using System.Collections;
using Qel.Shared;
using Rendering;

namespace Qel.View.Action;

public class Infinity : LobbyView
{
    public Infinity(ViewSystem viewSystem) : base(viewSystem, eMainViewType.InfinityView, eUIType.lobby_Raid)
    {
        renderType = ZoneType.Lobby;
        Bar = uUserBaseInfo.Usual;
    }

    public override IEnumerator OnEnter(object? data)
    {
        yield return OpenAndWait(DungeonType.Infinity);
        QelDebug.Log("Infinity go");
    }
}
