using System.Numerics;
using static Art.Painting.IconDrawings.Paints;
using static Art.Painting.Shapes;

namespace Art.Painting.IconDrawings;

/// <summary>
/// Goods in what they are sold in, heaped so that more looks like more. The name says in what, and then what lies in it with its
/// colour: "pouch_gem_blue", "basket_gem_blue_ticket_pink_coin".
/// </summary>
internal static class Wares
{
    /// <param name="Foot">The height of the heap's lowest row, of so many pieces; each row above has one less.</param>
    /// <param name="Reach">From the middle to the middle of the outermost piece.</param>
    /// <param name="Size">Of a piece, where 1 is a whole icon.</param>
    /// <param name="Lean">Between those that lean most to either side, in degrees.</param>
    private sealed record Vessel(float Foot, float Reach, int Row, int Rows, float Size, Action<Canvas>? Behind = null, Action<Canvas>? Before = null, float Lean = 44);

    private static readonly Vector3 velvet = Colour.Hex("9C62F0"), straw = Colour.Hex("F0AE4C"), iron = Colour.Hex("6C5CD8"), stone = Colour.Hex("9A92B8");

    private static readonly Dictionary<string, Vessel> vessels = new()
    {
        ["pinch"] = new(12, 12.5f, 2, 2, .70f),
        ["handful"] = new(16, 18, 3, 3, .53f),
        ["pouch"] = new(0, 11, 3, 3, .38f, static c => c.Solid(Ellipse(0, 1, 20, 6), velvet * .5f), Pouch),
        ["kettle"] = new(-1, 13, 4, 3, .36f, static c => c.Solid(Arc(0, -1, 24, 1.5f, 185, 355), iron, 1.5f, 1.6f).Solid(Ellipse(0, 1, 22, 6), iron * .5f), Kettle),
        ["barrel"] = new(-2, 11, 4, 4, .33f, static c => c.Solid(Ellipse(0, -1, 19, 5), Wood * .5f), Barrel),
        ["boat"] = new(0, 18, 6, 3, .36f, Sail, Hull),
        ["bowl"] = new(3, 15, 4, 2, .40f, static c => c.Solid(Ellipse(0, 5, 24, 6), Teal * .5f), Bowl),
        ["basket"] = new(1, 12, 4, 3, .38f, static c => c.Solid(Arc(0, 0, 22, 2, 180, 360), straw * .85f, 2, 1.8f).Solid(Ellipse(0, 3, 22, 6), straw * .5f), Basket),
        ["cart"] = new(-1, 17, 5, 4, .35f, static c => c.Solid(Line(18, 8, 30, -5, 1.8f), Wood, 2, 1.8f), Cart),
        ["purse"] = new(1, 7, 2, 2, .42f, static c => c.Solid(Ellipse(0, 2, 16, 5), Red * .4f), Purse),
        ["chest"] = new(1, 15, 4, 2, .38f, Lid, Chest),
        ["cellar"] = new(21, 20, 5, 4, .36f, Vault),
        ["crate"] = new(-4, 12, 3, 2, .52f, static c => c.Solid(Box(0, 3, 23, 5, 1), Wood * .45f), Crate),
        ["teacup"] = new(12, 0, 1, 1, .46f, Cup),
        ["teapot"] = new(9, 0, 1, 1, .56f, Pot),
    };

    /// <param name="find">Gives the drawing of a thing by its name.</param>
    /// <returns>False, and nothing is drawn, for a name that begins with no vessel.</returns>
    public static bool Draw(Canvas canvas, string name, Func<string, Action<Canvas, string>?> find)
    {
        string[] words = name.Split('_');
        if (words.Length < 2 || !vessels.TryGetValue(words[0], out var vessel)) return false;
        List<(Action<Canvas, string> Draw, string Tint)> goods = [];
        foreach (string word in words.Skip(1))
            if (find(word) is { } draw) goods.Add((word == "ticket" ? Signed(draw) : draw, ""));
            else if (goods.Count > 0) goods[^1] = goods[^1] with { Tint = word };
        if (goods.Count == 0) return false;
        // Upright and large, or nobody would know them for lightning.
        if (words[1] == "bolt") vessel = vessel with { Foot = vessel.Foot + 3, Reach = 10, Row = 2, Rows = 2, Size = .68f, Lean = 14 };
        // Of several kinds each must be recognised.
        if (goods.Count > 1) vessel = vessel with { Foot = vessel.Foot - 3, Reach = vessel.Reach * .8f, Row = 3, Rows = 2, Size = MathF.Max(vessel.Size, .48f) };
        vessel.Behind?.Invoke(canvas);
        Heap(canvas, vessel, goods);
        vessel.Before?.Invoke(canvas);
        return true;

        // A ticket's colour tells what it is for.
        Action<Canvas, string> Signed(Action<Canvas, string> plain) => (part, tint) =>
        {
            if (!Marked.Draw(part, "ticket_" + tint, find)) plain(part, tint);
        };
    }

