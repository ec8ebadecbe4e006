using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class HeroInfo : PendingView
{
    public HeroInfo(ViewSystem viewSystem) : base(viewSystem, eMainViewType.HeroInfoView)
    {
        renderType = ZoneType.Hero;
        fadeType = ScreenFadeUpdator.FadeType.PushRight;
        dontDestroyOnExit = true;
    }
}
