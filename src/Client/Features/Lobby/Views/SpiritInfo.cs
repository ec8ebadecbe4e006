using Host;
using Rendering;

namespace Qel.View.Action;

[Pending("the view of the lobby")]
public class SpiritInfo : PendingView
{
    /// <summary>Whom the view shows.</summary>
    public record SpiritInfoProperty(long spiritId_);

    public SpiritInfo(ViewSystem viewSystem) : base(viewSystem, eMainViewType.SpiritInfoView)
    {
        renderType = ZoneType.Hero;
        fadeType = ScreenFadeUpdator.FadeType.PushRight;
        dontDestroyOnExit = true;
    }
}
