using System.Numerics;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>A die that lies on the table, seen from above at an angle: "die1" to "die6" by the side that is up.</summary>
internal static class DieFaces
{
    // Which of the nine pips each side shows, row by row.
    private static readonly int[][] pips = [[4], [2, 6], [2, 4, 6], [0, 2, 6, 8], [0, 2, 4, 6, 8], [0, 2, 3, 5, 6, 8]];

    // What is seen at the left and the right below each side.
    private static readonly (int Left, int Right)[] beside = [(2, 3), (6, 3), (1, 2), (1, 5), (4, 6), (5, 4)];

    private static readonly Vector2 left = new(-20, -9), front = new(0, 4), right = new(20, -9), down = new(0, 17);

    public static readonly IconDrawing[] All = [.. Enumerable.Range(1, pips.Length).Select(side => new IconDrawing("die" + side, Cream, (c, tint) => Draw(c, tint, side)))];

    /// <summary>The sides that are seen at the left and the right of the one that is up.</summary>
    public static (int Left, int Right) Beside(int side) => beside[side - 1];

    /// <summary>Where a side has its pips, from -1 to 1.</summary>
    public static IEnumerable<Vector2> PipsOf(int side) => pips[side - 1].Select(static pip => new Vector2(pip % 3 - 1, pip / 3 - 1));

    private static void Draw(Canvas canvas, Vector3 tint, int side)
    {
        Vector2 back = left + right - front;
        Shape body = Polygon(7, [back, right, right + down, front + down, left + down, left]);
        canvas.Fill(Ellipse(0, 21, 28, 9), Palette.Ink, .3f).Fill(body.Grow(2), Palette.Ink).Fill(body, tint * new Vector3(.86f, .80f, .82f));
        canvas.Fill(Polygon(0, [front, right * 1.2f, (right + down) * 1.2f, front + down * 1.2f]).And(body), tint * new Vector3(.70f, .62f, .70f));
        canvas.Fill(Polygon(4, [back, right, front, left]).And(body), Colour.Lighter(tint, .4f));
        Pips(canvas, pips[side - 1], left, front - left, back - left, new(4.2f, 3), 0);
        Pips(canvas, pips[beside[side - 1].Left - 1], left, front - left, down, new(2.3f, 2.7f), 25);
        Pips(canvas, pips[beside[side - 1].Right - 1], front, right - front, down, new(2.3f, 2.7f), -25);
    }

    private static void Pips(Canvas canvas, int[] shown, Vector2 corner, Vector2 across, Vector2 along, Vector2 size, float turn)
    {
        foreach (int pip in shown)
        {
            Vector2 at = corner + across * (.2f + pip % 3 * .3f) + along * (.2f + pip / 3 * .3f);
            canvas.Fill(Ellipse(at.X, at.Y, size.X, size.Y, turn), Colour.Hex("D8403C"));
        }
    }
}
