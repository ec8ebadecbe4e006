using Host;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Achievement : PendingView
{
    public Achievement(ViewSystem viewSystem) : base(viewSystem, eMainViewType.AchievementView) { }
}
