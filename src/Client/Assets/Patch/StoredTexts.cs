using System.Security.Cryptography;
using System.Text;
using Host;

namespace Qel.Patch;

/// <summary>The texts on this device, which a start fetches only when others are due.</summary>
internal static class StoredTexts
{
    private const string RevisionKey = "StringPatchVersion", ContentKey = "StringPatchContent", SourceKey = "StringPatchSource";

    /// <summary>0 when it isn't known, or the files are no longer what was fetched.</summary>
    public static int Revision
    {
        get
        {
            string source = QelPlayerPrefs.GetString(SourceKey, "");
            bool isKnown = (source == "" || source == Server) && QelPlayerPrefs.GetString(ContentKey, "") == Describe();
            return isKnown ? QelPlayerPrefs.GetInt(RevisionKey, 0) : 0;
        }
    }

    public static bool Exist => Files().Length > 0;

    private static string Server => GlobalVariable.GetPatchFileURL(eScriptPatchGroup.String);

    /// <summary>A revision that is the checksum of its archive means the same everywhere; any other only on its server.</summary>
    public static void Remember(int revision, byte[] archive)
    {
        QelPlayerPrefs.SetInt(RevisionKey, revision);
        QelPlayerPrefs.SetString(ContentKey, Describe());
        QelPlayerPrefs.SetString(SourceKey, (Checksum.Of(archive) & int.MaxValue) == revision ? "" : Server);
        QelPlayerPrefs.Save();
    }

    public static void Forget()
    {
        QelPlayerPrefs.SetInt(RevisionKey, 0);
        QelPlayerPrefs.Save();
    }

    private static FileInfo[] Files()
    {
        var folder = new DirectoryInfo(GlobalVariable.PathForDocumentsFile());
        return folder.Exists ? [.. folder.EnumerateFiles("String*.csv").OrderBy(static file => file.Name, StringComparer.Ordinal)] : [];
    }

    private static string Describe()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in Files())
        {
            hash.AppendData(Encoding.UTF8.GetBytes(file.Name));
            hash.AppendData(File.ReadAllBytes(file.FullName));
        }
        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
