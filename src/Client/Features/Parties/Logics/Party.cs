using Host;

namespace Qel.Logics;

[Pending("parties")]
public class Party : BaseLogic<Party>;
