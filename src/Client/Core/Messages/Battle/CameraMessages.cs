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
