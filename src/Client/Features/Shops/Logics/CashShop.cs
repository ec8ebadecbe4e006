using Host;

namespace Qel.Logics;

[Pending("the cash shop")]
public class CashShop : BaseLogic<CashShop>;
