using Host;

/// <summary>The space between a rectangle and the device's edges, in pixels of the device.</summary>
public class Margins
{
    private int left_, top_, right_, bottom_;

    public int Left => left_;
    public int Top => top_;
    public int Right => right_;
    public int Bottom => bottom_;

    /// <param name="rect">In pixels of the screen, from its upper left corner.</param>
    public void SetMargins(Area rect)
    {
        var (width, height) = Device.DeviceManager.MaxOriginalResolution;
        QelDebug.Log($"camera pixel size [ width : {width}, height : {height} ]");
        float x = (float)width / Screen.Width, y = (float)height / Screen.Height;
        (left_, top_) = ((int)(rect.X * x), (int)(rect.Y * y));
        (right_, bottom_) = ((int)(width - rect.Right * x), (int)(height - rect.Top * y));
    }
}
