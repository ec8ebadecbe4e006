using Host;

/// <summary>Keeps its object on the ground below the camera's rig.</summary>
public class FollowCameraManager : QelScenelet
{
    protected override void OnFixedStep()
    {
        if (CameraManager.instance != null) transform.Position = CameraManager.instance.Transform.Position with { Y = 0 };
    }
}
