using System.Collections;
using Host;
using Qel.Patch;
using QelNotify;
using QelNotify.Login;
using Rendering;

namespace Qel.View.Action;

/// <summary>The last view of the login scene: the title waits for the touch that opens the lobby.</summary>
public class PatchEnd : ViewAction
{
    public PatchEnd(ViewSystem viewSystem) : base(viewSystem, eMainViewType.PatchEndView) =>
        fadeType = ScreenFadeUpdator.FadeType.None;

    public override IEnumerator OnEnter(object? data) { yield break; }

    public override IEnumerator OnEntered(object? data)
    {
        Logics.Tutorial.instance.CheckTutorial(null);
        Patch_Progress.TempInstance.SendType1(eProcess.complete, 0, 0, 0, 0, 1, 1, eBundleGroup.StepThree);
        yield break;
    }

    public override void OnExit()
    {
        if (PatchSystem.Instance!.setting.IsDynamicBundlePatch) VideoSkip.TempInstance.BroadCast();
    }

    public override void OnComplete() => Clock.IsLoading = false;
    public override void OnLateUpdate() { }
    public override void OnDestroy() { }
}
