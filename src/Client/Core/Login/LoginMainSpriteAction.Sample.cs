public partial class LoginMainSpriteAction : ISample
{
    // As it is once all is there and the player may begin.
    void ISample.Fill()
    {
        cover_.SceneObject.SetActive(false);
        SetActivePatchArea(false);
        ShowTitleLogo(0);
        OnStaticPatchEnd(QelNotify.Login.StaticBundlePatch_End.TempInstance);
        StopAllTasks();
    }
}
