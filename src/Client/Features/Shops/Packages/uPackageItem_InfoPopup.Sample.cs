/*
 * Supplies a sample parameter for the popup: an item box with ranges, tip and notice.
 */
using Qel.Shared;

public partial class uPackageItem_InfoPopup : ISample
{
    object ISample.Parameter() => new Param { tableInfo = new(Param.TableType.ItemTable, 3105, true), showTip = true, showNotice = true };
}
