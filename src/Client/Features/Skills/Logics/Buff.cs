using Host;

namespace Qel.Logics;

[Pending("account buffs")]
public class Buff : BaseLogic<Buff>;
