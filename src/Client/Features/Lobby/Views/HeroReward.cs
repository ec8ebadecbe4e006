using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class HeroReward : PendingView
{
    public HeroReward(ViewSystem viewSystem) : base(viewSystem, eMainViewType.HeroRewardView)
    {
        renderType = ZoneType.Lobby;
    }
}
