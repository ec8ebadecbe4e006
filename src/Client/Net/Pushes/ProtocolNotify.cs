/*
 * Takes pushes about quests, mail, maintenance, the new day, achievements and raids, and hands
 * them to the game's logic singletons or to broadcasts. Where a handler does both, state is
 * changed first, so that listeners find the new values. Broadcasts go through shared TempInstance
 * objects whose fields are filled just before BroadCast, so nothing may come between the two
 * steps. The new day and the start of a world raid season are announced only from callbacks of
 * further requests.
 */
using System.Collections;
using Halvex;
using Qel;
using Qel.Flags;
using Qel.Logics;
using User = Qel.Logics.User;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;

/// <summary>What the lobby server says unasked, handed on to those whom it concerns.</summary>
public static partial class ProtocolNotify
{
    public static void OnQuestProgressUpdate(QuestProgressUpdated push)
    {
        // Updates gather in the shared instance, whose list is made on first use. A push that is
        // already in it isn't added twice, yet the flag and the broadcast still follow. Nothing
        // here empties the list.
        var news = QuestProgressUpdate.Instance;
        news.updateList ??= [];
        if (!news.updateList.Contains(push)) news.updateList.Add(push);
        news.On();
        SwitchOnQuestProgress.TempInstance.BroadCast();
    }

    /// <summary>
    /// The point's type and state are set on the shared instance before it is sent. The push itself
    /// isn't read, so any completed quest lights the same point.
    /// </summary>
    public static void OnQuestCompleted(QuestCompleted push)
    {
        (SwitchOnNavigationPoint.TempInstance.pointType, SwitchOnNavigationPoint.TempInstance.isPointOn) = (eNavigationPoint.Quest, true);
        SwitchOnNavigationPoint.TempInstance.BroadCast();
    }

    public static void OnNewMailReceived(NewMailReceived push)
    {
        User.instance.AddTemporaryItem(push.Attachment, push.MailType);
        // The others have won without him, which may open the next difficulty.
        if (push.MailType == (int)MailType.RaidReward) Dungeon.RequestDungeonRecords();
        // The flag is set before the update is sent, so whoever redraws the badge on hearing it
        // finds the mail already marked.
        Notification.instance.SetFlag(eNotificationType.Mail_ExistMail, true);
        Notification.BroadNotificationUpdate(eNotificationType.Mail_ExistMail);
    }

    public static void OnSystemNotification(SystemNotification push)
    {
        // Notifications of any other type are ignored.
        if (push.Type == SystemNotiType.MaintenanceBreak) Flag.On(eFlag.maintenance_break);
    }

    public static void OnDailyComleteEvent(DailyMissionCompleted push) { }

    public static void OnShopResetEvent(ShopResetEvent push) { }

    /// <summary>
    /// Two requests run one after the other: the day begins in the callback of the statistics, and
    /// BeginDay then waits for the achievements before it broadcasts.
    /// </summary>
    public static void OnDailyResetEvent(DailyResetEvent push) =>
        Notification.RequestAlramstatistic(false, static () => ClientCoroutine.Start(BeginDay));

    /// <summary>Whoever hears of the new day can show its tasks.</summary>
    private static IEnumerator BeginDay(Coroutine task)
    {
        // The task is waited for directly, so it needs no callback; the cast only gives the null
        // its type.
        yield return task.WaitForCompletion(ProtocolLobby.AchievementRecordReq, (Action?)null);
        DailyReset.TempInstance.BroadCast();
    }

