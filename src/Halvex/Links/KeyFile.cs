using System.Security.Cryptography;

namespace Halvex;

/// <summary>RSA key pairs as XML key values, made at the first start and kept in files that only their owner can read.</summary>
public static class KeyFile
{
    /// <summary>What the handshake has room for.</summary>
    public const int Bits = 1024;

    public static string Create()
    {
        using var rsa = RSA.Create(Bits);
        return rsa.ToXmlString(true);
    }

    public static string PublicPart(string key)
    {
        using var rsa = RSA.Create();
        rsa.FromXmlString(key);
        return rsa.ToXmlString(false);
    }

    /// <param name="isPair">The private half is wanted too.</param>
    public static bool IsSound(string key, bool isPair)
    {
        try
        {
            using var rsa = RSA.Create();
            rsa.FromXmlString(key);
            rsa.ToXmlString(isPair);
            return true;
        }
        catch (Exception error) when (error is CryptographicException or FormatException or ArgumentException)
        {
            return false;
        }
    }

    /// <summary>The key pair of the file. One that is damaged is kept aside; then, or without one, its copy is taken, or else a new pair.</summary>
    public static string LoadOrCreate(string path)
    {
        path = Path.GetFullPath(path);
        string copy = path + ".copy";
        string? spare = ReadOrMoveAside(copy);
        if (ReadOrMoveAside(path) is null) Save(spare ?? Create(), path);
        string key = File.ReadAllText(path);
        if (key == spare) return key;
        File.Delete(copy);
        Save(key, copy);
        return key;
    }

    static string? ReadOrMoveAside(string path)
    {
        if (!File.Exists(path)) return null;
        string key = File.ReadAllText(path);
        if (IsSound(key, isPair: true)) return key;
        Trace.Warn("{0} is damaged and is kept aside", path);
        File.Move(path, path + ".damaged", overwrite: true);
        return null;
    }

    /// <summary>Writes the file whole or not at all; one that another process has made in the meantime stays.</summary>
    static void Save(string key, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string draft = $"{path}.{Environment.ProcessId}";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var writer = new StreamWriter(draft, options)) writer.Write(key);
        try
        {
            File.Move(draft, path);
        }
        catch (IOException) when (File.Exists(path))
        {
            File.Delete(draft);
        }
    }
}
