using Host;

namespace Qel.Logics;

[Pending("purchases")]
public class Billing : BaseLogic<Billing>;
