using Host;

namespace Qel.Logics;

[Pending("occupation PvP")]
public class OccupyPvP : BaseLogic<OccupyPvP>;
