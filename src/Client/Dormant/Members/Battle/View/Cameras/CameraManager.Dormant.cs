public partial class CameraManager
{
    /// <summary>
    /// CameraShake keeps the state; nothing is stored here.
    /// </summary>
    public bool IsShakingCamera => CameraShake.IsShaking;
}
