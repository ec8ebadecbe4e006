using System.Security.Cryptography;
using System.Text;
using Host;

/// <summary>
/// Small values that outlast a run. Names are stored as digests and values enciphered with a digest of
/// themselves, so a value that somebody changed reads as missing.
/// </summary>
public static partial class QelPlayerPrefs
{
    private const int keySize = 256;
    private const int blockSize = 128;
    private const int _hashLen = 32;
    private const int iterations = 1000;

    private static StoreKeys? settings;
    private static string saltForKey = "";
    private static byte[] keys = [];
    private static byte[] iv = [];

    public static StringBuilder StringBuilder => StringDataConvert.stringBuilder;

    static QelPlayerPrefs() => World.OnReset(static () => settings = null);

    public static void SetSecurityValue(string key, string value) =>
        Preferences.SetText(NameOf(key), Encrypt(value + MakeHash(value)));

    /// <summary>The stored text, or an empty one when there is none or it isn't what was stored.</summary>
    public static string GetSecurityValue(string key)
    {
        string stored = Preferences.GetText(NameOf(key));
        if (stored.Length == 0) return "";
        string text;
        try { text = Decrypt(stored); }
        catch (Exception e) when (e is FormatException or CryptographicException) { return ""; }
        if (text.Length < _hashLen) return "";
        string value = text[..^_hashLen];
        return MakeHash(value) == text[^_hashLen..] ? value : "";
    }

    public static void DeleteKey(string key) => Preferences.Delete(NameOf(key));

    /// <summary>Deletes all values, even what others have put into the host's store.</summary>
    public static void DeleteAll() => Preferences.DeleteAll();

    /// <summary>Writes to the device. When that fails, what was there stays whole and the next call tries again.</summary>
    public static void Save()
    {
        try
        {
            settings?.Write();
            Preferences.Save();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            QelDebug.LogError($"The local store can't be saved: {e.Message}");
        }
    }

    public static string MakeHash(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    public static byte[] Encrypt(byte[] bytes)
    {
        using var cipher = Cipher();
        return cipher.EncryptCbc(bytes, iv);
    }

    public static byte[] Decrypt(byte[] bytes)
    {
        using var cipher = Cipher();
        return cipher.DecryptCbc(bytes, iv);
    }

    public static string Encrypt(string text) => Convert.ToBase64String(Encrypt(Encoding.UTF8.GetBytes(text)));

    public static string Decrypt(string text) => Encoding.UTF8.GetString(Decrypt(Convert.FromBase64String(text)));

    private static string NameOf(string key)
    {
        Prepare();
        return MakeHash(key + saltForKey);
    }

    private static Aes Cipher()
    {
        Prepare();
        var cipher = Aes.Create();
        cipher.Key = keys;
        return cipher;
    }

    private static void Prepare()
    {
        if (settings is not null) return;
        settings = StoreKeys.Load();
        saltForKey = Convert.ToBase64String(Derive(settings.KeyPhrase, blockSize / 8));
        byte[] stream = Derive(settings.ValuePhrase, (keySize + blockSize) / 8);
        keys = stream[..(keySize / 8)];
        iv = stream[(keySize / 8)..];
    }

    private static byte[] Derive(string phrase, int count) =>
        Rfc2898DeriveBytes.Pbkdf2(phrase, settings!.SaltBytes, iterations, HashAlgorithmName.SHA1, count);
}
