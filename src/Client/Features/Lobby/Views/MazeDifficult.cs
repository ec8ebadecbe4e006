using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class MazeDifficult : PendingView
{
    public MazeDifficult(ViewSystem viewSystem) : base(viewSystem, eMainViewType.MazeDifficulView)
    {
        renderType = ZoneType.CombatLobby;
        fadeType = ScreenFadeUpdator.FadeType.PushDown;
    }
}
