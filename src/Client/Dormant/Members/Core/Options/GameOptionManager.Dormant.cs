public partial class GameOptionManager
{
    /// <summary>
    /// Both methods are empty, so calling them changes neither the resolution nor the FPS display.
    /// </summary>
    public void ApplyResolution() { }
    public void ApplyShowFPS() { }
}
