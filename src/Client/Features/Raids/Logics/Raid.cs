using Host;

namespace Qel.Logics;

[Pending("raids")]
public class Raid : BaseLogic<Raid>;
