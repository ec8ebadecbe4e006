using Host;

namespace Qel.Logics;

[Pending("the battle set-up")]
public class Battle : BaseLogic<Battle>;
