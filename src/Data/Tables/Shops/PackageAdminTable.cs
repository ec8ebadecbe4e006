/// <summary>A tab of the package lists and the goods behind it.</summary>
[Table(63)]
public partial class PackageAdminTable
{
    public partial int Index { get; set; }
    public partial int TabName { get; set; }
    [Default("0")] public partial string PrefabType { get; set; }
    public partial sbyte TabNum { get; set; }
    public partial short ExhibitionValue { get; set; }
    public partial int CashShopIndex01 { get; set; }
    public partial int CashShopIndex02 { get; set; }
    public partial int CashShopIndex03 { get; set; }
    public partial int CashShopIndex04 { get; set; }
    public partial int CashShopIndex05 { get; set; }

    /// <summary>
    /// NewAccount is 4 here but 3 in BuyCondition, so do not cast between the two.
    /// </summary>
    public ExhibitionValue eExhibitionValue => (ExhibitionValue)ExhibitionValue;

    /// <summary>
    /// Follows the column order, so CashShopIndex[0] is CashShopIndex01. All five columns are
    /// copied whatever they hold, so the length does not tell how many goods the tab has.
    /// </summary>
    public int[] CashShopIndex => field ??= [CashShopIndex01, CashShopIndex02, CashShopIndex03, CashShopIndex04, CashShopIndex05];
}
