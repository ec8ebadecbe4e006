using Host;

namespace Qel.Logics;

[Pending("chat")]
public class Chat : BaseLogic<Chat>;
