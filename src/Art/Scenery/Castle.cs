/*
 * Draws a castle for the distance: a hill, a keep of two blocks and four towers, in coordinates
 * relative to the given place. Tower is public and pushes its own position, so it also works
 * without the keep. Sizes in a tower are multiples of its radius and height, which keeps its shape
 * when it is scaled; its local OnWall sets windows and battlements round the shaft.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>A keep with four pointed towers on its own hill.</summary>
internal static class Castle
{
    private static readonly Vector3 stone = Colour.Hex("E4D8CF"), light = Colour.Hex("FFD07A"), lowLight = Colour.Hex("FF9E4A");

    public static void Build(GeometryBuilder shape, Vector3 at, Vector3 roof, Vector3 highRoof)
    {
        shape.Push(at);
        // The flanks go down to -7, so the land around may lie lower than the castle without
        // showing an edge. The top is level out to radius 10.
        shape.Paint(Colour.Hex("9CC06A"), Colour.Hex("8C8894")).Lathe(24, 6, new(17, -7), new(14, -3), new(11.5f, -.4f), new(10, 0), new(0, .1f));
        shape.Paint(stone, stone * new Vector3(.74f, .7f, .76f)).Box(new(0, 3.2f, 0), new(6.5f, 3.4f, 4), .2f).Box(new(0, 8, 1), new(3.6f, 3.2f, 3), .2f);
        // Thirteen teeth at 1.05 run from -6.3 to 6.3, close to both corners at 6.5, and stand .15
        // deep in the block that ends at 6.6.
        for (int i = 0; i < 13; i++) shape.Box(new(-6.3f + i * 1.05f, 6.9f, -3.8f), new(.30f, .45f, .3f), .05f);
        shape.Paint(Colour.Hex("6B4550"), Colour.Hex("402A40")).Box(new(0, 1.6f, -4), new(1.2f, 1.9f, .2f), .2f);
        shape.Paint(light, lowLight, 0, .75f);
        for (int i = 0; i < 5; i++) shape.Box(new(-5 + i * 2.5f, 4.6f, -4.05f), new(.28f, .6f, .1f), .06f);
        Tower(shape, new(-7, 0, -3), 1.9f, 9, roof, 1);
        Tower(shape, new(7, 0, -3), 1.9f, 8, roof, 2);
        Tower(shape, new(-2.6f, 0, 3), 1.7f, 15, highRoof, 3);
        Tower(shape, new(2.8f, 0, 2), 2.1f, 18.5f, roof, 4);
        shape.Pop();
    }

    /// <summary>
    /// Height is that of the walls alone. The roof adds 3.1 radii and the flag ends at 3.8, so the
    /// last tower of Build, 18.5 high with radius 2.1, reaches about 26.5.
    /// </summary>
    public static void Tower(GeometryBuilder shape, Vector3 at, float radius, float height, Vector3 roof, int seed)
    {
        float r = radius, h = height;
        shape.Push(at);
        shape.Paint(stone, stone * new Vector3(.72f, .68f, .74f))
            .Lathe(new LatheShape(1, 1, Straight: true), 18, 6, new(r * 1.16f, 0), new(r * 1.04f, h * .12f), new(r * .96f, h * .55f), new(r * .95f, h * .88f), new(r * 1.2f, h * .93f), new(r * 1.2f, h));
        shape.Paint(Colour.Lighter(roof, .12f), roof * new Vector3(.66f, .56f, .70f))
            .Lathe(18, 8, new(r * 1.42f, h - .05f), new(r * 1.05f, h + r * .55f), new(r * .55f, h + r * 1.5f), new(r * .12f, h + r * 2.7f), new(0, h + r * 3.1f));
        shape.Paint(Colour.Hex("F7C95C"), gloss: .8f).Ball(new(0, h + r * 3.15f, 0), r * .10f, 8, 6);
        shape.Flag = 220;
        shape.Paint(Colour.Hex("F2685C"), Colour.Hex("F2685C") * .7f).Plate([new(0, h + r * 3.2f), new(r * 1.1f, h + r * 3.5f), new(0, h + r * 3.8f)], .03f, .02f);
        shape.Flag = 0;
        // Angles grow by 2.2 radians while the height cycles through a quarter, half and three
        // quarters, so windows wind about the shaft. The seed turns the whole pattern, and towers
        // side by side do not look alike.
        for (int i = 0; i < 9; i++) OnWall(i * 2.2f + seed, r * .98f, h * (.25f + .25f * (i % 3)), light, lowLight, .75f, new(r * .09f, r * .20f, .06f));
        for (int i = 0; i < 12; i++) OnWall(i * MathF.Tau / 12, r * 1.14f, h * .995f - .05f, stone, stone * .85f, 0, new(r * .14f, r * .12f, r * .08f));
        shape.Pop();

        // Angle is in radians for the place and in degrees for the turn; using it for both keeps
        // the flat side of the box square to the wall.
        void OnWall(float angle, float distance, float y, Vector3 top, Vector3 bottom, float glow, Vector3 half)
        {
            (float sin, float cos) = MathF.SinCos(angle);
            shape.Paint(top, bottom, 0, glow).Push(new Vector3(sin * distance, y, cos * distance), 0, angle / Curve.Degree, 0).Box(default, half, .03f).Pop();
        }
    }
}
