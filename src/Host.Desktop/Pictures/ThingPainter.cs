using System.Numerics;
using Art.Meshes;
using Art.Scenery;
using Host.Desktop.Bodies;
using Host.Desktop.Graphics;

namespace Host.Desktop.Pictures;

/// <summary>Paints things without a place.</summary>
internal sealed class ThingPainter(BodyPainter bodies, SharedTarget room)
{
    private const string Candle = "candle";

    private static readonly string[] stands = [Treasures.Stand, Treasures.Dish, Treasures.Brim];

    /// <summary>What hangs or stands. Everything else, as a weapon, lies askew and fills the picture.</summary>
    private static readonly string[] upright = ["ring", "necklace", "crystal", "shield", "fire", "orb", "jar", "feather", Candle, "guild", .. stands];

    private static readonly Light onTable = new()
    {
        ToSun = Vector3.Normalize(new(-.52f, .66f, -.6f)), Sun = new(1.3f, 1.08f, .78f), Sky = new(.54f, .54f, .76f), Ground = new(.72f, .52f, .42f), Rim = new(1.1f, .84f, .5f),
    };

    /// <summary>The open hearth behind a piece shines on all its edges, and the hot metal from below.</summary>
    private static readonly Light byFire = new()
    {
        ToSun = Vector3.Normalize(new(-.42f, .72f, -.62f)), Sun = new(1.16f, .96f, .74f), Sky = new(.56f, .50f, .66f), Ground = new(1.06f, .46f, .18f), Rim = new(1.7f, .68f, .14f),
    };

    /// <summary>The edge of what lies before the fire.</summary>
    private static readonly Vector3 ember = new(14, 4.6f, .5f);

    /// <summary>Twice as large as the finished picture, and empty for a thing that has no model.</summary>
    public Target Draw(ThingPicture kind, string name)
    {
        int size = kind.Size * 2;
        var drawn = room.Begin(size, size);
        var built = kind.IsShape ? Treasures.Build(name, isShape: true) : kind.View == ThingView.OnTable ? Offers.BuildAlone(name) ?? Things.Build(name) : Things.Build(name);
        if (built is not { } model) return drawn;
        var (place, seen) = kind.View switch
        {
            // Seen a little from above and from the side.
            ThingView.OnTable => AtFoot(model, Turned(17) * Matrix4x4.CreateRotationX(-20 * Angles.Degree), rim: .05f),
            // A weapon lies with its face towards the smith.
            ThingView.OnAnvil => AtFoot(model, Is(name, upright) ? Turned(20) : Leaning(95) * Matrix4x4.CreateRotationX(30 * Angles.Degree), rim: .04f),
            ThingView.OnCard => OnCard(name),
            _ => InMiddle(name),
        };
        var mesh = new MeshBuffer(model);
        var (shine, rim, outline, apart) = kind.View switch
        {
            ThingView.OnTable => (onTable, .6f, 4.5f, .012f),
            ThingView.OnAnvil => kind.IsShape ? (FigurePainter.Daylight, 1.5f, 5, FigurePainter.Apart) : (byFire, 3.2f, 5, FigurePainter.Apart),
            ThingView.OnCard => (FigurePainter.Daylight, 1.5f, 6, FigurePainter.Apart),
            _ => (FigurePainter.Daylight, 1.5f, 8, FigurePainter.Apart),
        };
        bodies.Begin(Eye.LookingAt(new(0, 0, -6), default, seen, 1), shine, size, size);
        // The fire shows around its dark outline.
        if (kind.View == ThingView.OnAnvil) bodies.DrawProp(mesh, place, new UnitLook { Tint = ember }, outline: 11, apart: FigurePainter.Apart);
        bodies.DrawProp(mesh, place, new UnitLook { RimStrength = rim }, outline: outline, apart: apart);
        bodies.End();
        mesh.Free();
        return drawn;
    }

    private static bool Is(string name, params ReadOnlySpan<string> kinds)
    {
        foreach (string kind in kinds)
            if (name.StartsWith(kind, StringComparison.Ordinal)) return true;
        return false;
    }

    private static Matrix4x4 Turned(float degrees) => Matrix4x4.CreateRotationY(degrees * Angles.Degree);

    private static Matrix4x4 Leaning(float degrees) => Matrix4x4.CreateRotationZ(-degrees * Angles.Degree);

    /// <summary>A stand and a candle are seen from above, into their dish.</summary>
    private static (Matrix4x4 Place, float Seen) InMiddle(string name)
    {
        bool isStand = Is(name, stands);
        var seenFrom = isStand || Is(name, Candle) ? Matrix4x4.CreateRotationX(-18 * Angles.Degree) : Leaning(Is(name, upright) ? 0 : 40);
        return (Matrix4x4.CreateTranslation(0, isStand ? -.08f : -.62f, 0) * Turned(isStand ? 0 : 24) * seenFrom, 1.36f);
    }

    /// <summary>Whole, from corner to corner above the card's foot, and what is thin is thicker.</summary>
    private static (Matrix4x4 Place, float Seen) OnCard(string name)
    {
        // How much height the picture shows, what height of the piece is its middle, how thick it is, and how far it is raised and leans.
        var (seen, middle, thick, lift, lean) = name[..Math.Max(0, name.IndexOf('_'))] switch
        {
            "spear" => (1.24f, .64f, 1.5f, .08f, 44),
            "staff" => (1.24f, .62f, 1.25f, .08f, 42),
            "wand" => (1.32f, .62f, 1.15f, .05f, 42),
            "sword" => (1.2f, .62f, 1.25f, .08f, 44),
            "bow" => (1.24f, .62f, 1.1f, .08f, 40),
            "ring" => (1.28f, .52f, 1, 0, 0),
            "necklace" => (1.32f, .54f, 1, 0, 0),
            _ => (1.16f, .62f, 1, 0, 40),
        };
        return (Matrix4x4.CreateTranslation(0, -middle, 0) * Matrix4x4.CreateScale(thick, 1, 1) * Turned(24) * Leaning(lean) * Matrix4x4.CreateTranslation(0, lift, 0), seen);
    }

    /// <summary>Where a turned model stands at the foot of a picture that it fills, and how much height that shows.</summary>
    /// <param name="rim">What stays free around it, as a share of the picture.</param>
    private static (Matrix4x4 Place, float Seen) AtFoot(MeshData model, Matrix4x4 turned, float rim)
    {
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var vertex in model.Parts.SelectMany(static part => part.Vertices))
        {
            var at = Vector3.Transform(vertex.Position, turned);
            (low, high) = (Vector3.Min(low, at), Vector3.Max(high, at));
        }
        float seen = MathF.Max(high.X - low.X, high.Y - low.Y) / (1 - 2 * rim);
        return (turned * Matrix4x4.CreateTranslation(-(low.X + high.X) / 2, seen * (rim - .5f) - low.Y, -(low.Z + high.Z) / 2), seen);
    }
}
