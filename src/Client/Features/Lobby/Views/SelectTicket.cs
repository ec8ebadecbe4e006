using Host;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class SelectTicket : PendingView
{
    public SelectTicket(ViewSystem viewSystem) : base(viewSystem, eMainViewType.SelectTicketView) { }
}
