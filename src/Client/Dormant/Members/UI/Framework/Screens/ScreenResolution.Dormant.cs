public partial class ScreenResolution
{
    /// <summary>
    /// Worked out anew at each read; above 1 means wider than high.
    /// </summary>
    public float ScreecRatio => Canvas.X / Canvas.Y;
}
