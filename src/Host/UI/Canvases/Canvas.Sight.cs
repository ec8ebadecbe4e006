namespace Host;

public sealed partial class Canvas
{
    /// <summary>
    /// The part of an element that no mask cuts off, in units of the picture: empty when it is scrolled out of sight, nothing
    /// when it wouldn't be drawn anywhere.
    /// </summary>
    public static Area? SeenPart(UIRect element)
    {
        Host.Picture.Refresh();
        var around = Host.Picture.Around(element);
        if (!element.SceneObject.ActiveInHierarchy || Above(element) is null || around.Alpha <= 0) return null;
        return around.Clip.Shared(element.CanvasArea);
    }
}
