/*
 * Asks the lobby server to deliver a purchase and presents what it grants. New purchases and
 * restores build different requests, but both go through Deliver, which sends the request, lets
 * Receive handle a granted answer and then calls back. Deliver is an iterator, so nothing is sent
 * until the returned task is stepped.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using Coroutine = Halvex.Coroutine;

namespace Qel.Logics;

// The server delivers what was paid.
public partial class VrekmoorBilling
{
    private const int UndeliveredText = 60080046;

    /// <summary>A new purchase. Calls back with whether it has arrived.</summary>
    public static IEnumerator RequestProductBuy(Coroutine task, Billing.Product product, string purchaseData, Action<bool> callback)
    {
        QelDebug.Log("Vrekmoor Product Buy");
        // The list with expired products is searched, so that a product whose sale ended during
        // payment is still delivered.
        if (Billing.instance.includeExpiredProducts.Find(known => known.productId == product.productId) is not { } found)
        {
            QelDebug.LogError("Billing Vrekmoor RequestProductBuy - 상품이 존재하지 않는다 : " + product.productId);
            callback(false);
            // This method is no iterator, so the callback has already run; the empty enumerator
            // leaves the task nothing to step.
            return Array.Empty<object>().GetEnumerator();
        }
        return Deliver(task, product.productId, new DeliveryReq
        {
            StampToken = purchaseData,
            ProductId = product.productId,
            ProductIndex = found.cashShopTable.Index,
            PriceCurrencyCode = found.priceCurrencyCode,
            RealCash = found.realprice,
            IsConsumable = false,
        }, callback);
    }

    /// <summary>Whatever was paid before and has not arrived.</summary>
    public static IEnumerator RequestProductRestore(Coroutine task, string consumableData, Action<bool> callback)
    {
        QelDebug.Log("Vrekmoor Product Restore");
        // The product isn't known here, so Deliver takes its id from the answer.
        return Deliver(task, null, new DeliveryReq { StampToken = consumableData, IsConsumable = true }, callback);
    }

    // Without an answer, or with a refusal, the purchase stays open at the kit.
    private static IEnumerator Deliver(Coroutine task, string? productId, DeliveryReq request, Action<bool> callback)
    {
        (request.UserId, request.PaymentSeq, request.PackageName) = (User.MyId, "", ApplicationEX.Identifier);
        yield return task.QelWaitForResponse(request, new DeliveryResp());
        if (task.Result is not DeliveryResp answer) QelDebug.LogError("Server response timeout. Expected Billing.DeliveryResp");
        else if (!answer.Result) ProtocolLobby.LogResultCode(answer);
        else Receive(answer, productId ?? answer.ProductId);
        bool arrived = task.Result is DeliveryResp { Result: true };
        // Only a restore sets IsConsumable, so it also chooses the text that the player reads.
        if (!arrived) Dialog.Note(request.IsConsumable ? UndeliveredText : Texts.PurchaseFailed);
        callback(arrived);
    }

    private static void Receive(DeliveryResp answer, string productId)
    {
        // Consumed before any window opens: a purchase left open at the kit would turn up again in
        // the next restore.
        Vrekmoor.Instance.Consume(productId, answer.OrderId);
        if (answer.Rewards is { } rewards)
        {
            Helpers.ItemHelper.ProcessRewards(rewards, true);
            UIManager.OpenUI<uRewardPopup>(eUIType.lobby_RewardPopup, window =>
            {
                if (window == null) return;
                window.SetTitle(Texts.RewardReceived);
                window.SetRewards(rewards, null, false);
            });
        }
        else
        {
            // Without a list of rewards, the window describes the package by its row in the shop
            // table.
            var about = uPackageRewardPopup.Param.Pop();
            about.cashShopTable = TableHelper.GetCashShopTable(productId);
            // The window reads it while it opens.
            UIManager.OpenUI(eUIType.common_PackageRewardPopup, about, _ => about.PushSelf());
        }
        CashShop.instance.RequestCashShopStatList(RefreshPackageGroup.RefreshPackageGroupNotify);
    }
}
