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

    /// <summary>The key pair of the file, which is made if it doesn't exist.</summary>
    public static string LoadOrCreate(string path)
    {
        if (File.Exists(path)) return File.ReadAllText(path);
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
        string key = Create();
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        // Under another name first, so that an interrupted start leaves no half key behind.
        string draft = $"{path}.{Environment.ProcessId}";
        File.Delete(draft);
        using (var writer = new StreamWriter(draft, options)) writer.Write(key);
        File.Move(draft, path, true);
        return key;
    }
}
