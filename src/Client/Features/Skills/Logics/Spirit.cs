using Host;

namespace Qel.Logics;

[Pending("spirits")]
public class Spirit : BaseLogic<Spirit>;
