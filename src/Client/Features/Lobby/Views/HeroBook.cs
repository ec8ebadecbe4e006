using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class HeroBook : PendingView
{
    public HeroBook(ViewSystem viewSystem) : base(viewSystem, eMainViewType.HeroBookView)
    {
        renderType = ZoneType.Hero;
        fadeType = ScreenFadeUpdator.FadeType.PushRight;
        dontDestroyOnExit = true;
    }
}
