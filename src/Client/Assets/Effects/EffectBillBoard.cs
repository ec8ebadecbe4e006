using Host;

/// <summary>Turns an effect towards the camera.</summary>
public class EffectBillBoard : Component
{
    /// <summary>Turns to the camera in every frame, not only in the first.</summary>
    [Set] public bool isUpdate_;

    /// <summary>The effect stays upright.</summary>
    [Set] public bool onlyAxisY_;

    private bool isInit;

    public Transform MyTransform => Transform;

    protected override void OnLateFrame() => LockAtCamara();

    public void LockAtCamara()
    {
        if (!isUpdate_ && isInit) return;
        isInit = true;
        var camera = Camera.Main;
        if (camera == null) return;
        var eye = camera.Transform.Position;
        if (onlyAxisY_) eye.Y = MyTransform.Position.Y;
        MyTransform.LookAt(eye);
    }
}
