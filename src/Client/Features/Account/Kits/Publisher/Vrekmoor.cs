using System.Collections;
using Host;
using Qel;

/// <summary>
/// The publisher's kit as the game calls it: one operation at a time, and each call ends in one of its two callbacks.
/// </summary>
public partial class Vrekmoor : IPublisherKitCallback
{
    private const string Channel = "S1.Live";

    private static Vrekmoor? instance;

    private bool isPending;
    private Action<KitResult, KitProduct[]>? queryProductsSuccess;
    private Action<KitResult, string>? resultStringSuccess;
    private Action<string>? loginSuccess;
    private Action<KitResult>? resultFail;
    private Action? success, fail;

    static Vrekmoor() => World.OnReset(static () => instance = null);

    public static Vrekmoor Instance => instance ??= new();

    private static IPublisherKit Kit => PublisherKit.Kit;

    /// <summary>The country of the network that the device is in.</summary>
    public static string GetCountry() => Kit.Country;

    public static string Language { get => Kit.Language; set => Kit.Language = value; }

    public void SetCallback() => Kit.SetCallback(this);

    public void Init(Action? success, Action? fail)
    {
        if (!Begin("Init", "Init"))
        {
            fail?.Invoke();
            return;
        }
        (this.success, this.fail) = (success, fail);
        SetCallback();
        Kit.Init();
    }

    public void Login(Action<string>? success, Action? fail)
    {
        if (!Begin("Login", "Login"))
        {
            fail?.Invoke();
            return;
        }
        (loginSuccess, this.fail) = (success, fail);
        Kit.Login();
    }

    /// <summary>Asks once more; the answer goes to whoever has logged in last.</summary>
    public IEnumerator ReLogin(float seconds)
    {
        if (seconds > 0) yield return new WaitSeconds(seconds);
        Kit.Login();
    }

    /// <summary>Nobody waits any more for the call that is running, so the next one isn't refused.</summary>
    public void GiveUp() => isPending = false;

    public void Logout() => Kit.Logout();

    public void Withdraw(Action? success, Action? fail)
    {
        if (!Begin("Withdraw", "Withdraw"))
        {
            fail?.Invoke();
            return;
        }
        (this.success, this.fail) = (success, fail);
        Kit.Withdraw(skipsLogout: true);
    }

    public void QueryProducts(Action<KitResult, KitProduct[]>? success, Action? fail, string[] productIds)
    {
        SetCallback();
        QelDebug.Log($"Vrekmoor QueryProducts...Count : {productIds.Length}");
        if (!Begin("QueryProducts", "QueryProducts"))
        {
            fail?.Invoke();
            return;
        }
        (queryProductsSuccess, this.fail) = (success, fail);
        Kit.QueryProducts(productIds);
    }

    public void QueryConsumable(Action<KitResult, string>? success, Action<KitResult>? fail)
    {
        QelDebug.Log("Vrekmoor QueryConsumable...");
        if (!Begin("QueryConsumable", "QueryConsumable"))
        {
            fail?.Invoke(busy);
            return;
        }
        (resultStringSuccess, resultFail) = (success, fail);
        Kit.QueryConsumable();
    }

    public void RequestPurchase(string productId, Action<KitResult, string>? success, Action<KitResult>? fail)
    {
        QelDebug.Log("Vrekmoor Purchase...");
        if (!Begin("Purchase", "Purchase"))
        {
            fail?.Invoke(busy);
            return;
        }
        (resultStringSuccess, resultFail) = (success, fail);
        Kit.Purchase(productId, "", Channel);
    }

    public void Consume(string productId, string orderId)
    {
        if (Begin("Purchase", "Consume")) Kit.Consume(productId, orderId);
    }

    public void ShowCustomerServiceCenter() => Kit.ShowCustomerServiceCenter();
    public void ShowGameFinishDialog() => Kit.ShowGameFinishDialog();

    /// <summary>What a call gets that came while another one was running.</summary>
    private static readonly KitResult busy = new(false, -1, "Another process is pending.");

    private bool Begin(string process, string operation)
    {
        if (isPending) QelDebug.LogError($"Vrekmoor {process} : Another Process is Pending. {operation} is Canceled...");
        return !isPending && (isPending = true);
    }
}
