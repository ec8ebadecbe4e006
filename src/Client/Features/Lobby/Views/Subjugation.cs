using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Subjugation : PendingView
{
    public Subjugation(ViewSystem viewSystem) : base(viewSystem, eMainViewType.SubjugationView)
    {
        renderType = ZoneType.Lobby;
    }
}
