using Host;

public partial class LoginMainSpriteAction : ISample
{
    /// <summary>For a window that lies over the title.</summary>
    internal static void ShowNameBehind(SceneObject window)
    {
        var title = Templates.Get<LoginMainSpriteAction>().Copy(window).GetComponent<LoginMainSpriteAction>()!;
        title.ShowTitleLogo(0);
        var name = title.center_;
        name.Transform.SetParent(window.Transform, keepWorldPlace: false);
        name.Transform.SetAsFirstSibling();
        name.Rect.Fill();
        HostObject.DestroyNow(title.SceneObject);
    }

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
