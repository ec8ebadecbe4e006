/// <summary>Numbers of texts of the Level set that several places show.</summary>
public static class LevelTexts
{
    /// <summary>
    /// Constants are compiled into the code that uses them: after a number here changes, other
    /// assemblies that use it must be rebuilt too, or they go on showing the old text.
    /// </summary>
    public const int World = 3159;
    public const int Summon = 40001;
    public const int CoinShop = 40005;
    public const int DailyDungeon = 40006;
    public const int HeroTrials = 40009;
    public const int Raid = 40012;
    public const int Labyrinth = 40017;
    public const int LostPages = 40018;
    public const int Adventure = 40026;
    public const int LearningBook = 40031;
    public const int GuildWar = 40037;
    public const int CashShop = 40047;
    public const int WorldRaid = 40048;
    public const int Subjugation = 40112;
    public const int GrandArena = 40113;
    public const int EndlessTower = 40001102;
}
