using Host;

namespace Qel.Logics;

[Pending("push notices")]
public class PushNoti : BaseLogic<PushNoti>;
