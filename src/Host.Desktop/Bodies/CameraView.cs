using Host.Desktop.Graphics;

namespace Host.Desktop.Bodies;

/// <summary>What is kept for one camera: its backdrop, and its picture if it doesn't draw onto the screen.</summary>
internal sealed class CameraView(PlacePainter places)
{
    private readonly Stage stage = new();
    private Target? target;

    public Backdrop Backdrop { get; } = new(places);

    /// <summary>The frame in which the picture was drawn last.</summary>
    public int Drawn { get; set; } = -1;

    /// <summary>The picture shows a place, so nothing behind it shines through.</summary>
    public bool IsFull { get; set; }

    public (Stage Stage, Target Target) Picture(int width, int height)
    {
        if (target is null || target.Width != width || target.Height != height)
        {
            target?.Free();
            target = new Target(width, height, withDepth: true);
        }
        return (stage, target);
    }

    public void Free()
    {
        Backdrop.Free();
        stage.Free();
        target?.Free();
    }
}
