using BattleSystem;
using Host;

/// <summary>The root of the battle's camera rig: the point at which the camera looks. It hands its nodes to the camera's moves.</summary>
public partial class BattleCamera : QelScenelet
{
    public BattleCameraActor Actor { get; private set; } = null!;

    /// <summary>Its position is the view's offset from the root; the further its z lies below 0, the further away the camera is.</summary>
    public Transform OffsetFromTargetPos => Manager.OffsetTrans;

    /// <summary>A further dolly, which keeps all fighters in the picture.</summary>
    public Transform ZoomTrans => Manager.ZoomTrans;
    public Camera MainCamera => Manager.MainCamera;

    private CameraManager Manager => GetComponent<CameraManager>()!;

    protected override void OnCreated() => Actor = gameObject.GetOrAddComponent<BattleCameraActor>();
}
