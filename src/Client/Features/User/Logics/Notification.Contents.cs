/*
 * Works out from the state of other logics whether a reward, a request or a message waits. Pub,
 * exchange and friends trust the server's flag until their own data is loaded and then go by that
 * data alone, while mail and the occupy reward accept either source. Achievement kinds run through
 * CheckAchievementMissionCompleteType and IsClaimable, event kinds through CountEventRewards.
 * IsActive calls these checks once the content is known to be open.
 */
using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>What waits in missions, guild, market, mail, events and contests.</summary>
public partial class Notification
{
    public static bool CheckPubMissionComplete()
    {
        if (!PubMission.instance.IsInit) return CheckFlag(eNotificationType.Pub_MissionComplete);
        var now = TimeHelper.GetUtcNow();
        // More than the row's time must have passed since the start: with a time of 3600, a
        // mission at exactly 3600 seconds still runs, and at 3601 it is complete. Null entries,
        // missions not started and missions without a row are passed over.
        return PubMission
            .GetMissionList()
            .Exists(mission =>
                mission is { Started: true }
                && PubMission.GetPubTable(mission.Id) is { } row
                && (now - mission.StartTime).TotalSeconds > row.time
            );
    }

    /// <summary>
    /// Guide and daily missions are left out here, since they have kinds and checks of their own.
    /// </summary>
    public static bool CheckAchievementMissionComplete() =>
        CheckAchievementMissionCompleteType(AchievementType.Battle) || CheckAchievementMissionCompleteType(AchievementType.Hero)
        || CheckAchievementMissionCompleteType(AchievementType.Gear) || CheckAchievementMissionCompleteType(AchievementType.Play);

    public static bool CheckAchievementMissionCompleteType(AchievementType type) =>
        Achievement.instance.GetAchievementList(type).Values.Any(IsClaimable);

    /// <summary>
    /// Completion alone isn't enough: the row's own dungeon condition must be met too. A state
    /// without a row never counts.
    /// </summary>
    private static bool IsClaimable(Achievement.AchievementState state) =>
        state is { complete: true, table: { } row } && ContentHelper.CheckContentsEntrance(row.NeedDungeon, false);

    public static bool CheckExistGuideMissionReward() => CheckAchievementMissionCompleteType(AchievementType.GuideMission);

    public static bool CheckExistGuideMissionRewardSlot(List<long> achievements)
    {
        var states = Achievement.instance.GetAchievementList(AchievementType.GuideMission);
        // The slot lights up only if its group's state holds this very row. Slots for other rows
        // of the same group stay dark, even though they find the same state.
        return achievements.Exists(key => AchievementTable.table_.FindData((int)key) is { } row
            && states.TryGetValue(row.AchievementGroup, out var state) && state.complete && state.table == row);
    }

    /// <summary>
    /// The count adds two sources: claimable missions without the D_DailyMission_Clear one, and
    /// rewardable steps of the GuideMission event. With 3 missions and 2 steps it gives 5.
    /// </summary>
    public static bool CheckExistDailyMissionReward() => CountDailyMissionRewards() > 0;

    /// <summary>Counts the rewards of today's missions, and of the days that they fill.</summary>
    public static int CountDailyMissionRewards() =>
        Achievement.instance.GetAchievementList(AchievementType.DailyMission).Values.Count(static state =>
            state.table?.eAchievementContents != AchievementContents.D_DailyMission_Clear && IsClaimable(state))
        + CountEventRewards(EventData.GuideMission, static row => row.eEventContents == EventContents.E_DailyMission_Clear);

    public static int CountGuideMissionRewards() =>
        Achievement.instance.GetAchievementList(AchievementType.GuideMission).Values.Count(IsClaimable);

    public static bool CheckExistConnectionReward() => CountEventRewards(EventData.PlayTime) > 0;
    public static bool CheckExistAccumSummonEvent(EventData kind) => CountEventRewards(kind) > 0;

