using System.Numerics;

namespace Art.Painting;

/// <summary>What goods are presented with that are worth more than others: velvet over a table, curtains at its sides, a gilded frame. The
/// cloth is white and takes the colour it is drawn with; its gold is a picture of its own that lies over it.</summary>
internal static class OfferPanels
{
    /// <summary>The size of the table below the velvet; see <see cref="Tables"/>.</summary>
    private const int Width = 512, Height = 128;
    private const float Edge = 14, Away = .24f;

    private const float Swag = 128, Shortest = 15, Deepest = 21, Braid = 5;

    /// <summary>Half a side of the square that the curtains fill.</summary>
    private const float Half = 128;

    public static readonly (string Name, Func<float, NineSlice> Paint)[] All =
    [
        ("velvet", static scale => Spread(scale, Cloth)),
        ("velvet-gold", static scale => Spread(scale, Fringe)),
        ("curtains", static scale => Hung(scale, Curtain)),
        ("curtains-gold", static scale => Hung(scale, CurtainGold)),
        ("gilt", Gilt),
        ("shelf", Shelf),
    ];

    private static NineSlice Spread(float scale, Func<Vector2, float, Vector4> colour)
    {
        var canvas = new Canvas((int)(Width * scale), (int)(Height * scale), scale);
        canvas.Each(p => colour(p, scale));
        return new(canvas.ToImage(), 1, 0);
    }

    private static NineSlice Hung(float scale, Func<Vector2, float, Vector4> colour)
    {
        Canvas canvas = Panels.Scaled((int)(2 * Half), scale);
        canvas.Each(p => colour(p, scale));
        return new(canvas.ToImage(), 1, 0);
    }

    private static float Within(float inside, float scale) => Curve.Saturate(.5f + inside * scale);

    /// <summary>How far the cloth hangs down, in swags side by side.</summary>
    private static float Length(float x)
    {
        float along = x / Swag + .5f, half = 2 * (along - MathF.Floor(along)) - 1;
        return Shortest + Deepest * MathF.Sqrt(MathF.Max(0, 1 - half * half));
    }

    private static Vector4 Cloth(Vector2 p, float scale)
    {
        if (p.Y < Edge)
        {
            // The velvet lies in soft waves, and shines where they rise.
            float near = (p.Y + Height / 2) / (Edge + Height / 2), x = p.X / (1 - Away * (1 - near));
            float wave = Noise.Value(x * .021f + 3, near * 3.1f, 17) + .5f * Noise.Value(x * .05f, near * 6, 23) - .75f;
            float light = float.Lerp(.42f, .80f, near) + .42f * wave + .24f * Curve.Smooth(.93f, 1, near);
            return Canvas.Over(new(Curve.Saturate(light)), 1);
        }
        float down = p.Y - Edge, length = Length(p.X), share = down / length;
        float fold = MathF.Cos(share * 17 + MathF.Sin(p.X * .05f)), gather = MathF.Abs(p.X / Swag + .5f - MathF.Round(p.X / Swag + .5f));
        float shade = float.Lerp(.86f, .46f, share) * (.86f + .16f * fold) * float.Lerp(.62f, 1, Curve.Smooth(0, .12f, gather));
        Vector4 hanging = Canvas.Over(new(shade), Within(length - down, scale));
        float fallen = .5f * Curve.Smooth(9, 0, down - length);
        return hanging + Canvas.Over(Vector3.Zero, fallen) * (1 - hanging.W);
    }

    private static Vector4 Fringe(Vector2 p, float scale)
    {
        float down = p.Y - Edge, over = Length(p.X) - down;
        if (down is > -9 and < -5) return Canvas.Over(Gold(.5f + .4f * MathF.Cos(p.X * .5f)), Within(2 - MathF.Abs(down + 7), scale));
        if (down < 0 || over < -5) return default;
        if (over > 0) return Canvas.Over(Gold(.62f + .3f * MathF.Cos(p.X * .9f)), Within(Braid - over, scale));
        return Canvas.Over(Gold(.30f + .2f * over / -5), .9f * Curve.Smooth(-.5f, .3f, MathF.Cos(p.X * 1.25f)) * Within(5 + over, scale));
    }

    private static Vector3 Gold(float light) => Vector3.Lerp(Panel.DeepBrass, Panel.BrightBrass, Curve.Saturate(light));

    /// <summary>How far the curtains reach in from the sides: gathered by a cord, they fall open below it.</summary>
    private static float Reach(float y)
    {
        const float Cord = 34, Top = 62, Waist = 21, Foot = 40;
        return y < Cord
            ? float.Lerp(Top, Waist, Curve.Smooth(-Half, Cord, y))
            : float.Lerp(Waist, Foot, Curve.Smooth(Cord, Half, y));
    }

    private static float Valance(float x)
    {
        const float Each = 2 * Half / 4;
        float along = x / Each, half = 2 * (along - MathF.Floor(along)) - 1;
        return 16 + 17 * MathF.Sqrt(MathF.Max(0, 1 - half * half));
    }

