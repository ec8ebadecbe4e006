using DesignConfig;
using Host;

/// <summary>The place behind the title. It stands behind the splash already, so that it has been built and painted when the curtain
/// opens. So have the title's windows.</summary>
public static class TitleBackground
{
    public static void Prepare()
    {
        if (LoginAniEventReceiver.instance != null || Make() is not { } stage) return;
        stage.Persist();
        // The timeline's moments belong to the title.
        if (stage.GetComponent<Timeline>() is { } timeline) timeline.Enabled = false;
        Templates.Get<LoginMainSpriteAction>();
        Templates.Get<uBundlePatchProgress>();
    }

    /// <summary>Puts it into the active scene; nothing when there is none.</summary>
    public static SceneObject? Take()
    {
        var prepared = LoginAniEventReceiver.instance;
        if (prepared == null) return Make();
        var stage = prepared.SceneObject;
        stage.SetActive(false);
        if (stage.GetComponent<Timeline>() is { } timeline) timeline.Enabled = true;
        Scenes.Move(stage, Scenes.Active);
        return stage;
    }

    private static SceneObject? Make() =>
        ResourcesManager.LoadPrefab($"Login/{GlobalDataConfig.Config.resourceLocalizeType_}/login_01TimelineEvent");
}
