using Host;

namespace Qel.Logics;

[Pending("the inventory")]
public class Item : BaseLogic<Item>;
