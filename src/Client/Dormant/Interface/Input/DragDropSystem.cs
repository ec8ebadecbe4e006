/*
 * Drags either a copy of the element or the element itself under the pointer. The start of a drag
 * moves it to the end of the canvas's children, and each drag event places it anew. At the end the
 * copy is destroyed, or the element goes back to the parent and place noted in OnStart.
 */
using System.Numerics;
using Host;

/// <summary>Lets a control, or a copy of it, be dragged over the canvas.</summary>
public class DragDropSystem : QelScenelet, IBeginDrag, IDrag, IEndDrag
{
    [Set] public bool isClone_ = true;

    private SceneObject? draggingCloneobj_;
    private Transform? canvasRectTransform, originalparentTransform;
    private Vector3 originalCoods;
    /// <summary>
    /// False before the first drag too; true from the end of one drag until the next begins.
    /// </summary>
    private bool isEndDrag_;

    public bool IsEndDrag => isEndDrag_;

    protected override void OnStart()
    {
        var canvas = Canvas.Above(Transform);
        canvasRectTransform = canvas == null ? null : canvas.Transform;
        (originalparentTransform, originalCoods) = (Transform.Parent, Transform.LocalPosition);
    }

    public void OnBeginDrag(PointerEvent e)
    {
        isEndDrag_ = false;
        draggingCloneobj_ = isClone_ ? SceneObject.Copy() : SceneObject;
        draggingCloneobj_.Transform.SetParent(canvasRectTransform, keepWorldPlace: false);
        draggingCloneobj_.Transform.SetAsLastSibling();
        draggingCloneobj_.Name = "DragCloneObj";
        // Lets the pointer reach what lies beneath; OnEndDrag turns it on again for the element
        // itself.
        draggingCloneobj_.GetOrAddComponent<CanvasGroup>().BlocksInput = false;
        OnDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (draggingCloneobj_ == null) return;
        draggingCloneobj_.Transform.Position = new Vector3(e.Position / Canvas.PixelsPerUnit, Transform.Position.Z);
        draggingCloneobj_.Transform.Rotation = Transform.Rotation;
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (isClone_) Destroy(draggingCloneobj_);
        else
        {
            // The parent comes first, as the local position counts from it.
            Transform.SetParent(originalparentTransform, keepWorldPlace: false);
            Transform.LocalPosition = originalCoods;
            SceneObject.GetOrAddComponent<CanvasGroup>().BlocksInput = true;
        }
        draggingCloneobj_ = null;
        isEndDrag_ = true;
    }
}
