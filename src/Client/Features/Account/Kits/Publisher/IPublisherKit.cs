/// <summary>What the publisher's component for accounts and payments can do. It answers through <see cref="IPublisherKitCallback"/>, on the
/// main thread.</summary>
public interface IPublisherKit
{
    string Country { get; }
    string Language { get; set; }

    void SetCallback(IPublisherKitCallback receiver);
    void Init();
    void Login();
    void Logout();

    /// <param name="skipsLogout">The end of the account isn't told as a log-out as well.</param>
    void Withdraw(bool skipsLogout);
    void QueryProducts(string[] productIds);

    /// <summary>Asks for what was paid and not consumed yet.</summary>
    void QueryConsumable();
    void Purchase(string productId, string payload, string channel);
    void Consume(string productId, string orderId);
    void ShowCustomerServiceCenter();
    void ShowGameFinishDialog();
}

/// <summary>The answers of the kit. Tokens and proofs of payment are texts that only the servers understand.</summary>
public interface IPublisherKitCallback
{
    void OnInit(KitResult result);
    void OnLogin(KitResult result, string userToken);
    void OnClosedLoginUI();
    void OnLogout();
    void OnWithdraw(KitResult result);
    void OnMessageDialogResult(bool positive, string tag);
    void OnPurchase(KitResult result, string purchaseData);
    void OnQueryProducts(KitResult result, KitProduct[] products);
    void OnQueryConsumable(KitResult result, string consumableData);
    void OnConsume(int consumeCount);
    void OnUpdatePushNight(KitResult result, bool allow);
    void OnSDKUICallback(bool show);
}

public sealed record KitResult(bool success, int errorCode = 0, string errorMessage = "")
{
    public static KitResult Success { get; } = new(true);
}

/// <summary>What the store says of a product; the price as it is written and as a number.</summary>
public sealed record KitProduct(string productID, string price, string currency, double amount);
