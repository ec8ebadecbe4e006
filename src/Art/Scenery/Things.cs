using System.Collections.Frozen;
using System.Globalization;
using System.Numerics;
using Art.Meshes;
using Art.Units.Heroes;

namespace Art.Scenery;

/// <summary>Single things that stand somewhere and may move or vanish. A number behind the name chooses one of several, as in "cloth_3".</summary>
public static class Things
{
    private static readonly FrozenDictionary<string, Action<GeometryBuilder, int>> things = new Dictionary<string, Action<GeometryBuilder, int>>
    {
        ["lamp"] = static (shape, number) => Props.Lamp(shape, default, lit: number == 0),
        ["letterbox"] = static (shape, _) => Letterbox(shape),
        ["podium"] = Podium,
        ["trophy"] = static (shape, _) => Trophy(shape),
        ["coins"] = static (shape, _) => Coins(shape),
        ["barrel"] = static (shape, _) => Props.Barrel(shape, default, 1),
        ["counter"] = static (shape, _) => Counter.Build(shape),
        ["crate"] = static (shape, _) => Props.Crate(shape, default, 0, 1),
        ["pole"] = static (shape, _) => Flags.Pole(shape),
        ["cloth"] = Flags.Cloth,
        ["trim"] = Flags.Trim,
        ["symbol"] = Flags.Symbol,
        ["question"] = static (shape, _) => Signs.Question(shape),
        ["marker"] = static (shape, _) => Signs.Marker(shape),
        ["step"] = Signs.Step,
        ["tree"] = static (shape, number) => Plants.Tree(shape, default, 1.15f, Colour.Perceptual(.72f, .15f, 140 - number * 20), number),
        ["pine"] = static (shape, number) => Plants.Pine(shape, default, 1.15f, number, snow: true),
        ["buttercup"] = static (shape, _) => Plants.Buttercup(shape),
        ["dripstone"] = static (shape, number) => Rocks.Spike(shape, default, 1.1f, 4.2f, Colour.Perceptual(.52f, .05f, number * 30), number),
        ["crystal"] = static (shape, number) => Rocks.Crystals(shape, default, 1, Colour.Perceptual(.78f, .14f, number * 30), number),
        ["sails"] = static (shape, _) => Landmarks.Sails(shape),
        ["wheel"] = static (shape, number) => Clockwork.Wheel(shape, number, number % 2 == 0 ? Colour.Hex("D09A40") : Colour.Hex("B06C48")),
        ["book"] = static (shape, _) => HeroHall.Book(shape.Push(HeroHall.BookPlace * -1)),
        ["plinth"] = static (shape, _) => Treasures.Plinth(shape),
        ["guildbanner"] = static (shape, _) => GuildThings.Banner(shape),
        ["guildtable"] = static (shape, _) => GuildThings.Table(shape),
        ["maptable"] = static (shape, _) => MapTable(shape),
        ["guildwall"] = static (shape, _) => GuildThings.Wall(shape),
        ["guildsong"] = static (shape, _) => GuildThings.Song(shape),
        ["cloud"] = static (shape, number) => Landmarks.Cloud(shape, default, 1, number),
        ["star"] = static (shape, _) => Festivities.Star(shape),
        ["lampion"] = static (shape, _) => Festivities.Lampion(shape),
        ["die"] = Festivities.Die,
        ["surprise"] = static (shape, _) => Festivities.Surprise(shape),
        ["signpost"] = static (shape, _) => Festivities.Signpost(shape),
        ["well"] = static (shape, _) => Festivities.Well(shape),
        ["stall"] = static (shape, _) => Festivities.Stall(shape),
        ["bench"] = static (shape, _) => Festivities.Bench(shape),
        ["planter"] = static (shape, _) => Festivities.Planter(shape),
    }.ToFrozenDictionary();

    /// <summary>Before the name of a vessel with what lies in it.</summary>
    private const string Goods = "goods_";

    public static IReadOnlyCollection<string> Names => things.Keys;

    /// <summary>Gold that somebody has lost, beside the bag that it was in.</summary>
    private static void Coins(GeometryBuilder shape)
    {
        var coin = Pieces.Read(["coin"])[0];
        for (int i = 0; i < 46; i++)
        {
            float far = .62f * MathF.Sqrt((i + .5f) / 46), turn = i * 2.4f, high = MathF.Max(0, .34f - far * .62f);
            shape.Push(new Vector3(MathF.Sin(turn) * far, .03f + high, MathF.Cos(turn) * far * .8f), -26 + 30 * Noise.Hash(i, 3), i * 67, 30 * (Noise.Hash(i, 5) - .5f), 1.25f);
            coin.Build(shape);
            shape.Pop();
        }
        Offers.Pack(shape.Push(new Vector3(.42f, .02f, .34f), 0, -12, 0, .95f), "pouch_coin");
        shape.Pop();
    }

    /// <summary>Where a war is planned: the map stands on it, so that all around see it.</summary>
    private static void MapTable(GeometryBuilder shape)
    {
        const float High = .56f;
        Furnishings.Table(shape, default, .74f, .36f, High, Colour.Hex("2C7C84"));
        SingleGoods.Map(shape.Push(new Vector3(0, High - .05f, 0), 0, 0, 0, 1.2f));
        shape.Pop();
    }

