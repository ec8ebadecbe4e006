using Host;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Friend : PendingView
{
    public Friend(ViewSystem viewSystem) : base(viewSystem, eMainViewType.FriendView) { }
}
