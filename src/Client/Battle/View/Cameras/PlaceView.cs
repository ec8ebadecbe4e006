using System.Numerics;
using Host;

/// <summary>How a place wants to be seen when the player has chosen that view: where its horizon and its landmarks are in the
/// picture.</summary>
public sealed class PlaceView : Component
{
    [Set] private eCameraViewType type_ = DungeonCameraManager.InitViewType;
    [Set] private Vector3 rotation_, position_;
    [Set] private float battleRotationY_;

    /// <summary>How far the camera turns from one clearing to the next, so that each round looks another way.</summary>
    [Set] private float turn_;

    protected override void OnStart()
    {
        var view = new CameraViewData
        {
            type_ = type_,
            rotation_ = rotation_,
            position_ = position_,
            battleRotationY_ = battleRotationY_,
            turn_ = turn_,
        };
        if (DungeonCameraManager.instance != null) DungeonCameraManager.instance.Prefer(view);
    }
}
