using System.Collections;
using Halvex;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using NotiType = QelNotify.Lobby.GuildWarNotiEvent.NotiType;

namespace Qel.Logics;

/// <summary>The war of the player's guild. This file follows the server from phase to phase.</summary>
public partial class GuildWar : BaseLogic<GuildWar>
{
    /// <summary>Values of <see cref="WarState"/>.</summary>
    public const int MemberPairing = GuildWarStatusType.MemberPairing, LeaderPairing = GuildWarStatusType.LeaderPairing;
    public const int Battle = GuildWarStatusType.Battle;

    private const long NoOpponent = -1;
    private const int RoundsApart = 10_000; // more than a season has

    /// <summary>The player left the formation because the war went on, so nothing is saved.</summary>
    public bool isNotSaveParty_;

    /// <summary>Notices that are shown once in a round.</summary>
    public bool isNotJoinMembersFlag, isNotMatchFlag;
    public int warState_;
    public bool isMatch_;

    private GuildWarLeaderPairingAuthorityInfo? paringInfo;
    private bool isAttend_, isRegistMatch_, isAutoRegistMatch, hasAuthority_, waitRefreshGuildWarStateReq_;
    private int seasonNum, roundNum, prevSeasonNum, prevRoundNum;
    private long oppGuildId;
    private GuildWarRankingInfo? myGuildRankInfo, oppGuildRankInfo;
    private GuildWarPartyInfo? matchEnemyInfo;

    /// <summary>Asked anew each time, since a stage may have opened it meanwhile.</summary>
    public static bool IsGuildWarContentOpen => ContentHelper.IsOpenContents(TownContents.GuildWar, false);

    public static int WarState => instance?.warState_ ?? GuildWarStatusType.None;
    public static bool IsWarTime => WarState == Battle;
    public static bool AttendAble => WarState == MemberPairing;
    public static bool MatchRegistAble => WarState == LeaderPairing;
    public static bool IsMatched => instance.isMatch_;
    public static bool IsUnearnedWin => IsWarTime && !IsMatched && OppGuildId < 0;

    /// <summary>The guild has looked for an opponent, and nobody was left for it.</summary>
    public static bool HasNobodyToFight => IsWarTime && !IsMatched && OppGuildId == 0;
    public static bool IsMatchedRound => instance.prevRoundNum == instance.roundNum && instance.prevSeasonNum == instance.seasonNum;
    public static int SeasonNum => instance.seasonNum;
    public static bool IsAttend => instance.isAttend_;
    public static bool IsRegistMatch => instance.isRegistMatch_;
    public static bool IsAutoRegistMatch => instance.isAutoRegistMatch;
    public static bool HasAuthority => instance.hasAuthority_;
    public static bool WaitRefreshGuildWarStateReq => instance.waitRefreshGuildWarStateReq_;

    /// <summary>In the battle 0 if nobody was left to fight, and below 0 if the guild takes no part.</summary>
    public static long OppGuildId => instance.oppGuildId;
    public static GuildWarPartyInfo? MatchEnemyInfo => instance.matchEnemyInfo;
    public static bool IsShowMatchStartUI => QelPlayerPrefs.GetInt(MatchStartKey, 0) != ThisRound;

    public static GuildRecord OpponentGuildInfo =>
        OppGuildInfo is { } other
            ? new()
            {
                GuildId = (int)other.GuildId,
                Name = other.GuildName,
                Level = (short)other.GuildLevel,
                Image = other.GuildImage,
                MasterName = other.GuildMasterName,
            }
            : new()
            {
                Name = "상대길드",
                Level = 10,
                Image = 1,
            };

    public static int MyGuildId => MyGuild?.GuildId ?? 0;

    private static GuildRecord? MyGuild => Guild.instance?.MyGuildRecord;
    private static bool IsLinked => NetDevice.instance != null && NetDevice.instance.IsSessionClientConnected;

    /// <summary>Never 0, which stands for none.</summary>
    private static int ThisRound => 1 + instance.seasonNum * RoundsApart + instance.roundNum;

    private static string MatchStartKey => string.Format(null, GlobalVariable.guildWarMatchUI, User.MyId);

    public bool IsEnableGuildWar => MyGuild is not null;

    public override void OnInit() => ResetTimers();

    /// <summary>Nothing of one guild's war may be seen in the next.</summary>
    public override void OnCleanUp()
    {
        warState_ = GuildWarStatusType.None;
        paringInfo = null;
        myGuildRankInfo = null;
        myRoundInfo = null;
        oppRoundInfo = null;
        isAttend_ = isAutoRegistMatch = hasAuthority_ = setDirty_ = false;
        seasonNum = roundNum = prevSeasonNum = prevRoundNum = currentScore = 0;
        defenceParty = Objects.Party.Pop();
        foreach (
            var list in (IList[])
                [
                    attackParty,
                    timeList_,
                    myReadyMemberList,
                    myJoinMemberList,
                    oppGuildJoinMemberList,
                    myMemberList_,
                    oppMemberList_,
                    nowOnBattleList,
                    rankingList,
                    myContributionRanking,
                    myGuildSeasonHistory,
                    myGuildWarUserRecordLogs,
                    listRewardInfo_,
                ]
        )
            list.Clear();
        ForgetMatch();
        ResetTimers();
    }

    public static void ResetMatchEnemy() => instance.matchEnemyInfo = null;

    public static void ResetFlags()
    {
        instance.ForgetMatch();
        QelPlayerPrefs.SetInt(MatchStartKey, 0);
    }

    /// <summary>The player has seen whom his guild meets in this round.</summary>
    public static void NoteMatchStartSeen() => QelPlayerPrefs.SetInt(MatchStartKey, ThisRound);

