using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class DisassembleResult : PendingView
{
    public DisassembleResult(ViewSystem viewSystem) : base(viewSystem, eMainViewType.DisassembleResultView)
    {
        renderType = ZoneType.Lobby;
    }
}
