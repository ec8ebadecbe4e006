using System.Numerics;

namespace Host;

/// <summary>The window's inside in pixels. Without a window it has the size that a test gives it.</summary>
public static class Screen
{
    public static int Width { get; private set; } = 1280;
    public static int Height { get; private set; } = 720;
    public static float Dpi { get; set; } = 96;

    /// <summary>The part without notches and rounded corners, in pixels.</summary>
    public static Area SafeArea { get; set; } = new(0, 0, 1280, 720);

    public static Vector2 Size => new(Width, Height);

    public static event Action? Resized;

    public static void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || width == Width && height == Height) return;
        (Width, Height) = (width, height);
        SafeArea = new(0, 0, width, height);
        Picture.Rescale();
        Resized?.Invoke();
    }

    internal static void Reset()
    {
        Resized = null;
        (Width, Height) = (1280, 720);
        SafeArea = new(0, 0, 1280, 720);
    }
}