    /// <summary>The phase, how both guilds stand, and the top of the ranking.</summary>
    public static void RefreshInitialize(Action<bool>? callback) => Start(task => ReqGetGuildWarInitInfo(task, callback));

    /// <summary>Waits a while for a link that is down, as it may be after a battle.</summary>
    public static void RefreshGuildWarState(Action<bool>? callback) => CoroutineSystem.Play(CoRefreshGuildWarState(callback));

    public static void BindGuildWarNotiEvent(SessionClient link)
    {
        Hear<GuildWarMemberPairingStartEvent>(NotiType.GuildWarMemberParingStart);
        Hear<GuildWarMemberPairingEndEvent>(NotiType.GuildWarMemberParingEnd);
        Hear<GuildWarLeaderPairingStartEvent>(NotiType.GuildWarLeaderParingStart);
        Hear<GuildWarLeaderPairingEndEvent>(NotiType.GuildWarLeaderParingEnd);
        Hear<GuildWarBattleStartEvent>(NotiType.GuildWarBattleStart);
        Hear<GuildWarBattleEndEvent>(NotiType.GuildWarBattleEnd);

        void Hear<T>(NotiType kind) where T : Halvex.Event, new() => link.Bind(new T(), (T _) => UpdateGuildWarState(kind));
    }

    /// <summary>The server has moved on: the screens hear of it when the new phase, the standings and the rewards are known.</summary>
    public static void UpdateGuildWarState(NotiType notiType)
    {
        if (instance is not { IsEnableGuildWar: true }) return;
        GetReadyMembers(null); // who takes part may be over too
        RefreshGuildWarState(_ => RefreshStandings(spinner: false, then: () =>
            instance.RequestGuildWarRewardInfo(false, _ => GuildWarNotiEvent.OnGuildWarNotiEvent(notiType))));
    }

    public void TakeStatus(GuildWarCurrentStatusResp status)
    {
        (warState_, paringInfo, timeList_) = (status.Status, status.LeaderPairingAuthorityInfo, status.TimeList ?? []);
        prevSeasonNum = seasonNum;
        prevRoundNum = roundNum;
        seasonNum = status.CurrentSeason;
        roundNum = status.CurrentRound;
        SetAuthority();
        if (paringInfo is not null) NoteCommandChange(paringInfo.LastChangeTime);
        CheckStatus();
        (isAutoRegistMatch, isRegistMatch_) = (status.MatchingRegist, status.MatchingJoin);
        TakeOpponent(status.MatchingGuildInfo);
    }

    public void TakeStandings(GuildWarCurrentInfoResp standings)
    {
        myGuildRankInfo = standings.MyGuildInfo;
        TakeOpponent(standings.MatchingGuildInfo);
    }

    private static IEnumerator ReqGetGuildWarInitInfo(Coroutine task, Action<bool>? callback) =>
        Ask<GuildWarCurrentStatusResp>(task, new GuildWarCurrentStatusReq(), instance.TakeStatus, known =>
        {
            if (!known) callback?.Invoke(false);
            else RefreshStandings(() => GetGuildWarRankings(0, _ => callback?.Invoke(true)));
        });

    /// <summary>How the player's guild and its opponent stand in the season.</summary>
    public static void RefreshStandings(Action then, bool spinner = true) => Start(task =>
        Ask<GuildWarCurrentInfoResp>(task, new GuildWarCurrentInfoReq(), instance.TakeStandings, _ => then(), spinner: spinner));

    private static IEnumerator CoRefreshGuildWarState(Action<bool>? callback)
    {
        instance.waitRefreshGuildWarStateReq_ = true;
        if (NetDevice.instance != null && !IsLinked) yield return NetDevice.CoActionAfterCheckConnection(null);
        Start(task => ReqGetGuildWarCurrentState(task, result =>
        {
            callback?.Invoke(result);
            instance.waitRefreshGuildWarStateReq_ = false;
        }));
    }

    private static IEnumerator ReqGetGuildWarCurrentState(Coroutine task, Action<bool> callback) =>
        Ask<GuildWarCurrentStatusResp>(task, new GuildWarCurrentStatusReq(), instance.TakeStatus, callback, spinner: false);

    private void CheckStatus()
    {
        if (warState_ is GuildWarStatusType.None or MemberPairing) ResetFlags();
        else if (!IsMatchedRound) ForgetMatch(); // the game was closed, or asleep, while a new round began
    }

    private void ForgetMatch()
    {
        (oppGuildRankInfo, matchEnemyInfo, oppGuildId) = (null, null, 0);
        isMatch_ = isRegistMatch_ = isNotJoinMembersFlag = isNotMatchFlag = false;
        myGuildBatchInfo.Clear();
        oppGuildBatchInfo.Clear();
    }

    private void TakeOpponent(GuildWarRankingInfo? opponent)
    {
        if (warState_ != Battle) return;
        (oppGuildId, isMatch_) = (opponent?.GuildId ?? NoOpponent, opponent is { GuildId: not 0 });
        oppGuildRankInfo = opponent ?? oppGuildRankInfo;
    }

    private static void Start(Func<Coroutine, IEnumerator> routine) => ClientCoroutine.Start(routine);

    /// <param name="then">Hears in any case whether it was granted, also when there is no link or no answer.</param>
    private static IEnumerator Ask<T>(
        Coroutine task,
        Request request,
        Action<T>? done,
        Action<bool>? then,
        Action<T>? refused = null,
        bool spinner = true
    )
        where T : Response, new()
    {
        if (IsLinked) return ProtocolLobby.AskAboutWar(task, request, done, refused, then, spinner,
            quietly: !instance.IsEnableGuildWar); // the player has left his guild while the war went on
        then?.Invoke(false);
        return Array.Empty<object>().GetEnumerator();
    }
}
