namespace Host;

/// <summary>Switches the touches of a canvas on and off. A canvas without one takes them.</summary>
public sealed class Raycaster : Component
{
    private protected override void OnRunning(bool now) => Picture.Change();
}
