/*
 * Sculpts display pieces such as weapons, jewels and small goods out of code, and turns them into
 * meshes. Build splits a name into kind and colour, finds the kind's sculpting method in a table,
 * and runs it on a new Treasure that holds the builder, the tint and a sign derived from the
 * colour. The methods of Treasure add shapes to that one builder, whose paint and pushed frames
 * persist between calls: a shape takes the paint set last, and a Push needs its Pop. Helpers such
 * as Grip, Feather and Emblem leave their own paint behind, so callers set theirs again
 * afterwards. A last pass either shades the goods or recolours them as a golden silhouette.
 */
using System.Collections.Frozen;
using System.Numerics;
using Art.Meshes;
using Art.Painting;
using Art.Units.Heroes;

namespace Art.Scenery;

/// <summary>Weapons and jewels to be shown on a plinth, by the name of their icon: "sword_gold". Its colour decides the sign they bear.</summary>
public static class Treasures
{
    /// <summary>
    /// A kind exists once it has an entry here, which also puts it into Names. The lambdas take the
    /// piece as an argument and capture nothing, so one table serves all builds.
    /// </summary>
    private static readonly FrozenDictionary<string, Action<Treasure>> kinds = new Dictionary<string, Action<Treasure>>
    {
        ["sword"] = static t => t.Sword(),
        ["spear"] = static t => t.Spear(),
        ["staff"] = static t => t.Staff(),
        ["wand"] = static t => t.Sceptre(),
        ["bow"] = static t => t.Bow(),
        ["necklace"] = static t => t.Necklace(),
        ["ring"] = static t => t.Ring(),
        ["crystal"] = static t => t.Crystal(),
        ["shield"] = static t => t.Shield(),
        ["fire"] = static t => t.Fire(),
        ["orb"] = static t => t.Orb(),
        ["jar"] = static t => t.Jar(),
        ["feather"] = static t => t.Quill(),
        ["candle"] = static t => t.Candle(),
        [Stand] = static t => t.Stand(),
        [Dish] = static t => t.Dish(),
        [Brim] = static t => t.Brim(),
        ["hammer"] = static t => t.Hammer(),
    }.ToFrozenDictionary();

    /// <summary>What goods stand on.</summary>
    public const string Stand = "stand";

    /// <summary>What loose goods lie in, and its front rim alone, to be drawn over their feet.</summary>
    public const string Dish = "dish", Brim = "brim";

    /// <summary>
    /// Kinds without a colour. Build needs both, so "sword" from this list has to become something
    /// like "sword_gold" first.
    /// </summary>
    public static IReadOnlyCollection<string> Names => kinds.Keys;

    /// <summary>
    /// Adds to the caller's builder and returns nothing. The profile runs from the outer foot at
    /// radius .42 up to the middle of the top at height .10, and the two gold rings are centred on
    /// or just under that top, so they stand half out of the cloth.
    /// </summary>
    public static void Plinth(GeometryBuilder shape)
    {
        Vector3 cloth = Colour.Hex("6A58B4"), gold = Colour.Hex("FFCB52");
        shape.Paint(cloth * .8f, cloth * .45f, .2f)
            .Lathe(new LatheShape(1, 1, Straight: true), 32, 4, new(.42f, 0), new(.38f, .04f), new(.37f, .10f), new(0, .10f));
        shape.Paint(gold, gold * .7f, .8f);
        foreach ((float radius, float height) in (ReadOnlySpan<(float, float)>)[(.37f, .10f), (.26f, .098f)])
            shape.Push(new Vector3(0, height, 0)).Surface(36, 6, true, (u, v) => Hair.Ring(u, v, radius, .013f)).Pop();
    }

    /// <summary>About as high as a child, and hovers above the origin; nothing for any other name.</summary>
    /// <param name="isShape">Only its shape, in gold: what it will be is not yet known.</param>
    public static MeshData? Build(string name, bool isShape = false)
    {
        // Exactly two parts are accepted: "sword" and "sword_dark_gold" both give null, as does an
        // unknown kind. Matching is case-sensitive. A null name throws.
        if (name.Split('_') is not [var kind, var colour] || !kinds.TryGetValue(kind, out var sculpt)) return null;
        // A colour without a tint also ends in null, before anything is sculpted.
        if (Icons.TintIn([colour]) is not { } tint) return null;
        var shape = new GeometryBuilder();
        // The sign changes the geometry, not just the paint: a gold sword gets a flame for a
        // blade, a violet one a feather. Colours not listed give the plain form.
        sculpt(new(shape, tint, colour switch
        {
            "gold" => Sign.Sun,
            "sky" or "blue" or "teal" => Sign.Star,
            "violet" => Sign.Quill,
            _ => Sign.None,
        }));
        // The silhouette overwrites the paint of each vertex in place through the ref variable, by
        // height alone: full orange up to .1, half way to pale gold at .65, pale from 1.2. The
        // sign still shows in the outline, since the geometry is untouched.
        if (!isShape) GoodsShading.Apply(shape, mirrors: .8f);
        else
            foreach (ref var v in shape.Since(0))
                (v.Colour, v.Glow) = (Colour.Pack(Vector3.Lerp(Colour.Hex("FFB42E"), Colour.Hex("FFF2B0"), Curve.Smooth(.1f, 1.2f, v.Position.Y))), 90);
        return shape.ToMesh();
    }
}

