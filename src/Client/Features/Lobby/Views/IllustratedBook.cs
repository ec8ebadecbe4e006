using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class IllustratedBook : PendingView
{
    public IllustratedBook(ViewSystem viewSystem) : base(viewSystem, eMainViewType.IllustratedBookView)
    {
        renderType = ZoneType.CombatLobby;
    }
}
