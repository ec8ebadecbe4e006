using System.Numerics;
using Host;
using Rendering;

/// <summary>Objects that the start needs before any patch.</summary>
internal sealed class StartTemplates : IAssetSource
{
    private static readonly Vector3 lantern = new(-0.85f, 1.5f, -2.2f);

    /// <summary>One of those with whom the story begins stands before the others, his blade drawn. Last what light his lantern gives
    /// them.</summary>
    private static readonly (string Unit, Vector3 At, float Turn, string Moves, string Move, float Lit)[] friends =
    [
        ("m_knight_fire_101", new(-0.15f, 0.08f, -2.35f), 164, "sword", "rally", 0.05f),
        ("m_mage_water_301", new(-2, 0.06f, -0.95f), 146, "bucket", "versus", 0.08f),
        ("m_rogue_light_201", new(1.15f, 0.06f, -1.4f), 206, "dagger", "versus", 0.05f),
        ("m_ranger_wood_501", new(-3.46f, 0.03f, -0.1f), 134, "bow", "poised", 0.05f),
        ("m_priest_dark_401", new(2.8f, 0.03f, -0.2f), 212, "staff", "rally", 0.05f),
    ];

    /// <summary>Whom they are up against: he hovers over the hills, his hands spread over the land, and the sky grows dark around
    /// him.</summary>
    private const string Foe = "m_boss_hush_dark_2106";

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
        (eye.FieldOfView, eye.Transform.Position) = (40, new Vector3(0, 0.9f, -6.6f));
        eye.Transform.LookAt(new(0, 1.4f, 0));
        foreach (var (unit, at, turn, moves, move, lit) in friends)
        {
            var body = new SceneObject("friend", title).AddComponent<ModelRenderer>();
            body.Model = "unit/" + unit;
            (body.Transform.LocalPosition, body.Transform.LocalAngles) = (at, new(0, turn, 0));
            body.SceneObject.AddComponent<Animator>().Prefix = moves + "/";
            var friend = body.SceneObject.AddComponent<Bystander>();
            (friend.move, friend.lamp, friend.lit) = (move, lantern, lit);
            // Grass hides where their feet meet the ground.
            Sheet("blob", at with { Y = 0.07f }, new(1.35f, 0.95f, 1), 0, "120A3080").LocalAngles = new(90, 0, 0);
        }
        Sheet("glow", new(16, 9, 34), new(50, 34, 1), 0, "2A1268FF");
        Sheet("glow", new(13, 7, 33), new(22, 22, 1), 1, "B060FFA0");
        var foe = new SceneObject("foe", title).AddComponent<ModelRenderer>();
        (foe.Model, foe.Transform.LocalPosition, foe.Transform.LocalAngles) = ("unit/" + Foe, new(12.7f, -1.5f, 24), new(0, 202, 0));
        foe.Transform.LocalScale = new(5.3f);
        foe.SceneObject.AddComponent<Animator>();
        foe.SceneObject.AddComponent<Bystander>();
        Sheet("glow", lantern, new(1.8f), 1, "FFA84A70");
        // Daybreak behind them all.
        Sheet("glow", new(0, 1.3f, 1.6f), new(11, 5, 1), 1, "FFC98A38");
        return title;

        Transform Sheet(string picture, Vector3 at, Vector3 size, float shine, string colour)
        {
            var sheet = new SceneObject(picture, title).AddComponent<SheetRenderer>();
            (sheet.Picture, sheet.Shine, sheet.Tint) = ("particle/" + picture, shine, Color.Hex(colour));
            (sheet.Transform.LocalPosition, sheet.Transform.LocalScale) = (at, size);
            return sheet.Transform;
        }
    }
}
