using System.Collections.Frozen;
using Host;
using Qel.Consts;
using Qel.Shared;

/// <summary>Atlases whose images are drawn by their names, so that none is ever missing. Units show their face.</summary>
internal static class IconAtlases
{
    private const int Size = 72, BossTier = 5;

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
            : folder.EndsWith("week", StringComparison.Ordinal) ? Door
            : folder.StartsWith("dungeon", StringComparison.Ordinal) ? Stage
            : static _ => null;
        return new SpriteAtlas("icon_" + folder, name => find(name) ?? new Sprite($"icons/{folder}/{name}", new(Size)));
    }

    /// <summary>The head of a unit, by the number of its skin or the name of its model.</summary>
    public static Sprite Face(string unit) =>
        unit == HeroConst.HeroDefaultIcon && Theme.Icon("helmet") is { } nobody
            ? nobody
            : new Sprite("portrait/" + ModelOf(unit), new(Size));

    /// <summary>Somebody as large as a square lets him be, with his shadow; fine enough for half the screen's height.</summary>
    public static Sprite Whole(string unit) => new("portrait/whole/" + ModelOf(unit), new(Size));

    /// <summary>Somebody from head to foot, as a high picture.</summary>
    public static Sprite Standing(int skin) => Standing($"{skin}");

    /// <param name="unit">The number of a skin or the name of a model.</param>
    public static Sprite Standing(string unit) => new("portrait/standing/" + ModelOf(unit), new(352, 512));

    /// <summary>Only his shape, dark with a bright edge: nobody knows yet who it is.</summary>
    public static Sprite Secret(int skin) => new("portrait/secret/" + ModelOf($"{skin}"), new(352, 512));

    /// <summary>Standing, with the body always in the middle and as large as others, whatever it carries to its sides.</summary>
    public static Sprite Wearing(int skin) => new("portrait/wearing/" + ModelOf($"{skin}"), new(512));

    /// <summary>Somebody who swings his weapon, with room around him; all are as large as they really are.</summary>
    public static Sprite Fighting(int skin) => new("portrait/fighting/" + ModelOf($"{skin}"), new(640));

    /// <summary>The same while he only waits for the fight.</summary>
    public static Sprite Ready(int skin) => new("portrait/ready/" + ModelOf($"{skin}"), new(640));

    /// <summary>Somebody on the ground of a <see cref="Looks.ArenaView"/> who is about to strike whoever is at his right.</summary>
    public static Sprite Striking(int skin) => new("portrait/striking/" + ModelOf($"{skin}"), new(780, 600));

    /// <summary>The same while he only waits for it.</summary>
    public static Sprite Standby(int skin) => new("portrait/standby/" + ModelOf($"{skin}"), new(780, 600));

    /// <summary>The same, drawn to a light at his right.</summary>
    public static Sprite Called(int skin) => new("portrait/called/" + ModelOf($"{skin}"), new(780, 600));

    /// <summary>The same from below and with all of him in the picture, however large he is.</summary>
    public static Sprite Looming(int skin) => new("portrait/looming/" + ModelOf($"{skin}"), new(640));

    /// <summary>Somebody from the hips up with all that he holds, as a square.</summary>
    public static Sprite Half(int skin) => new("portrait/figure/" + ModelOf($"{skin}"), new(512));

    /// <summary>Somebody from the hips up who is glad about something.</summary>
    public static Sprite Cheering(int skin) => new("portrait/cheering/" + ModelOf($"{skin}"), new(512));

    /// <summary>From the knees up, in a pose like "waving", with room at both sides and above.</summary>
    public static Sprite Presenting(int skin, string pose) => Presenting($"{skin}", pose);

    /// <param name="unit">The number of a skin or the name of a model.</param>
    public static Sprite Presenting(string unit, string pose) => new($"portrait/{pose}/{ModelOf(unit)}", new(704, 512));

    /// <summary>The same from head to foot, for somebody who stands before the whole place.</summary>
    public static Sprite PresentingWhole(string unit, string pose) => new($"portrait/{pose}-whole/{ModelOf(unit)}", new(704, 640));

    /// <summary>A piece as it is modelled, or drawn where it has no model, as those that are named by a number.</summary>
    public static Sprite Treasure(ItemTable piece) =>
        new((IsModelled(piece) ? "portrait/treasure/" : $"icons/{piece.IconFolder}/") + piece.Icon, new(512));

    /// <summary>The same on the anvil of the forge, at the foot of the picture.</summary>
    public static Sprite Forged(ItemTable piece) => IsModelled(piece) ? new("portrait/forged/" + piece.Icon, new(512)) : Treasure(piece);

    /// <summary>One that nobody owns, by its name: "sword_gold".</summary>
    public static Sprite Treasure(string name) => new("portrait/treasure/" + name, new(512));

    /// <summary>A crystal, an essence or a candle as it stands at a place; nothing for what has no model.</summary>
    public static Sprite? Thing(ItemTable item) =>
        item.Icon.Split('_') is ["candle", var colour, ..] ? new Sprite("portrait/treasure/candle_" + colour, new(512))
        : item.eSubType is ItemSubType.HeroEvolve or ItemSubType.HeroMaterials && !char.IsAsciiDigit(item.Icon.LastOrDefault())
        && Array.Exists(modelledGoods, kind => item.Icon.StartsWith(kind, StringComparison.Ordinal))
            ? new Sprite("portrait/treasure/" + item.Icon, new(512))
            : null;

    /// <summary>Goods in what they are sold in, by the name of their drawing; nothing for what has no model.</summary>
    public static Sprite? Wares(string name) =>
        Array.Exists(modelledVessels, vessel => name.StartsWith(vessel, StringComparison.Ordinal))
            ? new Sprite("portrait/wares/" + name, new(512))
            : null;

    /// <summary>One of the things that lie in heaps of goods, by the name of its drawing; nothing for what has no model.</summary>
    public static Sprite? Single(string thing) =>
        singles.Contains(thing.Split('_')[0]) ? new Sprite("portrait/wares/one_" + thing, new(512)) : null;

    /// <summary>What stands at a place, by the name of its model: "well".</summary>
    public static Sprite StandingThing(string name) => new("portrait/wares/" + name, new(512));

    /// <summary>Money or tickets in any vessel of a shop, however few there are.</summary>
    public static Sprite Gift(string vessel, string thing) => new($"portrait/wares/{vessel}_{thing}", new(512));

    /// <summary>The shape of a piece on the anvil in gold, while nobody knows what it will be; nothing for one without a model.</summary>
    public static Sprite? Promise(ItemTable piece) => IsModelled(piece) ? new("portrait/promise/" + piece.Icon, new(512)) : null;

    /// <summary>That shape for a small card.</summary>
    public static Sprite? Unmade(ItemTable piece) => IsModelled(piece) ? new("portrait/unmade/" + piece.Icon, new(256)) : null;

    /// <summary>A piece for a small card; nothing for one without a model.</summary>
    public static Sprite? Piece(ItemTable piece)
    {
        if (!pieces.TryGetValue(piece.Icon, out var sprite))
            pieces[piece.Icon] = sprite = IsModelled(piece) ? new Sprite("portrait/piece/" + piece.Icon, new(256)) : null;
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
        return Mark(row.DungeonResources, UnitTable.GetData(Sight(row)).Skin);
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

    /// <summary>A unit before what a battlefield is known by, as a square.</summary>
    public static Sprite Mark(string place, int skin) => new($"portrait/mark/{place}/{ModelOf($"{skin}")}", new(Size));

    /// <summary>The same from nearer, for lists.</summary>
    public static Sprite Bust(string place, int skin) => new($"portrait/bust/{place}/{ModelOf($"{skin}")}", new(Size));

    /// <summary>The same, for a picture of more than 100 pixels.</summary>
    public static Sprite Page(string place, int skin) => new($"portrait/page/{place}/{ModelOf($"{skin}")}", new(Size));

    /// <summary>Who waits on a stage, in the land where it is fought, as a wide picture.</summary>
    public static Sprite Scene(DungeonTable stage) => Scene(stage.DungeonResources, SkinOfFirst(stage));

    /// <summary>The boss of a stage from near, at the right of his place.</summary>
    public static Sprite Lair(DungeonTable stage) =>
        new($"portrait/lair/{stage.DungeonResources}/{ModelOf($"{SkinOfFirst(stage)}")}", new(584, 250));

    /// <summary>A stage on the map of its chapter, with one of those who wait there, so that neighbours in a list differ.</summary>
    public static Sprite Glimpse(DungeonTable stage) => ChapterRoad.Spot(stage, Sight(stage));

    /// <summary>The same with somebody else than this one, for a picture that has his face already.</summary>
    public static Sprite Beside(DungeonTable stage, int unit)
    {
        int[] others = [.. Sights(stage).Where(other => other != unit)];
        return ChapterRoad.Spot(stage, others.Length == 0 ? unit : others[stage.Index % others.Length]);
    }

    /// <summary>Somebody at a place, as a wide picture.</summary>
    public static Sprite Scene(string place, int skin) => new($"portrait/scene/{place}/{ModelOf($"{skin}")}", new(256, 160));

    /// <summary>Somebody from head to foot at the left of a picture that fills the screen.</summary>
    public static Sprite Poster(string place, int skin) => new($"portrait/poster/{place}/{ModelOf($"{skin}")}", new(1280, 720));

    /// <summary>The same from further away, above a row of cards from the knees up.</summary>
    public static Sprite Chapter(string place, int skin) => new($"portrait/chapter/{place}/{ModelOf($"{skin}")}", new(1280, 720));

    /// <summary>A party that has lost there, at the left of a picture that fills the screen.</summary>
    public static Sprite Beaten(string place, IEnumerable<int> skins) => new(Party("beaten", place, skins), new(1280, 720));

    /// <summary>The same after a victory.</summary>
    public static Sprite Winning(string place, IEnumerable<int> skins) => new(Party("winning", place, skins), new(1280, 720));

    /// <summary>A boss who lies on the ground there between those who have beaten him.</summary>
    public static Sprite Felled(string place, int boss, IEnumerable<int> skins) =>
        new(Party("felled", place, [boss, .. skins]), new(1280, 720));

    /// <summary>A party that sits there and waits, as a wide picture.</summary>
    public static Sprite Resting(string place, IEnumerable<int> skins) => new(Party("resting", place, skins), new(584, 250));

    private static string Party(string view, string place, IEnumerable<int> skins) =>
        $"portrait/{view}/{place}/{string.Join('+', skins.Select(static skin => ModelOf($"{skin}")))}";

    private static int SkinOfFirst(DungeonTable stage) => UnitTable.GetData(BattleLevelTable.GetData(stage.Index).MonIdx1).Skin;

    /// <summary>Behind a door of the week one sees what its place is known by.</summary>
    private static Sprite? Door(string name) =>
        StageOf(name) is { } row ? new Sprite("portrait/view/" + row.DungeonResources, new(Size)) : null;

    private static DungeonTable? StageOf(string name) =>
        int.TryParse(name[(name.LastIndexOf('_') + 1)..], out int stage) ? DungeonTable.table_.FindData(stage) : null;

    /// <summary>The number of a skin stands for the face; with the ending of a large picture, for the whole figure.</summary>
    private static Sprite? Boss(string name) =>
        name.Replace(Qel.Helpers.RaidInfoHelper.LargePicture, "") is var skin && !int.TryParse(skin, out _) ? null
        : skin == name ? Face(skin)
        : Whole(skin);
}
