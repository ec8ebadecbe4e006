using Host;

namespace Qel.Logics;

[Pending("play logs")]
public class PlayLog : BaseLogic<PlayLog>;
