/*
 * Shows the window with sample progress, sent as a begin message rather than set directly.
 */
using QelNotify.Login;

public partial class uBundlePatchProgress : ISample
{
    void ISample.Fill()
    {
        LoginMainSpriteAction.ShowNameBehind(SceneObject);
        QelNotify.Login.Patch_Progress.TempInstance.SendType1(eProcess.begin, 3, 10, 12, 40, 0.7f, 0.3f, eBundleGroup.StepOne);
    }
}
