using Host;

namespace Qel.Logics;

[Pending("friends")]
public class Friend : BaseLogic<Friend>;
