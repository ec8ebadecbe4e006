/// <summary>The drawing before a screen's title, by the title's number in the texts of levels.</summary>
internal static class TitleIcons
{
    public const string Usual = "star";

    private static readonly Dictionary<int, string> icons = new()
    {
        [LevelTexts.Adventure] = "map", [LevelTexts.DailyDungeon] = "gate", [LevelTexts.HeroTrials] = "medal", [LevelTexts.Raid] = "claw",
        [LevelTexts.WorldRaid] = "spear", [LevelTexts.Subjugation] = "bone", [LevelTexts.EndlessTower] = "key",
        [LevelTexts.Labyrinth] = "compass", [LevelTexts.LostPages] = "hourglass", [LevelTexts.GuildWar] = "shield",
        [LevelTexts.GrandArena] = "crown", [LevelTexts.Summon] = "wand", [LevelTexts.CoinShop] = "coin", [LevelTexts.CashShop] = "gem",
        [LevelTexts.LearningBook] = "book",
        [5604] = "hourglass", // lost pages
        [20000] = "robe", // wardrobe
        [38000] = "flag", [38001] = "flag", [38002] = "flag", [38003] = "flag", [40008] = "flag", // guild
        [39000] = "claw", [40036] = "claw", [39001] = "shield", // guild raid and war
        [40004] = "scroll", // errands
        [40016] = "cup", // achievements
        [40019] = "sword", [40027] = "sword", [40029] = "sword", [40201] = "sword", // duels
        [40020] = "helmet", [40028] = "helmet", // heroes, order
        [40021] = "bag",
        [40022] = "orb", // spirits
        [40023] = "heart", // friends
        [40024] = "book", [40030] = "book", [40032] = "book", [40033] = "book",
        [40035] = "axe", // challenges
        [40046] = "rune", [40118] = "rune", // stones
    };

    public static string Of(int title) => icons.GetValueOrDefault(title, Usual);
}
