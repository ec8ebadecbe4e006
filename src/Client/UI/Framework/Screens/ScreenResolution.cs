using System.Numerics;
using Host;

/// <summary>The screen's size and how it may be held.</summary>
public partial class ScreenResolution : QelSingleton<ScreenResolution>
{
    public readonly record struct Resolution(int Width, int Height, int RefreshRate);

    private Resolution original_, current_;
    private Vector2 tempVector;

    public Resolution Original => original_;
    public Resolution Current => current_;

    /// <summary>Size of the interface, or of the screen while there is none.</summary>
    public Vector2 Canvas
    {
        get
        {
            var manager = UIManager.instance;
            if (manager != null && manager.UICanvas != null) return ((UIRect)manager.UICanvas.Transform).Size;
            return tempVector = new(current_.Width, current_.Height);
        }
    }

    protected override void OnStart()
    {
        Hardware.TurnsWith = Orientation.Landscape;
        original_ = current_ = new(Screen.Width, Screen.Height, Clock.TargetFrameRate);
    }

    /// <summary>Remembers the size in which the game is drawn.</summary>
    public void ChangeReolution(int width, int height) => current_ = current_ with { Width = width, Height = height };

    /// <summary>The platform names the size: width and height with a "/" between them.</summary>
    public void SetResolutionFromAndroid(string size)
    {
        if (size.Split('/') is not [var first, var second, ..]) return;
        if (!int.TryParse(first, out int width) || !int.TryParse(second, out int height) || width <= 0 || height <= 0) return;
        QelDebug.Log("SetResolutionFromAndroid : " + size);
        Hardware.Resolution = (width, height);
    }
}
