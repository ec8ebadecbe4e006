using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class HeroIllustration : PendingView
{
    public HeroIllustration(ViewSystem viewSystem) : base(viewSystem, eMainViewType.HeroIllustrationView)
    {
        renderType = ZoneType.Hero;
    }
}
