using Host;
using QelMessenger;

namespace QelNotify.Battle;

public class SetDungeonCamera : Messenger<SetDungeonCamera>;

/// <summary>Where all heads turn; nowhere when it is empty.</summary>
public class LookAtPoint : Messenger<LookAtPoint>
{
    public Transform? lookAtPoint;

    public static void ActiveLookAtPoint(Transform? point)
    {
        TempInstance.lookAtPoint = point;
        TempInstance.BroadCast();
    }

    public static void DeactiveLookAtPoint()
    {
        TempInstance.lookAtPoint = null;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => lookAtPoint = null;
}

/// <summary>The battle runs from here to there; the backgrounds follow.</summary>
public class LoadedMapPositionMaker : Messenger<LoadedMapPositionMaker>
{
    public float startPositionX;
    public float endPositionX;
}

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

    protected override void OnReset()
    {
        camera_ = null;
        action_ = eAction.None;
    }
}
