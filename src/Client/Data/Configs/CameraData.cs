using System.Numerics;
using Qel.Shared;

public enum eCameraViewType
{
    BattleView = 0, SideView = 1, QuaterView = 2, Max = 3
}

/// <summary>Where the battle camera stands in one of its views.</summary>
public sealed class CameraViewData
{
    public eCameraViewType type_;
    public Vector3 rotation_;
    public Vector3 position_;
    public float battleRotationY_;

    /// <summary>See <see cref="PlaceView"/>.</summary>
    public float turn_;
}

/// <summary>How the battle camera closes in on the caster of one kind of skill.</summary>
public sealed class CameraZoomData
{
    public SkillDirection type_;
    public float zoomCalcValue_;
    public float zoomInTime_;
    public float zoomHoldTime_;
    public float zoomOutTime_;
}
