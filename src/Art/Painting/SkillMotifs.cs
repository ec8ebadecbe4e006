/*
 * Paints emblem pictures in two ways. Splash fills flat shapes on a Canvas, where y runs down; the
 * others hand Sculpture.Paint a callback that builds solids, where y runs up and a smaller z lies
 * nearer the viewer. In a callback, Paint colours the solids that come after it, and Push and Pop
 * nest placements, so the order within a chain matters and every Push needs its Pop.
 */
using System.Numerics;
using Art.Meshes;

namespace Art.Painting;

/// <summary>What great skills are named after, solid and in their own colours.</summary>
internal static class SkillMotifs
{
    private static readonly Vector3 ink = new(.17f, .1f, .24f), bronze = new(.36f, .19f, .12f), gold = Colour.Hex("FFCB52"), cream = Colour.Hex("FFF3D8");
    private static readonly Vector3 violet = Colour.Hex("8E48B8"), red = Colour.Hex("E8505A"), steel = Colour.Hex("DCE4F4"), wood = Colour.Hex("B8743E");

    /// <summary>An open book that looks down at whom it will meet.</summary>
    public static Canvas Tome() => Sculpture.Paint(300, 220, ink, static s =>
    {
        s.Push(default, 28, 0, -8);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The turn comes before the shift by half a page, so each half swings about the spine
            // and not about its own middle. side mirrors both.
            s.Push(default, 0, side * 24, 0).Push(new Vector3(side * .5f, 0, 0));
            s.Paint(violet, violet * .6f, .3f).Box(new(0, 0, .1f), new(.54f, .64f, .04f), .03f);
            s.Paint(cream, cream * .86f).Box(new(0, 0, 0), new(.48f, .57f, .09f), .05f);
            s.Paint(new(.55f, .4f, .5f));
            // The right page gets five lines, from height .36 down to -.36. The left keeps the
            // first and the last, which leaves room between them for the star of radius .25.
            for (int i = 0; i < 5; i++)
                if (side > 0 || i is 0 or 4) s.Box(new(0, .36f - i * .18f, -.09f), new(i % 2 == 0 ? .34f : .28f, .022f, .012f), .004f);
            if (side < 0) Gold(s).Push(new Vector3(0, 0, -.1f)).Plate(Outline.Star(5, .25f, .115f), .03f, .02f, .03f).Pop();
            s.Pop().Pop();
        }
        s.Pop();
    });

    /// <summary>An order's shield.</summary>
    public static Canvas Crest() => Sculpture.Paint(220, 250, bronze, static s =>
    {
        // The corners run down the right half from top to tip. The first and last have x 0, so
        // they lie on the mirror's axis.
        Vector2[] plate = Outline.Mirrored(new(0, .74f), new(.3f, .64f), new(.62f, .64f), new(.6f, .04f), new(.4f, -.42f), new(0, -.76f));
        s.Push(default, 14, 26, -8);
        Gold(s).Plate(plate, .12f, .07f, .1f);
        // The same outline at .8 leaves a golden border all round. It must come forward to -.1 to
        // lie on the gold, and the spark further still, to -.24.
        s.Push(new Vector3(0, 0, -.1f)).Paint(red, red * new Vector3(.62f, .45f, .6f), .5f).Plate(Outline.Scaled(plate, .8f), .09f, .06f, .12f).Pop();
        s.Push(new Vector3(0, .06f, -.24f)).Paint(Vector3.One, gold, .8f, .2f).Plate(Outline.Spark(.46f), .08f, .05f, .1f).Pop().Pop();
    });

    public static Canvas Bell() => Sculpture.Paint(220, 240, bronze, static s =>
    {
        s.Push(default, -16, 0, 12);
        // The ball spans -.71 to -.41, so it shows beneath the rim at -.5.
        s.Paint(wood, wood * .6f, .5f).Ball(new(0, -.56f, 0), .15f);
        // Each pair is a radius and a height. The last returns to radius 0 and so closes the bell
        // from below.
        Gold(s).Lathe(28, 14, new(0, .6f), new(.2f, .56f), new(.34f, .38f), new(.38f, .06f), new(.46f, -.26f), new(.62f, -.44f), new(.56f, -.5f), new(0, -.4f));
        // Still golden, as no Paint came between. The ring's lowest point, .68 - .145 = .535,
        // sinks into the bell's top at .6.
        s.Surface(20, 8, true, static (u, v) => Around(u, v, .1f, .045f) + new Vector3(0, .68f, 0));
        s.Paint(gold * .8f, gold * .6f, .8f).Lathe(28, 4, new(.455f, -.2f), new(.49f, -.23f), new(.49f, -.27f), new(.46f, -.3f)).Pop();
    });

    /// <summary>An inkwell that is being poured out to the left.</summary>
    public static Canvas Inkwell() => Sculpture.Paint(220, 220, ink, static s =>
    {
        // The well is built upright and tipped as a whole; 118 degrees bring its neck past level.
        s.Push(default, -14, 0, 118);
        s.Paint(violet * .95f, violet * .5f, .55f).Lathe(24, 12, new(0, -.5f), new(.42f, -.48f), new(.52f, -.3f), new(.5f, .08f), new(.24f, .24f), new(.2f, .4f), new(0, .4f));
        Gold(s).Lathe(24, 6, new(.16f, .36f), new(.3f, .38f), new(.3f, .5f), new(.17f, .51f));
        s.Paint(ink).Lathe(20, 3, new(.2f, .47f), new(.1f, .49f), new(0, .49f)).Pop();
    });

    /// <summary>A bee that dives with its sting ahead.</summary>
    public static Canvas Bee() => Sculpture.Paint(220, 220, bronze, static s =>
    {
        s.Push(default, 0, 24, -24);
        s.Paint(steel, ink, .8f).Lathe(10, 3, new(0, -.92f), new(.09f, -.5f), new(0, -.5f));
        Vector2[] body = [new(0, -.66f), new(.2f, -.56f), new(.35f, -.34f), new(.4f, -.08f), new(.34f, .16f), new(0, .3f)];
        // Six pairs give five bands, dark at both ends. Neighbours share a pair, so no gap opens,
        // and the middle of each is widened by 4 percent to bulge: the second band passes (.2 +
        // .35) / 2 * 1.04 = .286.
        for (int i = 0; i + 1 < body.Length; i++) s.Paint(i % 2 == 0 ? ink * 1.3f : gold, i % 2 == 0 ? ink : gold * .85f, .4f).Lathe(24, 4, body[i], (body[i] + body[i + 1]) / 2 * new Vector2(1.04f, 1), body[i + 1]);
        s.Paint(gold, gold * .85f, .3f).Ball(new(0, .34f, -.04f), .29f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            s.Paint(ink).Ball(new(side * .12f, .36f, -.3f), new Vector3(.05f, .08f, .04f), 10, 8);
            s.Tube(6, 6, [new(side * .08f, .56f, 0), new(side * .14f, .74f, -.04f), new(side * .24f, .8f, -.08f)], [.025f, .02f, .04f]);
            // side mirrors the place and the turns alike, and z .2 sets the wings behind the body.
            s.Push(new Vector3(side * .5f, .1f, .2f), 0, side * 16, side * -62).Paint(Vector3.One, new(.7f, .86f, 1), .5f, .3f).Ball(default, new Vector3(.19f, .42f, .04f)).Pop();
        }
        s.Pop();
    });

    public static Canvas Splash()
    {
        Shape[] arms = [.. Enumerable.Range(0, 13).Select(static i =>
        {
            // Every arm has a thirteenth of the turn, and the hash shifts it within that. A hash
            // of .5 gives a reach of 36 + 11 = 47. The second arguments differ so that shift,
            // reach and drop size are drawn apart.
            var (y, x) = MathF.SinCos((i + .6f * Noise.Hash(i, 81)) * MathF.Tau / 13);
            float reach = 36 + 22 * Noise.Hash(i, 82);
            return Shapes.Union(Shapes.Line(0, 0, x * reach, y * reach, 11, 2.5f), Shapes.Circle(x * reach, y * reach, 3 + 4 * Noise.Hash(i, 83)));
        })];
        Shape blot = Shapes.Union([Shapes.Circle(0, 0, 32), .. arms]);
        return new Canvas(280, 280, 2).Fill(blot, new(.2f, .08f, .34f)).InnerGlow(blot, new(.66f, .4f, 1), 4, .6f).Fill(Shapes.Ellipse(-10, -13, 11, 5, -25), Vector3.One, .5f);
    }

    private static GeometryBuilder Gold(GeometryBuilder shape) => shape.Paint(Colour.Lighter(gold, .2f), gold * new Vector3(.9f, .68f, .5f), .9f);

    /// <summary>A ring that stands upright.</summary>
    private static Vector3 Around(float u, float v, float radius, float thickness)
    {
        // u runs round the ring and v round its tube. At u 0, v 0 gives x = radius + thickness and
        // v .5 gives radius - thickness; z comes from the tube alone.
        var ((sin, cos), (up, aside)) = (MathF.SinCos(u * MathF.Tau), MathF.SinCos(v * MathF.Tau));
        return new(cos * (radius + thickness * aside), sin * (radius + thickness * aside), thickness * up);
    }
}