/// <summary>What the makers of great pieces put on them.</summary>
internal enum Sign { None, Sun, Star, Quill }

/// <summary>One piece under construction, seen from the side of negative z.</summary>
internal sealed class Treasure(GeometryBuilder shape, Vector3 tint, Sign sign)
{
    /// <summary>
    /// Fixed colours that do not follow the tint; Metal and Light are what carry the colour of the
    /// piece.
    /// </summary>
    private static readonly Vector3 gold = Colour.Hex("FFCB52"), leather = Colour.Hex("7A4630"), steel = Colour.Hex("DCE4F4");
    private static readonly Vector3 ruby = Colour.Hex("F2485C"), cream = Colour.Hex("FFF3D8");

    /// <summary>A golden piece has stones of another colour, or nobody would see them.</summary>
    private readonly Vector3 stone = sign == Sign.Sun ? ruby : tint;

    /// <summary>The colour of grips and poles.</summary>
    private readonly Vector3 wood = sign == Sign.Star ? Colour.Hex("4B3B8F") : leather;

    /// <summary>
    /// Works from the pommel upwards. The cross guard and the emblem come last and cover the joint
    /// between the grip, which ends at .30, and the blade, which starts near .36.
    /// </summary>
    public void Sword()
    {
        Grip(.06f, .30f, .026f);
        Gold().Ball(new(0, .05f, 0), .05f);
        // Sets the paint for whichever blade follows; the flame, the star blade and the plain one
        // draw with it directly.
        Metal();
        if (sign == Sign.Sun) // a tongue of flame
        {
            Vector2[] flame =
            [
                new(.02f, 1.2f), new(.08f, .97f), new(.155f, .84f), new(.08f, .70f), new(.14f, .57f), new(.095f, .40f),
                new(-.095f, .40f), new(-.14f, .54f), new(-.08f, .67f), new(-.14f, .81f), new(-.08f, .94f),
            ];
            shape.Plate(flame, .016f, .045f, .034f);
            // The number after the outline is larger here, .036 against .016, so this narrow core
            // stands out of the flame instead of vanishing inside it. The same holds for other
            // stacked plates.
            Light().Plate([new(.01f, 1.04f), new(.03f, .74f), new(0, .42f), new(-.03f, .74f)], .036f, .012f, .022f);
        }
        else if (sign == Sign.Quill)
        {
            Feather(new(0, .36f, 0), .86f, .15f);
        }
        else if (sign == Sign.Star) // broad towards the tip, with light in its middle
        {
            shape.Plate([new(0, 1.22f), new(.17f, .95f), new(.08f, .71f), new(.11f, .38f), new(-.11f, .38f), new(-.08f, .71f), new(-.17f, .95f)], .016f, .05f, .034f);
            shape.Paint(tint * .95f, tint * .8f, .3f, .5f)
                .Plate([new(0, .99f), new(.038f, .74f), new(.02f, .42f), new(-.02f, .42f), new(-.038f, .74f)], .060f, .006f);
            foreach (var (height, size) in (ReadOnlySpan<(float, float)>)[(.58f, .030f), (.72f, .042f), (.86f, .026f)])
                Light().Push(new Vector3(0, height, 0)).Plate(Outline.Spark(size), .070f, .006f, .004f).Pop();
        }
        else Blade(.36f, 1.20f, [.085f, .075f, .07f, .085f, .105f, 0], .32f);
        // The branches above end with different paints, so gold has to be set again for the guard.
        Gold();
        // Both arms start at x = 0 and merge there; side mirrors the rest. Under the star they
        // bend up to .50, otherwise they droop to .30.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Tube(9, 9, sign == Sign.Star
                ? [new(0, .35f, 0), new(side * .12f, .37f, 0), new(side * .22f, .50f, 0)]
                : [new(0, .35f, 0), new(side * .12f, .34f, 0), new(side * .21f, .30f, 0)], [.035f, .036f, .030f, .010f]);
        Emblem(new(0, .36f, 0), .10f);
    }

    public void Spear()
    {
        Pole(0, .80f, .030f);
        Metal();
        if (sign == Sign.Quill) // a giant's pen
        {
            Vector2[] nib = [new(-.06f, 0), new(.06f, 0), new(.14f, .17f), new(.06f, .33f), new(0, .48f), new(-.06f, .33f), new(-.14f, .17f)];
            // The nib is drawn from height 0 and pushed up to the end of the pole. Its tip reaches
            // .80 + .48 = 1.28, the same as the plain blade.
            shape.Push(new Vector3(0, .80f, 0)).Plate(nib, .02f, .03f, .022f).Pop();
            // The nib's frame is popped by now, so these heights count from the foot of the spear:
            // 1.04 lies .24 up the nib.
            shape.Paint(leather * .5f).Box(new(0, 1.04f, 0), new(.006f, .11f, .044f), .003f).Ball(new(0, .94f, 0), new Vector3(.02f, .02f, .046f), 10, 7);
        }
        else Blade(.80f, 1.28f, [.05f, .15f, .12f, .07f, 0], .3f);
        Gold();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Tube(8, 8, sign == Sign.Star
                ? [new(side * .02f, .74f, 0), new(side * .15f, .80f, 0), new(side * .17f, .98f, 0)]
                : [new(side * .02f, .78f, 0), new(side * .12f, .75f, 0), new(side * .16f, .66f, 0)], [.028f, .030f, .022f, 0]);
        Emblem(new(0, .77f, 0), .085f);
    }

    /// <summary>
    /// The star form returns early with a moon and no gem. The other forms share prongs and gem;
    /// wings go in before the gem, sun rays after it.
    /// </summary>
    public void Staff()
    {
        Pole(0, .74f, .032f);
        Gold();
        if (sign == Sign.Star) // a moon holds the star
        {
            shape.Tube(9, 22, [new(.06f, 1.24f, 0), new(-.14f, 1.16f, 0), new(-.17f, .96f, 0), new(0, .82f, 0), new(.17f, .92f, 0)],
                [0, .028f, .046f, .042f, .026f, 0]);
            Light().Push(new Vector3(.03f, 1.04f, 0)).Plate(Outline.Star(5, .12f, .058f), .03f, .02f, .03f).Pop();
            return;
        }
        // The prongs bulge to .17 at the height of the gem, whose radius is .105, and close in
        // above it, so they hold it without cutting through.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Tube(9, 12, [new(0, .72f, 0), new(side * .15f, .80f, 0), new(side * .17f, 1.0f, 0), new(side * .06f, 1.12f, 0)],
                [.034f, .038f, .028f, 0]);
        if (sign == Sign.Quill)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                // A negative roll tips a feather towards positive x, so multiplying by side
                // spreads the pair outwards.
                shape.Push(new Vector3(side * .10f, .80f, 0), 0, 0, side * -58);
                Feather(default, .38f, .075f);
                shape.Pop();
            }
        Gem(new(0, 1.0f, 0), .105f, .19f);
        if (sign != Sign.Sun) return;
        // Gem has left the stone paint in force.
        Gold();
        for (int i = 0; i < 7; i++)
        {
            // The first push turns about the middle of the gem and the second moves out along the
            // turned axis, hence two pops below. Seven steps of 34 degrees run from -102 to 102
            // and leave the bottom free for the pole.
            shape.Push(new Vector3(0, 1.0f, 0), 0, 0, (i - 3) * 34).Push(new Vector3(0, .25f, 0));
            shape.Plate([new(-.028f, 0), new(.028f, 0), new(0, .10f)], .014f, .012f).Pop().Pop();
        }
    }

    public void Sceptre()
    {
        Pole(.04f, .70f, .034f);
        Gold().Ball(new(0, .04f, 0), .05f);
        if (sign == Sign.Quill)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                shape.Push(new Vector3(side * .03f, .66f, 0), 0, 0, side * -40);
                Feather(default, .46f, .085f);
                shape.Pop();
            }
        // This frame at the middle of the head stays open for the two plates and is closed below
        // them.
        Metal().Push(new Vector3(0, .94f, 0));
        shape.Plate(sign == Sign.Sun ? Outline.Star(12, .25f, .165f) : sign == Sign.Star ? Outline.Spark(.29f) : Outline.Star(5, .23f, .115f),
            .035f, .03f, .04f);
        if (sign == Sign.Star) shape.Push(default, 0, 0, 45).Plate(Outline.Spark(.19f), .028f, .03f, .03f).Pop();
        shape.Pop();
        if (sign != Sign.Star)
        {
            // Deeper than wide, .10 against .07, so the stone shows on both faces of the plate.
            Stone().Ball(new(0, .94f, 0), new Vector3(.07f, .07f, .10f), 14, 10);
            return;
        }
        // The push is left open on purpose: the tilted ring on the next line belongs to the same
        // frame, and its two pops close both.
        Light().Push(new Vector3(0, .94f, 0)).Plate(Outline.Spark(.15f), .06f, .02f, .03f);
        Gold().Push(default, 18, 0, -28).Surface(36, 8, true, static (u, v) => Hair.Ring(u, v, .29f, .018f)).Pop().Pop();
    }

    public void Bow()
    {
        // The whole bow is drawn around its grip, with y = 0 half way up. The last pop of the
        // method closes this frame.
        shape.Push(new Vector3(-.10f, .62f, 0));
        Metal();
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
        {
            shape.Tube(10, 20, [new(.10f, 0, 0), new(.20f, end * .18f, 0), new(.15f, end * .40f, 0), new(-.06f, end * .56f, 0), new(-.04f, end * .64f, 0)],
                [.030f, .048f, .050f, .032f, 0], 1, .8f, Vector3.UnitZ);
            if (sign == Sign.None) continue;
            // -128 is -52 mirrored top to bottom (180 - 52 = 128), so both ornaments point
            // forwards, one up and one down.
            shape.Push(new Vector3(.20f, end * .30f, 0), 0, 0, end > 0 ? -52 : -128);
            if (sign == Sign.Quill) Feather(default, .26f, .055f);
            else Gold().Plate([new(-.04f, 0), new(.04f, 0), new(0, sign == Sign.Sun ? .15f : .20f)], .02f, .014f, .01f);
            shape.Pop();
            // The ornament has changed the paint, and the second limb needs metal again.
            Metal();
        }
        // The ends at .58 meet the limbs, which pass x = -.06 at .56. Change one and the other
        // must follow.
        shape.Paint(cream).Tube(5, 2, [new(-.05f, -.58f, 0), new(-.05f, .58f, 0)], [.007f, .007f]);
        Grip(-.10f, .10f, .036f, .12f);
        Emblem(new(.12f, 0, 0), .09f);
        // The arrow lies ready.
        shape.Paint(Colour.Hex("C98A50"), leather).Push(new Vector3(.14f, .03f, -.05f), 0, 0, -90).Tube(7, 2, [new(0, -.30f, 0), new(0, .30f, 0)], [.012f, .012f]);
        // Still in the arrow's frame, where the roll of -90 makes y run along the shaft. The head
        // starts at .29, just inside the shaft's end at .30.
        shape.Paint(steel, steel * .7f, .7f).Push(new Vector3(0, .29f, 0)).Plate([new(-.05f, 0), new(0, .12f), new(.05f, 0)], .018f, .014f, .012f).Pop();
        shape.Paint(stone, gloss: .2f).Plate([new(0, -.20f), new(.038f, -.26f), new(.038f, -.34f), new(0, -.29f), new(-.038f, -.34f), new(-.038f, -.26f)], .008f, .006f);
        shape.Pop().Pop();
    }

    public void Necklace()
    {
        Gold();
        // The half step in the angle below keeps the lowest point free: the first and last bead
        // sit to either side of it, above the pendant.
        const int Beads = 26;
        for (int i = 0; i < Beads; i++)
        {
            // An open loop that narrows towards the pendant.
            float angle = (i + .5f) / Beads * MathF.Tau;
            // The half width is .29 * .62 = .18 at the bottom, where the angle is 0, .235 at the
            // sides and the full .29 at the top.
            float width = .29f * (.62f + .38f * (1 - MathF.Cos(angle)) / 2);
            shape.Ball(new(MathF.Sin(angle) * width, .78f - MathF.Cos(angle) * .34f, 0), i % 4 == 1 ? .036f : .025f, 9, 7);
        }
        shape.Push(new Vector3(0, .30f, -.02f));
        if (sign == Sign.Quill)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                shape.Push(new Vector3(side * .06f, -.02f, .01f), 0, 0, side * -62);
                Feather(default, .30f, .065f);
                shape.Pop();
            }
        // Gold is set again because the feathers may have repainted. The plain and the quill form
        // share the round plate.
        Gold().Plate(sign switch
        {
            Sign.Sun => Outline.Star(14, .235f, .17f),
            Sign.Star => Outline.Star(8, .27f, .13f),
            _ => Outline.Circle(18, .16f),
        }, .03f, .02f, .01f);
        Stone().Push(default, 0, 0, 45).Box(default, new(.098f, .098f, .085f), .05f).Pop();
        // A small white glint, set off to the upper left and to the front at z = -.088. Its pop
        // closes the pendant's frame.
        shape.Paint(Vector3.One, Vector3.One, glow: .7f).Ball(new(-.035f, .05f, -.088f), new Vector3(.022f, .016f, .006f), 8, 6).Pop();
    }

    public void Ring()
    {
        // Turned by 90 degrees to stand upright, the band is centred on .42 and its middle line
        // reaches .71, so the setting that starts at .68 below sinks into it.
        Gold().Push(new Vector3(0, .42f, 0), 90, 0, 0).Surface(36, 12, true, static (u, v) => Hair.Ring(u, v, .29f, .052f)).Pop();
        if (sign == Sign.Sun)
            for (int i = 0; i < 9; i++)
            {
                // Nine rays at steps of 27 degrees, from -108 to 108, turned about the gem first
                // and then moved .17 outwards.
                shape.Push(new Vector3(0, .86f, 0), 0, 0, (i - 4) * 27).Push(new Vector3(0, .17f, 0));
                shape.Plate([new(-.032f, 0), new(.032f, 0), new(0, .12f)], .018f, .014f).Pop().Pop();
            }
        else if (sign == Sign.Star)
            shape.Push(new Vector3(0, .86f, .02f)).Plate(Outline.Star(8, .34f, .17f), .02f, .02f).Pop();
        else if (sign == Sign.Quill)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                shape.Push(new Vector3(side * .10f, .76f, 0), 0, 0, side * -48);
                Feather(default, .36f, .075f);
                shape.Pop();
                // The setting after the branches counts on gold being in force, as it is from the
                // band in the other forms.
                Gold();
            }
        shape.Lathe(16, 5, new(0, .68f), new(.10f, .70f), new(.15f, .80f), new(.12f, .81f), new(0, .78f));
        Gem(new(0, .86f, 0), .165f, .15f);
    }

    /// <summary>A tall shard between two shorter ones, in a clear colour.</summary>
    public void Crystal()
    {
        // The lean has the opposite sign of x, so the shards fan out from the middle one. The two
        // smallest stand in front at z = -.24.
        ReadOnlySpan<(float X, float Z, float Lean, float Height, float Radius)> shards =
            [(0, .02f, 0, 1.2f, .25f), (-.30f, -.05f, 7, .76f, .19f), (.31f, -.04f, -7, .90f, .19f), (-.10f, -.24f, 5, .36f, .11f), (.15f, -.24f, -6, .28f, .1f)];
        // Six sides make it a crystal rather than a cone. The turn depends on x, -6 degrees at the
        // left and 30.6 at the right, so the facets do not line up.
        foreach (var (x, z, lean, height, radius) in shards)
            shape.Paint(Colour.Lighter(tint, .22f), tint * new Vector3(.78f, .62f, .72f), .95f, .12f).Push(new Vector3(x, 0, z), 0, 12 + x * 60, lean)
                .Lathe(new LatheShape(1, 1, Straight: true), 6, 4, new(0, 0), new(radius * .8f, 0), new(radius, height * .68f), new(0, height)).Pop();
    }

    /// <summary>With the star of those who guard others.</summary>
    public void Shield()
    {
        Vector2[] rim = Outline.Mirrored(new(0, 1.2f), new(.24f, 1.1f), new(.47f, 1.08f), new(.48f, .74f), new(.40f, .44f), new(.22f, .2f), new(0, .04f));
        var middle = new Vector2(0, .68f);
        Gold().Plate(rim, .07f, .05f, .03f);
        // Shrinks the rim towards the middle: a corner at x = .48 comes to .384 here and to .355
        // on the next layer, which leaves a thin dark line between rim and field.
        shape.Paint(gold * .42f).Plate(Array.ConvertAll(rim, p => middle + (p - middle) * .80f), .105f, .02f);
        shape.Paint(Colour.Lighter(tint, .1f), tint * .66f, .8f, .1f).Plate(Array.ConvertAll(rim, p => middle + (p - middle) * .74f), .125f, .05f, .03f);
        shape.Paint(Vector3.One, cream * .86f, .6f, .25f).Push(new Vector3(0, .7f, 0)).Plate(Outline.Spark(.29f), .165f, .03f, .03f).Pop();
    }

    /// <summary>A flame with a drop of light in it.</summary>
    public void Fire()
    {
        Vector2[] flame =
        [
            new(.03f, 1.24f), new(.10f, 1.0f), new(.20f, .84f), new(.30f, .92f), new(.37f, .62f), new(.36f, .36f), new(.22f, .12f), new(0, .04f),
            new(-.22f, .12f), new(-.37f, .36f), new(-.36f, .58f), new(-.29f, .76f), new(-.20f, .68f), new(-.13f, .86f), new(-.06f, 1.04f),
        ];
        shape.Paint(Colour.Lighter(tint, .3f), tint * .74f, .8f, .16f).Plate(flame, .09f, .07f, .07f);
        // The drop keeps its white and amber whatever the tint is. Its depth of .18 against .09
        // brings it out of the flame.
        shape.Paint(Vector3.One, Colour.Hex("FFD890"), .6f, .4f)
            .Plate(Outline.Mirrored(new(0, .72f), new(.09f, .5f), new(.17f, .34f), new(.13f, .2f), new(0, .14f)), .18f, .04f, .04f);
    }

    /// <summary>On a golden foot, with a star in it.</summary>
    public void Orb()
    {
        Gold().Lathe(28, 6, new(0, 0), new(.40f, 0), new(.42f, .06f), new(.26f, .14f), new(.22f, .24f), new(.30f, .34f));
        // The ball reaches down to .72 - .44 = .28 and so rests in the foot, which ends at .34.
        shape.Paint(Colour.Lighter(tint, .35f), tint * .66f, .95f, .1f).Ball(new(0, .72f, 0), .44f, 34, 24);
        // Set at z = -.40, just behind the front of the ball at about -.44, so the plate's own
        // depth brings it to the surface.
        Light().Push(new Vector3(0, .70f, -.40f)).Plate(Outline.Spark(.2f), .05f, .02f, .02f).Pop();
        shape.Paint(Vector3.One, Vector3.One, 0, .9f).Push(new Vector3(-.2f, .96f, -.28f)).Ball(default, new Vector3(.08f, .05f, .03f), 10, 8).Pop();
    }

    /// <summary>Glass with something in it, and a cork.</summary>
    public void Jar()
    {
        shape.Paint(Colour.Lighter(tint, .3f), tint * .72f, .95f, .2f)
            .Lathe(30, 10, new(0, .02f), new(.30f, .02f), new(.39f, .12f), new(.40f, .5f), new(.39f, .62f));
        // The neck begins at .61, a little below the end of the body at .62, so the two parts
        // overlap without a slit.
        shape.Paint("F4FBFF", "B4CCE8", .95f, .2f).Lathe(30, 8, new(.395f, .61f), new(.38f, .74f), new(.25f, .86f), new(.24f, .94f), new(.28f, .97f), new(.2f, .98f));
        shape.Paint("D8A468", "94603C", .1f).Lathe(22, 4, new(.22f, .94f), new(.25f, 1.14f), new(.22f, 1.17f), new(0, 1.17f));
        shape.Paint(Vector3.One, Vector3.One, 0, .85f);
        // At z = -.37 the bubbles sit on the front of the glass, whose radius there is about .40.
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-.16f, .42f, .06f), (.08f, .26f, .045f), (.13f, .5f, .035f)])
            shape.Ball(new(x, y, -.37f), new Vector3(size, size, .02f), 10, 8);
    }

    public void Quill()
    {
        // Leaning by 16 degrees carries the feather's length about .34 to the right, so starting
        // at -.2 keeps it over the middle. It rises to about 1.19.
        shape.Push(new Vector3(-.2f, 0, 0), 0, 0, -16);
        Feather(default, 1.24f, .3f);
        shape.Pop();
    }

    /// <summary>A burning candle on a golden dish with a ring for the finger.</summary>
    public void Candle()
    {
        Gold().Push(new Vector3(.52f, .1f, 0), 90, 0, 0).Surface(28, 10, true, static (u, v) => Hair.Ring(u, v, .1f, .03f)).Pop();
        Gold().Lathe(40, 10, new(0, 0), new(.3f, 0), new(.43f, .05f), new(.46f, .13f), new(.42f, .12f), new(.28f, .07f), new(0, .07f));
        shape.Paint(Colour.Lighter(tint, .62f), Colour.Lighter(tint, .2f) * new Vector3(.96f, .82f, .78f), .35f, .2f)
            .Lathe(32, 10, new(.22f, .06f), new(.205f, .3f), new(.2f, .7f), new(.17f, .77f), new(.1f, .75f), new(0, .74f));
        // Runs of wax on the front: their distance from the axis is close to the candle's radius
        // of .2, so they stand half out of it.
        foreach (var (x, y, z, length) in (ReadOnlySpan<(float, float, float, float)>)[(-.12f, .62f, -.155f, .15f), (.06f, .67f, -.19f, .1f), (.17f, .58f, -.1f, .17f)])
            shape.Ball(new(x, y, z), new Vector3(.04f, length, .035f), 12, 10);
        shape.Paint("FFF3C0", "FFDC80", 0, .85f).Ball(new(0, .76f, 0), new Vector3(.13f, .02f, .13f), 20, 6);
        shape.Paint(leather * .5f).Tube(6, 2, [new(0, .74f, 0), new(0, .88f, 0)], [.014f, .012f]);
        // The flame starts at .82 and swallows the end of the wick at .88.
        shape.Paint("FFF09A", "FFC23C", 0, 1).Lathe(24, 14, new(0, .82f), new(.08f, .86f), new(.12f, .96f), new(.085f, 1.08f), new(.03f, 1.2f), new(0, 1.27f));
        shape.Paint(Vector3.One, Vector3.One, 0, 1).Ball(new(0, .95f, -.1f), new Vector3(.055f, .085f, .03f), 12, 10);
    }

    /// <summary>A turned disc with a cushion.</summary>
    public void Stand()
    {
        Gold().Lathe(44, 6, new(.54f, 0), new(.60f, .03f), new(.60f, .09f), new(.56f, .13f), new(.5f, .14f));
        // The cushion starts at .53 and .13, inside the golden edge, and closes the open middle of
        // the disc.
        shape.Paint(tint * .58f, tint * .4f, .05f).Lathe(44, 5, new(.53f, .13f), new(.5f, .165f), new(.3f, .18f), new(0, .18f));
    }

    /// <summary>From the foot of a dish up over its rim: how far from the middle, and how high.</summary>
    private static readonly Vector2[] bowl = [new(.38f, 0), new(.5f, .04f), new(.6f, .14f), new(.64f, .23f), new(.63f, .27f), new(.6f, .285f), new(.565f, .265f)];

    /// <summary>A shallow bowl, lined with velvet.</summary>
    public void Dish()
    {
        // One row for each stretch between the points of bowl. Brim uses the same points and rows,
        // so it lies exactly over this rim.
        Gold().Lathe(new LatheShape(1, 1, Straight: true), 48, bowl.Length - 1, bowl);
        // The lining starts from the last point of bowl, so it stays joined to the rim if the
        // profile changes.
        shape.Paint(Colour.Lighter(tint, .1f), tint * .62f, .05f).Lathe(48, 6, bowl[^1], new(.52f, .17f), new(.4f, .11f), new(0, .08f));
    }

    /// <summary>The half of that rim which is nearer to who looks.</summary>
    public void Brim() =>
        Gold().Surface(32, bowl.Length - 1, false, static (u, v) =>
        {
            // At v = 1 the product is 6, and below + 1 would run past the end of the seven points;
            // the clamp gives 5, with a fraction of 1 that lands on the last one.
            int below = Math.Min((int)(v * (bowl.Length - 1)), bowl.Length - 2);
            // For v = .25 the product is 1.5, half way between the second and third point: .55 out
            // and .09 high.
            var at = Vector2.Lerp(bowl[below], bowl[below + 1], v * (bowl.Length - 1) - below);
            // u runs from -90 to 90 degrees. At u = .5 the point lies straight ahead at negative
            // z, and the ends lie left and right at z = 0.
            var (across, ahead) = MathF.SinCos((u - .5f) * MathF.PI);
            return new(at.X * across, at.Y, -at.X * ahead);
        });

    /// <summary>A smith's, with its head above.</summary>
    public void Hammer()
    {
        Grip(.02f, .3f, .05f);
        // The handle starts at .28, inside the grip, and ends within the head. The tint is not
        // used for a hammer; a star colour shows in the wood alone.
        shape.Paint(wood * 1.5f, wood * .9f, .2f).Tube(10, 4, [new(0, .28f, 0), new(0, .6f, 0), new(0, .98f, 0)], [.042f, .036f, .042f]);
        // The blocks overlap by .02 on either side of the middle one, which reaches .2 each way.
        shape.Paint(steel * new Vector3(.6f, .66f, .84f), steel * new Vector3(.3f, .32f, .5f), .7f)
            .Box(new(0, 1.02f, 0), new(.2f, .13f, .13f), .03f).Box(new(-.27f, 1.02f, 0), new(.09f, .165f, .165f), .035f)
            .Box(new(.26f, 1.02f, 0), new(.08f, .1f, .1f), .03f);
        // At .142 against .13 the band stands just proud of the head.
        Gold().Box(new(0, 1.02f, 0), new(.06f, .142f, .142f), .02f);
    }

    /// <summary>
    /// Like its three siblings, it sets the paint for what follows and returns the builder for
    /// chaining.
    /// </summary>
    private GeometryBuilder Gold() => shape.Paint(Colour.Lighter(gold, .15f), gold * new Vector3(.82f, .62f, .50f), .9f);

    private GeometryBuilder Metal() => shape.Paint(Colour.Lighter(tint, .5f), tint * new Vector3(.84f, .78f, .86f), .8f, .06f);

    private GeometryBuilder Stone() => shape.Paint(Colour.Lighter(stone, .35f), stone * .8f, .9f, .25f);

    private GeometryBuilder Light() => shape.Paint(Colour.Lighter(tint, .75f), Colour.Lighter(tint, .4f), .4f, .6f);

    /// <summary>Cut like a crystal.</summary>
    private void Gem(Vector3 at, float radius, float half) => Stone().Push(at)
        .Lathe(new LatheShape(1, 1, Straight: true), 8, 4, new(0, -half), new(radius, half * .15f), new(radius * .72f, half * .7f), new(0, half * .78f)).Pop();

    /// <summary>
    /// The widths are spread over the whole length, apart from the three points of the straight
    /// axis, so their number is free; a last 0 makes a tip. The thickness flattens the tube along
    /// z.
    /// </summary>
    private void Blade(float from, float to, float[] widths, float thickness) =>
        shape.Tube(8, 32, [new(0, from, 0), new(0, (from + to) / 2, 0), new(0, to, 0)], widths, 1, thickness, Vector3.UnitZ);

    private void Grip(float from, float to, float radius, float x = 0)
    {
        shape.Paint(wood, wood * .65f, .2f).Push(new Vector3(x, 0, 0)).Lathe(10, 4, new(0, from), new(radius, from + .01f), new(radius, to - .01f), new(0, to));
        Gold();
        // Bands at a quarter, a half and three quarters: .12, .18 and .24 on a sword. Gold remains
        // in force after this.
        for (int i = 1; i < 4; i++) shape.Box(new(0, float.Lerp(from, to, i / 4f), 0), new(radius * 1.1f, .008f, radius * 1.1f), .006f);
        shape.Pop();
    }

    private void Pole(float from, float to, float radius)
    {
        shape.Paint(wood * 1.2f, wood * .7f, .3f).Lathe(10, 4, new(0, from), new(radius, from + .01f), new(radius, to - .01f), new(0, to));
        Gold().Ball(new(0, from + .01f, 0), radius * 1.7f);
        // The rings sit at shares of the length, .336, .448 and .76 on a spear. Each is turned
        // around height 0 and moved there afterwards.
        foreach (float share in (ReadOnlySpan<float>)[.42f, .56f, .95f])
            shape.Lathe(12, 4, new(radius, -.025f), new(radius * 1.6f, 0), new(radius, .025f)).Move(new Vector3(0, float.Lerp(from, to, share), 0));
    }

    /// <summary>
    /// The size scales the outlines but not the depths, which must exceed whatever the emblem is
    /// laid on.
    /// </summary>
    private void Emblem(Vector3 at, float size)
    {
        shape.Push(at);
        if (sign == Sign.Star)
        {
            // Star, lighter star and stone grow in depth, .05, .066 and .094, while they shrink in
            // outline, so each shows in front of the last.
            Gold().Plate(Outline.Star(5, size * 1.85f, size * .95f), .05f, .016f, .01f);
            shape.Paint(cream, Colour.Hex("E8B968"), .4f).Plate(Outline.Star(5, size * 1.25f, size * .62f), .066f, .014f, .012f);
            Stone().Ball(default, new Vector3(size * .36f, size * .36f, .094f), 12, 8);
        }
        else if (sign == Sign.Quill)
            shape.Paint(Colour.Hex("FF9BDC"), Colour.Hex("D84FA8"), .9f, .2f)
                .Plate([new(0, size * 1.5f), new(size * 1.05f, 0), new(0, size * -1.5f), new(size * -1.05f, 0)], .05f, .02f, .03f);
        else
        {
            // Serves the sun and the plain form alike; only the outline differs.
            Gold().Plate(sign == Sign.Sun ? Outline.Star(12, size * 1.25f, size * .85f) : Outline.Circle(14, size * .85f), .045f, .014f, .01f);
            Stone().Ball(default, new Vector3(size * .5f, size * .5f, .078f), 12, 8);
        }
        shape.Pop();
    }

    /// <summary>Upwards from there, in the colour of the piece.</summary>
    private void Feather(Vector3 at, float length, float half)
    {
        shape.Push(at);
        Metal().Tube(8, 18, [new(0, length * .12f, 0), new(half * .12f, length * .55f, 0), new(half * .5f, length, 0)],
            [half * .35f, half * .95f, half, half * .75f, 0], 1, .2f, Vector3.UnitZ);
        // The shaft is narrow but deep: .14 * 2.2 = .31 of half against .2 for the vane, so it
        // stands out on both faces. Its cream stays as the paint when the method returns.
        shape.Paint(cream, gold, .3f).Tube(6, 10, [new(0, 0, 0), new(half * .12f, length * .55f, 0), new(half * .4f, length * .94f, 0)],
            [half * .14f, half * .14f, half * .08f], 1, 2.2f, Vector3.UnitZ);
        shape.Pop();
    }
}
