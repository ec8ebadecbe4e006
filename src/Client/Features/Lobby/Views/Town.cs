using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Town : PendingView
{
    public Town(ViewSystem viewSystem) : base(viewSystem, eMainViewType.TownView)
    {
        renderType = ZoneType.Lobby;
        fadeType = ScreenFadeUpdator.FadeType.PushLeft;
        dontDestroyOnExit = true;
    }
}
