/*
 * Receives the publisher kit's answers and passes them to the delegates that wait for them. Most
 * answers first clear isPending, which marks a call as under way, and then report success or log
 * the failure. LocalPublisherKit answers inside the call itself, so the delegates have to be set
 * before a request is made. A log-out or a completed withdrawal restarts the game instead of
 * calling a delegate.
 */
using Qel;

// What the kit answers. Tokens and proofs of payment are handed on and never logged.
public partial class Vrekmoor
{
    private static readonly int[] askedAgain = [400, 500];

    void IPublisherKitCallback.OnInit(KitResult result)
    {
        isPending = false;
        QelDebug.Log("Vrekmoor OnInit...");
        if (result.success) success?.Invoke();
        else
        {
            fail?.Invoke();
            LogFailure("OnInit", result);
        }
    }

    void IPublisherKitCallback.OnLogin(KitResult result, string userToken)
    {
        isPending = false;
        QelDebug.Log("Vrekmoor OnLogin...");
        if (result.success)
        {
            loginSuccess?.Invoke(userToken);
            return;
        }
        LogFailure("OnLogin", result);
        // The kit's own server is in trouble: whoever waits asks again after a while.
        if (!askedAgain.Contains(result.errorCode)) fail?.Invoke();
    }

    void IPublisherKitCallback.OnClosedLoginUI()
    {
        isPending = false;
        QelDebug.Log("Vrekmoor OnClosedLoginUI...");
        CoroutineSystem.Play(ReLogin(0.5f));
    }

    void IPublisherKitCallback.OnLogout()
    {
        QelDebug.Log("Vrekmoor OnLogout...");
        // Deleted before the restart, so that the next run doesn't find the old token.
        QelPlayerPrefs.DeleteKey("AuthToken");
        Utill.Restart();
    }

    void IPublisherKitCallback.OnWithdraw(KitResult result)
    {
        isPending = false;
        QelDebug.Log("Vrekmoor OnWithdraw...");
        // LocalPublisherKit calls OnLogout right after this one unless the withdrawal was asked to
        // skip it.
        if (result.success) Utill.Restart();
        else LogFailure("OnWithDraw", result);
    }

    void IPublisherKitCallback.OnPurchase(KitResult result, string purchaseData)
    {
        isPending = false;
        QelDebug.Log("Vrekmoor OnPurchase...");
        Answer("OnPurchase", result, purchaseData);
    }

    void IPublisherKitCallback.OnQueryProducts(KitResult result, KitProduct[] products)
    {
        try
        {
            if (result.success) queryProductsSuccess?.Invoke(result, products);
            else
            {
                LogFailure("OnQueryProducts", result);
                fail?.Invoke();
            }
        }
        finally { isPending = false; }
    }

    void IPublisherKitCallback.OnQueryConsumable(KitResult result, string consumableData)
    {
        isPending = false;
        QelDebug.Log("Vrekmoor OnQueryConsumable...");
        Answer("OnQueryConsumable", result, consumableData);
    }

    void IPublisherKitCallback.OnConsume(int consumeCount)
    {
        isPending = false;
        // No delegate hears of this. LocalPublisherKit gives 0 when no open receipt matches both
        // product and order.
        QelDebug.Log($"Vrekmoor OnConsume / consumeCount : {consumeCount}");
    }

    void IPublisherKitCallback.OnMessageDialogResult(bool positive, string tag) => QelDebug.Log("Vrekmoor OnMessageDialogResult...");
    void IPublisherKitCallback.OnUpdatePushNight(KitResult result, bool allow) => QelDebug.Log("Vrekmoor OnUpdatePushNight");
    void IPublisherKitCallback.OnSDKUICallback(bool show) => QelDebug.Log("Vrekmoor OnSDKUICallback");

    /// <summary>
    /// Purchases and consumables share these delegates, so whoever asks has to set them for its own
    /// request. Success may come with empty data: LocalPublisherKit sends "" when no receipt is
    /// open.
    /// </summary>
    private void Answer(string operation, KitResult result, string data)
    {
        if (result.success)
        {
            resultStringSuccess?.Invoke(result, data);
            return;
        }
        LogFailure(operation, result);
        resultFail?.Invoke(result);
    }

    private static void LogFailure(string operation, KitResult result) =>
        QelDebug.LogError($"Vrekmoor {operation} Fail / errorCode : {result.errorCode} / errorMessage : {result.errorMessage}");
}
