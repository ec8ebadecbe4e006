using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class HeroList : PendingView
{
    public HeroList(ViewSystem viewSystem) : base(viewSystem, eMainViewType.HeroListView)
    {
        renderType = ZoneType.Hero;
    }
}
