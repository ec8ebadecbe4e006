namespace Host;

/// <summary>
/// Shows what is below it only inside its own rectangle. The edges are straight and upright on the
/// screen; a turned element clips by the upright rectangle around it.
/// </summary>
public class Mask : Component
{
    [Set] private bool showsGraphic = true;
    [Set] private float margin;

    /// <summary>The graphic on the same object is seen itself.</summary>
    public bool ShowsGraphic { get => showsGraphic; set { showsGraphic = value; Picture.Change(); } }

    /// <summary>How far what lies below may stick out over the edges.</summary>
    public float Margin { get => margin; set { margin = value; Picture.Change(); } }

    internal Area Shown => Transform is UIRect rect ? UIRect.Bounds(rect.Rect.Inset(-margin), rect.ToWorld) : default;

    private protected override void OnRunning(bool now)
    {
        if (Transform is UIRect rect) rect.mask = now ? this : null;
        Picture.Change();
    }
}

/// <summary>A mask that needs no graphic.</summary>
public sealed class RectMask : Mask;
