public partial class EventCamera
{
    /// <summary>
    /// May be null; the value comes from Eye at each read.
    /// </summary>
    public string? TargetTexture => Eye.Target;
}
