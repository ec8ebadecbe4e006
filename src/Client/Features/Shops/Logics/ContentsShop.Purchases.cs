using Qel.Events.Shop;
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

public partial class ContentsShop
{
    private const int LacksText = Texts.NotEnoughOf;

    private static readonly Dictionary<int, int> shortages = new()
    {
        [9972] = 1300433,
        [9983] = 3830,
        [9984] = 3832,
        [9985] = 3831,
        [9989] = 3833,
        [9991] = 3829,
        [9996] = 3011,
        [10021] = 11460,
        [11998] = 3192,
    };

    /// <summary>Whoever asks for a purchase sets both before.</summary>
    public Action? onRewardCallback, onCloseCallback;

    public void RequsetContentsShopProductList(Action? callback) =>
        ClientCoroutine.Start(ProtocolLobby.OnShopProductListReq, callback);
    public void RequsetShopProductBuy(ContentsShopTable goods, int count) =>
        ClientCoroutine.Start(ProtocolLobby.ShopProductBuyReq, goods, count);

    public void ResponseShopProductBuy(ContentsShopTable goods, ShopProductRewards? bought, int count)
    {
        int price = goods.BuyValue * count;
        if (ItemHelper.IsResourceItem(goods.BuyCost)) User.instance.ChangeResource(goods.BuyCost, -price);
        else if (goods.BuyCost > 0 && price > 0) Item.instance.RemoveItem(goods.BuyCost, price);
        if (bought?.Rewards is { } rewards) ItemHelper.ProcessRewards(rewards, true);

        var stat = GetShopProductStatList(goods.eShopType, goods.ShopNum, goods.Index);
        if (stat is null) shopProductStatList_.Add(stat = ShopRules.NewCount(goods));
        (stat.BuyCount, stat.LastBuyDate) = (stat.BuyCount + count, TimeHelper.GetUtcNow());
        onRewardCallback?.Invoke();
        GoodsBought.Tell(bought?.Rewards, onCloseCallback);
    }

    public void Buy(ContentsShopTable goods, int count, Action? rewarded, Action? closed)
    {
        (onRewardCallback, onCloseCallback) = (rewarded, closed);
        RequsetShopProductBuy(goods, count);
    }

    /// <summary>Tells the player what he lacks.</summary>
    public static bool CanPay(ContentsShopTable goods)
    {
        if (goods.BuyCost <= 0 || ItemRow.Owned(goods.BuyCost) >= goods.BuyValue) return true;
        Dialog.Note(shortages.TryGetValue(goods.BuyCost, out int text)
            ? text.zorSystemString()
            : string.Format(LacksText.zorSystemString(), ItemTable.GetData(goods.BuyCost).ItemName.zorLevelString()));
        return false;
    }
}
