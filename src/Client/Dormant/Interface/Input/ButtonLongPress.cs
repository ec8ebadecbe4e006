/*
 * Turns pointer events into a click or a long press. Pressing starts a timer; if it runs out,
 * onPressStart is raised and the release then raises onPressEnd instead of onClick. While the
 * pointer drags, the end is reported by OnPointerExit or by CheckDragging, which waits for the
 * drag to finish.
 */
using System.Collections;
using Host;

/// <summary>A button that tells a click from a long press.</summary>
public class ButtonLongPress : QelScenelet, IPointerDown, IPointerUp, IPointerExit
{
    /// <summary>Seconds.</summary>
    [Set] public float holdTime = 0.5f;
    [Set] public UIEvent onClick = new();
    [Set] public UIEvent onPressStart = new();
    [Set] public UIEvent onPressEnd = new();

    private StepTask? waiting;
    private bool hold_;
    private PointerEvent? upEventData_;

    public void OnPointerDown(PointerEvent e)
    {
        // OnPointerUp leaves this set, so a short click after a long press would otherwise count
        // as long.
        hold_ = false;
        StopTask(waiting);
        waiting = StartTask(Wait());

        IEnumerator Wait()
        {
            yield return new WaitSeconds(holdTime);
            OnLongPress();
        }
    }

    public void OnLongPress()
    {
        hold_ = true;
        onPressStart.Invoke();
    }

    public void OnPointerUp(PointerEvent e)
    {
        // A release before holdTime must stop the timer, or a click would be followed by
        // onPressStart.
        StopTask(waiting);
        if (!e.Dragging) (hold_ ? onPressEnd : onClick).Invoke();
        else if (hold_)
        {
            upEventData_ = e;
            StartTask(CheckDragging());
        }
    }

    public void OnPointerExit(PointerEvent e)
    {
        StopTask(waiting);
        if (!e.Dragging) return;
        // The release that follows ends nothing more.
        hold_ = false;
        onPressEnd.Invoke();
    }

    /// <summary>A long press that became a drag ends with it.</summary>
    private IEnumerator CheckDragging()
    {
        while (upEventData_ is { Dragging: true }) yield return null;
        upEventData_ = null;
        onPressEnd.Invoke();
    }
}
