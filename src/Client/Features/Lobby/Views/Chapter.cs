using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class Chapter : PendingView
{
    public Chapter(ViewSystem viewSystem) : base(viewSystem, eMainViewType.ChapterView)
    {
        renderType = ZoneType.ChapterMap;
    }
}
