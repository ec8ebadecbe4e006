using System.Collections.Frozen;
using System.Numerics;
using Art.Meshes;
using Art.Painting;
using Art.Scenery;

namespace Art.Units.Heroes;

/// <summary>
/// What somebody carries who presents something: in the right hand, upright with the grip at the origin, or between both hands before the
/// chest. Any vessel of <see cref="Offers"/> with what lies in it is carried in both hands, too.
/// </summary>
public static class CarriedThings
{
    private static readonly Vector3 gold = Colour.Hex("FFCB52"), cream = Colour.Hex("FFF4DC"), red = Colour.Hex("E8485C"), wood = Colour.Hex("A8683C");

    private static readonly FrozenDictionary<string, Action<GeometryBuilder>> single = new Dictionary<string, Action<GeometryBuilder>>
    {
        ["hammer"] = Hammer, ["letters"] = Letters, ["lantern"] = Lantern, ["flag"] = Flag, ["tray"] = Tray, ["key"] = Key, ["tickets"] = Tickets,
        ["quill"] = Quill, ["mask"] = Mask, ["stamp"] = Stamp,
    }.ToFrozenDictionary();

    private static readonly FrozenDictionary<string, Action<GeometryBuilder>> both = new Dictionary<string, Action<GeometryBuilder>>
    {
        ["gift"] = static shape => SingleGoods.Gift(shape, .23f, Colour.Hex("4C8CF0"), Colour.Hex("FFD45C")),
        ["crown"] = Crown,
        ["book"] = static shape => SingleGoods.Book(shape.Push(new Vector3(0, .02f, 0), 0, 0, 0, .9f)),
    }.ToFrozenDictionary();

    /// <summary>Both hands are free.</summary>
    private const string Nothing = "none";

    internal static bool LeavesFree(string name, Side side) => name == Nothing || side == Side.Left && single.ContainsKey(name);

    internal static void Sculpt(UnitDraft draft, string name)
    {
        if (single.TryGetValue(name, out var build))
        {
            ClassLook.Hold(draft, Side.Right, _ => build(draft.Shape));
            return;
        }
        if (name == Nothing) return;
        // Goods are modelled towards the side of negative z.
        const float Height = .44f, Ahead = .38f, Scale = .66f;
        draft.On(Bone.Chest).Push(new Vector3(0, Height, Ahead), 0, 180, 0, Scale);
        if (both.TryGetValue(name, out build)) build(draft.Shape);
        else Offers.Pack(draft.Shape, name);
        draft.Shape.Pop();
    }

    private static void Hammer(GeometryBuilder shape)
    {
        // The hammer leans over the shoulder, away from the face.
        shape.Push(default, 0, 0, -26).Paint(wood, wood * .6f, .2f).Tube(12, 8, [new(0, -.22f, 0), new(0, .2f, 0), new(0, .52f, 0)], [.032f, .036f, .036f]);
        Vector3 steel = Colour.Hex("C8D0E8");
        shape.Paint(steel, steel * .56f, .9f).Box(new(0, .56f, 0), new(.23f, .115f, .11f), .04f).Paint(gold, gold * .6f, .8f).Box(new(0, .56f, 0), new(.06f, .125f, .12f), .016f).Pop();
    }

    /// <summary>On a stick, for balls and for whoever doesn't want to be known.</summary>
    private static void Mask(GeometryBuilder shape)
    {
        Vector3 night = Colour.Hex("2A2050");
        shape.Paint(gold, gold * .6f, .8f).Tube(8, 6, [new(0, -.2f, 0), new(0, 0, 0), new(0, .24f, 0)], [.018f, .018f, .018f]);
        shape.Paint(cream, cream * .74f, .4f).Ball(new(0, .44f, 0), new Vector3(.2f, .25f, .07f), 26, 16);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Paint(night, night * .6f).Ball(new(side * .078f, .47f, .055f), new Vector3(.05f, .034f, .026f), 14, 9);
        shape.Paint(red, red * .7f, .2f).Ball(new(0, .31f, .052f), new Vector3(.05f, .018f, .018f), 12, 8);
        shape.Paint(gold, gold * .6f, .9f).Ball(new(0, .6f, .045f), new Vector3(.03f, .045f, .024f), 10, 8);
    }

    private static void Letters(GeometryBuilder shape)
    {
        var mail = Pieces.Read(["mail"])[0];
        for (int i = -1; i <= 1; i++)
        {
            shape.Push(new Vector3(i * -.15f, .22f - .05f * i * i, i * .03f), 0, 180, i * 20, 1.15f);
            mail.Build(shape);
            shape.Pop();
        }
    }

    private static void Tickets(GeometryBuilder shape)
    {
        var ticket = Pieces.Read(["ticket"])[0];
        for (int i = -1; i <= 1; i++)
        {
            shape.Push(new Vector3(i * -.1f, .26f - .03f * i * i, i * .03f), 0, 180, i * 24, 1.25f);
            ticket.Build(shape);
            shape.Pop();
        }
    }

    /// <summary>Hangs from the hand by its ring.</summary>
    private static void Lantern(GeometryBuilder shape)
    {
        const float Scale = .66f, Ring = .82f;
        SingleGoods.Lantern(shape.Push(new Vector3(0, -Ring * Scale, 0), 0, 0, 0, Scale));
        shape.Pop();
    }

    private static void Flag(GeometryBuilder shape)
    {
        shape.Paint(wood, wood * .6f, .2f).Tube(10, 6, [new(0, -.4f, 0), new(0, .3f, 0), new(0, .98f, 0)], [.022f, .022f, .02f]).Paint(gold, gold * .6f, .9f).Ball(new(0, 1, 0), .05f, 14, 9);
        shape.Paint(red, red * .66f, .2f).Plate([new(.01f, .5f), new(.01f, .94f), new(.5f, .9f), new(.38f, .72f), new(.5f, .56f)], .014f, .01f);
        shape.Paint(gold, gold * .7f, .6f).Push(new Vector3(.2f, .72f, .014f)).Plate(Outline.Star(5, .12f, .055f), .01f, .006f).Pop();
    }

