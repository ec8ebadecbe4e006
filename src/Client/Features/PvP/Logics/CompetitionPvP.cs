using Host;

namespace Qel.Logics;

[Pending("competition PvP")]
public class CompetitionPvP : BaseLogic<CompetitionPvP>;
