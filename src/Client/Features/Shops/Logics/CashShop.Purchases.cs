using System.Collections;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;

namespace Qel.Logics;

/// <summary>Buying, and what the server says was bought.</summary>
public partial class CashShop
{
    private const int GuestQuestion = 1300008;

    private const int ClaimedText = 3207;

    public Dictionary<int, CashShopProduct> CashShopProductStats => Repo.CashShopProductStats;

    /// <summary>A guest is warned first.</summary>
    public static void ProcessConfirm_GuestAccount(Action action)
    {
        if (!Account.instance.IsGuest)
        {
            action();
            return;
        }
        string warning = string.Join(
            "\n\n",
            Texts.GuestWarning.zorSystemString(),
            Texts.GuestAdvice.zorSystemString(),
            GuestQuestion.zorSystemString()
        );
        Dialog.Ask(warning, action, title: Texts.GoodToKnow);
    }

    public void RequestCashShopStatList(Action? callback) => ClientCoroutine.Start(ProtocolLobby.CashShopStatListReq, callback);

    public void ResponCashShopStatLis(CashShopStatListResp resp)
    {
        var stats = resp.StatList ?? [];
        CashShopProductStats.Clear();
        foreach (
            var product in stats.GetCashShopProduct(CashShopTable.table_.Values, PackageTable.table_.Values, 0, TimeHelper.GetUtcNow())
        )
            if (product.Stat is { } stat && stats.Contains(stat))
                CashShopProductStats.TryAdd(stat.ShopProductId, product);
    }

    public bool IsPossibleBuy(int cashShopIndex) =>
        CashShopProductStats.GetValueOrDefault(cashShopIndex)?.CanBuy(TimeHelper.GetUtcNow()) ?? true;
    public int GetBuyCount(int cashShopIndex) =>
        CashShopProductStats.GetValueOrDefault(cashShopIndex)?.GetBuyCount(TimeHelper.GetUtcNow()) ?? 0;

    /// <summary>Whether the player has bought less than the limit, whichever cycle the count is of.</summary>
    public bool IsPurchase(CashShopTable row) =>
        !CashShopProductStats.TryGetValue(row.Index, out var product) || product.BuyCount < product.MaxBuyCount;

    /// <summary>A bought daily package still runs.</summary>
    public bool IsShowRemainTime(int cashShopIndex)
    {
        var now = TimeHelper.GetUtcNow();
        return CashShopProductStats.GetValueOrDefault(cashShopIndex) is { IsLoginReward: true } product
            && product.BuyTime > DateTime.UnixEpoch
            && product.CycleStartTime <= now
            && now < product.CycleEndTime
            && now < product.BuyTime.AddDays(product.LoginRewardProductDays);
    }

    /// <summary>What is left of the cycle: negative once it is over, and zero where there is no end.</summary>
    public TimeSpan GetPeroid(int cashShopIndex)
    {
        if (CashShopProductStats.GetValueOrDefault(cashShopIndex) is not { Stat: { } stat } product) return TimeSpan.Zero;
        if (product.IsEnergyPackage || IsAfterHourPackage(cashShopIndex)) return product.CycleEndTime - TimeHelper.GetUtcNow();
        return stat.BuyCycleEndTime.Year == DateTime.MaxValue.Year ? TimeSpan.Zero : stat.BuyCycleEndTime - TimeHelper.GetUtcNow();
    }

    public void RequestCashShopPackageReward(int cashShopIndex, int packageIndex, Action? callback) =>
        ClientCoroutine.Start(task => ProtocolLobby.CashShopPackageRewardReq(task, cashShopIndex, packageIndex, callback));

    public void ResponseCashShopPackageReward(CashShopPackageRewardResp resp, Action? callback)
    {
        if (resp.Rewards is { } rewards) ItemHelper.ProcessRewards(rewards, true);
        Dialog.Note(ClaimedText);
        RequestCashShopStatList(() =>
        {
            RefreshPackageGroup.RefreshPackageGroupNotify();
            Notification.BroadNotificationUpdate(eNotificationType.BoostPackage_ExistReward);
            callback?.Invoke();
        });
    }

    public IEnumerator RequsetShopProductList(Action? callback)
    {
        for (var loading = Billing.instance.CoProductList(); loading.MoveNext();) yield return loading.Current;
        callback?.Invoke();
    }

    public IEnumerator RequestBuyCashItem(int cashShopIndex, Action<bool>? callback) =>
        Billing.instance.CoProductBuy(cashShopIndex, callback);

    public void RequestCashShopResourcePurchase(CashShopTable? product, Action? callback)
    {
        if (product is not null) ClientCoroutine.Start(ProtocolLobby.CashShopResourcePurchaseReq, product.Index, callback);
    }

    /// <summary>The goods come by mail.</summary>
    public void ResponseCashShopResourcePurchase(int cashShopIndex, Action? callback)
    {
        var product = CashShopTable.GetData(cashShopIndex);
        if (product.eWealthType is WealthType.RedDia or WealthType.BlueDia)
            User.instance.ChangeResource(
                product.eWealthType == WealthType.RedDia ? eResrouceType.Dia : eResrouceType.BlueDia,
                -(int)product.BuyValue,
                true
            );
        callback?.Invoke();
        Events.Shop.ProductBought.Tell(product);
        RequestCashShopStatList(() => PurchaseCashShopItem.OnPurchaseCashShopItem(cashShopIndex));
    }
}
