using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Serialization;
using Host;

/// <summary>
/// Stands in for the publisher's kit where there is none: whoever plays on this installation has one account, known by a
/// random token, and the store takes no money. Every call is answered at once.
/// </summary>
public sealed class LocalPublisherKit : IPublisherKit
{
    private IPublisherKitCallback? receiver;
    private Account? account;

    /// <param name="Open">What was bought and not consumed yet.</param>
    private sealed record Account(string Token, List<Receipt> Open)
    {
        /// <summary>Never saved.</summary>
        [JsonIgnore] public bool Passes { get; init; }
    }

    /// <summary>One entry of the proof of payment, which is a list of them in JSON.</summary>
    private sealed record Receipt(string orderId, string productId);

    private static string FilePath => Path.Combine(Folders.Persistent, "publisher-kit.json");

    private static string CopyPath => FilePath + ".copy";

    public string Country => "KR";
    public string Language { get; set; } = "ko";

    public void SetCallback(IPublisherKitCallback receiver) => this.receiver = receiver;

    public void Init() => receiver?.OnInit(KitResult.Success);

    public void Login()
    {
        account ??= Read() ?? Make();
        receiver?.OnLogin(KitResult.Success, Qel.Shared.ClientLinkStrategy.SecretForServer(account.Token));
    }

    public void Logout() => receiver?.OnLogout();

    public void Withdraw(bool skipsLogout)
    {
        account = Make();
        receiver?.OnWithdraw(KitResult.Success);
        if (!skipsLogout) receiver?.OnLogout();
    }

    public void QueryProducts(string[] productIds)
    {
        var offered = CashShopTable.table_.Values.Where(row => productIds.Contains(row.ProductID)).DistinctBy(static row => row.ProductID);
        receiver?.OnQueryProducts(KitResult.Success,
            [
                .. offered.Select(static row => new KitProduct(
                    row.ProductID,
                    "₩" + row.BuyValue.ToString("N0", CultureInfo.InvariantCulture),
                    "KRW",
                    row.BuyValue
                )),
            ]);
    }

    public void QueryConsumable()
    {
        account ??= Read() ?? Make();
        receiver?.OnQueryConsumable(KitResult.Success, account.Open.Count == 0 ? "" : JsonSerializer.Serialize(account.Open));
    }

    public void Purchase(string productId, string payload, string channel)
    {
        account ??= Read() ?? Make();
        var receipt = new Receipt(RandomNumberGenerator.GetHexString(16, lowercase: true), productId);
        account.Open.Add(receipt);
        Save(account);
        receiver?.OnPurchase(KitResult.Success, JsonSerializer.Serialize<Receipt[]>([receipt]));
    }

    public void Consume(string productId, string orderId)
    {
        int count = account?.Open.RemoveAll(p => p.orderId == orderId && p.productId == productId) ?? 0;
        if (count > 0) Save(account!);
        receiver?.OnConsume(count);
    }

    public void ShowCustomerServiceCenter() => Dialog.Note(Texts.NotWrittenYet);
    public void ShowGameFinishDialog() { }

    private static string NewToken() => RandomNumberGenerator.GetHexString(64, lowercase: true);

    private static Account Make()
    {
        var made = new Account(NewToken(), []);
        Save(made);
        return made;
    }

    /// <summary>The token is all that leads to the player's game, so it has a copy, and he hears of any damage.</summary>
    private static Account? Read()
    {
        if (!File.Exists(FilePath) && !File.Exists(CopyPath)) return null;
        try
        {
            var (known, copy) = (ReadOrKeepAside(FilePath), ReadOrKeepAside(CopyPath));
            if (known is null) StartNotices.OnAccountDamaged(Folders.Persistent, restored: copy is not null);
            if ((known is null) != (copy is null)) Save((known ?? copy)!);
            return known ?? copy;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The file may be readable again next time, so it stays, and this run has an account that nobody will miss.
            QelDebug.LogError($"This installation's account can't be read: {e.Message}");
            StartNotices.OnAccountUnreadable(Folders.Persistent);
            return new Account(NewToken(), []) { Passes = true };
        }
    }

    private static Account? ReadOrKeepAside(string path)
    {
        if (!File.Exists(path)) return null;
        try
        {
            if (JsonSerializer.Deserialize<Account>(File.ReadAllText(path)) is { Token.Length: 64, Open: not null } known) return known;
        }
        catch (JsonException) { }
        QelDebug.Log($"{Path.GetFileName(path)} is damaged and is kept aside.");
        SafeFile.KeepAside(path);
        return null;
    }

    private static void Save(Account account)
    {
        if (account.Passes) return;
        try
        {
            foreach (string path in (string[])[FilePath, CopyPath])
                SafeFile.Write(path, JsonSerializer.Serialize(account), onlyForUser: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            QelDebug.LogError($"This installation's account can't be saved: {e.Message}");
        }
    }
}
