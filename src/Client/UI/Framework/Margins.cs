using Host;

/// <summary>The space between a rectangle and the device's edges, in pixels.</summary>
[Pending("screen margins")]
public class Margins
{
    public int left;
    public int top;
    public int right;
    public int bottom;

    [Pending("screen margins")]
    public void SetMargins(Area rect) => Pending.Note();
}
