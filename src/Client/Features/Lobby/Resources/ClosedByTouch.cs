using QelMessenger;
using QelNotify.Lobby;

/// <summary>Something small that goes with the next touch. The touch that opened it doesn't count.</summary>
public abstract class ClosedByTouch : QelScenelet
{
    public int TouchCount { get; private set; }

    protected override void OnEnabled()
    {
        TouchCount = 0;
        TouchEvent.Regist(OnTouchEvent);
    }

    protected override void OnDisabled() => TouchEvent.UnRegist(OnTouchEvent);

    public void OnTouchEvent(IMessenger message)
    {
        if (SceneObject.ActiveInHierarchy && TouchCount > 0) OnTapEvent();
        TouchCount++;
    }

    public abstract void OnTapEvent();
}
