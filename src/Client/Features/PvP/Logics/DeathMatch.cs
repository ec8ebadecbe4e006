using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("death match")]
public class DeathMatch : BaseLogic<DeathMatch>
{
    public DateTime SeasonEndTime { get; set; }
    public long DeathMatchScore { get; set; }
    public int DeathMatchRank { get; set; }
    public int Won { get; set; }
    public int Lost { get; set; }
    public int StraightWins { get; set; }
    public List<HeroBrief> LastHeroList { get; set; } = [];
}
