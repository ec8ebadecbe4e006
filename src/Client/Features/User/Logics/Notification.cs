using Host;

namespace Qel.Logics;

[Pending("badges of the town")]
public class Notification : BaseLogic<Notification>;
