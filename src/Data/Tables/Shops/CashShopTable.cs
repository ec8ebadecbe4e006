/// <summary>Goods of the cash shop, the package shop or the costume shop.</summary>
/// <remarks>
/// A sale that begins on "-1" never does in the shop, one that ends on "-1" goes on. Times are UTC.
/// </remarks>
[Table(58)]
public partial class CashShopTable
{
    public partial int Index { get; set; }
    public partial int GoodsGroup { get; set; }
    public partial sbyte Priority { get; set; }
    public partial short CashShopType { get; set; }
    public partial int SubType { get; set; }
    [Default(999)] public partial short MailType { get; set; }
    public partial short PackageItemType { get; set; }
    /// <summary>
    /// Icon and panel names default to the text "0", which a null check does not catch.
    /// </summary>
    [Default("0")] public partial string IconFolder { get; set; }
    [Default("0")] public partial string Icon { get; set; }
    [Default("0")] public partial string PanelFolder { get; set; }
    [Default("0")] public partial string PanelImage { get; set; }
    public partial int GoodsName { get; set; }
    public partial int GoodsDes { get; set; }
    public partial int GoodsDetail { get; set; }
    public partial short WealthType { get; set; }
    public partial float BuyValue { get; set; }
    public partial short BuyRestrictType { get; set; }
    /// <summary>
    /// As an sbyte, the limit can be at most 127.
    /// </summary>
    public partial sbyte LimitValue { get; set; }
    public partial short BuyCondition { get; set; }
    [Default(-1)] public partial int ConditionValue { get; set; }
    public partial int RecommandValue { get; set; }
    public partial int KeyValue { get; set; }
    /// <summary>
    /// Held as text, so the marker "-1" fits in the column where a date otherwise stands. The
    /// default "0" is not that marker, and both have to be told apart from a date before parsing.
    /// </summary>
    [Default("0")] public partial string SalesBeginDay { get; set; }
    [Default("0")] public partial string SalesEndDay { get; set; }
    /// <summary>
    /// The default 2 is LiveCheck.Close, so a row counts as Live only when its data says 1.
    /// </summary>
    [Default(2)] public partial short LiveCheck { get; set; }
    [Default("0")] public partial string ProductID { get; set; }
    public partial int PackageCode { get; set; }
    public partial int GoodsID01 { get; set; }
    public partial int GoodsIDNum01 { get; set; }
    public partial int BonusGoodsID01 { get; set; }
    public partial int BonusGoodsIDNum01 { get; set; }
    /// <summary>
    /// The one region flag with a declared default of true.
    /// </summary>
    [Default(true)] public partial bool Region00 { get; set; }
    public partial bool Region01 { get; set; }
    public partial bool Region02 { get; set; }
    public partial bool Region03 { get; set; }
    public partial bool Region04 { get; set; }
    public partial bool Region05 { get; set; }
    public partial bool Region06 { get; set; }
    public partial bool Region07 { get; set; }
    public partial bool Region08 { get; set; }
    public partial bool Region09 { get; set; }
    public partial bool Region10 { get; set; }

    public CashShopType eCashShopType => (CashShopType)CashShopType;
    public MailType eMailType => (MailType)MailType;
    public PackageItemType ePackageItemType => (PackageItemType)PackageItemType;
    /// <summary>
    /// 2 is RedDia and 3 is BlueDia. ItemSubType numbers wealth differently, with BlueDia at 5017,
    /// so convert between the two case by case and not with a cast.
    /// </summary>
    public WealthType eWealthType => (WealthType)WealthType;
    /// <summary>
    /// The Period values get shorter as the number grows: 5 is Period_28 and 8 is Period_3. Do not
    /// compute days from the number.
    /// </summary>
    public BuyRestrictType eBuyRestrictType => (BuyRestrictType)BuyRestrictType;
    public BuyCondition eBuyCondition => (BuyCondition)BuyCondition;
    public LiveCheck eLiveCheck => (LiveCheck)LiveCheck;

    /// <summary>
    /// The index equals the number in the column name, because these columns start at 00: Region[3]
    /// is Region03. Lists such as PackageTable.RewardID start at 01 and are shifted by one. There
    /// are 11 entries, so an index outside 0 to 10 throws. The flags are copied at the first read,
    /// and a change to a column after that does not reach the array.
    /// </summary>
    public bool[] Region => field ??= [
        Region00, Region01, Region02, Region03, Region04, Region05, Region06, Region07, Region08, Region09, Region10
    ];
}
