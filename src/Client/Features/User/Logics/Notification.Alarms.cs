/*
 * Turns the server's statistics into flags and announcements. RequestAlramstatistic starts the
 * request, and ResponseAlramStatistic stores each answer, announces what is on and finally
 * broadcasts the response itself. GetFlag ties a kind to its flag for both SetFlag and CheckFlag,
 * through which the checks of this class read the answers later. Achievements, guild applicants,
 * daily missions and attendance have no flag here and are handled one by one.
 */
using Qel.Flags;
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>What the server says that waits. It holds until the content itself has loaded its data.</summary>
public partial class Notification
{
    /// <summary>
    /// The server's last word on attendance. IsActive relies on it only while attendanceData_ is
    /// null.
    /// </summary>
    private bool isGiftAnnounced;

    /// <summary>
    /// A kind without an arm gives none, which SetFlag ignores and CheckFlag reads as off. A new
    /// kind that is to be kept as a flag therefore needs its arm here.
    /// </summary>
    public static eFlag GetFlag(eNotificationType kind) => kind switch
    {
        eNotificationType.Pub_MissionComplete => eFlag.pubmission_reward,
        eNotificationType.Book_LearningReward => eFlag.book_learningreward,
        eNotificationType.Book_ConnectionReward => eFlag.book_connectreward,
        eNotificationType.Exchange_SellComplete => eFlag.exchange_selled,
        eNotificationType.Exchange_SellTimeOver => eFlag.exchange_expired,
        eNotificationType.GachaShop_FreeHeroGacha => eFlag.gacha_freehero,
        eNotificationType.GachaShop_FreeEquipItemGacha => eFlag.gacha_freeequipitem,
        eNotificationType.GachaShop_FreeAccessoriesGacha => eFlag.gacha_freeaccessories,
        eNotificationType.Mail_ExistMail => eFlag.mail_exist,
        eNotificationType.OccupyPVP_RankingReward => eFlag.occupy_reward,
        eNotificationType.OccupyPVP_RankingChange => eFlag.occupy_rankingchange,
        eNotificationType.CompetitionPVP_RankingReward => eFlag.competition_reward,
        eNotificationType.DeathMatch_GradeReward => eFlag.deathmatch_reward,
        eNotificationType.HeroDungeon_ChangeDungeon => eFlag.herodungeon_change,
        eNotificationType.Raid_NewDungeonOpen => eFlag.raid_newopen,
        eNotificationType.Friend_Subscribe => eFlag.friend_subscribe,
        eNotificationType.Exist_Invite_ChatMessage => eFlag.exist_invite_message,
        eNotificationType.Exist_Normal_ChatMessage => eFlag.exist_normal_chat,
        eNotificationType.Exist_Guild_ChatMessage => eFlag.exist_guild_chat,
        _ => eFlag.none,
    };

    public void SetFlag(eNotificationType kind, bool isOn)
    {
        var flag = GetFlag(kind);
        if (flag == eFlag.none) return;
        if (isOn) Flag.On(flag);
        else Flag.Off(flag);
    }

    public static bool CheckFlag(eNotificationType kind) => GetFlag(kind) is not eFlag.none and var flag && Flag.IsOn(flag);

    public static void RequestAlramstatistic(bool isLogin, Action? callback)
    {
        // During a redirect no request is sent and the callback isn't called here. Only a log-in
        // then has something left to do, which is to move on to its next step.
        if (!QelRedirector.isProcessRedirect) ClientCoroutine.Start(ProtocolLobby.RequestAlramStatistics, isLogin, callback);
        else if (isLogin) LoginProcessing.On(LoginProcessing.eProcess.town_noticheck); // the log-in goes on without them
    }

    public void ResponseAlramStatistic(GetAlramStatisticsResp resp)
    {
        Flagged(eNotificationType.Pub_MissionComplete, resp.PubMission);
        // No flag is stored for achievements, because their check looks at the achievement lists.
        // So this asks for an update instead of forcing the mark on.
        if (resp.Achivement) BroadNotificationUpdate(eNotificationType.Achievement_MissionComplete);
        Flagged(eNotificationType.Book_LearningReward, resp.MonsterCatalog);
        Flagged(eNotificationType.Book_ConnectionReward, resp.RelationShip);
        // CheckGuildSubcribe needs a count above 0, so the count is raised to at least 1: 0
        // becomes 1, while 5 stays 5. A negative answer leaves it alone.
        if (resp.GuildApplicant)
        {
            // How many there are, only the guild's own list tells.
            Guild.instance.guildSubcribeMemberCount_ = Math.Max(Guild.instance.guildSubcribeMemberCount_, 1);
            Show(eNotificationType.Guild_Subscribe);
        }
        Flagged(eNotificationType.Exchange_SellComplete, resp.AuctionSelled);
        Flagged(eNotificationType.Exchange_SellTimeOver, resp.AuctionExpired);
        Flagged(eNotificationType.GachaShop_FreeHeroGacha, resp.Astrology);
        Flagged(eNotificationType.GachaShop_FreeEquipItemGacha, resp.Alchemy);
        Flagged(eNotificationType.GachaShop_FreeAccessoriesGacha, resp.AccesoriesAlchemy);
        Flagged(eNotificationType.Mail_ExistMail, resp.Mailed);
        if (resp.DailyMission) Show(eNotificationType.DailyMission_ExistReward);
        // Stored when false too, so that a new answer ends an earlier announcement.
        isGiftAnnounced = resp.Attendance;
        if (resp.Attendance) Show(eNotificationType.Attendance_ExistReward);
        Flagged(eNotificationType.OccupyPVP_RankingReward, resp.OccupyPvP);
        Flagged(eNotificationType.OccupyPVP_RankingChange, resp.OccupyPvPRankChange);
        Flagged(eNotificationType.CompetitionPVP_RankingReward, resp.CompetitionPvP);
        Flagged(eNotificationType.DeathMatch_GradeReward, resp.DeathMatch);
        Flagged(eNotificationType.Friend_Subscribe, resp.FriendRequested);
        // Sent last, when the flags above already hold the new answers for whoever receives it.
        UpdateAlramStatistics.TempInstance.resp = resp;
        UpdateAlramStatistics.TempInstance.BroadCast();

        // The flag is written in both cases, so a negative answer clears an old one, but only a
        // positive answer is announced. The flag comes first, so that it is already on when the
        // announcement goes out.
        void Flagged(eNotificationType kind, bool isOn)
        {
            SetFlag(kind, isOn);
            if (isOn) Show(kind);
        }

        static void Show(eNotificationType kind) => BroadNotificationUpdateForce(kind, true);
    }
}