    // From the top, which lies behind, to the foot.
    private static void Heap(Canvas canvas, Vessel vessel, List<(Action<Canvas, string> Draw, string Tint)> goods)
    {
        float step = vessel.Reach * 2 / Math.Max(1, vessel.Row - 1);
        int next = 0;
        for (int row = vessel.Rows - 1; row >= 0; row--)
        {
            int count = Math.Max(1, vessel.Row - row);
            for (int i = 0; i < count; i++, next++)
            {
                float lean = vessel.Rows == 1 ? 0 : (Noise.Hash(next, 7) - .5f) * vessel.Lean, x = (i - (count - 1) / 2f) * step;
                var (draw, tint) = goods[next % goods.Count];
                draw(canvas.Part(x, vessel.Foot - row * vessel.Size * 23 + MathF.Abs(x) * .08f, vessel.Size, lean), tint);
            }
        }
    }

    private static void Pouch(Canvas c) => c
        .Solid(Polygon(7, -13, 10, 13, 10, 17, 20, -17, 20), velvet, 6).Solid(Box(0, 5, 21, 3.8f, 3.8f), Colour.Lighter(velvet, .25f), 3, 1.8f)
        .Solid(Arc(0, 2, 15, 1, 40, 140), Gold, 1, 1).Solid(Circle(0, 18, 4.6f), Gold, 3, 1.4f);

    private static void Purse(Canvas c) => c
        .Solid(Polygon(8, -9, 12, 9, 12, 13, 20, -13, 20), Red * .9f, 6).Solid(Box(0, 6, 17, 3, 3), Gold, 3, 1.8f).Solid(Star(0, 18, 4, 6, 2.2f, .5f), Gold, 2, 1.2f);

    private static void Kettle(Canvas c)
    {
        foreach (int s in (ReadOnlySpan<int>)[-1, 1]) c.Solid(Box(s * 11, 27, 3, 4, 1.5f), iron * .8f, 2, 1.8f);
        c.Solid(Ellipse(0, 7, 24, 20).And(Below(2)), iron, 7).Solid(Box(0, 3, 24, 3.4f, 3.4f), Colour.Lighter(iron, .2f), 3, 1.8f).Fill(Ellipse(-13, 13, 2.6f, 5, 25), White, .35f);
    }

    private static void Barrel(Canvas c)
    {
        c.Solid(Polygon(4, -15, 4, 15, 4, 18, 14, 15, 26, -15, 26, -18, 14), Wood, 6);
        for (int i = -2; i <= 2; i++) c.Fill(Box(i * 7, 15, .7f, 13), Brown, .35f);
        foreach (float y in (ReadOnlySpan<float>)[5, 24]) c.Solid(Box(0, y, 20.4f, 2.4f, 1.4f), Steel * .8f, 2, 1.4f);
        c.Solid(Box(0, 0, 20, 2.6f, 2.4f), Colour.Lighter(Wood, .2f), 2, 1.8f);
    }

    private static void Sail(Canvas c) => c
        .Solid(Line(-9, 6, -9, -29, 1.6f), Wood, 2, 1.6f).Solid(Polygon(2, -6, -27, 16, -23, 27, -3, -6, -1), Cream, 4, 1.8f).Solid(Polygon(.5f, -10, -31, -22, -27, -10, -23), Red, 2, 1.4f);

    private static void Hull(Canvas c) => c
        .Solid(Polygon(3, -28, 4, 28, 2, 18, 20, -17, 20), Wood, 6).Solid(Polygon(1, -29, 3, 29, 1, 28, 6, -28, 8), Red, 2, 1.6f)
        .Solid(Union([.. Enumerable.Range(-2, 5).Select(static i => Ellipse(i * 12.5f, 25, 8, 5))]), Blue, 4, 1.8f).Fill(Box(0, 28, 26, .8f, .8f), White, .5f);

    private static void Bowl(Canvas c) => c
        .Solid(Box(0, 26, 10, 3.4f, 2), Teal * .8f, 2).Solid(Ellipse(0, 4, 25, 21).And(Below(5)), Teal, 7).Solid(Box(0, 6, 26, 3, 3), Cream, 3, 1.8f)
        .Fill(Union([.. Enumerable.Range(-2, 5).Select(static i => Circle(i * 7.4f, 14 - MathF.Abs(i) * .7f, 1.8f))]), Cream, .9f);

    private static void Basket(Canvas c)
    {
        Shape body = Polygon(4, -18, 7, 18, 7, 14, 23, -14, 23);
        c.Solid(body, straw, 5);
        for (int row = 0; row < 4; row++)
            for (int i = -4; i <= 4; i++) c.Fill(Box(i * 6 + row % 2 * 3, 9.5f + row * 4.6f, 2.1f, 1.1f, .9f).And(body.Grow(-1)), straw * .55f, .8f);
        c.Solid(Box(0, 5, 24, 3.2f, 3.2f), Colour.Lighter(straw, .2f), 3, 1.8f);
    }

