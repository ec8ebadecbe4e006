using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class WeeklyDungeon : PendingView
{
    public WeeklyDungeon(ViewSystem viewSystem) : base(viewSystem, eMainViewType.WeeklyDungeonView)
    {
        renderType = ZoneType.CombatLobby;
    }
}
