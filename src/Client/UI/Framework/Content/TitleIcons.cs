using Host;

/// <summary>The drawing before a screen's title, by the title's number in the texts of levels. A place has the one that it has in the
/// town's menu.</summary>
internal static class TitleIcons
{
    public const int Hill = 40029;

    private const int Guild = 40008, Collection = 40024, GuildRaid = 40036, GuildWar = 39001;
    private const int TeamDuels = 40019, Duels = 40027;

    /// <summary>Other titles of places.</summary>
    private static readonly Dictionary<int, int> places = new()
    {
        [5604] = LevelTexts.LostPages, [5605] = TeamDuels, [5606] = Duels, [5607] = Hill,
        [38000] = Guild, [38001] = Guild, [38002] = Guild, [38003] = Guild,
        [39000] = GuildRaid, [LevelTexts.GuildWar] = GuildWar,
        [40030] = Collection, [40032] = Collection, [40033] = Collection,
    };

    private static readonly Dictionary<int, string> others = new()
    {
        [LevelTexts.CashShop] = "gem", [LevelTexts.LearningBook] = "book",
        [40028] = "helmet", // order
        [40035] = "shield", // challenges
        [40046] = "rune", [40118] = "rune", // stones
        [40201] = "sword", // friendly duels
    };

    public static Sprite Usual => Theme.Icon("star");

    public static Sprite Of(int title)
    {
        if (others.TryGetValue(title, out string? icon)) return Theme.Icon(icon);
        int name = places.GetValueOrDefault(title, title);
        var place = TownContentsTable.table_.Values.FirstOrDefault(row => row.ContentsName == name);
        return place is null ? Usual : Sprites.Get($"icons/{place.IconFolder}/{place.Icon}");
    }
}
