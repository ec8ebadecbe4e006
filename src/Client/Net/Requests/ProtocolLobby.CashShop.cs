/*
 * Handles purchases in the cash shop, the check that precedes a store purchase, and the offers of
 * event packages. Most answers go to the CashShop singleton, which also gets the caller's callback
 * to run. CashShopCheck guards itself with CashShop.IsDoubleCheck, and CashShopEventPopupReq
 * reloads the purchase statistics before OfferPackages decides from them what to open.
 */
using System.Collections;
using Halvex;
using Qel;
using Qel.Consts;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using Telmo;

/// <summary>What is bought with money, and the permission to buy it.</summary>
public static partial class ProtocolLobby
{
    private const string BillingTimeOutLog = "Server response timeout. Expected Billing.{0}";

    public static IEnumerator CashShopStatListReq(Coroutine task, Action? callback) =>
        Ask<CashShopStatListResp>(task, new CashShopStatListReq(), CashShop.instance.ResponCashShopStatLis, after: callback,
            quietly: callback is null);

    /// <summary>
    /// The answer's content isn't used: CashShop works from the table index that was asked for, and
    /// it receives the callback.
    /// </summary>
    public static IEnumerator CashShopResourcePurchaseReq(Coroutine task, int cashShopTableIndex, Action? callback) =>
        Ask<CashShopResourcePurchaseResp>(task, new CashShopResourcePurchaseReq { CashShopIndex = cashShopTableIndex },
            answer => CashShop.instance.ResponseCashShopResourcePurchase(cashShopTableIndex, callback));

    public static IEnumerator CashShopPackageRewardReq(Coroutine task, int cashShopTableIndex, int packageTableIndex, Action? callback) =>
        Ask<CashShopPackageRewardResp>(
            task,
            new CashShopPackageRewardReq { RewardId = cashShopTableIndex, RewardPackageId = packageTableIndex },
            answer => CashShop.instance.ResponseCashShopPackageReward(answer, callback)
        );

    /// <summary>Asks before a purchase in the store whether the product may be bought. One question at a time.</summary>
    public static IEnumerator CashShopCheck(Coroutine task, string productId, int cashShopTableIndex, Action<bool>? callback)
    {
        // A second call while a check is open returns an empty coroutine, and its callback never
        // runs. The flag is set at the call itself, before the returned coroutine takes its first
        // step.
        if (CashShop.IsDoubleCheck) return Nothing();
        CashShop.IsDoubleCheck = true;
        return Ask<CashShopCheckResp>(task, new CashShopCheckReq { ProductId = productId, ProductIndex = cashShopTableIndex }, answer =>
        {
            QelDebug.Log(Summary(answer));
            callback?.Invoke(true);
        }, answer =>
        {
            // Closed contents end the check with neither alert nor callback; other refusals show
            // their text and report false.
            if (answer.ResultCode == ResultCode.ContentsNotOpen) return;
            Utill.ShowAlert(RefusalTexts.Of(answer), null);
            callback?.Invoke(false);
        }, Free, Free, timeOutLog: BillingTimeOutLog);

        // Passed for both ways the request can end, with or without an answer. If the flag stayed
        // set, later checks would return at once without asking.
        static void Free() => CashShop.IsDoubleCheck = false;
    }

    public static IEnumerator CashShopEventPopupReq(Coroutine task, int cashshopIndex, Action<bool>? callBack) =>
        Ask<CashShopEventPopupResp>(task, new CashShopEventPopupReq { ProductId = CashShopTable.GetData(cashshopIndex).ProductID }, _ =>
        {
            // OfferPackages reads the popup counts and end times from these statistics, so it has
            // to wait for the fresh ones.
            CashShop.instance.RequestCashShopStatList(() => OfferPackages(cashshopIndex, callBack));
            callBack?.Invoke(true);
        }, _ => callBack?.Invoke(false), quietly: true);

    public static IEnumerator OfferwallReward(Coroutine task, string qzsn)
    {
        Flag.On(eFlag.request_offerwall_reward);
        yield return Send<OfferwallRewardResp>(
            task,
            new OfferwallRewardReq { Qzsn = qzsn, SvcID = BuildSettings.pim_ServiceID },
            Block.None
        );
        // Cleared as soon as the wait ends and before the answer is looked at, so the early exit
        // below can't leave the flag on.
        Flag.Off(eFlag.request_offerwall_reward);
        if (Receive<OfferwallRewardResp>(task, Block.None, BillingTimeOutLog, quietly: true) is not { } answer) yield break;
        if (answer.Result) QelDebug.Log(Summary(answer));
        else Explain(answer, ShownMessages.Count, quietly: true);
    }

    /// <summary>Opens the packages that the player is still offered, or calls back when there are none.</summary>
    private static void OfferPackages(int cashshopIndex, Action<bool>? callBack)
    {
        var product = CashShop.instance.CashShopProductStats.GetValueOrDefault(cashshopIndex);
        // The order matters: the null check protects the two after it. A cycle that ends exactly
        // now counts as over.
        if (
            product is null
            || !IsOffered(product)
            || product.CycleEndTime <= TimeHelper.GetUtcNow()
            || !CashShop.instance.CheckShopState(CashShopType.Package)
        )
        {
            callBack?.Invoke(false);
            return;
        }
        var param = uCashShop_Package.Param.Pop();
        // Each kind is one bit at the position of its enum value: values 0 and 2, for instance,
        // would give 1 | 4 = 5. A returning account takes precedence over a new one, so at most
        // one of the two bits is added.
        param.menu = 1 << (int)ExhibitionValue.Default;
        if (HasOffer(ExhibitionValue.ReturnAccount)) param.menu |= 1 << (int)ExhibitionValue.ReturnAccount;
        else if (HasOffer(ExhibitionValue.NewAccount)) param.menu |= 1 << (int)ExhibitionValue.NewAccount;
        param.packageItemType = CashShopTable.GetData(cashshopIndex).ePackageItemType;
        UIManager.OpenUI(eUIType.lobby_CashShop_PackagePopup, param);
    }

    /// <summary>
    /// One product of the kind is enough, if it may still be offered and can be bought or shows its
    /// remaining time. Products without statistics are passed over.
    /// </summary>
    private static bool HasOffer(ExhibitionValue kind) => TableHelper.GetCashShopID(kind).Exists(static index =>
        CashShop.instance.CashShopProductStats.GetValueOrDefault(index) is { } product && IsOffered(product)
        && (CashShop.instance.IsPossibleBuy(index) || CashShop.instance.IsShowRemainTime(index)));

    /// <summary>
    /// Missing statistics count as no popup shown. With a limit of 3, counts of 0 to 2 are still
    /// offered and 3 is not.
    /// </summary>
    private static bool IsOffered(CashShopProduct product) => (product.Stat?.EventPopupCount ?? 0) < CashShopConst.EventPackageShowNum;
}
