using Qel.Events.WorldRaid;
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>Everybody fights the season's boss alone, with three decks, and is ranked by all the damage he has dealt.</summary>
public partial class WorldRaid : BaseLogic<WorldRaid>
{
    /// <summary>How the player stands.</summary>
    public class WorldRaidMyInfo
    {
        public int ranking_, prevRanking_;
        public long seasonScore_, prevSeasonScore_, highScore_;

        /// <summary>The last season's reward waits.</summary>
        public bool isReward_;

        public void SetInfo(int ranking, long seasonScore, int prevRanking, long prevSeasonScore, long highScore, byte reward) =>
            (ranking_, seasonScore_, prevRanking_, prevSeasonScore_, highScore_, isReward_) =
            (ranking, seasonScore, prevRanking, prevSeasonScore, highScore, reward == 1);

        public void UpdateInfo(int ranking, long deltaScore, long highScore) =>
            (ranking_, seasonScore_, highScore_) = (ranking, seasonScore_ + deltaScore, highScore);

        public void SetRewardComplete() => isReward_ = false;
    }

    /// <summary>Whose ranking is asked for: this season's or the last one's.</summary>
    public enum TabType { None, Individual, Season }

    public WorldRaidMyInfo? myInfo_;

    /// <summary>1 while a season is open, 0 after its end was pushed, -1 while the server hasn't told.</summary>
    public int onSeason_ = -1;

    private List<GrandArenaRankingInfo> rankingList_ = [];

    public WorldRaidMyInfo? MyInfo => myInfo_;
    public GrandArenaRankingInfo? MyRankingInfo { get; private set; }
    public List<BossRaidTable> BossRaidTableList => [.. RaidRules.Bosses(RaidType.World_Raid)];
    public int OpenDungeonTabNum { get; private set; } = 1;
    public int MyBattleCount { get; private set; }
    public int SeasonNum { get; private set; }
    public int SeasonTotalPlayerCount { get; private set; }
    public int PrevSeasonTotalplayerCount { get; private set; }
    public DateTime SeasonStartTime { get; private set; }
    public DateTime SeasonEndTime { get; private set; }

    public int RemainEnterCount => Math.Max(0, Consts.ItemConst.WorldRaidTicketMax - MyBattleCount);
    public bool PrevSeasonReward => myInfo_ is { isReward_: true };

    /// <summary>The dungeon of the season's boss.</summary>
    public DungeonTable? OpenDungeon =>
        GetBossRaidTableOfTabNum(OpenDungeonTabNum) is { } boss ? DungeonTable.GetData(boss.DungeonIndex01) : null;

    private static DateTime Now => TimeHelper.GetUtcNow();

    public override void OnCreate() => Listen<QelNotify.DailyReset>(_ => MyBattleCount = 0);

    public override void OnInit() => OnCleanUp();

    public override void OnCleanUp()
    {
        (myInfo_, MyRankingInfo) = (null, null);
        ClearRankingList();
    }

    public BossRaidTable? GetBossRaidTableOfTabNum(int tabNum) => BossRaidTableList.Find(row => row.TabNum == tabNum);

    public bool IsSeasonTime() => SeasonStartTime <= Now && Now < SeasonEndTime;
    public bool IsPossiblePlay() => IsSeasonTime();
    public bool IsOnSeason() => onSeason_ == 1 && IsPossiblePlay();

    /// <summary>The next season begins when the last one's ranks are final.</summary>
    public bool IsEndCalculateTime() => Now >= SeasonEndTime.Date + SeasonStartTime.TimeOfDay;

    public void SetSeasonOff() => onSeason_ = 0;

    /// <summary>When the content is closed to the player, nothing is asked and nobody is called back.</summary>
    /// <param name="isAsync">A refusal isn't shown.</param>
    public void RequestWorldRaidSeason(bool checkOpen, bool checkDungeon, bool notify, Action<bool>? callback, bool isAsync)
    {
        if (CheckContentEnable(checkOpen, checkDungeon, notify))
            ClientCoroutine.Start(ProtocolLobby.RequestWorldRaidSeason, callback, isAsync);
    }

