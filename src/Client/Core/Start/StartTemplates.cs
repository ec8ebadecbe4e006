using System.Numerics;
using Host;

/// <summary>Objects that the start needs before any patch.</summary>
internal sealed class StartTemplates : IAssetSource
{
    /// <summary>Those with whom the story begins stand in the middle.</summary>
    private static readonly (string Unit, Vector3 At, float Turn, string Clip)[] friends =
    [
        ("101", new(0, 0.05f, -0.6f), 180, "win"),
        ("201", new(1.5f, 0.05f, -0.3f), 190, "idle"),
        ("301", new(-1.5f, 0.05f, -0.3f), 170, "idle"),
        ("401", new(3, 0.05f, 0.3f), 200, "idle"),
        ("501", new(-3, 0.05f, 0.3f), 160, "idle"),
    ];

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
        (eye.FieldOfView, eye.Transform.Position) = (36, new Vector3(0, 1.45f, -7.2f));
        eye.Transform.LookAt(new(0, 1.5f, 0));
        foreach (var (unit, at, turn, clip) in friends)
        {
            var body = new SceneObject("friend", title).AddComponent<ModelRenderer>();
            body.Model = "unit/" + IconAtlases.ModelOf(unit);
            (body.Transform.LocalPosition, body.Transform.LocalAngles) = (at, new(0, turn, 0));
            body.SceneObject.AddComponent<Animator>().Play(clip);
        }
        return title;
    }
}
