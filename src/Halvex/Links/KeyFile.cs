using System.Security.Cryptography;

namespace Halvex;

/// <summary>RSA key pairs as XML key values, made at the first start and kept in files that only their owner can read.</summary>
public static class KeyFile
{
    /// <summary>The length of a key for which the handshake has room.</summary>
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

    /// <summary>The key in a file that was copied from elsewhere, as it stands there.</summary>
    /// <param name="isPair">Asks for the private half as well.</param>
    public static string Read(string path, bool isPair)
    {
        try
        {
            return Checked(File.ReadAllText(path), isPair);
        }
        catch (Exception error) when (IsDamage(error) || error is IOException or UnauthorizedAccessException)
        {
            throw new KeyFileException(path, error);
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
        if (key != spare) Save(key, copy);
        return key;
    }

    static string? ReadOrMoveAside(string path)
    {
        if (!File.Exists(path)) return null;
        string key = File.ReadAllText(path);
        try
        {
            return Checked(key, isPair: true);
        }
        catch (Exception error) when (IsDamage(error))
        {
            Trace.Warn("{0} is damaged and is kept aside", path);
            File.Move(path, path + ".damaged", overwrite: true);
            return null;
        }
    }

    static string Checked(string key, bool isPair)
    {
        using var rsa = RSA.Create();
        rsa.FromXmlString(key);
        rsa.ToXmlString(isPair);
        return key;
    }

    static bool IsDamage(Exception error) => error is CryptographicException or FormatException or ArgumentException;

    // What a kill or a full disk leaves is found damaged at the next start.
    static void Save(string key, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var writer = new StreamWriter(path, options);
        writer.Write(key);
    }
}