    public static void OnAchievementComplete(AchievementCompleted push)
    {
        // A code that isn't in the table is dropped before anything changes.
        if (AchievementTable.table_.FindData(push.AchievementCode) is not { } row) return;
        // Chooses which badge to refresh and whether the count goes through IncreaseAchievement.
        // FirstHero is counted that way but has no badge; types not listed get neither.
        var (badge, linked) = row.eAchievementType switch
        {
            AchievementType.Battle => (eNotificationType.Achievement_MissionComplete_Knightage, false),
            AchievementType.Hero => (eNotificationType.Achievement_MissionComplete_Honor, false),
            AchievementType.Gear => (eNotificationType.Achievement_MissionComplete_Contents, false),
            AchievementType.Play => (eNotificationType.Achievement_MissionComplete_Challenge, false),
            AchievementType.DailyMission => (eNotificationType.DailyMission_ExistReward, true),
            AchievementType.FirstHero => (eNotificationType.None, true),
            AchievementType.GuideMission => (eNotificationType.GuideMission_ExistReward, true),
            _ => (eNotificationType.None, false),
        };
        // A count that isn't linked is only ever raised to the goal in DataValue2: with a goal of
        // 10, a count of 7 becomes 10, while 12 stays.
        var achievements = Achievement.instance;
        if (linked) achievements.IncreaseAchievement(row.eAchievementContents, row.DataValue1, row.DataValue2);
        // The others are counted by the server, whose count comes only with the list.
        else if (achievements.GetAchievement(row.eAchievementContents, row.DataValue1) < row.DataValue2)
            achievements.SetAchievement(row.eAchievementContents, row.DataValue1, row.DataValue2);
        // Completion is recorded before UpdateState, and the badge is refreshed last, once the
        // achievement's state is settled.
        achievements.SetAchievementComplete(push.AchievementCode, false);
        achievements.UpdateState(push.AchievementCode);
        if (badge != eNotificationType.None) Notification.BroadNotificationUpdate(badge);
    }

    /// <summary>
    /// Goes by the kind of battle the player is set to, not by anything in the push. Outside guild
    /// raids and raids it is ignored.
    /// </summary>
    public static void OnUserPartyJoin(UserPartyJoin push)
    {
        switch (Dungeon.instance.BattleDungeonType)
        {
            case DungeonType.Guild_Raid: GuildRaid.instance.OnUserPartyJoin(push); break;
            case DungeonType.Raid: Raid.instance.OnUserPartyJoin(push); break;
        }
    }

    public static void OnMultiPlayGameHeroPartyChangeNoti(MultiplayGameHeroPartyChangeNoti push)
    {
        switch (Dungeon.instance.BattleDungeonType)
        {
            case DungeonType.Guild_Raid: GuildRaid.instance.OnMultiPlayGameHeroPartyChangeNoti(push); break;
            case DungeonType.Raid: Raid.instance.OnMultiPlayGameHeroPartyChangeNoti(push); break;
        }
    }

    public static void OnGuildRaidBossHPNoti(GuildRaidBossHPNoti push)
    {
        // A player without a guild record gives null here, which doesn't match the push's guild,
        // so he is turned away like a member of another guild.
        if (!GuildRaid.instance.IsValidGuildRaidContents(false, null) || Guild.instance.MyGuildRecord?.GuildId != push.GuildId) return;
        GuildRaid.instance.OnBossHp(push.BossHpRemain);
        GuildRaidEvent.OnRefreshBossHP(push.BossHpRemain);
    }

    /// <summary>
    /// The push alone announces nothing: the season is requested first, and the start is told only
    /// if the callback reports it open.
    /// </summary>
    public static void OnWorldRaidSeasonStart(WorldRaidSeasonStartEvent push) =>
        WorldRaid.instance.RequestWorldRaidSeason(true, true, false, static open =>
        {
            if (open) Say(WorldRaidSeasonInfo.SeasonType.Start);
        }, false);

    public static void OnWorldRaidSeasonEnd(WorldRaidSeasonEndEvent push)
    {
        // The season is switched off before the announcement, so listeners who look it up already
        // find it closed.
        WorldRaid.instance.SetSeasonOff();
        Say(WorldRaidSeasonInfo.SeasonType.End);
    }

    private static void Say(WorldRaidSeasonInfo.SeasonType season)
    {
        // One instance serves both start and end, so the season type has to be set anew before
        // each broadcast.
        WorldRaidSeasonInfo.TempInstance.eSeasonType = season;
        WorldRaidSeasonInfo.TempInstance.BroadCast();
    }
}
