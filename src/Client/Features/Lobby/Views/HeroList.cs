using System.Collections;
using Rendering;

namespace Qel.View.Action;

public class HeroList : LobbyView
{
    public HeroList(ViewSystem viewSystem)
        : base(viewSystem, eMainViewType.HeroListView, eUIType.lobby_HeroList) => renderType = ZoneType.Hero;

    public override IEnumerator OnEnter(object? data)
    {
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        yield return LoadIcons("herolist_small");
        Open();
        yield return null;
    }

    public override IEnumerator OnEntered(object? data) => PlayLobbyMusicAndWait();
}