    public static int CountEventRewards(EventData kind, Func<EventDataTable, bool>? counts = null)
    {
        // Without a running info or an admin row there is nothing to count, so the result is 0.
        if (Event.instance.GetEventInfo(kind, true) is not { } info || EventAdminTable.table_.FindData(info.EventIndex) is not { } admin)
            return 0;
        var now = TimeHelper.GetUtcNow();
        // The filter only sets how many steps are tried, not which ones. If 7 of 10 rows pass,
        // steps 1 to 7 are asked for their state, so the rows that pass must be the first steps.
        int steps = Event.instance.GetEventDataTableList(admin.Index).Count(counts ?? (static _ => true));
        return Enumerable
            .Range(1, steps)
            .Count(step => Event.instance.GetEventState(admin.eEventData, step, now, out _) == EventState.Rewardable);
    }

    /// <summary>
    /// Applicants matter only to a manager, so for other members the count is ignored.
    /// </summary>
    public static bool CheckGuildSubcribe() =>
        Guild.instance is { MyGuildRecord: not null, IsManager: true, guildSubcribeMemberCount_: > 0 };

    /// <summary>The player hasn't attended since the day began.</summary>
    public static bool CheckGuildAttendanceNew() => Guild.instance.MyGuildRecord is not null
        && (Guild.instance.MyGuildDetail is not { } own || own.LastGuildCheckTime < TimeHelper.GetUtcCheckTime(GuildConst.DailyResetTime));

    /// <summary>A milestone that was reached since the player belongs to the guild.</summary>
    public static bool CheckGuildMissionComplete() =>
        Guild.instance is { MyGuildRecord: { } guild, MyUserRecord: { } member, MyGuildDetail: { } own }
        && Enumerable.Range(0, GuildRules.Milestones).Any(milestone => GuildRules.MayClaim(guild, member.RegDate, own, milestone));

    public static bool CheckGuildWarExistReward() =>
        Guild.instance.MyGuildRecord is { GuildId: >= 1 } && GuildWar.instance.IsRemainNextGuildWarReward();

    /// <summary>
    /// An empty list and a list not yet loaded look alike, so isSetUpMyList_ decides which source
    /// to believe.
    /// </summary>
    public static bool CheckExchangeSellComplete() => Exchange.instance.isSetUpMyList_
        ? Exchange.instance.saleReceivePossibleList_.Count > 0
        : CheckFlag(eNotificationType.Exchange_SellComplete);

    public static bool CheckExchangeSellTimeOver()
    {
        if (!Exchange.instance.isSetUpMyList_) return CheckFlag(eNotificationType.Exchange_SellTimeOver);
        return Exchange.instance.GetSaleList().Exists(static item => item.IsExpired);
    }

    public static bool CheckExistMail() => User.instance.Mails.Count > 0 || CheckFlag(eNotificationType.Mail_ExistMail);

    public static bool CheckFriendSubscribe() =>
        Friend.instance.IsInitInviteFriends ? Friend.instance.InviteFriendsList.Count > 0 : CheckFlag(eNotificationType.Friend_Subscribe);

    /// <summary>
    /// Outside the playing time neither source counts, even if a reward is recorded.
    /// </summary>
    public static bool CheckOccupyPVPRankingReward() => OccupyPvP.instance.IsPossiblePlay()
        && (OccupyPvP.instance.PrevSeasonReward || CheckFlag(eNotificationType.OccupyPVP_RankingReward));

    public static bool CheckOccupyRankingChange() =>
        OccupyPvP.instance.IsPossiblePlay() && CheckFlag(eNotificationType.OccupyPVP_RankingChange);
    public static bool CheckGrandArenaRankingReward() => Arena.instance.IsSeasonTime() && Arena.instance.PrevSeasonReward;
    public static bool CheckWorldRaidSeasonOpen() => WorldRaid.instance.IsPossiblePlay();
    public static bool CheckWorldRaidReward() => WorldRaid.instance.myInfo_ is { isReward_: true };

    /// <summary>Somebody has written where the player isn't reading.</summary>
    public static bool CheckExistChat(eNotificationType kind)
    {
        // The switch is evaluated before the comparison, so the open channel is compared with the
        // one that belongs to the kind. The last arm takes whatever remains as guild chat, which
        // fits because IsActive passes only the chat range.
        bool isReading = Events.Chat.OpenChannelQuery.Ask() == kind switch
        {
            eNotificationType.Exist_Invite_ChatMessage => eChannelType.Whisper,
            eNotificationType.Exist_Normal_ChatMessage => eChannelType.General,
            _ => eChannelType.Guild,
        };
        return !isReading && CheckFlag(kind);
    }
}
