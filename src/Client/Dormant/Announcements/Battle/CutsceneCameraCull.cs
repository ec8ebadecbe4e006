/*
 * Tells receivers to find renderers or to switch camera culling on or off. The static methods fill
 * TempInstance and then broadcast it; receivers read the action first, as it decides whether the
 * camera and the box matter.
 */
using Host;
using QelMessenger;

namespace QelNotify.Battle;

public class CutsceneCameraCull : Messenger<CutsceneCameraCull>
{
    public enum eAction { None, FindRenderers, CheckCullOn, CheckCullOff }

    public eAction action_;
    public Camera? camera_;
    public Bounds cameraBounds_;

    public eAction Action => action_;
    public Camera? Camera => camera_;
    public Bounds Bounds => cameraBounds_;

    public static void OnFindRenderers()
    {
        TempInstance.action_ = eAction.FindRenderers;
        TempInstance.BroadCast();
    }

    /// <summary>
    /// The only sender that supplies a camera and a box.
    /// </summary>
    public static void OnCheckCullOn(Camera camera, Bounds box)
    {
        TempInstance.action_ = eAction.CheckCullOn;
        TempInstance.camera_ = camera;
        TempInstance.cameraBounds_ = box;
        TempInstance.BroadCast();
    }

    public static void OnCheckCullOff()
    {
        TempInstance.action_ = eAction.CheckCullOff;
        TempInstance.BroadCast();
    }

    /// <summary>
    /// The box keeps its last value, so read it only with CheckCullOn.
    /// </summary>
    protected override void OnReset()
    {
        camera_ = null;
        action_ = eAction.None;
    }
}
