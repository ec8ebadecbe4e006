using Host;

namespace Qel.Shared;

/// <summary>A product of the cash shop with what the player has bought of it.</summary>
[Pending("the cash shop")]
public class CashShopProduct
{
    public CashShopTable? Table { get; set; }
    public CashShopProductStat? Stat { get; set; }

    [Pending("the cash shop")]
    public bool CanBuy(DateTime time)
    {
        Pending.Note();
        return default;
    }
}
