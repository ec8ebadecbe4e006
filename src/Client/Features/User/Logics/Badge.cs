using Host;

namespace Qel.Logics;

[Pending("badges")]
public class Badge : BaseLogic<Badge>;
