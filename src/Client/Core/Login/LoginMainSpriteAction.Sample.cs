using Host;

public partial class LoginMainSpriteAction : ISample
{
    /// <summary>For a window that lies over the title.</summary>
    internal static void ShowNameBehind(SceneObject window)
    {
        var title = Templates.Get<LoginMainSpriteAction>().Copy(window).GetComponent<LoginMainSpriteAction>()!;
        title.Transform.SetAsFirstSibling();
        foreach (var part in (SceneObject[])[title.cover_.SceneObject, title.leftTop_, title.rightBottom_, title.bottomArea_])
            part.SetActive(false);
        title.ShowTitleLogo(0);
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
