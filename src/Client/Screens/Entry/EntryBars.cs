using Host;
using Qel.Logics;
using Qel.Shared;
using static uUserBaseInfo.eInfoType;

/// <summary>Title, help page and currencies above the entry windows.</summary>
internal static class EntryBars
{
    private const uUserBaseInfo.eInfoType Basic = Gold | Dia | DefaultShortcut, Usual = Basic | Energy | BlueDia;

    private static readonly (int Title, int Help, uUserBaseInfo.eInfoType Bar) other = (LevelTexts.Adventure, 0, Usual);

    public static void ShowForOneParty(DungeonType content, UIBase window, Action back) => Show(content, window, back, content switch
    {
        DungeonType.Normal => (LevelTexts.Adventure, 2010, Usual),
        DungeonType.Weekly => (LevelTexts.DailyDungeon, 3040, Usual),
        DungeonType.Hero => (LevelTexts.HeroTrials, 3030, Basic | Energy | HeroCoin),
        DungeonType.PVP => (40029, 4020, Basic | OccupyPvPTicket),
        DungeonType.Raid => (LevelTexts.Raid, 3060, Usual),
        DungeonType.Maze => (LevelTexts.Labyrinth, 3050, Usual),
        DungeonType.DeathMatch => (40019, 0, Basic | DeathMatchTicket),
        DungeonType.BreakInTime => (LevelTexts.LostPages, 3020, Usual),
        DungeonType.Competition => (40027, 4010, Basic | CompetitionTicket),
        DungeonType.Guild_Raid => (40036, 3060, Usual),
        DungeonType.Subjugation => (LevelTexts.Subjugation, 3070, Usual),
        DungeonType.GrandArena => (LevelTexts.GrandArena, 4040, Usual),
        DungeonType.WorldRaid => (LevelTexts.WorldRaid, 0, Usual),
        DungeonType.Friendly => (40201, 4030, Usual),
        DungeonType.GuildWar => (39001, 0, Basic | GuildWarTicket | GuildWarCoin),
        DungeonType.Infinity => (LevelTexts.EndlessTower, 0, Usual),
        _ => other,
    });

    public static void ShowForSeveralParties(DungeonType content, UIBase window, Action back) => Show(content, window, back, content switch
    {
        DungeonType.Raid => (LevelTexts.Raid, 3060, Basic | BlueDia | RaidTicket),
        DungeonType.DeathMatch => (40019, 0, Usual),
        DungeonType.Guild_Raid => (40036, 5010, Gold | Dia | GuildCoin | GuildRaidTicket),
        DungeonType.GrandArena => (LevelTexts.GrandArena, 4040, Basic | BlueDia | GrandArenaTicket),
        DungeonType.WorldRaid => (LevelTexts.WorldRaid, 3080, Basic | BlueDia | WorldRaidTicket),
        DungeonType.GuildWar => (LevelTexts.GuildWar, 5020, Basic | BlueDia | GuildWarTicket),
        _ => other,
    });

    /// <summary>The windows on the way to a battle wear the colour of the menu or map from where it is entered.</summary>
    public static void Dress(UIBase window, DungeonType content) =>
        window.SceneObject.GetOrAddComponent<ThemeColour>().Colour = content switch
        {
            DungeonType.Normal or DungeonType.Weekly or DungeonType.Hero or DungeonType.BreakInTime => AreaColours.Of("dungeon"),
            DungeonType.Maze or DungeonType.PVP or DungeonType.DeathMatch or DungeonType.Competition => AreaColours.Of("arena"),
            DungeonType.GrandArena or DungeonType.Friendly => AreaColours.Of("arena"),
            DungeonType.Raid or DungeonType.Guild_Raid when IRaidLogic.Of(content) is { SelectedTable: { } raid } logic =>
                BossColours.Of(RaidBoss.Of(raid, (int)logic.RaidDifficulty).Dungeon),
            DungeonType.GuildWar => WarLooks.Colour,
            _ => "",
        };

    private static void Show(
        DungeonType content,
        UIBase window,
        Action back,
        (int Title, int Help, uUserBaseInfo.eInfoType Bar) above
    )
    {
        Dress(window, content);
        uContentTopFrame.SetContent(above.Title, window.SortingOrder, true, back, above.Help);
        uUserBaseInfo.Change(above.Bar);
    }
}
