using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("the grand arena")]
public class Arena : BaseLogic<Arena>
{
    public enum Mode
    {
        Normal,
        HiddenHeroSetMode,
        ChargeHiddenSetMode,
        PaidHiddenFirstChangeMode,
        PaidHiddenSecondChangeMode,
        PaidHiddenThirdChangeMode,
        ChangePartyIndexMode,
        Ready,
    }

    public Objects.ArenaTeam MyArenaTeam { get; } = new();
    public Mode CurrentMode { get; set; }
    public int CurrentRound { get; set; }
    public Objects.ArenaPlayer? EnemyPlayer { get; set; }
    public DateTime SeasonStartTime { get; private set; }
    public DateTime SeasonEndTime { get; private set; }
    public int Score { get; set; }
    public int Ranking { get; set; }
    public bool PrevSeasonReward { get; set; }
    public List<GrandArenaRankingInfo>? MatchingList { get; set; }
    public int SelectMatchIndex { get; set; }

    /// <summary>Who won each round: 0 nobody yet, 1 the player, 2 the opponent.</summary>
    public List<int> PlayersWinList { get; } = [0, 0, 0];

    public void SetSeasonTime(DateTime start, DateTime end) => (SeasonStartTime, SeasonEndTime) = (start, end);

    public bool IsSeasonTime()
    {
        var now = Helpers.TimeHelper.GetUtcNow();
        return now >= SeasonStartTime && now < SeasonEndTime;
    }

    [Pending("the grand arena")]
    public long SelectedEnemyPlayerId
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    public bool GetRoundWin(int round, bool isMine) => PlayersWinList[round] == (isMine ? 1 : 2);

    [Pending("the grand arena")]
    public void SetExpire(DateTime time) => Pending.Note();

    /// <summary>Neither side has won two rounds yet.</summary>
    public bool IsRemainRounds => PlayersWinList.Where(static winner => winner != 0).CountBy(static winner => winner).All(static side => side.Value < 2);

    public void SetSelectMatchIndex(byte index) => SelectMatchIndex = index;

    public GrandArenaRankingInfo? CurrentMatchingInfo => MatchingList?.ElementAtOrDefault(SelectMatchIndex);

    [Pending("the start of a match")]
    public void BattleStart() => Pending.Note();

    [Pending("when the arena is open")]
    public bool CheckContentEnable(bool checkContent, bool checkDungeon, bool notify)
    {
        Pending.Note();
        return false;
    }

    public void SetSelectLastMatch() => SelectMatchIndex = (MatchingList?.Count ?? 0) - 1;

    [Pending("the grand arena")]
    public void RequestGrandArenaSeason(bool checkOpen, bool checkDungeon, bool notify, Action<bool>? callback)
    {
        Pending.Note();
        callback?.Invoke(false);
    }

    [Pending("the grand arena")]
    public void RequestGrandArenaPartyList(Action? callback)
    {
        Pending.Note();
        callback?.Invoke();
    }

    [Pending("the grand arena")]
    public void RequestGrandArenaSeasonReward(Action<GrandArenaSeasonRewardResp>? callback) => Pending.Note();

    [Pending("the grand arena")]
    public void ResponseGrandArenaMatch(GrandArenaMatchResp resp) => Pending.Note();

    [Pending("the grand arena")]
    public void ResponseGrandArenaPartyList(GrandArenaPartyListResp resp) => Pending.Note();

    [Pending("the grand arena")]
    public void ResponseGrandArenaSeason(GrandArenaSeasonResp resp) => Pending.Note();

    [Pending("the grand arena")]
    public void ResponseGrandArenaSeasonReward(GrandArenaSeasonRewardResp resp) => Pending.Note();

    [Pending("the steps of a match")]
    public enum Step { End = 2 }

    public Step CurrentStep { get; set; }
    public Rewards? ResultRewards { get; set; }

    [Pending("the end of a match")]
    public void SetArenaCoin(Rewards? rewards) => Pending.Note();

    [Pending("the end of a match")]
    public void ResponseGrandArenaEnd(GrandArenaEndResp resp) => Pending.Note();
}
