/*
 * Converts between the grid's position and a scroll share or visible lines. The room to scroll is
 * the grid's size less its parent's.
 */
using System.Numerics;
using Host;

public partial class uGrid
{
    public int GetIndex(Transform trans) => ChildTransfomList.IndexOf(trans);

    /// <summary>
    /// Without a UIRect parent the size counts as zero.
    /// </summary>
    private Vector2 ParentSize => Transform.Parent is UIRect parent ? parent.Size : default;

    /// <param name="fPos">0 shows the beginning, 1 the end.</param>
    public void SetScrollPos(bool isVertical, float fPos)
    {
        var (at, room) = (Rect.AnchoredPosition, Rect.Size - ParentSize);
        float share = Math.Clamp(fPos, 0, 1);
        // A grid 1000 high in a parent of 400 has 600 of room, so 0.5 sets Y to 300. The other
        // axis stays.
        Rect.AnchoredPosition = isVertical ? at with { Y = room.Y * share } : at with { X = room.X * share };
    }

    /// <summary>
    /// Reverses SetScrollPos without clamping; it needs a grid larger than its parent, as the room
    /// is the divisor.
    /// </summary>
    public float GetScrollPos(bool isVertical)
    {
        var (at, room) = (Rect.AnchoredPosition, Rect.Size - ParentSize);
        return isVertical ? at.Y / room.Y : at.X / room.X;
    }

    /// <summary>The first line that is seen and how many are, both with fractions.</summary>
    public void GetVisibleIndexAndCount(bool isVertical, out float visibleIndex, out float visibleCount)
    {
        float at = isVertical ? Rect.AnchoredPosition.Y : Rect.AnchoredPosition.X;
        float cell = isVertical ? CellSize.Y : CellSize.X, view = isVertical ? ParentSize.Y : ParentSize.X;
        visibleIndex = at / cell;
        visibleCount = view / cell;
        // Counts one more line when the cut-off top reaches the spare space below whole lines:
        // cell 100, view 450 and position 250 give 50 >= 50, so 4.5 becomes 5.5.
        if (isVertical && at % cell >= view - cell * (int)visibleCount) visibleCount++;
    }
}
