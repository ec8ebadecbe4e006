using Host;

namespace Qel.Logics;

[Pending("events")]
public class Event : BaseLogic<Event>;
