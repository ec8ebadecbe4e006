using Qel.Shared;

namespace Qel.Helpers;

/// <summary>Which contents are open to the player, the way to each of them, and what their screens look up in the design tables.</summary>
public static partial class ContentHelper
{
    private const int NoDungeon = -1;
    private const int FirstDungeon = GameConsts.World1_StartDungeonIndex;
    private const int NoGuildLevel = 9999;

    // Texts of the System kind
    private const int NotYetOpen = Texts.NotWrittenYet;

    /// <summary>Everything that can keep a content closed. Also without <paramref name="notify"/> the player hears that the server has
    /// closed it.</summary>
    public static bool IsOpenContents(int TownContentsTableIndex, bool notify)
    {
        var row = TownContentsTable.GetData(TownContentsTableIndex);
        if (!CheckContentsEntrance(row.NeedDungeon, false))
            return Refuse(notify, Texts.ClearStageFirst, TownWays.StageInWorld(row.NeedDungeon));
        switch (CheckContentState(row.eTownContents))
        {
            case eContentState.NotSet: return false;
            case eContentState.NotOpen:
                ShowClosedByServer();
                return false;
            default: return IsOpenContents(row, notify);
        }
    }

    /// <summary>What the content's own row asks for.</summary>
    public static bool IsOpenContents(TownContentsTable? townContentsTable, bool notify)
    {
        if (townContentsTable is not { } row) return false;
        if (!row.OpenFlag) return Refuse(notify, NotYetOpen);
        return row.eNeedType switch
        {
            NeedType.None => true,
            NeedType.PlayerLv => Logics.User.instance.Level >= row.NeedValue || Refuse(notify, Texts.AccountLevelTooLow, row.NeedValue),
            // Whoever has no guild is let in to find one.
            NeedType.GuildLv => Logics.Guild.instance.MyGuildRecord is not { } guild
                || guild.Level >= row.NeedValue
                || Refuse(notify, Texts.OpensAtGuildLevel, row.NeedValue),
            _ => false,
        };
    }

    public static bool IsOpenContents(TownContents eContentsType, bool notify) => IsOpenContents(FindRow(eContentsType), notify);

    /// <summary>Whether a content is open, and the stage that it needs is cleared.</summary>
    public static bool IsReachedContents(TownContents content) =>
        FindRow(content) is { } row && CheckContentsEntrance(row.NeedDungeon, false) && IsOpenContents(row, false);

    /// <summary>Whether a dungeon that has to be cleared first is in the way.</summary>
    public static bool CheckContentsEntrance(int dungeonIndex, bool showNotify)
    {
        if (dungeonIndex == NoDungeon) return true;
        if (dungeonIndex != FirstDungeon && Logics.Dungeon.instance.GetDungeonRecord(dungeonIndex) is not { Clearance: >= 1 })
            return Refuse(showNotify, Texts.ClearWayFirst);
        int level = DungeonTable.GetData(dungeonIndex).NeedLevel;
        return Logics.User.instance.Level >= level || Refuse(showNotify, Texts.AccountLevelTooLow, level);
    }

    public static eContentState CheckContentState(TownContents townContents)
    {
        if (Logics.User.instance?.ContentsStatus is not { } status) return eContentState.NotSet;
        bool open = townContents switch
        {
            TownContents.DailyDungeon => status.DungeonWeekly,
            TownContents.HeroDungeon => status.DungeonHero,
            TownContents.Raid => status.DungeonRaid,
            TownContents.Maze => status.DungeonMaze,
            TownContents.BreakInTime => status.DungeonBreakInTime,
            TownContents.DeathMatch => status.DeathMatch,
            TownContents.Market => status.Auction,
            TownContents.Adventure => status.DungeonAdvanture,
            TownContents.Competition => status.CompetitionPvP,
            TownContents.Occupy => status.OccupyPvP,
            TownContents.GuildRaid => status.GuildRaid,
            TownContents.GuildWar => status.GuildBattle,
            TownContents.GuildTerritory => status.GuildOccupy,
            TownContents.CashShop => status.CashShopEntry,
            TownContents.GrandArena => status.GrandArena,
            _ => true,
        };
        return open ? eContentState.Open : eContentState.NotOpen;
    }

    public static int GetNeedGuildLevel(TownContents eContentsType) => GetNeedGuildLevel(FindRow(eContentsType));

    public static int GetNeedGuildLevel(TownContentsTable? townContentsTable) =>
        townContentsTable is { eNeedType: NeedType.GuildLv } row ? row.NeedValue : NoGuildLevel;

    /// <summary>Whether it is the time of day at which the content is open.</summary>
    public static bool CheckOpenTimeContents(TownContents type, bool showSimplePopup) =>
        Logics.Content.instance.IsOpenTimeContent(type) || Refuse(showSimplePopup, type switch
        {
            TownContents.Raid => 1300136,
            TownContents.Competition or TownContents.DeathMatch => 1300133,
            _ => 0,
        });

    public static DailyScheduleTable? GetCurrentDailyScheduleTable(TownContents type) =>
        Logics.Content.instance.GetCurrentDailyScheduleTable(type);
    public static DailyScheduleTable? GetNextDailyScheduleTable(TownContents type) =>
        Logics.Content.instance.GetNextDailyScheduleTable(type);

    private static TownContentsTable? FindRow(TownContents content) =>
        TownContentsTable.table_.Values.FirstOrDefault(row => row.eTownContents == content);

    /// <summary>Tells the player why, if that is wanted. Always false, for the caller to give back.</summary>
    private static bool Refuse(bool notify, int text, object? value = null)
    {
        if (notify) Dialog.Note(value is null ? text.zorSystemString() : string.Format(text.zorSystemString(), value));
        return false;
    }

    public static void ShowClosedByServer() => Dialog.Tell(Texts.BeingRepaired, title: Texts.ClosedForNow);
}
