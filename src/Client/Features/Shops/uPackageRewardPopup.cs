/*
 * Declares a popup's pooled parameter, whose shop row is cleared on reset.
 */
using Host;

[Pending("the message about a bought package")]
public class uPackageRewardPopup : UIBase
{
    public class Param : QelDataPool<Param>
    {
        public CashShopTable? cashShopTable;

        protected override void OnReset() => cashShopTable = null;
    }
}
