using Host;

namespace Qel.Logics;

[Pending("rooms")]
public class Multiplay : BaseLogic<Multiplay>;
