using Qel.Shared;

namespace Qel.Repositories;

public class CompetitionPvP : IRepository
{
    public PvPGameUserRecord? CompetitionPvpRecord { get; set; }
}
