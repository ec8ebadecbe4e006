using Host;

/// <summary>Tells whoever listens when the camera on its object is switched on or off.</summary>
public class CameraNotifier : Component
{
    protected override void OnEnabled() => Tell(QelNotify.CameraNotify.OnEnableCamera);
    protected override void OnDisabled() => Tell(QelNotify.CameraNotify.OnDisableCamera);

    private void Tell(Action<Camera> announce)
    {
        var camera = GetComponent<Camera>();
        if (camera != null) announce(camera);
    }
}
