using System.Numerics;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>Plain one-coloured signs for buttons.</summary>
internal static class Signs
{
    public static readonly IconDrawing[] All =
    [
        new("none", Cream, static (_, _) => { }),
        Sign("plus", Union(Box(0, 0, 20, 6.5f, 3), Box(0, 0, 6.5f, 20, 3))),
        Sign("minus", Box(0, 0, 20, 6.5f, 3)),
        Sign("close", Union(Box(0, 0, 22, 6, 3), Box(0, 0, 6, 22, 3)).Turn(45)),
        Sign("back", Chevron(-1)),
        Sign("next", Chevron(1)),
        Sign("up", Chevron(-1).Turn(90)),
        Sign("down", Chevron(1).Turn(90)),
        Sign("pause", Union(Box(-10, 0, 6, 19, 3), Box(10, 0, 6, 19, 3))),
        Sign("play", Polygon(3, -11, -17, 17, 0, -11, 17)),
        Sign("fast", Union(Polygon(2, -20, -15, 0, 0, -20, 15), Polygon(2, 2, -15, 22, 0, 2, 15))),
        Sign("auto", Union(Arc(0, 0, 17, 4.4f, -60, 150), Arc(0, 0, 17, 4.4f, 170, 275), Polygon(1, -4, -27, 13, -17, -4, -7))),
        Sign("check", Union(Line(-16, 2, -5, 14, 6), Line(-5, 14, 17, -13, 6)), Colour.Hex("8BEA7A")),
        Sign("cross", Union(Box(0, 0, 22, 7.5f, 3), Box(0, 0, 7.5f, 22, 3)), Colour.Hex("7CE08C"), 6),
        Sign("dot", Circle(0, 0, 22), Dark, 5),
        Sign("loading", Arc(0, 0, 20, 5.5f, -70, 200), Colour.Hex("F7C95C")),
        Sign("camera", Union(Box(-7, 0, 16, 14, 5), Polygon(2, 12, 0, 24, -11, 24, 11))),
        Sign("eye", Union(Circle(0, 13, 29).And(Circle(0, -13, 29)).Without(Circle(0, 0, 12)), Circle(0, 0, 6))),
        Sign("endless", Union(Circle(-11, 0, 10).Edge(3.6f), Circle(11, 0, 10).Edge(3.6f))),
        Sign("skull", Union(Ellipse(0, -6, 22, 19), Box(0, 14, 13, 10, 3))
            .Without(Union(Circle(-9, -3, 7), Circle(9, -3, 7), Box(-5, 22, 2.4f, 7), Box(5, 22, 2.4f, 7)))),
        Sign("list", Union(Box(0, -14, 21, 4.4f, 3), Box(0, 0, 21, 4.4f, 3), Box(0, 14, 21, 4.4f, 3))),
        Sign("squares", Union(Box(-11, -11, 8, 8, 3), Box(11, -11, 8, 8, 3), Box(-11, 11, 8, 8, 3), Box(11, 11, 8, 8, 3))),
        Sign("info", Union(Circle(0, -17, 5.6f), Box(0, 7, 5, 14, 3))),
        Sign("sort", Union(Box(-7, -14, 14, 4, 3), Box(-10, 0, 11, 4, 3), Box(-13, 14, 8, 4, 3), Line(14, -12, 14, 10, 3), Polygon(1, 5, 8, 23, 8, 14, 20))),
        Sign("home", Union(Polygon(3, -24, 0, 0, -22, 24, 0), Box(0, 9, 16, 13, 2)).Without(Box(0, 15, 5, 8, 1))),
        Sign("male", Union(Circle(-6, 6, 13).Edge(4), Line(4, -4, 17, -17, 4), Polygon(2, 6, -19, 19, -19, 19, -6)), Colour.Hex("7BD1F0")),
        Sign("female", Union(Circle(0, -9, 13).Edge(4), Line(0, 6, 0, 24, 4), Line(-9, 15, 9, 15, 4)), Colour.Hex("FFA3C4")),
        new("search", Cream, (c, tint) => c.Solid(Union(Circle(-5, -5, 16).Edge(4), Line(8, 8, 21, 21, 5.5f)), tint, 4)),
        new("question", Cream, (c, tint) => c.Solid(Union(Arc(0, -9, 11, 4.6f, 180, 400), Line(6, -1, 0, 8, 4.6f), Circle(0, 20, 5)), tint, 4)),
    ];

    private static Shape Chevron(int direction) => Union(Line(-10 * direction, -18, 10 * direction, 0, 6), Line(10 * direction, 0, -10 * direction, 18, 6));

    private static IconDrawing Sign(string name, Shape shape, Vector3? tint = null, float bevel = 4) => new(name, tint ?? Cream, (c, colour) => c.Solid(shape, colour, bevel));
}
