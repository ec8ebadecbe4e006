using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class HeroRewardDirect : PendingView
{
    public HeroRewardDirect(ViewSystem viewSystem) : base(viewSystem, eMainViewType.HeroRewardDirectView)
    {
        renderType = ZoneType.Lobby;
    }
}
