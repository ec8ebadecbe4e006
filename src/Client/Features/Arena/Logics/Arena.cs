using Host;

namespace Qel.Logics;

[Pending("the grand arena")]
public class Arena : BaseLogic<Arena>;
