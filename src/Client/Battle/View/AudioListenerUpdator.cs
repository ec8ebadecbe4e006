using Host;
using QelNotify;

/// <summary>Keeps the ear of a battle at the camera that was switched on last, or on the floor where the camera looks.</summary>
public class AudioListenerUpdator : Component
{
    private readonly List<Camera> followCameras_ = [];

    protected override void OnEnabled() => Listen<CameraNotify>(OnCameraNotify);

    protected override void OnDisabled()
    {
        ListenNoMore();
        Sounds.Listener = null;
    }

    protected override void OnLateFrame()
    {
        Component? followed =
            DesignConfig.AudioConfig.Config.ListenerAttachToFloor && CameraManager.instance is { } rig
                ? rig
                : followCameras_.LastOrDefault();
        if (followed == null) return;
        (Transform.Position, Transform.Rotation) = (followed.Transform.Position, followed.Transform.Rotation);
        Sounds.Listener = Transform;
    }

    private void OnCameraNotify(CameraNotify message)
    {
        if (message.Notify == CameraNotify.eNotify.None || message.NotiCamera is not { } camera) return;
        followCameras_.Remove(camera);
        if (message.Notify == CameraNotify.eNotify.EnableCamera) followCameras_.Add(camera);
    }
}
