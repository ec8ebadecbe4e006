using System.Runtime.InteropServices;
using Raylib_cs;

namespace Host.Desktop;

/// <summary>Saves the picture of a frame as it is shown.</summary>
public static class Screenshot
{
    private static string? file;

    /// <summary>The next frame goes into a PNG file.</summary>
    public static void Ask(string path) => file = path;

    public static bool Pending => file is not null;

    /// <summary>After drawing and before the picture is shown: afterwards it may be gone.</summary>
    internal static void Take()
    {
        if (file is null) return;
        string path = file;
        file = null;
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
        Rlgl.DrawRenderBatchActive();
        var image = Raylib.LoadImageFromScreen();
        if (!Raylib.ExportImage(image, path)) Log.Error($"The picture '{path}' can't be saved.");
        if (IsEmpty(image)) Log.Error($"The picture '{path}' is empty.");
        Raylib.UnloadImage(image);
    }

    private static unsafe bool IsEmpty(Raylib_cs.Image image)
    {
        var pixels = new ReadOnlySpan<uint>(image.Data, image.Width * image.Height);
        return pixels.IndexOfAnyExcept(pixels[0]) < 0;
    }
}
