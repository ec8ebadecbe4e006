using Qel.Shared;

namespace Qel.Helpers;

/// <summary>Contents by their names: buttons, banners, missions and hints each have their own.</summary>
public static partial class ContentHelper
{
    private static readonly Dictionary<LoseContents, eContentType> loseToContent_ = new()
    {
        [LoseContents.Equipment] = eContentType.Dungeon,
        [LoseContents.SkillLevelUp] = eContentType.HeroSkillUp,
        [LoseContents.EquipEnchant] = eContentType.HeroEquipItem,
    };

    public static eContentType ConvertToContentType(LoseContents contents) => loseToContent_.GetValueOrDefault(contents, eContentType.Max);

    public static TownContents ConverterContents(eContentType contentType) => contentType switch
    {
        eContentType.Dungeon or eContentType.Chapter => TownContents.Adventure,
        eContentType.DailyDungeon => TownContents.DailyDungeon,
        eContentType.HeroDungeon => TownContents.HeroDungeon,
        eContentType.RaidDungeon => TownContents.Raid,
        eContentType.GachaTry or eContentType.GetHero => TownContents.Gacha,
        eContentType.BuyItem or eContentType.ContentsShop => TownContents.Store,
        eContentType.PvPPlay => TownContents.PVP,
        eContentType.BarMission => TownContents.Pub,
        eContentType.Territory => TownContents.Territory,
        eContentType.Maze => TownContents.Maze,
        eContentType.BreakInTime => TownContents.BreakInTime,
        eContentType.DeathMatch => TownContents.DeathMatch,
        eContentType.OccupyPVP => TownContents.Occupy,
        eContentType.CompetitionPVP => TownContents.Competition,
        eContentType.CollectionBook => TownContents.Collection,
        eContentType.Exchange => TownContents.Market,
        eContentType.Guild => TownContents.Guild,
        eContentType.Friend => TownContents.Friend,
        eContentType.Inventroy => TownContents.Inventory,
        eContentType.Subjugation => TownContents.Subjugation,
        eContentType.GrandArena => TownContents.GrandArena,
        eContentType.WorldRaid => TownContents.WorldRaid,
        eContentType.GuildWar => TownContents.GuildWar,
        eContentType.Infinity => TownContents.Infinity,
        _ => TownContents.None,
    };

    /// <summary>For the town's buttons and the banners. Whoever opens a content has seen what its badge told.</summary>
    public static void OpenContens(TownContents contentType, object? param)
    {
        bool opened = contentType switch
        {
            TownContents.Gacha => OnGachaShop(),
            TownContents.DailyMission => OnDailyMission(),
            TownContents.Quest or TownContents.Pub => OnPub(NoSlot),
            TownContents.Store => OnContentsShop(),
            TownContents.DailyDungeon => OnWeeklyDungeon(),
            TownContents.PVP => OnPVP(),
            TownContents.Guild => OnGuild(),
            TownContents.HeroDungeon => OnHeroDungeon(),
            TownContents.Territory => OnTerritory(),
            TownContents.Raid => OnRaid(),
            TownContents.Achivement => OnAchievement(),
            TownContents.Maze => OnMazeDungeon(),
            TownContents.BreakInTime => OnBreakInTime(),
            TownContents.DeathMatch => OnDeathMatch(),
            TownContents.HeroInfo => OnHeroInfo(),
            TownContents.Inventory => OnInven(),
            TownContents.Market => OnExchange(),
            TownContents.Friend => OnFriend(),
            TownContents.Collection => OnCollectionBook(param),
            TownContents.Adventure => OnAdventure(),
            TownContents.Competition => OnCompetition(),
            TownContents.Knightage => OnKnightAge(),
            TownContents.Occupy => OnOccupy(),
            TownContents.GuildRaid => OnGuildRaid(),
            TownContents.GuildWar => OnGuildWar(),
            TownContents.GuildTerritory => OnGuildTerritory(),
            TownContents.CashShop => OnCashShop(),
            TownContents.Spirit => OnSpiritInfo(),
            TownContents.Package => OnPackagePopup(),
            TownContents.Event => OnEventPopup(),
            TownContents.Costume => OnCostumeShop(),
            TownContents.Subjugation => OnSubjugation(),
            TownContents.GrandArena => OnGrandArena(),
            TownContents.WorldRaid => OnWorldRaid(),
            TownContents.Challenge => OnLobbyChallenge(),
            TownContents.Roulette_Costume => OnCostumeRoulette(),
            TownContents.Infinity => OnInfinity(),
            _ => false,
        };
        if (opened) SetContentsNoti(contentType);
    }