    /// <summary>Asks for the season anew, and goes on only if it is still open.</summary>
    public void WhileOnSeason(bool notify, Action goOn) => RequestWorldRaidSeason(true, true, notify, answered =>
    {
        if (!answered) return;
        if (IsOnSeason()) goOn();
        else SeasonClosed.Tell();
    }, false);

    public void ResponseWorldRaidSeason(WorldRaidSeasonResp resp, bool isAsync)
    {
        onSeason_ = resp.Result ? resp.OnSeason : -1;
        if (resp.Result)
        {
            (SeasonNum, SeasonStartTime, SeasonEndTime) = (resp.SeasonNum, resp.SeasonStartTime, resp.SeasonEndTime);
            (SeasonTotalPlayerCount, MyBattleCount, OpenDungeonTabNum) = (resp.TotalContribCount, resp.MyContribCount, resp.BossTabNum);
            (myInfo_ ??= new()).SetInfo(
                resp.Ranking,
                resp.SeasonScore,
                resp.PrevRanking,
                resp.PrevSeasonScore,
                resp.SeasonMaxScore,
                resp.PrevSeasonReward
            );
            QelNotify.UserInforefresh.TempInstance.BroadCast();
        }
        else if (!isAsync)
        {
            TellRefusal(resp);
        }
    }

    /// <summary>Fetches the next season, and with it the news of a reward, once the last has been settled.</summary>
    public void CallbackRequestSeasonReward()
    {
        if (IsEndCalculateTime()) RequestWorldRaidSeason(false, true, false, null, true);
    }

    public void RequestWorldRaidSeasonReward() => ClientCoroutine.Start(ProtocolLobby.RequestWorldRaidSeasonReward);

    public void ResponseWorldRaidSeasonReward(WorldRaidSeasonRewardResp resp)
    {
        if (!resp.Result) return;
        myInfo_?.SetRewardComplete();
        ItemHelper.ProcessRewards(resp.Rewards, true);
        SeasonRewardCame.Tell(resp);
    }

    /// <param name="callback">Is told whether the page has rows.</param>
    public void RequestRankingList(int page, TabType tabType, Action<bool>? callback) =>
        ClientCoroutine.Start(ProtocolLobby.RequestWorldRanking, page, tabType, callback);

    public void ResponseRankingList(WorldRaidRankingResp resp, TabType tabType, Action<bool>? callback)
    {
        if (resp.Result) MyRankingInfo = resp.MyRanking;
        if (resp is { Result: true, RankingList: { } rows })
        {
            rankingList_ = rows;
            if (tabType == TabType.Season) PrevSeasonTotalplayerCount = resp.TotalContribCount;
            else if (tabType == TabType.Individual) SeasonTotalPlayerCount = resp.TotalContribCount;
        }
        callback?.Invoke(resp is { Result: true, RankingList.Count: > 0 });
    }

    public List<GrandArenaRankingInfo> GetCurrentPageRankingList() => [.. rankingList_];

    public void ClearRankingList() => rankingList_ = [];

    /// <summary>A rank's place among all, in per cent.</summary>
    public float GetRankRatio(int rank, int totalCount) => totalCount < 1 ? 100 : MathF.Max((float)rank / totalCount, 0.001f) * 100;

    private static void TellRefusal(Response resp)
    {
        if (resp.ResultCode != ResultCode.WorldRaidSeasonOff) return;
        if (Scene.SceneManager.instance is { currentScene.currentView: eMainViewType.LobbyChallengeView })
            Dialog.Note(Texts.NoWorldRaid);
        else if (Scene.SceneManager.instance != null)
            SeasonClosed.Tell();
    }
}
