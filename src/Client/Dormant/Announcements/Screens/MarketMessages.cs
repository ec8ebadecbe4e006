/*
 * Messages of the exchange and the shops: filters, sale registration, closing a popup and
 * refreshing lists.
 */
using Qel.Shared;
using QelMessenger;

namespace QelNotify;

public class Exchange_ChangeDetailCategory : Messenger<Exchange_ChangeDetailCategory>
{
    public eExchangeType categoryType;
    public BattleType heroType;
    public ItemSubType itemSubType;
    public int itemBundleType;
    public int evolve;
    public int tier;

    /// <summary>
    /// The category returns to All, while the hero type and item subtype return to None; evolve and
    /// tier both become 0.
    /// </summary>
    protected override void OnReset()
    {
        itemSubType = ItemSubType.None;
        categoryType = eExchangeType.All;
        heroType = BattleType.None;
        evolve = tier = 0;
    }
}

public class Exchange_ChangeSaleRegistMode : Messenger<Exchange_ChangeSaleRegistMode>
{
    public bool isRegistMode;
}

public class Exchange_ClosePurchaseCategoryPopup : Messenger<Exchange_ClosePurchaseCategoryPopup>;

public class GameShoprefresh : Messenger<GameShoprefresh>
{
    /// <summary>
    /// Lets the sender choose whether the refresh is animated.
    /// </summary>
    public bool isPlayAni;
}

public class PointShoprefresh : Messenger<PointShoprefresh>;
