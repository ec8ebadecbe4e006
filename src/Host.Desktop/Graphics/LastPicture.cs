using Raylib_cs;

namespace Host.Desktop.Graphics;

/// <summary>
/// Without a graphics card a picture is still being drawn while the world takes its next step and the next picture is prepared. It is
/// shown when that one needs the window.
/// </summary>
internal static class LastPicture
{
    private static bool isDue;

    public static void Leave() => isDue = true;

    public static void Show()
    {
        if (!isDue) return;
        isDue = false;
        Raylib.EndDrawing();
    }
}
