using System.Security.Cryptography;
using Host;

public static partial class QelPlayerPrefs
{
    /// <summary>For developers: appends a random seed to a file beside the saves.</summary>
    public static void GenerateRandomSeed() =>
        Append("GenerateRandomSeed.txt", "generated seed : " + RandomNumberGenerator.GetHexString(CountOfSeedBytes * 2, lowercase: true));

    public static void GenerateSaltBytes() =>
        Append("GenerateSaltBytes.txt", "generated salt bytes : " + string.Concat(RandomNumberGenerator.GetBytes(CountOfSaltBytes)));

    private static void Append(string file, string line)
    {
        Directory.CreateDirectory(Folders.Persistent);
        File.AppendAllLines(Path.Combine(Folders.Persistent, file), [DateTime.Now.ToString(), line]);
    }
}
