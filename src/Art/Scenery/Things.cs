using System.Collections.Frozen;
using System.Globalization;
using System.Numerics;
using Art.Meshes;

namespace Art.Scenery;

/// <summary>Single things that stand somewhere and may move or vanish. A number behind the name chooses one of several, as in "cloth_3".</summary>
public static class Things
{
    private static readonly FrozenDictionary<string, Action<GeometryBuilder, int>> things = new Dictionary<string, Action<GeometryBuilder, int>>
    {
        ["lamp"] = static (shape, number) => Props.Lamp(shape, default, lit: number == 0),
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
        ["guildwall"] = static (shape, _) => GuildThings.Wall(shape),
        ["guildsong"] = static (shape, _) => GuildThings.Song(shape),
        ["cloud"] = static (shape, number) => Landmarks.Cloud(shape, default, 1, number),
    }.ToFrozenDictionary();

    /// <summary>Before the name of a vessel with what lies in it.</summary>
    private const string Goods = "goods_";

    public static IReadOnlyCollection<string> Names => things.Keys;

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
