using Host;
using Qel.Shared;
using QelNotify;

/// <summary>Lets a drag on its element reach the touch input behind the windows.</summary>
public class uCardDrag : Component, IBeginDrag, IDrag, IEndDrag
{
    public void OnBeginDrag(PointerEvent e) => QelTouchComponent.instance!.OnBeginDrag(e);
    public void OnDrag(PointerEvent e) => QelTouchComponent.instance!.OnDrag(e);
    public void OnEndDrag(PointerEvent e) => QelTouchComponent.instance!.OnEndDrag(e);
}

/// <summary>Cards that are laid flat again together.</summary>
public class uCardDragScene : Component
{
    [Set] private List<uCardDragEvent> cardEventList_ = [];

    public void OnReset() => cardEventList_.ForEach(static card => card.OnReset());
}
