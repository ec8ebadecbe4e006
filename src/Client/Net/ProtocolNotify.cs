/*
 * Handlers for pushes of the lobby server that don't read what they are given. Each only leaves a
 * note through Pending, so a push changes no tickets, mail, quests, levels or raids here and no
 * screen is told. They are static, share no state and can be called in any order.
 */
using Host;
using Qel.Shared;

/// <summary>What the lobby server says unasked.</summary>
[Pending("pushes of the lobby server")]
public static partial class ProtocolNotify
{
    [Pending("pushes of the lobby server")]
    public static void OnSystemNotification(SystemNotification push) => Pending.Note();

    [Pending("pushes of the lobby server")]
    public static void OnEntryTicketAcquired(EntryTicketAcquired push) => Pending.Note();

    /// <summary>
    /// Neither the number of tickets nor the clock that recharges them is touched by this.
    /// </summary>
    [Pending("pushes of the lobby server")]
    public static void OnEntryTicketConsumed(EntryTicketConsumed push) => Pending.Note();

    /// <summary>
    /// The attachment isn't looked at and no mail badge is lit.
    /// </summary>
    [Pending("pushes of the lobby server")]
    public static void OnNewMailReceived(NewMailReceived push) => Pending.Note();

    [Pending("pushes of the lobby server")]
    public static void OnQuestCompleted(QuestCompleted push) => Pending.Note();

    [Pending("pushes of the lobby server")]
    public static void OnQuestProgressUpdate(QuestProgressUpdated push) => Pending.Note();

    /// <summary>
    /// The hero keeps the level and experience the client already holds.
    /// </summary>
    [Pending("pushes of the lobby server")]
    public static void OnHeroLevelUp(HeroLevelUp push) => Pending.Note();

    [Pending("pushes of the lobby server")]
    public static void OnUserLevelUp(UserLevelUp push) => Pending.Note();

    [Pending("pushes of the lobby server")]
    public static void OnShopResetEvent(ShopResetEvent push) => Pending.Note();

    [Pending("pushes of the lobby server")]
    public static void OnDailyComleteEvent(DailyMissionCompleted push) => Pending.Note();

    /// <summary>
    /// Only the note is left when the day changes: no list is asked for and nobody is told of the
    /// new day.
    /// </summary>
    [Pending("pushes of the lobby server")]
    public static void OnDailyResetEvent(DailyResetEvent push) => Pending.Note();

    [Pending("pushes of the lobby server")]
    public static void OnAchievementComplete(AchievementCompleted push) => Pending.Note();

    /// <summary>
    /// The totals in the push aren't carried over to the player's resources.
    /// </summary>
    [Pending("pushes of the lobby server")]
    public static void OnRefreshResourceNoti(RefreshResourceNoti push) => Pending.Note();

    [Pending("pushes of the lobby server")]
    public static void OnUserPartyJoin(UserPartyJoin push) => Pending.Note();

    [Pending("pushes of the lobby server")]
    public static void OnMultiPlayGameHeroPartyChangeNoti(MultiplayGameHeroPartyChangeNoti push) => Pending.Note();

    [Pending("pushes of the lobby server")]
    public static void OnChattingNoti(ChattingNoti push) => Pending.Note();

    [Pending("pushes of the lobby server")]
    public static void OnUserPartyInviteInfoNoti(UserPartyInviteInfoNoti push) => Pending.Note();

    /// <summary>
    /// The boss keeps the health that the client last knew.
    /// </summary>
    [Pending("pushes of the lobby server")]
    public static void OnGuildRaidBossHPNoti(GuildRaidBossHPNoti push) => Pending.Note();

    [Pending("pushes of the lobby server")]
    public static void OnWorldRaidSeasonStart(WorldRaidSeasonStartEvent push) => Pending.Note();

    [Pending("pushes of the lobby server")]
    public static void OnWorldRaidSeasonEnd(WorldRaidSeasonEndEvent push) => Pending.Note();
}
