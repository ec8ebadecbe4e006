using Host;

namespace Qel.Logics;

[Pending("promotions")]
public class Promotion : BaseLogic<Promotion>;
