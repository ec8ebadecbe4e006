using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class GuildWarField : PendingView
{
    public GuildWarField(ViewSystem viewSystem) : base(viewSystem, eMainViewType.GuildWarFieldView)
    {
        renderType = ZoneType.Lobby;
    }
}
