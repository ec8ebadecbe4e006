using Qel.Events.Shop;
using Qel.Helpers;
using Qel.Shared;

namespace Qel.Logics;

public partial class ContentsShop
{
    private const int LacksText = Texts.NotEnoughOf;

    private static readonly Dictionary<int, int> shortages = new()
    {
        [9972] = Texts.NoArenaCoins,
        [9983] = Texts.NoDuelCoins,
        [9984] = Texts.NoGuildCoins,
        [9985] = Texts.NoFriendshipCoins,
        [9989] = Texts.NoHeroCoins,
        [9991] = Texts.NoKnightMedals,
        [9996] = Texts.NoRubies,
        [10021] = Texts.NoGuildWarCoins,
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
        Item.instance.Take(goods.BuyCost, goods.BuyValue * count);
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
