using Host;

namespace Qel.Logics;

[Pending("achievements")]
public class Achievement : BaseLogic<Achievement>;
