using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class CostumeRoulette : PendingView
{
    public CostumeRoulette(ViewSystem viewSystem) : base(viewSystem, eMainViewType.CostumeRouletteView)
    {
        renderType = ZoneType.Lobby;
    }
}
