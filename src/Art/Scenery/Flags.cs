using System.Numerics;
using Art.Meshes;
using Art.Painting;
using Art.Painting.IconDrawings;

namespace Art.Scenery;

/// <summary>
/// A banner in four parts that lie in front of each other. Cloth and symbol are nearly white, since each guild
/// dyes them in its own colours.
/// </summary>
internal static class Flags
{
    private const float Width = .62f, Top = 2.5f, Length = 1.5f;
    private const byte Sways = 120;

    private static readonly Vector3 gold = Colour.Hex("F7C95C"), white = new(.98f, .97f, 1), shade = new(.70f, .66f, .78f);

    public static void Pole(GeometryBuilder shape)
    {
        shape.Paint(Colour.Hex("9A6644"), Colour.Hex("5A3848")).Lathe(10, 4, new(.075f, 0), new(.065f, 1.4f), new(.055f, 2.72f), new(0, 2.72f));
        shape.Push(new Vector3(-.78f, Top + .06f, 0), 0, 0, -90).Lathe(8, 3, new(.045f, 0), new(.045f, 1.56f), new(0, 1.56f)).Pop();
        shape.Paint(gold, gold * .7f, .8f).Ball(new(0, 2.82f, 0), .12f, 12, 8).Ball(new(-.8f, Top + .06f, 0), .075f, 10, 6).Ball(new(.8f, Top + .06f, 0), .075f, 10, 6);
    }

    /// <summary>Darker than the rest, since the sun would bleach a guild's colour.</summary>
    public static void Cloth(GeometryBuilder shape, int number) => Hang(shape, Edge(number, 1), .02f, -.06f, white * .74f, shade * .74f);

    /// <summary>The cloth's outline, a little larger and behind it, so that it is seen as a border.</summary>
    public static void Trim(GeometryBuilder shape, int number) => Hang(shape, Edge(number, 1.13f), .018f, -.02f, gold * .86f, gold * .6f);

    private static void Hang(GeometryBuilder shape, Vector2[] outline, float thickness, float z, Vector3 top, Vector3 bottom)
    {
        shape.Flag = Sways;
        shape.Paint(top, bottom).Push(new Vector3(0, Top - Length / 2, z)).Plate(outline, thickness, .03f, .01f).Pop();
        shape.Flag = 0;
    }

    /// <summary>Twelve ways to cut a banner's lower edge. From the middle every corner is seen, or the cloth would fold.</summary>
    public static Vector2[] Edge(int number, float size)
    {
        const float w = Width, h = Length / 2;
        Vector2[] right = (number % 12) switch
        {
            0 => [new(0, h), new(w, h), new(w, -h * .62f), new(0, -h)],
            1 => [new(0, h), new(w, h), new(w, -h), new(0, -h * .6f)],
            2 => [new(0, h), new(w, h), new(w, -h * .4f), new(w * .72f, -h * .8f), new(0, -h)],
            3 => [new(0, h), new(w, h), new(w, -h * .86f), new(w * .96f, -h), new(0, -h)],
            4 => [new(0, h), new(w, h), new(w, -h * .5f), new(w * .6f, -h * .95f), new(w * .3f, -h * .66f), new(0, -h)],
            5 => [new(0, h), new(w, h), new(w * .8f, 0), new(w, -h * .9f), new(0, -h * .7f)],
            // A round tongue, a long pennon, three scallops, a bell, a shield and a leaf.
            6 => [new(0, h), new(w, h), new(w, -h * .2f), new(w * .93f, -h * .52f), new(w * .72f, -h * .8f), new(w * .38f, -h * .96f), new(0, -h)],
            7 => [new(0, h), new(w, h), new(w, h * .1f), new(w * .5f, -h * .5f), new(0, -h * 1.08f)],
            8 => [new(0, h), new(w, h), new(w, -h * .6f), new(w * .9f, -h * .86f), new(w * .68f, -h * .97f), new(w * .46f, -h * .88f), new(w * .34f, -h * .68f),
                new(w * .22f, -h * .9f), new(0, -h * 1.02f)],
            9 => [new(0, h), new(w * .74f, h), new(w * .78f, -h * .1f), new(w * 1.06f, -h * .78f), new(w * .5f, -h * .92f), new(0, -h * .96f)],
            10 => [new(0, h), new(w, h), new(w * .86f, h * .62f), new(w, h * .2f), new(w * .9f, -h * .36f), new(w * .5f, -h * .8f), new(0, -h * 1.04f)],
            _ => [new(0, h), new(w * .8f, h), new(w * 1.04f, h * .3f), new(w * 1.02f, -h * .16f), new(w * .66f, -h * .64f), new(0, -h * 1.06f)],
        };
        return Outline.Scaled(Outline.Mirrored(right), size);
    }

    /// <summary>The drawing of the small emblem, raised and as fine as there: it shines by itself, so that no light bleaches it.</summary>
    public static void Symbol(GeometryBuilder shape, int number)
    {
        const float Ink = .2f, Raised = 2.6f;
        var (figure, lines) = EmblemSymbols.Of(number);
        shape.Flag = Sways;
        shape.Paint(Vector3.One, null, 0, 1).Push(new Vector3(0, Top - Length * .44f, -.10f));
        Cut(shape, figure, 1.5f, -.005f, static (_, _) => Ink);
        Cut(shape, figure, 0, -.015f, static (depth, facing) =>
            .88f + .34f * Curve.Saturate(1 - depth / Raised) * Vector2.Dot(facing, new(-.5f, -.86f)));
        Cut(shape, lines, 0, -.025f, static (_, _) => Ink);
        shape.Pop().Paint(Vector3.One);
        shape.Flag = 0;
    }

