using Host;

namespace Qel.Logics;

[Pending("the world raid")]
public class WorldRaid : BaseLogic<WorldRaid>;
