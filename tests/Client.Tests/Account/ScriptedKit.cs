/*
 * Stands in for a publisher's kit and writes each request as a word into Asked, without ever
 * answering by itself. A test answers by calling Game, the receiver that SetCallback hands over.
 */
namespace Client.Tests.Account;

/// <summary>A publisher's kit that writes down what it is asked and answers when a test says so.</summary>
sealed class ScriptedKit : IPublisherKit
{
    /// <summary>
    /// Null until SetCallback has been called, although its type doesn't say so.
    /// </summary>
    public IPublisherKitCallback Game { get; private set; } = null!;
    public List<string> Asked { get; } = [];

    public string Country => "KR";
    public string Language { get; set; } = "";

    public void SetCallback(IPublisherKitCallback receiver) => Game = receiver;
    public void Init() => Asked.Add("init");
    public void Login() => Asked.Add("login");
    public void Logout() => Asked.Add("logout");
    public void Withdraw(bool skipsLogout) => Asked.Add("withdraw");
    public void QueryProducts(string[] productIds) => Asked.Add("products");
    public void QueryConsumable() => Asked.Add("consumable");
    public void Purchase(string productId, string payload, string channel) => Asked.Add("purchase");
    /// <summary>
    /// The order id is written down too, so a test can tell which order was consumed.
    /// </summary>
    public void Consume(string productId, string orderId) => Asked.Add($"consume {orderId}");
    public void ShowCustomerServiceCenter() { }
    public void ShowGameFinishDialog() { }
}
