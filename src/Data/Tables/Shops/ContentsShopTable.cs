/// <summary>Goods that a shop sells for currencies of the game.</summary>
[Table(54)]
public partial class ContentsShopTable
{
    public partial int Index { get; set; }
    /// <summary>
    /// The default 1 is ShopType.PVPShop. ShopManageTable rows carry the same pair of ShopType and
    /// ShopNum.
    /// </summary>
    [Default(1)] public partial short ShopType { get; set; }
    public partial sbyte ShopNum { get; set; }
    public partial int Position { get; set; }
    public partial int ItemIndex { get; set; }
    public partial int ItemQuantity { get; set; }
    public partial int BuyCost { get; set; }
    public partial int BuyValue { get; set; }
    public partial short BuyCycle { get; set; }
    public partial sbyte BuyNum { get; set; }
    public partial float ShowDiscount { get; set; }

    public ShopType eShopType => (ShopType)ShopType;
    /// <summary>
    /// Not interchangeable with eBuyRestrictType of CashShopTable: the numbers agree from 0 to 4,
    /// but 5 is Limited here and Period_28 there.
    /// </summary>
    public BuyCycle eBuyCycle => (BuyCycle)BuyCycle;
}
