using Qel.Shared;
using QelMessenger;

namespace QelNotify.Lobby;

public class UpdateContentsTimeChecker : Messenger<UpdateContentsTimeChecker>;

/// <summary>Effects in scrolled windows look anew where they are cut off.</summary>
public class OnCompleteView : Messenger<OnCompleteView>;

public class OnEnterView : Messenger<OnEnterView>;

public class OnExitView : Messenger<OnExitView>;
