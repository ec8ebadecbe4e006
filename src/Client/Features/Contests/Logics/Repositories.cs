using Qel.Shared;

namespace Qel.Repositories;

public class CompetitionPvP : IRepository
{
    public PvPGameUserRecord? CompetitionPvpRecord { get; set; }

    // The last games, by their numbers.
    public Dictionary<int, List<PvPGameUserLog>> PvPLog { get; } = [];
    public Dictionary<int, List<PvPGameHeroLog>> PvPLog_hero { get; } = [];
}

public class DeathMatch : IRepository
{
    public long DeathMatchSocre;
    public int DeathMatchRank, Won, Lost, StraightWins;

    // The last games, by their numbers.
    public Dictionary<int, List<PvPGameUserLog>> DeathMatchLog = [];
    public Dictionary<int, List<PvPGameHeroLog>> DeathMatchLog_hero = [];
}
