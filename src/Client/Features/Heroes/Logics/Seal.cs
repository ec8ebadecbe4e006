using Host;

namespace Qel.Logics;

[Pending("seals")]
public class Seal : BaseLogic<Seal>;
