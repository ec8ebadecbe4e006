using Host;

namespace Qel.View.Action;

[Pending("the end of the patches")]
public class PatchEnd : PendingView
{
    public PatchEnd(ViewSystem viewSystem) : base(viewSystem, eMainViewType.PatchEndView) =>
        fadeType = Rendering.ScreenFadeUpdator.FadeType.None;
}
