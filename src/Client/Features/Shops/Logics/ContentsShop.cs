using Host;

namespace Qel.Logics;

[Pending("content shops")]
public class ContentsShop : BaseLogic<ContentsShop>;