    /// <summary>A flat piece, cut along the edge of a drawing.</summary>
    /// <param name="grow">How far it reaches over that edge.</param>
    /// <param name="light">Of a spot, by how deep inside it lies and to where the nearest edge faces.</param>
    private static void Cut(GeometryBuilder shape, Shape drawing, float grow, float z, Func<float, Vector2, float> light)
    {
        const int Cells = 92, Row = Cells + 1;
        const float Reach = 23, Step = 2 * Reach / Cells, Shining = .72f;
        var distances = new float[Row * Row];
        for (int i = 0; i < distances.Length; i++) distances[i] = drawing(Spot(i)) - grow;
        Span<int> corners = stackalloc int[8];
        for (int cell = 0; cell < Cells * Cells; cell++)
        {
            int first = cell / Cells * Row + cell % Cells, count = 0;
            ReadOnlySpan<int> around = [first, first + 1, first + 1 + Row, first + Row, first];
            for (int i = 0; i < 4; i++)
            {
                int here = around[i], next = around[i + 1];
                float from = distances[here], to = distances[next];
                if (from <= 0) corners[count++] = Corner(Spot(here), here);
                if (from <= 0 != to <= 0) corners[count++] = Corner(Vector2.Lerp(Spot(here), Spot(next), from / (from - to)), here);
            }
            for (int i = 2; i < count; i++) shape.Triangle(corners[0], corners[i - 1], corners[i]);
        }

        int Corner(Vector2 at, int near)
        {
            int x = Math.Clamp(near % Row, 1, Cells - 1), y = Math.Clamp(near / Row, 1, Cells - 1), middle = y * Row + x;
            var slope = new Vector2(distances[middle + 1] - distances[middle - 1], distances[middle + Row] - distances[middle - Row]);
            var facing = slope / MathF.Max(.01f, slope.Length());
            var lit = new Vector3(light(MathF.Max(0, -distances[near]), facing) * Shining);
            return shape.Vertex(new(at.X * EmblemSymbols.ToFlag, -at.Y * EmblemSymbols.ToFlag, z), -Vector3.UnitZ, lit);
        }

        static Vector2 Spot(int index) => new Vector2(index % Row, index / Row) * Step - new Vector2(Reach);
    }

    /// <summary>Plain marks that are laid into floors.</summary>
    public static Vector2[][] Sign(int number) => number switch
    {
        0 => [Outline.Spark(.44f)],
        1 => [Outline.Star(5, .42f, .18f)],
        2 => [Outline.Star(8, .42f, .26f)],
        3 => [Outline.Circle(24, .34f)],
        4 => [[new(0, .42f), new(.32f, 0), new(0, -.42f), new(-.32f, 0)]],
        5 => [Outline.Mirrored(new(0, .36f), new(.34f, .36f), new(.32f, -.06f), new(0, -.42f))],
        6 => [Outline.Mirrored(new(0, .08f), new(.16f, .30f), new(.20f, -.02f), new(.38f, .26f), new(.32f, -.28f), new(0, -.28f))],
        7 => [Bar(.09f, .42f, 0), Bar(.09f, .30f, 90, .10f)],
        8 => [Bar(.08f, .42f, 45), Bar(.08f, .42f, -45)],
        9 => [Outline.Mirrored(new(0, .18f), new(.17f, .34f), new(.36f, .16f), new(.22f, -.12f), new(0, -.40f))],
        10 => [Outline.Mirrored(new(0, .44f), new(.20f, .06f), new(.26f, -.18f), new(.14f, -.38f), new(0, -.42f))],
        11 => [Outline.Star(12, .42f, .32f), Outline.Circle(16, .2f)],
        12 => [Moved(Outline.Circle(16, .17f), 0, .19f), Moved(Outline.Circle(16, .17f), -.2f, -.13f), Moved(Outline.Circle(16, .17f), .2f, -.13f)],
        13 => [Outline.Mirrored(new(0, .42f), new(.10f, .10f), new(.10f, -.42f), new(0, -.42f)), Bar(.05f, .24f, 90, -.14f)],
        14 => [Outline.Star(3, .46f, .20f)],
        _ => [Outline.Star(6, .42f, .24f)],
    };

    private static Vector2[] Bar(float halfWidth, float halfLength, float turn, float up = 0)
    {
        var (sin, cos) = MathF.SinCos(turn * Curve.Degree);
        Vector2[] corners = [new(-halfWidth, -halfLength), new(halfWidth, -halfLength), new(halfWidth, halfLength), new(-halfWidth, halfLength)];
        return Array.ConvertAll(corners, p => new Vector2(p.X * cos - p.Y * sin, p.X * sin + p.Y * cos + up));
    }

    private static Vector2[] Moved(Vector2[] outline, float x, float y) => Array.ConvertAll(outline, p => p + new Vector2(x, y));
}
