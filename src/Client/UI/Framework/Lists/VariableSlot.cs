using System.Numerics;
using Host;

/// <summary>A slot of a <see cref="VariableScroll{T}"/>. Its edges are places in the list's content, whose upper left corner is
/// 0.</summary>
public abstract class VariableSlot<T> : QelScenelet
{
    /// <summary>The entry that the slot shows; one that doesn't exist means none.</summary>
    public int DataIndex { get; set; }

    public bool IsEmpty => !SceneObject.ActiveInHierarchy;

    public Vector2 SizeDelta { get => Rect.SizeDelta; set => Rect.SizeDelta = value; }

    public Vector2 Top { get => At + new Vector2(0, Own.Top); set => At = value - new Vector2(0, Own.Top); }
    public Vector2 Bottom { get => At + new Vector2(0, Own.Y); set => At = value - new Vector2(0, Own.Y); }
    public Vector2 Left { get => At + new Vector2(Own.X, 0); set => At = value - new Vector2(Own.X, 0); }
    public Vector2 Right { get => At + new Vector2(Own.Right, 0); set => At = value - new Vector2(Own.Right, 0); }

    private UIRect Rect => (UIRect)Transform;
    private Area Own => Rect.Rect;
    private Vector2 At { get => Rect.AnchoredPosition; set => Rect.AnchoredPosition = value; }

    public virtual void UpdateContent(T itemData) { }
}
