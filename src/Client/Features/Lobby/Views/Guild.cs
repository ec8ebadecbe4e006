using Host;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Guild : PendingView
{
    public Guild(ViewSystem viewSystem) : base(viewSystem, eMainViewType.GuildView) { }
}