    /// <summary>For the best of all prizes; 2 is a lower one for a second, and 1 is a stage for somebody.</summary>
    private static void Podium(GeometryBuilder shape, int kind)
    {
        Vector3 gold = Colour.Hex("FFCB52"), stone = Colour.Hex("6A4CB8"), velvet = Colour.Hex("D8385C");
        var (high, wide) = kind switch { 1 => (.12f, .66f), 2 => (.31f, .33f), _ => (.5f, .44f) };
        shape.Paint(stone, stone * .5f, .3f).Lathe(44, 6, new(wide * 1.1f, 0), new(wide * 1.1f, .05f), new(wide, .08f), new(wide, high - .06f), new(wide * 1.05f, high - .03f), new(wide * 1.05f, high));
        shape.Paint(velvet, velvet * .6f, .2f).Lathe(44, 5, new(wide * 1.02f, high - .01f), new(wide * .98f, high + .03f), new(wide * .5f, high + .045f), new(0, high + .045f));
        shape.Paint(gold, gold * .6f, .85f).Lathe(44, 4, new(wide * 1.04f, high - .045f), new(wide * 1.09f, high - .02f), new(wide * 1.04f, high + .005f))
            .Lathe(44, 4, new(wide * 1.08f, .03f), new(wide * 1.13f, .05f), new(wide * 1.08f, .07f));
    }

    /// <summary>The cup of a season, on a stand of its own.</summary>
    private static void Trophy(GeometryBuilder shape)
    {
        Vector3 gold = Colour.Hex("FFD048"), shade = Colour.Hex("E07A1C"), red = Colour.Hex("F0384C"), white = Colour.Hex("FFF8DC");
        Podium(shape, 0);
        shape.Push(new Vector3(0, .52f, 0), 0, 0, 0, .47f).Paint(gold, shade, 1, .16f);
        shape.Lathe(44, 30, new(.50f, 0), new(.50f, .10f), new(.34f, .17f), new(.12f, .36f), new(.17f, .50f), new(.11f, .60f), new(.34f, .76f), new(.66f, 1.10f), new(.78f, 1.56f), new(.80f, 1.94f), new(.74f, 1.94f), new(.66f, 1.5f), new(0, 1.3f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            shape.Tube(12, 18, [new(side * .74f, 1.74f, 0), new(side * 1.14f, 1.80f, 0), new(side * 1.16f, 1.34f, 0), new(side * .62f, 1.08f, 0)], [.075f, .09f, .09f, .075f]);
        shape.Paint(white, gold, 1, .3f).Push(new Vector3(0, 1.94f, 0)).Surface(44, 8, true, static (u, v) => Hair.Ring(u, v, .79f, .045f)).Pop();
        shape.Paint(red, red * .6f, .8f, .2f).Push(new Vector3(0, 1.46f, -.80f), -8, 0, 0).Plate(Outline.Star(5, .34f, .155f), .06f, .03f).Pop().Pop();
    }

    /// <summary>A round pillar with a cap, as high as somebody's head, and letters that look out of its slot.</summary>
    private static void Letterbox(GeometryBuilder shape)
    {
        Vector3 red = Colour.Hex("E8384C"), dark = Colour.Hex("8C1E3C"), gold = Colour.Hex("FFCB52");
        shape.Paint(dark, dark * .7f, .3f).Lathe(36, 3, new(.40f, 0), new(.42f, .03f), new(.42f, .13f), new(.36f, .16f));
        shape.Paint(Colour.Lighter(red, .06f), red * .74f, .5f).Lathe(36, 4, new(.34f, .14f), new(.34f, 1.28f));
        shape.Paint(Colour.Lighter(red, .12f), red * .8f, .6f).Lathe(40, 9, new(.36f, 1.26f), new(.43f, 1.29f), new(.43f, 1.36f), new(.32f, 1.48f), new(.12f, 1.56f), new(0, 1.57f));
        shape.Paint(gold, gold * .6f, .8f).Lathe(36, 3, new(.345f, 1.2f), new(.365f, 1.22f), new(.345f, 1.24f)).Ball(new(0, 1.6f, 0), .06f, 14, 9);
        shape.Paint("2A1C34").Box(new(0, 1.04f, -.325f), new(.2f, .045f, .04f), .02f);
        shape.Paint(gold, gold * .6f, .8f).Box(new(0, 1.115f, -.34f), new(.23f, .02f, .035f), .01f);
        shape.Push(new Vector3(.02f, 1.03f, -.37f), 24, 0, 8, .85f);
        Pieces.Read(["mail"])[0].Build(shape);
        shape.Pop();
        shape.Paint("FFF4DC", "E8D4B0", .1f).Box(new(0, .66f, -.332f), new(.17f, .13f, .018f), .012f);
        shape.Push(new Vector3(0, .66f, -.365f), 0, 0, 0, .66f);
        Pieces.Read(["mail"])[0].Build(shape);
        shape.Pop();
    }

    /// <summary>Stands on the origin and is seen from the side of negative z; nothing for a name that doesn't exist.</summary>
    public static MeshData? Build(string name)
    {
        if (Treasures.Build(name) is { } treasure) return treasure;
        if (name.StartsWith(Goods, StringComparison.Ordinal)) return Offers.BuildAlone(name[Goods.Length..]);
        int line = name.LastIndexOf('_');
        int number = line > 0 && int.TryParse(name.AsSpan(line + 1), NumberStyles.None, CultureInfo.InvariantCulture, out int n) ? n : 0;
        if (!things.TryGetValue(line > 0 ? name[..line] : name, out var build)) return null;
        var shape = new GeometryBuilder();
        build(shape, number);
        return shape.ToMesh();
    }
}
