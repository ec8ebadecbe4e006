using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Maze : PendingView
{
    public Maze(ViewSystem viewSystem) : base(viewSystem, eMainViewType.MazeView)
    {
        renderType = ZoneType.Lobby;
    }
}