    private static void Cart(Canvas c)
    {
        c.Solid(Polygon(1.5f, -27, 3, 27, 3, 21, 18, -21, 18), Wood, 4).Fill(Union(Box(0, 8, 23, .7f), Box(0, 13, 21, .7f)), Brown, .4f).Solid(Box(0, 3, 28, 2.4f, 1.6f), Colour.Lighter(Wood, .2f), 2, 1.6f);
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
            c.Solid(Circle(s * 12, 21, 9), Colour.Hex("8A4B2A"), 3).Fill(Circle(s * 12, 21, 5.8f), Palette.Ink, .55f).Fill(Union(Box(s * 12, 21, 1, 6), Box(s * 12, 21, 6, 1)), straw).Solid(Circle(s * 12, 21, 2.6f), Gold, 2, 1);
    }

    private static void Lid(Canvas c) => c
        .Solid(Union(Box(0, -15, 26, 12, 9), Box(0, -8, 26, 6, 1)), Wood, 5).Fill(Union(Box(0, -13, 21, 9, 6), Box(0, -4, 21, 8)), Brown, .85f).Solid(Ellipse(0, 3, 25, 6), Brown);

    private static void Chest(Canvas c)
    {
        c.Solid(Box(0, 16, 26, 12, 3), Wood, 4).Fill(Box(0, 17, 24, .8f), Brown, .35f);
        foreach (int s in (ReadOnlySpan<int>)[-1, 1]) c.Solid(Box(s * 17, 16, 3.2f, 12.6f, 1), Gold, 2, 1.2f);
        c.Solid(Box(0, 6, 27, 2.8f, 1.4f), Gold, 2, 1.6f).Solid(Box(0, 12, 5.6f, 6.4f, 2.4f), Gold, 3, 1.6f).Fill(Union(Circle(0, 11, 1.8f), Box(0, 14, .9f, 2.6f)), Brown);
    }

    private static void Vault(Canvas c)
    {
        Shape arch = Union(Circle(0, -3, 27), Box(0, 14, 27, 15, 1)), room = arch.Grow(-5);
        c.Solid(arch, stone, 4).Gradient(room, Colour.Hex("2E2446"), Colour.Hex("8A5A3C"), -24, 28).Glow(Circle(0, -12, 2), Gold, 20, .55f);
        for (int i = 0; i < 9; i++) c.Fill(Box(0, -27.5f, .5f, 2.6f).Turn(i * 22 - 88, 0, -3), Palette.Ink, .4f);
        c.Solid(Line(0, -26, 0, -16, .6f), iron, 1, .8f).Solid(Box(0, -13, 3, 3.6f, 1), Colour.Hex("FFE9A8"), 2, 1.2f);
    }

    private static void Crate(Canvas c)
    {
        c.Solid(Box(0, 15, 24, 12, 1.5f), Wood, 3);
        foreach (float y in (ReadOnlySpan<float>)[7, 15, 23]) c.Solid(Box(0, y, 24, 3.6f, .8f), Colour.Lighter(Wood, .12f), 2, .8f);
        foreach (int s in (ReadOnlySpan<int>)[-1, 1]) c.Solid(Box(s * 20, 15, 3.4f, 12.4f, 1), Wood * .85f, 2, 1.2f).Fill(Union(Circle(s * 20, 7, 1), Circle(s * 20, 23, 1)), Steel);
    }

    private static void Steam(Canvas c, float x, float y)
    {
        foreach (int s in (ReadOnlySpan<int>)[-1, 0, 1])
            c.Fill(Union(Arc(x + s * 7, y, 3.4f, 1.1f, 90, 270), Arc(x + s * 8, y - 6.8f, 3.4f, 1.1f, -90, 90)), White, .55f);
    }

    private static void Cup(Canvas c)
    {
        Steam(c, 0, -14);
        c.Solid(Ellipse(0, 25, 27, 5), Cream, 3).Solid(Ellipse(22, 8, 8, 8).Edge(2.2f), Cream, 3)
            .Solid(Ellipse(0, -1, 22, 27).And(Below(-1)), Cream, 6).Solid(Ellipse(0, -1, 22, 5.6f), Cream, 2).Fill(Ellipse(0, -.4f, 18.6f, 3.6f), Colour.Hex("C9702E")).Fill(Ellipse(-6, -1.2f, 7, 1), White, .5f);
    }

    private static void Pot(Canvas c)
    {
        Steam(c, -19, -20);
        c.Solid(Arc(20, 6, 9, 2.4f, -100, 100), Teal, 2).Solid(Polygon(2, -14, 12, -27, -6, -22, -8, -10, 2), Teal, 4).Solid(Union(Circle(0, 8, 20), Box(0, 24, 12, 4, 2)), Teal, 8)
            .Solid(Ellipse(0, -9, 12, 5), Colour.Lighter(Teal, .2f), 3, 1.8f).Solid(Circle(0, -16, 3.6f), Gold, 3, 1.6f).Fill(Circle(0, 9, 13), Cream, .95f);
    }
}
