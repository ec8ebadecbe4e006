using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("competition PvP")]
public class CompetitionPvP : BaseLogic<CompetitionPvP>
{
    public Repositories.CompetitionPvP? Repository => QelLogic.Repository<Repositories.CompetitionPvP>();

    public List<HeroBrief> LastHeroList { get; set; } = [];

    [Pending("the season of competitions")]
    public bool CheckPvPSeasonTime()
    {
        Pending.Note();
        return false;
    }

    [Pending("competition PvP")]
    public bool IsPvPSeasonCalcTime()
    {
        Pending.Note();
        return default;
    }

    [Pending("competition PvP")]
    public void InitCompetitionPvP(Action<bool>? callback)
    {
        Pending.Note();
        callback?.Invoke(false);
    }

    [Pending("competition PvP")]
    public long CompetitionScore { get { Pending.Note(); return default; } set => Pending.Note(); }

    [Pending("the player's rank in the competition")]
    public int CompetitionRank { get { Pending.Note(); return -1; } }

    [Pending("competition PvP")]
    public bool PrevSeasonReward { get { Pending.Note(); return default; } set => Pending.Note(); }

    [Pending("competition PvP")]
    public long PrevSeasonScore
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("competition PvP")]
    public int PrevSeasonRank
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("competition PvP")]
    public void SetSeasonTime(DateTime start, DateTime end) => Pending.Note();

    [Pending("competition PvP")]
    public void SetSeasonCalcTime(DateTime start, int seconds) => Pending.Note();

    [Pending("competition PvP")]
    public void RequestPVPSeasonReward(Action<PvPGameSeasonRewardResp>? callback) => Pending.Note();

    [Pending("competition PvP")]
    public void ReceivePVPSeasonReward(PvPGameSeasonRewardResp resp) => Pending.Note();

    [Pending("the end of a match")]
    public void SetKnightMedalCount(Rewards? rewards) => Pending.Note();

    public int Won { get; set; }
    public int Lost { get; set; }

    [Pending("competition PvP")]
    public void ClearLog() => Pending.Note();
}
