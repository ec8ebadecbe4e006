using Host;
using QelNotify.Login;

namespace Qel.View.Action;

[Pending("the download of bundles")]
public class BundlePatch : PendingView
{
    public BundlePatch(ViewSystem viewSystem) : base(viewSystem, eMainViewType.BundlePatchView) =>
        fadeType = Rendering.ScreenFadeUpdator.FadeType.None;

    public override void OnComplete()
    {
        StaticBundlePatch_End.TempInstance.BroadCast();
        ChangeView(eMainViewType.PatchEndView);
    }
}
