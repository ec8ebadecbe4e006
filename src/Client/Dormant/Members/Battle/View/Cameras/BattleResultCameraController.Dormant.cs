/*
 * Opens the fade times and the position offset of the result camera; values go into the fields as
 * given.
 */
using System.Numerics;

public partial class BattleResultCameraController
{
    public float FadeWaitTime { get => fadeWaitTime_; set => fadeWaitTime_ = value; }
    public float FadeTime { get => fadeTime_; set => fadeTime_ = value; }
    public Vector3 PositionOffSet { get => positionOffSet_; set => positionOffSet_ = value; }
}
