using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("the world raid")]
public class WorldRaid : BaseLogic<WorldRaid>
{
    public int OpenDungeonTabNum => 1;

    public BossRaidTable? GetBossRaidTableOfTabNum(int tabNum) => RaidRules.Bosses(RaidType.World_Raid).FirstOrDefault(row => row.TabNum == tabNum);

    public WorldRaidMyInfo? myInfo_;

    /// <summary>-1 until the server has told.</summary>
    public int onSeason_ = -1;

    public Objects.WorldRaidTeam MyWorldRaidTeam { get; } = new();
    public DateTime SeasonStartTime { get; set; }
    public DateTime SeasonEndTime { get; set; }
    public int SeasonTotalPlayerCount { get; set; }

    [Pending("the world raid")]
    public int RemainEnterCount
    {
        get
        {
            Pending.Note();
            return Consts.ItemConst.WorldRaidTicketMax;
        }
    }

    [Pending("the world raid")]
    public bool IsOnSeason()
    {
        Pending.Note();
        return default;
    }

    [Pending("the world raid")]
    public bool IsPossiblePlay()
    {
        Pending.Note();
        return default;
    }

    [Pending("the world raid")]
    public bool CheckContentEnable(bool checkContent, bool checkDungeon, bool notify)
    {
        Pending.Note();
        return default;
    }

    [Pending("the world raid")]
    public void SetSeasonOff() => Pending.Note();

    [Pending("the world raid")]
    public void SetClearTime(float remainStageTime) => Pending.Note();

    [Pending("the world raid")]
    public void RequestWorldRaidSeason(bool checkOpen, bool checkDungeon, bool notify, Action<bool>? callback, bool isAsync)
    {
        Pending.Note();
        callback?.Invoke(false);
    }

    [Pending("the world raid")]
    public void RequestWorldRaidPartyList(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("the world raid")]
    public void CallbackRequestSeasonReward() => Pending.Note();

    [Pending("the world raid")]
    public void ResponseRankingList(WorldRaidRankingResp resp, int page, uWorldRaid.TabType tabType, Action<bool>? callback)
    {
        Pending.Note();
        callback?.Invoke(false);
    }

    [Pending("the world raid")]
    public void ResponseWorldRaidEnd(WorldRaidEndResp resp) => Pending.Note();

    [Pending("the world raid")]
    public void ResponseWorldRaidPartyList(WorldRaidPartyListResp resp) => Pending.Note();

    [Pending("the world raid")]
    public void ResponseWorldRaidSeason(WorldRaidSeasonResp resp, bool isAsync) => Pending.Note();

    [Pending("the world raid")]
    public void ResponseWorldRaidSeasonReward(WorldRaidSeasonRewardResp resp) => Pending.Note();

    [Pending("the world raid")]
    public void ResponseWorldRaidStart(WorldRaidStartResp resp) => Pending.Note();

    public float ClearTime { get; private set; }
    public bool IsBattleStarted { get; set; }

    [Pending("world raid")]
    public Mode CurrentMode { get; set; }

    public enum Mode { Normal }
}
