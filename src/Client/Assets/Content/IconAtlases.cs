using System.Collections.Frozen;
using Host;
using Qel.Consts;
using Qel.Shared;

/// <summary>Atlases whose images are drawn by their names, so that none is ever missing. Units show their face.</summary>
internal static class IconAtlases
{
    private const int Size = 72, LargeSize = 512, BossTier = 5;

    private static readonly string[] ofUnits = ["hero", "userimage", "monster", "spirit"], ofBosses = ["raid", "subjugation"];
    private static readonly string[] modelled = ["sword_", "spear_", "staff_", "wand_", "bow_", "necklace_", "ring_"];
    private static readonly string[] modelledGoods = ["crystal_", "shield_", "fire_", "orb_", "jar_", "feather_"];
    private static readonly string[] modelledVessels = ["cart_", "chest_", "kettle_", "basket_"];
    private static readonly FrozenSet<string> singles =
        FrozenSet.Create("rune", "ribbon", "medal", "ticket", "biscuit", "apple", "bread", "herb", "hammer", "ore", "cloth", "keystone");

    private static readonly Dictionary<string, Sprite?> pieces = [];

    public static SpriteAtlas Make(string folder)
    {
        Func<string, Sprite?> find =
            Array.Exists(ofUnits, word => folder.Contains(word, StringComparison.Ordinal)) ? Face
            : Array.Exists(ofBosses, word => folder.Contains(word, StringComparison.Ordinal)) ? Boss
            : folder.StartsWith("dungeon", StringComparison.Ordinal) ? Stage
            : static _ => null;
        return new SpriteAtlas("icon_" + folder, name => find(name) ?? new Sprite($"icons/{folder}/{name}", new(Size)));
    }

    /// <summary>The head of a unit, by the number of its skin or the name of its model.</summary>
    public static Sprite Face(string unit) =>
        unit == HeroConst.HeroDefaultIcon && Theme.Icon("helmet") is { } nobody ? nobody : PictureKinds.Head.Of(ModelOf(unit));

    /// <summary>A piece as it is modelled, or drawn where it has no model, as those that are named by a number.</summary>
    public static Sprite Treasure(ItemTable piece) =>
        IsModelled(piece) ? PictureKinds.Thing.Of(piece.Icon) : new($"icons/{piece.IconFolder}/{piece.Icon}", new(LargeSize));

    /// <summary>The same on the anvil of the forge, at the foot of the picture.</summary>
    public static Sprite Forged(ItemTable piece) => IsModelled(piece) ? PictureKinds.ThingOnAnvil.Of(piece.Icon) : Treasure(piece);

    /// <summary>A crystal, an essence or a candle as it stands at a place; nothing for what has no model.</summary>
    public static Sprite? Thing(ItemTable item) =>
        item.Icon.Split('_') is ["candle", var colour, ..] ? PictureKinds.Thing.Of("candle_" + colour)
        : item.eSubType is ItemSubType.HeroEvolve or ItemSubType.HeroMaterials && !char.IsAsciiDigit(item.Icon.LastOrDefault())
        && Array.Exists(modelledGoods, kind => item.Icon.StartsWith(kind, StringComparison.Ordinal))
            ? PictureKinds.Thing.Of(item.Icon)
            : null;

    /// <summary>Goods in what they are sold in, by the name of their drawing; nothing for what has no model.</summary>
    public static Sprite? Wares(string name) =>
        Array.Exists(modelledVessels, vessel => name.StartsWith(vessel, StringComparison.Ordinal)) ? PictureKinds.Goods.Of(name) : null;

    /// <summary>One of the things that lie in heaps of goods, by the name of its drawing; nothing for what has no model.</summary>
    public static Sprite? Single(string thing) => singles.Contains(thing.Split('_')[0]) ? PictureKinds.Goods.Of("one_" + thing) : null;

    /// <summary>The shape of a piece on the anvil in gold, while nobody knows what it will be; nothing for one without a model.</summary>
    public static Sprite? PieceShape(ItemTable piece) => IsModelled(piece) ? PictureKinds.ShapeOnAnvil.Of(piece.Icon) : null;

    /// <summary>That shape for a small card.</summary>
    public static Sprite? SmallPieceShape(ItemTable piece) => IsModelled(piece) ? PictureKinds.ShapeOnCard.Of(piece.Icon) : null;

    /// <summary>A piece for a small card; nothing for one without a model.</summary>
    public static Sprite? Piece(ItemTable piece)
    {
        if (!pieces.TryGetValue(piece.Icon, out var sprite))
            pieces[piece.Icon] = sprite = IsModelled(piece) ? PictureKinds.ThingOnCard.Of(piece.Icon) : null;
        return sprite;
    }

    public static bool IsModelled(ItemTable piece) => !char.IsAsciiDigit(piece.Icon.LastOrDefault())
        && Array.Exists(modelled, kind => piece.Icon.StartsWith(kind, StringComparison.Ordinal));

    public static string ModelOf(string unit) =>
        int.TryParse(unit, out int skin) && UnitSkinTable.table_.FindData(skin) is { } row ? row.Model : unit;

    /// <summary>A name that ends in the number of a stage stands for who waits there, in the land where it is fought.</summary>
    private static Sprite? Stage(string name)
    {
        if (StageOf(name) is not { } row) return null;
        return PictureKinds.SquareScene.At(row.DungeonResources, UnitTable.GetData(Sight(row)).Skin);
    }

    /// <summary>The boss of a stage, or by turns one of those who wait there, so that neighbours on the map differ.</summary>
    private static int Sight(DungeonTable stage)
    {
        int first = BattleLevelTable.GetData(stage.Index).MonIdx1;
        int[] units = Sights(stage);
        return UnitTable.GetData(first).Tier >= BossTier ? first : units[stage.Index % units.Length];
    }

    private static int[] Sights(DungeonTable stage)
    {
        var level = BattleLevelTable.GetData(stage.Index);
        return [.. new[] { level.MonIdx1, level.MonIdx2, level.MonIdx4, level.MonIdx5 }.Where(static unit => unit > 0).Distinct()];
    }

    /// <summary>A stage on the map of its chapter, with one of those who wait there, so that neighbours in a list differ.</summary>
    public static Sprite Glimpse(DungeonTable stage) => ChapterRoad.Spot(stage, Sight(stage));

    /// <summary>The same with somebody else than this one, for a picture that has his face already.</summary>
    public static Sprite Beside(DungeonTable stage, int unit)
    {
        int[] others = [.. Sights(stage).Where(other => other != unit)];
        return ChapterRoad.Spot(stage, others.Length == 0 ? unit : others[stage.Index % others.Length]);
    }

    private static DungeonTable? StageOf(string name) =>
        int.TryParse(name[(name.LastIndexOf('_') + 1)..], out int stage) ? DungeonTable.table_.FindData(stage) : null;

    /// <summary>The number of a skin stands for the face; with the ending of a large picture, for the whole figure.</summary>
    private static Sprite? Boss(string name) =>
        name.Replace(Qel.Helpers.RaidInfoHelper.LargePicture, "") is var skin && !int.TryParse(skin, out _) ? null
        : skin == name ? Face(skin)
        : PictureKinds.Whole.Of(ModelOf(skin));
}
