using System.Collections;
using eInfoType = uUserBaseInfo.eInfoType;

namespace Qel.View.Action;

public class Friend : LobbyView
{
    public Friend(ViewSystem viewSystem) : base(viewSystem, eMainViewType.FriendView, eUIType.lobby_FriendMain) => HasBackground = true;

    public override IEnumerator OnEnter(object? data)
    {
        Open();
        yield break;
    }

    public override IEnumerator OnEntered(object? data)
    {
        uUserBaseInfo.Change(GoldAndDia | eInfoType.FriendCoin);
        return base.OnEntered(data);
    }
}
