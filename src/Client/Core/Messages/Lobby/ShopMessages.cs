/*
 * Carries purchases, banner and menu choices and display changes of the shop screens. Only
 * PurchaseCashShopItem has a sender; callers of the others fill TempInstance and broadcast it
 * themselves. Where a class has no OnReset, its values outlast the broadcast until they are
 * written again.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify.Lobby;

public class PurchaseCashShopItem : Messenger<PurchaseCashShopItem>
{
    public int cashShopTableIndex;

    public static void OnPurchaseCashShopItem(int tableIndex)
    {
        TempInstance.cashShopTableIndex = tableIndex;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => cashShopTableIndex = 0;
}

public class RefreshCashShopBanner : Messenger<RefreshCashShopBanner>;

public class SelectCashShopBanner : Messenger<SelectCashShopBanner>
{
    public int index;
    public int cashShopIndex = -1;

    protected override void OnReset() => cashShopIndex = -1;
}

public class SelectCashShopMenu : Messenger<SelectCashShopMenu>
{
    public int selectIndex;
    /// <summary>
    /// Not worked out here from selectIndex: the caller has to write both before the broadcast.
    /// </summary>
    public int prevSelectIndex;
}

public class SelectContentsShopMenu : Messenger<SelectContentsShopMenu>
{
    public int selectIndex;

    protected override void OnReset() => selectIndex = 0;
}

public class ChangeShopMainContentsType : Messenger<ChangeShopMainContentsType>
{
    public int index;
    public uShopMain.OpenShopInfo? info;

    /// <summary>
    /// Lets go of the shop info along with the index, so the message does not keep it alive between
    /// broadcasts.
    /// </summary>
    protected override void OnReset() => (index, info) = (0, null);
}

/// <summary>Which figure stands in the shop.</summary>
public class SetShopMainSpineModel : Messenger<SetShopMainSpineModel>
{
    public TownContents townContents;
    public CashShopType cashShopType;
    public TreasureType treasureType;

    protected override void OnReset()
    {
        townContents = TownContents.None;
        cashShopType = CashShopType.None;
        treasureType = TreasureType.None;
    }
}

public class RefreshRewardMileage : Messenger<RefreshRewardMileage>;
