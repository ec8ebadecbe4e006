/*
 * Passes each pointer event to its callback, if one is set, and gives subclasses Move for
 * animations. The handlers are virtual, so a subclass can react in its own way; isPressed_ is left
 * for it to keep.
 */
using Host;

/// <summary>Hands on what a pointer does with its element.</summary>
public partial class UIPressEvent : Component, IPointerDown, IPointerUp, IPointerExit, IPointerClick
{
    public delegate void PressEvent(PointerEvent eventData);

    public PressEvent? onPointDown_;
    public PressEvent? onPointUp_;
    public PressEvent? onPointExit_;
    public PressEvent? onPointClick_;

    public bool Interactable { get; set; } = true;

    protected bool isPressed_;
    private StepTask? running;

    public virtual void OnPointerDown(PointerEvent e) => onPointDown_?.Invoke(e);
    public virtual void OnPointerUp(PointerEvent e) => onPointUp_?.Invoke(e);
    public virtual void OnPointerExit(PointerEvent e) => onPointExit_?.Invoke(e);
    public virtual void OnPointerClick(PointerEvent e) => onPointClick_?.Invoke(e);

    /// <summary>Begins a movement in place of the one before it.</summary>
    protected void Move(System.Collections.IEnumerator movement)
    {
        // The old movement has to stop first, or both would go on side by side.
        running?.Stop();
        // A hidden element starts no movement.
        running = SceneObject.ActiveInHierarchy ? StartTask(movement) : null;
    }
}
