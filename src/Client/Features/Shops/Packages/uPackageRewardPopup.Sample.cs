public partial class uPackageRewardPopup : ISample
{
    /// <summary>
    /// Wrapped in a Param, the only type that OnOpenUI unpacks.
    /// </summary>
    object ISample.Parameter() => new Param { cashShopTable = CashShopTable.GetData(28) };
}
