using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>What stands on a map to say something.</summary>
internal static class Signs
{
    private static readonly Vector3 gold = Colour.Hex("FFD468"), amber = Colour.Hex("E8862E");

    /// <summary>Nobody knows yet who waits here.</summary>
    public static void Question(GeometryBuilder shape)
    {
        shape.Paint(gold, amber, .35f, .25f);
        var bow = new Vector3[10];
        for (int i = 0; i < bow.Length; i++)
        {
            // From the left end over the top and back to the middle.
            var (sin, cos) = MathF.SinCos((200 - i * 29) * Curve.Degree);
            bow[i] = new(cos * .34f, 1.45f + sin * .34f, 0);
        }
        bow[^2] = new(.06f, 1.02f, 0);
        bow[^1] = new(0, .72f, 0);
        shape.Tube(12, 28, bow, [.085f, .125f, .125f, .115f, .10f]).Ball(new(0, .38f, 0), .14f, 14, 10);
    }

    /// <summary>An arrow that points down to somebody's head.</summary>
    public static void Marker(GeometryBuilder shape)
    {
        shape.Paint(Colour.Hex("8FF3E4"), Colour.Hex("2A9C97"), .4f, .35f).Push(new Vector3(0, .42f, 0));
        shape.Plate(Outline.Mirrored(new(0, .40f), new(.11f, .40f), new(.11f, .06f), new(.26f, .06f), new(0, -.34f)), .07f, .05f, .04f).Pop();
    }

    /// <summary>A stone of the way, dull or shining.</summary>
    public static void Step(GeometryBuilder shape, int shines)
    {
        Vector3 stone = shines > 0 ? Colour.Hex("FFD23E") : Colour.Hex("3FB8F0");
        shape.Paint(stone, stone * .7f, .2f, shines > 0 ? .6f : .1f).Push(new Vector3(0, .04f, 0), 90, 0, 0).Plate(Outline.Spark(shines > 0 ? .34f : .24f), .03f, .05f, .02f).Pop();
    }
}