    /// <summary>For missions, hints and shortcuts.</summary>
    public static bool OpenContentUI(eContentType contentType, object? param)
    {
        bool opened = contentType switch
        {
            eContentType.Dungeon or eContentType.Chapter => OnAdventure(),
            eContentType.DailyDungeon => OnWeeklyDungeon(),
            eContentType.HeroDungeon => OnHeroDungeon(),
            eContentType.RaidDungeon => OnRaid(),
            eContentType.HeroPromotion => OnHeroList(),
            eContentType.GachaTry or eContentType.GetHero => OnGachaShop(),
            eContentType.BuyItem or eContentType.ContentsShop => OnContentsShop(),
            eContentType.PvPPlay => OnLobbyCompetition(),
            eContentType.BarMission => OnPub(NoSlot),
            eContentType.Territory => OnTerritory(),
            eContentType.Maze => OnMazeDungeon(),
            eContentType.BreakInTime => OnBreakInTime(),
            eContentType.DeathMatch => OnDeathMatch(),
            eContentType.OccupyPVP => OnOccupy(),
            eContentType.CompetitionPVP => OnCompetition(),
            eContentType.CollectionBook => OnCollectionBook(param),
            eContentType.Exchange => OnExchange(),
            eContentType.Guild => OnGuild(),
            eContentType.Friend => OnFriend(),
            eContentType.Inventroy => OnInven(),
            eContentType.Subjugation => OnSubjugation(),
            eContentType.Attendance => OnAttendance(),
            eContentType.HeroDetails => OnHeroInfo(),
            eContentType.GrandArena => OnGrandArena(),
            eContentType.WorldRaid => OnWorldRaid(),
            eContentType.ChallengePlay => OnLobbyChallenge(),
            eContentType.GuildWar => OnGuildWar(),
            eContentType.GuildWarField => OnGuildWarField(),
            _ => false,
        };
        if (opened) SetContentsNoti(ConverterContents(contentType));
        return opened;
    }

    /// <summary>From a screen that is about to close: most contents open when the next view has been entered.</summary>
    public static void GoToContent(eContentType contentType)
    {
        switch (contentType)
        {
            case eContentType.DailyDungeon
            or eContentType.RaidDungeon
            or eContentType.GachaTry
            or eContentType.BuyItem
            or eContentType.GetHero
            or eContentType.BarMission
            or eContentType.Territory
            or eContentType.DeathMatch
            or eContentType.CompetitionPVP
            or eContentType.CollectionBook
            or eContentType.Subjugation:
                ReserveOpenContentUI(contentType);
                break;
            case eContentType.Dungeon or eContentType.HeroLevelUp:
                if (CurrentView != eMainViewType.WorldMap) ChangeView(eMainViewType.ChapterView);
                break;
            case eContentType.HeroDungeon:
                OnHeroDungeon();
                break;
        }
    }

    public static void ReserveOpenContentUI(eContentType contentType) => Flags.RequestOpenContent.On(contentType, null);

    /// <summary>The content was opened, so it is no longer new.</summary>
    public static void SetContentsNoti(TownContents contentType) => Logics.Notification.instance.SetContentsNoti(contentType switch
    {
        TownContents.Quest => eNotificationType.Pub_MenuOpen,
        TownContents.PVP => eNotificationType.OccupyPVP_MenuOpen,
        TownContents.GuildRaid or TownContents.GuildWar or TownContents.GuildTerritory => eNotificationType.Guild_MenuOpen,
        TownContents.Friend => eNotificationType.Friend_MenuOpen,
        TownContents.GrandArena => eNotificationType.GrandArena_MenuOpen,
        _ => Logics.Notification.GetMenuOpenType(contentType),
    }, false);
}
