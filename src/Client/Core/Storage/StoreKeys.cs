using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Host;

/// <summary>
/// The secrets that the local store's keys are derived from. They are made at random at the first start
/// and kept in a file that only the user can read; with other ones, what was stored reads as missing.
/// </summary>
public sealed record StoreKeys(string KeyPhrase, string ValuePhrase, string Salt)
{
    private bool written;

    public static string FilePath => Path.Combine(Folders.Persistent, "store-keys.json");

    public byte[] SaltBytes => Convert.FromHexString(Salt);

    public static StoreKeys Load()
    {
        string path = FilePath;
        if (!File.Exists(path)) return Make();
        try
        {
            if (JsonSerializer.Deserialize<StoreKeys>(File.ReadAllText(path, Encoding.UTF8)) is { Usable: true } known)
            {
                known.written = true;
                return known;
            }
            QelDebug.LogError("The keys of the local store are incomplete and are kept aside. What was stored can't be read without them.");
        }
        catch (JsonException e)
        {
            QelDebug.LogError(
                $"The keys of the local store are damaged and are kept aside. What was stored can't be read without them. {e.Message}"
            );
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The file may be readable again next time, so it stays, and this run uses keys that nobody will miss.
            QelDebug.LogError($"The keys of the local store can't be read. What this run stores will not be found again. {e.Message}");
            var passing = Make();
            passing.written = true;
            return passing;
        }
        SafeFile.KeepAside(path);
        return Make();
    }

    private static StoreKeys Make() => new(
        RandomNumberGenerator.GetHexString(32, lowercase: true),
        RandomNumberGenerator.GetHexString(32, lowercase: true),
        RandomNumberGenerator.GetHexString(16, lowercase: true));

    /// <summary>Nothing enciphered may reach the device before its keys have. A failure is thrown.</summary>
    public void Write()
    {
        if (written) return;
        SafeFile.Write(FilePath, JsonSerializer.Serialize(this), onlyForUser: true);
        written = true;
    }

    private bool Usable =>
        KeyPhrase is { Length: 32 } && ValuePhrase is { Length: 32 } && Salt is { Length: 16 } && Salt.All(char.IsAsciiHexDigit);
}
