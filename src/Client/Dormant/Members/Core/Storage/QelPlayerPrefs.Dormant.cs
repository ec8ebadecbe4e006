/*
 * Stores and reads lists of numbers or strings under preference keys, and appends random seeds and
 * salts to text files. The setters bring their values into one list for SetList. The getters fetch
 * the text with GetSecurityValue and leave the splitting to StringDataConvert. The two generators
 * share Append, which writes into the persistent folder.
 */
using System.Security.Cryptography;
using Host;

public static partial class QelPlayerPrefs
{
    /// <summary>For developers: appends a random seed to a file beside the saves.</summary>
    public static void GenerateRandomSeed() =>
        Append("GenerateRandomSeed.txt", "generated seed : " + RandomNumberGenerator.GetHexString(CountOfSeedBytes * 2, lowercase: true));

    /// <summary>
    /// The bytes are joined as decimal numbers with nothing between them: 1, 23 and 4 become 1234.
    /// </summary>
    public static void GenerateSaltBytes() =>
        Append("GenerateSaltBytes.txt", "generated salt bytes : " + string.Concat(RandomNumberGenerator.GetBytes(CountOfSaltBytes)));

    private static void Append(string file, string line)
    {
        // AppendAllLines creates a missing file but not a missing folder, so the folder has to be
        // made first.
        Directory.CreateDirectory(Folders.Persistent);
        // Each call adds two lines, the local time and then the value, and keeps what the file
        // already held.
        File.AppendAllLines(Path.Combine(Folders.Persistent, file), [DateTime.Now.ToString(), line]);
    }

    public static void SetFloatList(string key, List<float>? list) => SetList(key, list);
    public static void SetFloatList(string key, float value1, float value2) => SetList(key, [value1, value2]);
    public static void SetFloatList(string key, float value1, float value2, float value3) => SetList(key, [value1, value2, value3]);

    /// <summary>The items must not hold a comma.</summary>
    public static void SetStringList(string key, List<string>? list) => SetList(key, list);

    public static void SetStringList(string key, string value1, string value2) => SetList(key, [value1, value2]);
    public static void SetStringList(string key, string value1, string value2, string value3) => SetList(key, [value1, value2, value3]);

    /// <summary>
    /// When nothing is stored, the caller's list comes back untouched, which may be null. Otherwise
    /// that list is cleared and refilled, or a new one is made.
    /// </summary>
    public static List<float>? GetFloatList(string key, List<float>? list, bool removeInvalidValue, float defaultValue) =>
        GetSecurityValue(key) is { Length: > 0 } text
            ? StringDataConvert.ParseFloatList(text, list, removeInvalidValue, defaultValue)
            : list;

    public static List<string>? GetStringList(string key, List<string>? list) =>
        GetSecurityValue(key) is { Length: > 0 } text ? StringDataConvert.ParseStringList(text, list) : list;

    /// <summary>
    /// GetHexString counts characters, two to a byte, so this length gives a seed of 128 hex
    /// digits.
    /// </summary>
    public const int CountOfSeedBytes = 64;
    public const int CountOfSaltBytes = 8;
    /// <summary>
    /// Looks for the name that NameOf makes of the key, not for the key as given.
    /// </summary>
    public static bool HasKey(string key) => Preferences.Has(NameOf(key));
}
