using Host;

/// <summary>The camera of battles against one great boss.</summary>
public class RaidCameraManager : CameraManager
{
    [Set] private float baseWidth_ = 5, baseAngle_ = 20, rotationSpeed_ = 1, baseDistance_ = 10, targetBaseDistance_ = 10, outSpeed_ = 2;

    public static new RaidCameraManager? instance => CameraManager.instance as RaidCameraManager;

    /// <summary>For each band of this width that the heroes go aside, the camera turns by the angle.</summary>
    public float RaidBaseWidth => baseWidth_;
    public float RaidBaseAngle => baseAngle_;
    public float RaidRotationSpeed => rotationSpeed_;

    /// <summary>The camera pulls back to the first distance when the heroes are the second away from the boss.</summary>
    public float RaidBaseDistance => baseDistance_;
    public float RaidTargetBaseDistance => targetBaseDistance_;
    public float RaidOutSpeed => outSpeed_;

    public override void StartUp()
    {
        base.StartUp();
        Actor.Sequence_RaidBattleView();
        SetOrvaneWorking(false);
    }
}