    /// <summary>Sweets on a silver tray, flat on the hand.</summary>
    private static void Tray(GeometryBuilder shape)
    {
        Vector3 silver = Colour.Hex("DCE4F4");
        shape.Push(new Vector3(.04f, .07f, .12f), -6, 0, 0).Paint(silver, silver * .62f, .95f)
            .Lathe(40, 6, new(0, -.02f), new(.25f, -.02f), new(.31f, .02f), new(.30f, .035f), new(.24f, .005f), new(0, .005f));
        ReadOnlySpan<string> sweets = ["F078B4", "FFD45C", "8CD0F8", "C48CF0", "F0705C", "8CD88C", "FFF4DC"];
        for (int i = 0; i < sweets.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 6);
            float away = i == 6 ? 0 : .155f;
            var tint = Colour.Hex(sweets[i]);
            shape.Paint(Vector3.Lerp(tint, wood, .35f), tint * .5f).Lathe(18, 3, new(.04f, .01f), new(.066f, .075f), new(0, .08f)).Move(new Vector3(sin * away, 0, cos * away));
            shape.Paint(Colour.Lighter(tint, .15f), tint * .8f, .4f).Ball(new(sin * away, .1f, cos * away), new Vector3(.076f, .05f, .076f), 14, 8).Ball(new(sin * away, .145f, cos * away), new Vector3(.045f, .036f, .045f), 12, 8);
            shape.Paint(red, red * .6f, .8f).Ball(new(sin * away, .185f, cos * away), .02f, 10, 7);
        }
        shape.Pop();
    }

    /// <summary>As long as an arm, with a golden nib.</summary>
    private static void Quill(GeometryBuilder shape)
    {
        Vector3 plume = Colour.Hex("FFFCF4"), tip = Colour.Hex("A890F0"), shaft = Colour.Hex("D8A860");
        shape.Push(default, 0, 0, -20).Paint(plume, tip, .2f)
            .Plate([new(0, .16f), new(-.07f, .28f), new(-.05f, .34f), new(-.1f, .5f), new(-.08f, .56f), new(-.09f, .74f), new(-.02f, .94f), new(.1f, 1.08f),
                new(.12f, .9f), new(.1f, .72f), new(.07f, .66f), new(.1f, .5f), new(.06f, .4f), new(.08f, .28f)], .008f, .006f);
        shape.Paint(shaft, shaft * .6f, .3f).Tube(12, 6, [new(0, -.24f, 0), new(0, .2f, 0), new(0, .6f, 0), new(.05f, .96f, 0)], [.018f, .02f, .018f, .012f]);
        shape.Paint(gold, gold * .6f, .9f).Tube(8, 6, [new(0, -.4f, 0), new(0, -.22f, 0)], [.004f, .028f]).Pop();
    }

    /// <summary>A stamp that stands on the hand.</summary>
    private static void Stamp(GeometryBuilder shape)
    {
        shape.Push(new Vector3(.03f, .05f, .08f), 8, 0, -24, .84f).Paint(red, red * .6f, .4f).Box(new(0, .07f, 0), new(.24f, .07f, .15f), .035f);
        shape.Paint(gold, gold * .64f, .9f).Box(new(0, .155f, 0), new(.18f, .026f, .11f), .02f);
        shape.Paint(Colour.Lighter(wood, .1f), wood * .56f, .5f)
            .Lathe(28, 14, new(0, .17f), new(.1f, .17f), new(.06f, .24f), new(.055f, .32f), new(.13f, .41f), new(.125f, .5f), new(.06f, .55f), new(0, .555f));
        shape.Paint(cream, cream * .84f, .2f).Push(new Vector3(0, .07f, .152f)).Plate(Outline.Star(5, .055f, .026f), .012f, .006f).Pop().Pop();
    }

    /// <summary>On a cushion with golden tassels.</summary>
    private static void Crown(GeometryBuilder shape)
    {
        Vector3 velvet = Colour.Hex("8A3CD0");
        shape.Push(new Vector3(0, .16f, 0)).Paint(Colour.Lighter(velvet, .1f), velvet * .55f, .3f).Box(new(0, .07f, 0), new(.33f, .07f, .24f), .06f).Paint(gold, gold * .64f, .8f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (int end in (ReadOnlySpan<int>)[-1, 1]) shape.Ball(new(side * .33f, .06f, end * .23f), .045f, 12, 8);
        Furnishings.Crown(shape, new(0, .13f, 0), .27f);
        shape.Pop();
    }

    private static void Key(GeometryBuilder shape)
    {
        shape.Push(default, 0, 0, -14).Paint(gold, gold * new Vector3(.72f, .5f, .34f), .95f).Tube(12, 6, [new(0, -.26f, 0), new(0, .1f, 0), new(0, .44f, 0)], [.034f, .03f, .034f]);
        shape.Push(new Vector3(0, .6f, 0), 90, 0, 0).Surface(30, 9, true, static (u, v) => Hair.Ring(u, v, .15f, .042f)).Pop();
        shape.Box(new(.09f, -.2f, 0), new(.07f, .028f, .022f), .01f).Box(new(.075f, -.1f, 0), new(.055f, .028f, .022f), .01f);
        shape.Paint(red, red * .6f, .8f, .2f).Ball(new(0, .6f, 0), new Vector3(.07f, .07f, .03f), 14, 9).Pop();
    }
}