    private static Vector4 Curtain(Vector2 p, float scale)
    {
        float aside = Half - MathF.Abs(p.X), reach = Reach(p.Y), top = p.Y + Half, hem = Valance(p.X), share = aside / reach;
        if (top < hem + 6)
        {
            float fold = MathF.Cos(top / hem * 15), light = float.Lerp(.92f, .55f, top / hem) * (.86f + .16f * fold);
            Vector4 swag = Canvas.Over(new(light), Within(hem - top, scale));
            if (swag.W >= 1) return swag;
            return swag + Side(.62f) * (1 - swag.W);
        }
        return Side(1);

        Vector4 Side(float light)
        {
            float pleat = .5f + .5f * MathF.Cos(share * 19), open = Within(reach - aside, scale);
            Vector4 cloth = Canvas.Over(new(light * (.36f + .46f * pleat + .12f * share)), open);
            return cloth + Canvas.Over(Vector3.Zero, .45f * Curve.Smooth(12, 0, aside - reach)) * (1 - cloth.W);
        }
    }

    private static Vector4 CurtainGold(Vector2 p, float scale)
    {
        float aside = Half - MathF.Abs(p.X), reach = Reach(p.Y), top = p.Y + Half, over = Valance(p.X) - top;
        if (over is > 0 and < 4.5f) return Canvas.Over(Gold(.62f + .3f * MathF.Cos(p.X * .9f)), 1);
        if (over is > -4.5f and <= 0) return Canvas.Over(Gold(.32f), .9f * Curve.Smooth(-.5f, .3f, MathF.Cos(p.X * 1.25f)));
        if (over > 0 || aside > reach + 1) return default;
        if (MathF.Abs(p.Y - 34) < 4.5f) return Canvas.Over(Gold(.5f + .45f * MathF.Cos(aside * .8f + p.Y)), 1);
        return Canvas.Over(Gold(.6f), Within(2.6f - MathF.Abs(reach - aside - 2.6f), scale));
    }

    /// <summary>A board whose top and front are seen, with its shadow on the wall; it goes on to both sides.</summary>
    private static NineSlice Shelf(float scale)
    {
        const float High = 56, Front = -14, Foot = 20;
        var canvas = new Canvas((int)(32 * scale), (int)(High * scale), scale);
        Vector3 lit = Colour.Hex("E8B27A"), top = Colour.Hex("B9774C"), front = Colour.Hex("9A5F41"), deep = Colour.Hex("6B3D33");
        canvas.Each(p => p.Y switch
        {
            < Front => Canvas.Over(Vector3.Lerp(top, lit, Curve.Smooth(-High / 2, Front, p.Y)), 1),
            < Front + 2.5f => Canvas.Over(Colour.Hex("F7D09A"), 1),
            < Foot => Canvas.Over(Vector3.Lerp(front, deep, Curve.Smooth(Front, Foot, p.Y)) * (.94f + .12f * Noise.Value(3, p.Y * .9f, 31)), 1),
            < Foot + 2 => Canvas.Over(Colour.Hex("3E2129"), 1),
            // Boards overlap where they join, so nothing soft may lie there.
            _ => default,
        });
        return new(canvas.ToImage(), 1, 0);
    }

    /// <summary>Around a picture that lies under it, a little smaller: broad and golden, with a jewel in each corner.</summary>
    private static NineSlice Gilt(float scale)
    {
        const float Size = 34, Round = 11, Broad = 7, Jewel = 6.5f;
        const int Margin = 6;
        Canvas canvas = Panels.Scaled(2 * ((int)Size + Margin), scale);
        Shape body = Shapes.Box(0, 0, Size, Size, Round), ring = body.Without(body.Grow(-Broad));
        canvas.Glow(body.Edge(1), Palette.Gold, 6, .4f).Fill(body.Grow(1.6f).Without(body.Grow(-Broad - 1.8f)), Palette.Ink);
        canvas.Gradient(ring, Panel.BrightBrass, Panel.DeepBrass, -Size, Size).Fill(body.Grow(-Broad * .5f).Edge(.9f), Palette.Ink, .35f);
        canvas.Fill(body.Grow(-1).Edge(.8f), Vector3.One, .55f);
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int y in (ReadOnlySpan<int>)[-1, 1])
            {
                Shape boss = Shapes.Circle(x * (Size - 6), y * (Size - 6), Jewel);
                canvas.Fill(boss.Grow(1.6f), Palette.Ink).Gradient(boss, Panel.BrightBrass, Panel.DeepBrass, y * Size - 10, y * Size + 10);
                canvas.Solid(boss.Grow(-2.4f), Colour.Hex("FF6F9C"), 2, .8f);
            }
        return new(canvas.ToImage(), (int)((Margin + 19) * scale), (int)(Margin * scale));
    }
}
