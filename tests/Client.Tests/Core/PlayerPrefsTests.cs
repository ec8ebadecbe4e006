using System.Globalization;
using System.Text.RegularExpressions;
using Host;

namespace Client.Tests.Core;

public class PlayerPrefsTests : ClientWorld
{
    private string StoreFile => Path.Combine(Folder, "preferences.json");

    [Fact]
    public void Values_outlast_the_run_and_nothing_lies_open()
    {
        QelPlayerPrefs.SetString("token", "secret, really");
        QelPlayerPrefs.SetInt("level", -7);
        QelPlayerPrefs.SetFloat("volume", 0.25f);
        QelPlayerPrefs.Save();
        Restart();
        Assert.Equal(("secret, really", -7, 0.25f), (QelPlayerPrefs.GetString("token", ""), QelPlayerPrefs.GetInt("level", 0), QelPlayerPrefs.GetFloat("volume", 0)));
        Assert.False(QelPlayerPrefs.HasKey("Token"));
        string stored = File.ReadAllText(StoreFile);
        Assert.DoesNotContain("secret", stored);
        Assert.DoesNotContain("token", stored);
        if (!OperatingSystem.IsWindows())
            foreach (string file in (string[])[StoreFile, StoreKeys.FilePath])
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));

        File.Delete(StoreKeys.FilePath);
        Restart();
        Assert.Equal("none", QelPlayerPrefs.GetString("token", "none"));
    }

    [Fact]
    public void What_cannot_be_read_as_asked_gives_the_default()
    {
        QelPlayerPrefs.SetInt("big", 3_000_000_000);
        Assert.Equal(5, QelPlayerPrefs.GetInt("big", 5));
        QelPlayerPrefs.SetString("empty", "");
        Assert.Equal("none", QelPlayerPrefs.GetString("empty", "none"));

        QelPlayerPrefs.SetString("x", "real");
        QelPlayerPrefs.Save();
        string name = Regex.Match(File.ReadAllText(StoreFile), "\"([0-9a-f]{32})\"[^\"]*\"[^\"]*\"}").Groups[1].Value;
        foreach (string forged in (string[])[QelPlayerPrefs.Encrypt("real" + QelPlayerPrefs.MakeHash("fake")), QelPlayerPrefs.Encrypt("short"), "not base64!", "AAAA"])
        {
            Preferences.SetText(name, forged);
            Assert.Equal("none", QelPlayerPrefs.GetString("x", "none"));
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void Lists_keep_their_items_in_every_number_format()
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        try
        {
            QelPlayerPrefs.SetFloatList("f", 1.5f, -2, 1e-7f);
            Assert.Equal([1.5f, -2, 1e-7f], QelPlayerPrefs.GetFloatList("f", null, true, 0)!);
        }
        finally { CultureInfo.CurrentCulture = before; }
        QelPlayerPrefs.SetString("i", "1,,x,3");
        Assert.Equal([1, 0, 0, 3], QelPlayerPrefs.GetIntList("i", [9], false, 0)!);
        Assert.Equal([1, 3], QelPlayerPrefs.GetIntList("i", [9], true, 0)!);
        QelPlayerPrefs.SetIntList("i", []);
        Assert.Equal([9], QelPlayerPrefs.GetIntList("i", [9], true, 0)!);
    }

    [Fact]
    public void A_full_disk_or_a_kill_while_writing_leaves_the_old_values()
    {
        QelPlayerPrefs.SetInt("gold", 1);
        QelPlayerPrefs.Save();
        byte[] old = File.ReadAllBytes(StoreFile);
        QelPlayerPrefs.SetInt("gold", 2);
        using (FullDisk(StoreFile)) QelPlayerPrefs.Save();
        Assert.Contains("can't be saved", Assert.Single(Errors));
        Assert.Equal(old, File.ReadAllBytes(StoreFile));
        QelPlayerPrefs.Save();
        File.WriteAllBytes(StoreFile + ".new", old[..10]);
        Restart();
        Assert.Equal(2, QelPlayerPrefs.GetInt("gold", 0));
        QelPlayerPrefs.SetInt("gold", 3);
        QelPlayerPrefs.Save();
        Assert.Empty(Errors);
    }

    [Fact]
    public void Keys_reach_the_disk_before_what_they_protect()
    {
        QelPlayerPrefs.SetInt("gold", 1);
        using (FullDisk(StoreKeys.FilePath)) QelPlayerPrefs.Save();
        Assert.False(File.Exists(StoreFile));
        QelPlayerPrefs.Save();
        Restart();
        Assert.Equal(1, QelPlayerPrefs.GetInt("gold", 0));
    }

    [Fact]
    public void An_entry_without_a_value_is_no_entry()
    {
        QelPlayerPrefs.SetInt("gold", 1);
        QelPlayerPrefs.Save();
        File.WriteAllText(StoreFile, System.Text.RegularExpressions.Regex.Replace(File.ReadAllText(StoreFile), ":\"[^\"]*\"", ":null"));
        Restart();
        Assert.Equal(7, QelPlayerPrefs.GetInt("gold", 7));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Damaged_files_are_kept_aside_and_the_store_begins_anew()
    {
        QelPlayerPrefs.SetInt("gold", 1);
        QelPlayerPrefs.Save();
        File.WriteAllText(StoreFile, "{\"a\":");
        File.WriteAllText(StoreKeys.FilePath, "{}");
        Restart();
        Assert.Equal(0, QelPlayerPrefs.GetInt("gold", 0));
        Assert.Equal(2, Errors.Count());
        Assert.True(File.Exists(StoreFile + ".damaged") && File.Exists(StoreKeys.FilePath + ".damaged"));
        QelPlayerPrefs.SetInt("gold", 2);
        QelPlayerPrefs.Save();
        Restart();
        Assert.Equal(2, QelPlayerPrefs.GetInt("gold", 0));
    }
}
