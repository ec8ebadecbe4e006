using System.Numerics;
using Host;

/// <summary>Objects that the start needs before any patch.</summary>
internal sealed class StartTemplates : IAssetSource
{
    public object? Load(string path, Type kind) =>
        !kind.IsAssignableFrom(typeof(SceneObject)) ? null
        : path == "sound/Cantor" ? SoundRig()
        : path.StartsWith("Login/", StringComparison.Ordinal) && path.EndsWith("/login_01TimelineEvent", StringComparison.Ordinal)
            ? TitleTimeline()
        : null;

    private static SceneObject SoundRig()
    {
        var rig = SceneObject.NewTemplate("Cantor");
        rig.AddComponent<CantorHelper>();
        rig.AddComponent<BGMClipPlayer>();
        rig.AddComponent<QelUISoundPlayer>();
        return rig;
    }

    /// <summary>The place behind the title, and when curtain and logo appear.</summary>
    private static SceneObject TitleTimeline()
    {
        var title = SceneObject.NewTemplate("login_01TimelineEvent");
        title.AddComponent<LoginAniEventReceiver>();
        var timeline = title.AddComponent<Timeline>();
        timeline.Length = 2;
        timeline.PlayOnEnable = true;
        timeline.Moments.AddRange(
        [
            new(0, nameof(LoginAniEventReceiver.ClearTitleLogo)),
            new(0, nameof(LoginAniEventReceiver.FadeIn)),
            new(1, nameof(LoginAniEventReceiver.ShowTitleLogo)),
        ]);
        new SceneObject("place", title).AddComponent<ModelRenderer>().Model = "place/title";
        var eye = new SceneObject("eye", title) { Tag = "MainCamera" }.AddComponent<Camera>();
        (eye.FieldOfView, eye.Transform.Position) = (36, new Vector3(1.2f, 2, -7.2f));
        eye.Transform.LookAt(new(1, 2, 0));
        return title;
    }
}
