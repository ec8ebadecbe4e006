using QelMessenger;

namespace QelNotify;

/// <summary>Looks for another opponent.</summary>
public class ReMatchOccupyPvP : Messenger<ReMatchOccupyPvP>;
