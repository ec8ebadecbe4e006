/*
 * Hands out the transform of the main camera, looked up at each access.
 */
using Host;

public partial class BattleCamera
{
    public Transform MainCameraTrans => MainCamera.Transform;
}
