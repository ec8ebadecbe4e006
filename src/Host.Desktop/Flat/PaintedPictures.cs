using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Art.Painting;

namespace Host.Desktop.Flat;

/// <summary>Painting takes milliseconds, reading a file hardly any: what has been painted once is kept on disk.</summary>
internal static class PaintedPictures
{
    private const string Prefix = "pictures-";
    private static readonly Lazy<string?> folder = new(Prepare);

    /// <summary>May be called from any thread.</summary>
    public static ImageData Get(string name, Func<ImageData> paint)
    {
        string? file = folder.Value is null ? null : Path.Combine(folder.Value, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(name)).AsSpan(0, 12)));
        if (file is not null && Read(file) is { } kept) return kept;
        var painted = paint();
        if (file is not null) Write(file, painted);
        return painted;
    }

    private static ImageData? Read(string file)
    {
        try
        {
            if (!File.Exists(file)) return null;
            using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0);
            Span<int> size = [0, 0];
            stream.ReadExactly(MemoryMarshal.AsBytes(size));
            if (size[0] <= 0 || size[1] <= 0 || stream.Length != 8 + (long)size[0] * size[1] * 4) return null;
            var pixels = GC.AllocateUninitializedArray<byte>(size[0] * size[1] * 4);
            stream.ReadExactly(pixels);
            return new ImageData(size[0], size[1], pixels);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }

    private static void Write(string file, ImageData picture)
    {
        if (Folders.AreReadOnly) return;
        string fresh = $"{file}.{Environment.CurrentManagedThreadId}.new";
        try
        {
            using (var stream = File.Create(fresh))
            {
                stream.Write(MemoryMarshal.AsBytes<int>([picture.Width, picture.Height]));
                stream.Write(picture.Pixels);
            }
            SafeFile.Move(fresh, file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Information($"A painted picture can't be kept: {e.Message}"); }
    }

    // Another version of the art paints other pictures; those of the old one go.
    private static string? Prepare()
    {
        try
        {
            string now = Path.Combine(Folders.Cache, Prefix + typeof(ImageData).Module.ModuleVersionId.ToString("N"));
            if (Directory.Exists(now)) return now;
            Directory.CreateDirectory(now);
            foreach (string old in Directory.GetDirectories(Folders.Cache, Prefix + "*"))
                if (old != now) Directory.Delete(old, recursive: true);
            return now;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }
}
