using Host;

namespace Qel.Logics;

[Pending("death match")]
public class DeathMatch : BaseLogic<DeathMatch>;
