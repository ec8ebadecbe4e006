using System.Runtime.InteropServices;
using Raylib_cs;

namespace Host.Desktop;

/// <summary>Saves the picture of a frame as it is shown.</summary>
public static class Screenshot
{
    // From which difference on a pixel looks clearly different, of 255 steps of a colour.
    private const int ClearlyOther = 24;

    private static string? file;
    private static Func<(Area Place, Action BringBack)>? leaveOut;

    /// <summary>The next frame goes into a PNG file.</summary>
    public static void Ask(string path) => file = path;

    /// <summary>Asks for a picture, and for a second file that shows the same frame without something.</summary>
    /// <param name="without">Leaves it out, and says where the two are to be compared, in pixels from the lower left corner.</param>
    public static void AskWithout(string path, Func<(Area Place, Action BringBack)> without) => (file, leaveOut) = (path, without);

    public static bool Pending => file is not null;

    /// <summary>How many pixels of the place looked clearly different in the last two pictures of one frame.</summary>
    public static int Difference { get; private set; }

    /// <summary>After drawing and before the picture is shown: afterwards it may be gone.</summary>
    internal static void Take(Action drawAgain)
    {
        if (file is null) return;
        var (path, without) = (file, leaveOut);
        (file, leaveOut) = (null, null);
        // Scenery is coarse in the first picture after a movement.
        if (without is not null) drawAgain();
        var image = Save(path);
        if (without is not null)
        {
            var (place, bringBack) = without();
            drawAgain();
            bringBack();
            var other = Save($"{Path.ChangeExtension(path, null)}-without.png");
            Difference = Compare(image, other, place);
            Raylib.UnloadImage(other);
        }
        Raylib.UnloadImage(image);
    }

    private static Raylib_cs.Image Save(string path)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
        Rlgl.DrawRenderBatchActive();
        var image = Raylib.LoadImageFromScreen();
        if (!Raylib.ExportImage(image, path)) Log.Error($"The picture '{path}' can't be saved.");
        if (PixelsOf(image) is var pixels && pixels.IndexOfAnyExcept(pixels[0]) < 0) Log.Error($"The picture '{path}' is empty.");
        return image;
    }

    private static int Compare(Raylib_cs.Image image, Raylib_cs.Image other, Area place)
    {
        var seen = place.Shared(new(0, 0, image.Width, image.Height));
        int different = 0;
        for (int y = image.Height - (int)seen.Top; y < image.Height - (int)seen.Y; y++)
        {
            int row = y * image.Width;
            ReadOnlySpan<byte> a = MemoryMarshal.AsBytes(PixelsOf(image)[(row + (int)seen.X)..(row + (int)seen.Right)]), b = MemoryMarshal.AsBytes(PixelsOf(other)[(row + (int)seen.X)..(row + (int)seen.Right)]);
            for (int i = 0; i < a.Length; i += 4)
                if (Math.Abs(a[i] - b[i]) > ClearlyOther || Math.Abs(a[i + 1] - b[i + 1]) > ClearlyOther || Math.Abs(a[i + 2] - b[i + 2]) > ClearlyOther) different++;
        }
        return different;
    }

    private static unsafe ReadOnlySpan<uint> PixelsOf(Raylib_cs.Image image) => new(image.Data, image.Width * image.Height);
}
