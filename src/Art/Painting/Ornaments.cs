using System.Numerics;

namespace Art.Painting;

/// <summary>What tells the sheets of one part of the game from the others beside their colour: a sign, woven into the cloth and set into
/// the gold of the title's ribbon.</summary>
internal static class Ornaments
{
    /// <param name="colour">One of those of <see cref="EventPanels"/>; the usual one without a name.</param>
    /// <param name="size">From its middle to its tips.</param>
    public static Shape Sign(string colour, float x, float y, float size) => Of(colour, size).Move(x, y);

    private static Shape Of(string colour, float s) => colour switch
    {
        "night" => Shapes.Polygon(s * .08f, -.9f * s, -.5f * s, -.45f * s, -.05f * s, 0, -.85f * s, .45f * s, -.05f * s, .9f * s, -.5f * s, .7f * s, .7f * s, -.7f * s, .7f * s),
        "moss" => Shapes.Polygon(s * .1f, -.75f * s, -.8f * s, .75f * s, -.8f * s, .75f * s, .15f * s, 0, .95f * s, -.75f * s, .15f * s),
        "sun" => Shapes.Union(Shapes.Box(0, -.5f * s, .8f * s, .32f * s, .1f * s), Shapes.Box(0, .25f * s, .17f * s, .75f * s, .08f * s)).Turn(35),
        "wine" => Shapes.Polygon(s * .06f, -.5f * s, -.7f * s, .5f * s, -.7f * s, .95f * s, -.2f * s, 0, .85f * s, -.95f * s, -.2f * s),
        "leaf" => Shapes.Circle(-.55f * s, 0, s).And(Shapes.Circle(.55f * s, 0, s)).Turn(30),
        "rose" => Shapes.Union([.. Enumerable.Range(0, 5).Select(i => Shapes.Circle(.52f * s * MathF.Sin(i * MathF.Tau / 5), -.52f * s * MathF.Cos(i * MathF.Tau / 5), .42f * s))]),
        "sea" => Shapes.Union(Shapes.Star(0, 0, 4, s, .3f * s), Shapes.Star(0, 0, 4, .6f * s, .25f * s, 0, 45)),
        "ember" => Shapes.Union(Shapes.Circle(0, .3f * s, .6f * s), Shapes.Polygon(.05f * s, 0, -s, .55f * s, .1f * s, -.55f * s, .1f * s)),
        "sky" => Shapes.Star(0, 0, 5, s, .5f * s, .05f * s),
        _ => Shapes.Star(0, 0, 4, s, .38f * s, .05f * s),
    };

    /// <summary>The cloth of a sheet: signs and dots in white, to be laid over it side by side, hardly to be seen.</summary>
    public static NineSlice Weave(string colour, float scale)
    {
        const float Tile = 144;
        const int Lines = 4;
        Canvas canvas = Panels.Scaled((int)Tile, scale);
        for (int row = 0; row < Lines; row++)
            for (int column = 0; column < Lines; column++)
            {
                float x = (column - 1.5f) * Tile / Lines, y = (row - 1.5f) * Tile / Lines;
                canvas.Fill((row + column) % 2 == 0 ? Sign(colour, x, y, 9) : Shapes.Circle(x, y, 1.5f), Vector3.One);
            }
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>The ribbon that a title lies on: golden seams, notched ends that hang behind it, and a golden boss with a sign where they
    /// are folded.</summary>
    public static NineSlice Sash(string colour, Vector3 top, Vector3 bottom, Vector3 tails, float scale)
    {
        const float HalfHeight = 28, HalfWidth = 58, Boss = 15;
        var canvas = new Canvas((int)(196 * scale), (int)(92 * scale), scale);
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            Shape end = Shapes.Polygon(1, s * 44, -17, s * 86, -17, s * 74, 8, s * 86, 34, s * 44, 34), fold = Shapes.Polygon(.5f, s * 44, 28, s * (HalfWidth - 2), 28, s * 44, 34);
            canvas.Glow(end.Move(0, 4), Panel.ShadowColour, 6, .4f).Fill(end.Grow(2.2f), Palette.Ink).Gradient(end, tails * .95f, tails * .6f, -17, 34);
            canvas.Fill(end.Grow(-3.4f).Edge(.6f), Palette.Gold, .7f).Fill(fold, tails * .3f);
        }
        Shape body = Shapes.Box(0, 0, HalfWidth, HalfHeight, 5);
        canvas.Glow(body.Move(0, 4), Panel.ShadowColour, 8, .5f).Fill(body.Grow(2.2f), Palette.Ink).Gradient(body, top, bottom, -HalfHeight, HalfHeight).InnerGlow(body, Vector3.One, 2, .45f);
        canvas.Fill(Shapes.Box(0, -HalfHeight * .5f, HalfWidth, HalfHeight * .5f).And(body), Vector3.One, .07f);
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
            canvas.Fill(Shapes.Box(0, s * (HalfHeight - 5.5f), HalfWidth - 3, 1.9f, .5f), Palette.Ink, .5f).Fill(Shapes.Box(0, s * (HalfHeight - 5.5f), HalfWidth - 3, 1.2f, .5f), Palette.Gold);
        foreach (int s in (ReadOnlySpan<int>)[-1, 1])
        {
            Shape disc = Shapes.Circle(s * HalfWidth, 0, Boss);
            canvas.Glow(disc.Move(0, 3), Panel.ShadowColour, 4, .5f).Fill(disc.Grow(2), Palette.Ink).Gradient(disc, Panel.BrightBrass, Panel.DeepBrass, -Boss, Boss);
            canvas.Fill(disc.Grow(-3), Palette.Ink, .8f).Gradient(disc.Grow(-4), bottom * .62f, top * .8f, -Boss, Boss);
            canvas.Gradient(Sign(colour, s * HalfWidth, 0, 8), Panel.BrightBrass, Palette.Gold, -8, 8);
        }
        return new(canvas.ToImage(), (int)(56 * scale), (int)(44 * scale), (int)(56 * scale), (int)(44 * scale), (int)(10 * scale));
    }

    /// <summary>The cloth that the title of a whole screen stands on, notched at its right end.</summary>
    public static NineSlice Pennant(Vector3 top, Vector3 bottom, float scale)
    {
        const float HalfWidth = 56, HalfHeight = 25;
        const int Margin = 8;
        var canvas = new Canvas((int)(2 * (HalfWidth + Margin) * scale), (int)(2 * (HalfHeight + Margin) * scale), scale);
        Shape body = Shapes.Polygon(2, -HalfWidth, -HalfHeight, HalfWidth, -HalfHeight, HalfWidth - 13, 0, HalfWidth, HalfHeight, -HalfWidth, HalfHeight);
        canvas.Glow(body.Move(0, 3), Panel.ShadowColour, 6, .5f).Fill(body.Grow(2.2f), Palette.Ink).Gradient(body, top, bottom, -HalfHeight, HalfHeight).InnerGlow(body, Vector3.One, 2, .45f);
        canvas.Fill(Shapes.Box(0, -HalfHeight * .5f, HalfWidth, HalfHeight * .5f).And(body), Vector3.One, .07f);
        canvas.Fill(body.Grow(-4.5f).Edge(1.8f), Palette.Ink, .45f).Gradient(body.Grow(-4.5f).Edge(1.1f), Panel.BrightBrass, Palette.Gold, -HalfHeight, HalfHeight);
        int high = (int)((HalfHeight + Margin) * scale), left = (int)((12 + Margin) * scale), right = (int)((26 + Margin) * scale);
        return new(canvas.ToImage(), left, high, right, high, (int)(Margin * scale));
    }
}
