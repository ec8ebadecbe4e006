using System.Numerics;
using Host;
using Rendering;

/// <summary>Objects that the start needs before any patch.</summary>
internal sealed class StartTemplates : IAssetSource
{
    private static readonly Vector3 lantern = new(-0.46f, 1.5f, -1.57f);

    /// <summary>One of those with whom the story begins leads the way with his lantern; the others are close behind, each at something.
    /// Last what light it gives them.</summary>
    private static readonly (string Unit, Vector3 At, float Turn, string Moves, string Move, float Lit)[] friends =
    [
        ("101", new(-0.05f, 0.03f, -1.72f), 166, "sword", "poised", 0.05f),
        ("301", new(-1.32f, 0.05f, -0.95f), 162, "bucket", "poised", 0.1f),
        ("201", new(1.14f, 0.05f, -1f), 198, "dagger", "poised", 0.06f),
        ("501", new(-2.5f, 0.12f, -0.3f), 150, "bow", "poised", 0.06f),
        ("401", new(2.26f, 0.12f, -0.3f), 210, "staff", "poised", 0.05f),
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
        (eye.FieldOfView, eye.Transform.Position) = (39, new Vector3(0, 1.16f, -6));
        eye.Transform.LookAt(new(0, 1.27f, 0));
        foreach (var (unit, at, turn, moves, move, lit) in friends)
        {
            var body = new SceneObject("friend", title).AddComponent<ModelRenderer>();
            body.Model = "unit/" + IconAtlases.ModelOf(unit);
            (body.Transform.LocalPosition, body.Transform.LocalAngles) = (at, new(0, turn, 0));
            body.SceneObject.AddComponent<Animator>().Prefix = moves + "/";
            var friend = body.SceneObject.AddComponent<Bystander>();
            (friend.move, friend.lamp, friend.lit) = (move, lantern, lit);
        }
        Glow(lantern, new(1.8f), "FFA84A70");
        // Daybreak behind them all.
        Glow(new(0, 1.3f, 1.6f), new(11, 5, 1), "FFC98A38");
        return title;

        void Glow(Vector3 at, Vector3 size, string colour)
        {
            var glow = new SceneObject("glow", title).AddComponent<SheetRenderer>();
            (glow.Picture, glow.Shine, glow.Tint) = ("particle/glow", 1, Color.Hex(colour));
            (glow.Transform.LocalPosition, glow.Transform.LocalScale) = (at, size);
        }
    }
}
