namespace Client.Tests.Account;

/// <summary>The kit that stands in where there is none of the publisher's.</summary>
public class InstallationTests : ClientWorld
{
    private string FilePath => Path.Combine(Folder, "publisher-kit.json");

    private static string LogIn()
    {
        string token = "";
        Vrekmoor.Instance.SetCallback();
        Vrekmoor.Instance.Login(t => token = t, null);
        return token;
    }

    private static string OpenPurchases()
    {
        string open = "?";
        Vrekmoor.Instance.QueryConsumable((_, data) => open = data, null);
        return open;
    }

    [Fact]
    public void An_installation_keeps_its_account()
    {
        string token = LogIn();
        Assert.Equal(64, token.Length);
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(FilePath));
        Restart();
        Assert.Equal(token, LogIn());
        File.WriteAllText(FilePath, "{");
        Restart();
        Assert.Equal(token, LogIn());
        Assert.True(File.Exists(FilePath + ".damaged"));
        int restored = StartNotices.Waiting.Single();
        foreach (string file in (string[])[FilePath, FilePath + ".copy"]) File.WriteAllText(file, "");
        Restart();
        Assert.NotEqual(token, LogIn());
        Assert.NotEqual(restored, StartNotices.Waiting.Last());
    }

    [Fact]
    public void Each_server_is_shown_a_secret_of_its_own()
    {
        string SecretAt(string serverKey)
        {
            Qel.Shared.ClientLinkStrategy.UseKeys(serverKey, serverKey);
            Restart();
            return LogIn();
        }
        string home = Halvex.KeyFile.Create(), secret = SecretAt(home);
        Assert.NotEqual(secret, SecretAt(Halvex.KeyFile.Create()));
        Assert.Equal(secret, SecretAt(home + "\n"));
        Assert.DoesNotContain(secret, File.ReadAllText(FilePath));
    }

    [Fact]
    public void What_was_paid_stays_open_until_it_is_consumed()
    {
        LogIn();
        Assert.Equal("", OpenPurchases());
        string paid = "";
        Vrekmoor.Instance.RequestPurchase("gem", (_, data) => paid = data, null);
        Restart();
        LogIn();
        Assert.Equal(paid, OpenPurchases());
        string order = System.Text.Json.JsonDocument.Parse(paid).RootElement[0].GetProperty("orderId").GetString()!;
        Vrekmoor.Instance.Consume("gem", order);
        Assert.Equal("", OpenPurchases());
    }
}
