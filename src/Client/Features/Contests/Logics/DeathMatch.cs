using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

/// <summary>The death match: two teams of players, first in pairs and then all together.</summary>
public partial class DeathMatch() : ContestLogic<DeathMatch>(PvPContentsType.DeathMatch)
{
    private const int SettlementHoursKey = 1730, SettlingText = 5164;

    /// <summary>An empty one while no host of the logics exists.</summary>
    public Repositories.DeathMatch Repository => QelLogic.Repository<Repositories.DeathMatch>() ?? (field ??= new());

    public DateTime SeasonEndTime { get; set; }
    public long DeathMatchScore { get => Repository.DeathMatchSocre; set => Repository.DeathMatchSocre = value; }
    public int DeathMatchRank { get => Repository.DeathMatchRank; set => Repository.DeathMatchRank = value; }
    public int Won { get => Repository.Won; set => Repository.Won = value; }
    public int Lost { get => Repository.Lost; set => Repository.Lost = value; }
    public int StraightWins { get => Repository.StraightWins; set => Repository.StraightWins = value; }

    public override void OnInit() =>
        (LastHeroList, Repository.DeathMatchLog, Repository.DeathMatchLog_hero, RefreashLog) = ([], [], [], true);

    public bool IsSeasonOver => SeasonEndTime < TimeHelper.GetUtcNow();

    /// <summary>True, and the player is told so, when the season that the client knows is over.</summary>
    public bool CheckAdjustTime()
    {
        if (!IsSeasonOver) return false;
        var settled = SeasonEndTime.AddHours(Global.Int(SettlementHoursKey));
        Dialog.Tell(ResultTexts.Format(SettlingText, SeasonEndTime.ToLocalTime().Hour, settled.ToLocalTime().Hour), title: "");
        return true;
    }
}
