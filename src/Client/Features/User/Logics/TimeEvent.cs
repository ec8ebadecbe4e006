using Host;

namespace Qel.Logics;

[Pending("resource regeneration")]
public class TimeEvent : BaseLogic<TimeEvent>;
