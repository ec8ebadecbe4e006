/*
 * Turns the state of each pointer into calls on the elements beneath it. Follow finds the element,
 * lets Enter report what was left and entered, and then presses, moves or releases. The steps
 * share one PointerEvent per id, which lasts from frame to frame: Press notes who is pressed,
 * dragged and clickable, Move and LetGo change that, and Release clears it. Pinch, Hover and Wheel
 * run after all pointers were followed and rely on the Over found by then.
 */
using System.Numerics;

namespace Host;

public static partial class Pointers
{
    private static PointerEvent Event(int id)
    {
        if (!events.TryGetValue(id, out var e)) events[id] = e = new PointerEvent(id);
        return e;
    }

    private static void Follow(Pointer p)
    {
        var e = Event(p.Id);
        e.Position = p.Position;
        e.Delta = p.Delta;
        // This comes before the switch, since Press and Release start from e.Over. A pointer at
        // rest keeps the element it had.
        if (p.Phase != PointerPhase.Stationary) Enter(e, Find(p.Position));
        switch (p.Phase)
        {
            case PointerPhase.Began: Press(e); break;
            case PointerPhase.Moved: Move(e); break;
            case PointerPhase.Ended: Release(e, click: true); break;
            case PointerPhase.Canceled: Release(e, click: false); break;
        }
        // A finger that is gone is over nothing; the mouse stays where it is.
        if (p.Phase is not (PointerPhase.Ended or PointerPhase.Canceled) || p.Id == Pointer.Mouse) return;
        Enter(e, null);
        // The next touch with this id starts with a fresh event.
        events.Remove(p.Id);
    }

    private static void Press(PointerEvent e)
    {
        e.PressPosition = e.Position;
        e.PressTime = Clock.RealTime;
        e.CanClick = true;
        e.Dragging = false;
        e.Clickable = Handler<IPointerClick>(e.Over);
        e.Pressed = Handler<IPointerDown>(e.Over);
        // An element that only handles clicks counts as pressed too, so that it can be let go when
        // a drag begins elsewhere.
        if (e.Pressed == null) e.Pressed = e.Clickable;
        Select(Handler<ISelected>(e.Over));
        if (e.Pressed != null) Tell<IPointerDown>(e.Pressed!, static (t, x) => t.OnPointerDown(x), e);
        e.Dragged = Handler<IDrag>(e.Over);
        if (e.Dragged != null) Tell<IPotentialDrag>(e.Dragged!, static (t, x) => t.OnPotentialDrag(x), e);
    }

    private static void Move(PointerEvent e)
    {
        if (e.Dragged == null) return;
        if (!e.Dragging)
        {
            // The distance is in units and the positions are in pixels: 10 units at 2 pixels each
            // need 20 pixels. After the start it isn't tested again.
            if (Vector2.Distance(e.Position, e.PressPosition) < DragDistance * Canvas.PixelsPerUnit) return;
            e.Dragging = true;
            Tell<IBeginDrag>(e.Dragged!, static (t, x) => t.OnBeginDrag(x), e);
            // A button on a list is let go when the list begins to move.
            if (e.Pressed != e.Dragged) LetGo(e);
        }
        if (e.Dragged != null) Tell<IDrag>(e.Dragged!, static (t, x) => t.OnDrag(x), e);
    }

    private static void LetGo(PointerEvent e)
    {
        e.CanClick = false;
        if (e.Pressed != null) Tell<IPointerUp>(e.Pressed!, static (t, x) => t.OnPointerUp(x), e);
        // Without this, Release would report the same press as let go a second time.
        e.Pressed = null;
    }

    private static void Release(PointerEvent e, bool click)
    {
        if (e.Pressed != null) Tell<IPointerUp>(e.Pressed!, static (t, x) => t.OnPointerUp(x), e);
        // The nearest click handler must be the same as at the press. An element that is itself
        // dragged keeps its press, so it may still be clicked unless CanClick was cleared. A drop
        // is told only where no click is, and a cancelled pointer brings neither.
        if (click && e.CanClick && e.Clickable != null && Handler<IPointerClick>(e.Over) == e.Clickable)
            Tell<IPointerClick>(e.Clickable!, static (t, x) => t.OnPointerClick(x), e);
        else if (click && e.Dragging && Handler<IDrop>(e.Over) is { } floor)
            Tell<IDrop>(floor, static (t, x) => t.OnDrop(x), e);
        if (e.Dragging && e.Dragged != null) Tell<IEndDrag>(e.Dragged!, static (t, x) => t.OnEndDrag(x), e);
        // Cleared only after the calls, so that OnDrop and OnEndDrag can still read Dragged.
        e.Pressed = e.Dragged = e.Clickable = null;
        e.Dragging = e.CanClick = false;
    }

    private static void Hover()
    {
        // The mouse may stand still while windows open and close beneath it.
        if (seenHover == Controls.Hover && seenPicture == Picture.Version) return;
        (seenHover, seenPicture) = (Controls.Hover, Picture.Version);
        if (Controls.Hover.X < 0) return;
        var e = Event(Pointer.Mouse);
        e.Position = Controls.Hover;
        Enter(e, Find(e.Position));
    }

    private static void Wheel()
    {
        var e = Event(Pointer.Mouse);
        e.Scroll = Controls.Scroll;
        if (Handler<IScroll>(e.Over) is { } target) Tell<IScroll>(target, static (t, x) => t.OnScroll(x), e);
        e.Scroll = 0;
    }

    private static void Pinch(Pointer first, Pointer second)
    {
        if (first.Delta == default && second.Delta == default) return;
        // A finger that ended in this frame has already lost its event, so there is no pinch with
        // it.
        if (!events.TryGetValue(first.Id, out var a) || !events.TryGetValue(second.Id, out var b)) return;
        var target = Handler<ITwoFingers>(a.Over);
        if (target == null || Handler<ITwoFingers>(b.Over) != target) return;
        var fingers = new TwoFingers(first.Position, second.Position, first.Delta, second.Delta);
        foreach (var c in target!.GetComponents<ITwoFingers>())
        {
            try { if (((Component)c).IsActiveAndEnabled) c.OnTwoFingers(fingers); }
            catch (Exception x) { Log.Exception(x, target); }
        }
    }

    private static void Enter(PointerEvent e, SceneObject? over)
    {
        if (ReferenceEquals(e.Over, over)) return;
        e.Over = over;
        // Goes from the innermost outwards and keeps those that still enclose the new element.
        // Destroyed ones are dropped without a call.
        for (int i = e.entered.Count - 1; i >= 0; i--)
        {
            var left = e.entered[i];
            if (over is not null && !left.Destroyed && over.Transform.IsBelow(left.Transform)) continue;
            e.entered.RemoveAt(i);
            if (!left.Destroyed) Tell<IPointerExit>(left, static (t, x) => t.OnPointerExit(x), e);
        }
        // Outer ones enter first and leave last.
        int first = e.entered.Count;
        // Each parent is put in before its children: for a row in a list in a window, the
        // insertions at the same index give window, list, row.
        for (var t = over?.Transform; t is not null; t = t.Parent)
            if (!e.entered.Contains(t.SceneObject)) e.entered.Insert(first, t.SceneObject);
        for (int i = first; i < e.entered.Count; i++) Tell<IPointerEnter>(e.entered[i], static (t, x) => t.OnPointerEnter(x), e);
    }
}
