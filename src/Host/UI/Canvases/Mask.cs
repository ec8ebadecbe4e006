namespace Host;

/// <summary>
/// Shows what is below it only inside its own rectangle. The edges are straight and upright on the
/// screen; a turned element clips by the upright rectangle around it.
/// </summary>
public class Mask : Component
{
    [Set] private bool showsGraphic = true;

    /// <summary>The graphic on the same object is seen itself.</summary>
    public bool ShowsGraphic { get => showsGraphic; set { showsGraphic = value; Picture.Change(); } }

    private protected override void OnRunning(bool now)
    {
        if (Transform is UIRect rect) rect.mask = now ? this : null;
        Picture.Change();
    }
}

/// <summary>A mask that needs no graphic.</summary>
public sealed class RectMask : Mask;
