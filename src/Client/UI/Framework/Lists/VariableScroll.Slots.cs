using System.Numerics;

public abstract partial class VariableScroll<T>
{
    // Both ways of scrolling are the same line of slots; these say where it begins and ends in the content.
    private float ViewFrom => isVertical_ ? -visibleRect_.Y : -visibleRect_.X;
    private float ViewTo => ViewFrom + (isVertical_ ? visibleRect_.Height : visibleRect_.Width);
    private float FromOf(VariableSlot<T> slot) => isVertical_ ? -slot.Top.Y : slot.Left.X;
    private float ToOf(VariableSlot<T> slot) => isVertical_ ? -slot.Bottom.Y : slot.Right.X;
    private float Gap => isVertical_ ? spacing_.Y : spacing_.X;
    private float LengthAt(int index) => isVertical_ ? SlotSizeDeltaAtIndex(index).Y : SlotSizeDeltaAtIndex(index).X;

    // After a long jump the slots don't go the whole way, entry by entry.
    private bool IsOutOfSight => slots_.Count > 0 && (ToOf(slots_.Last!.Value) < ViewFrom || FromOf(slots_.First!.Value) > ViewTo);

    /// <summary>Lays out the slots anew from the first entry that the view touches.</summary>
    public void UpdateContents()
    {
        UpdateContentSize();
        UpdateVisibleRect();
        int index = 0;
        float from = isVertical_ ? padding_.Top : padding_.Left;
        while (index < dataList_.Count && from + LengthAt(index) < ViewFrom) from += LengthAt(index++) + Gap;
        if (index < dataList_.Count && slots_.Count == 0) CreateSlotForIndex(index);
        if (slots_.First is not { } node) return;
        UpdateSlotForIndex(node.Value, index);
        Put(node.Value, from);
        for (; node.Next is { } next; node = next) PutAfter(node.Value, next.Value);
        FillVisibleRectWithSlots();
    }

    /// <summary>Slots that have left the view go on at its other end: 1 towards later entries, -1 towards earlier ones.</summary>
    public void ReuseSlots(int scrollDirection)
    {
        if (slots_.Count == 0 || dataList_.Count < 2) return;
        while (scrollDirection > 0 && ToOf(slots_.First!.Value) < ViewFrom && slots_.Last!.Value.DataIndex + 1 < dataList_.Count)
        {
            var moved = slots_.First;
            PutAfter(slots_.Last.Value, moved.Value);
            slots_.RemoveFirst();
            slots_.AddLast(moved);
        }
        while (scrollDirection < 0 && FromOf(slots_.Last!.Value) > ViewTo && slots_.First!.Value.DataIndex > 0)
        {
            var moved = slots_.Last;
            PutBefore(slots_.First.Value, moved.Value);
            slots_.RemoveLast();
            slots_.AddFirst(moved);
        }
    }

    /// <summary>Makes as many slots as the view still needs at both ends.</summary>
    public void FillVisibleRectWithSlots()
    {
        while (slots_.Last is { Value: var last } && last.DataIndex + 1 < dataList_.Count && ToOf(last) + Gap < ViewTo)
            PutAfter(last, CreateSlotForIndex(last.DataIndex + 1));
        while (slots_.First is { Value: var first } && first.DataIndex > 0 && FromOf(first) - Gap > ViewFrom)
        {
            PutBefore(first, CreateSlotForIndex(first.DataIndex - 1));
            var made = slots_.Last!;
            slots_.RemoveLast();
            slots_.AddFirst(made);
        }
    }

    public VariableSlot<T> CreateSlotForIndex(int index)
    {
        if (slotBase_ == null) SetBaseItem();
        var slot = slotBase_!.Copy(slotBase_.Transform.Parent!.SceneObject).GetComponent<VariableSlot<T>>()!;
        UpdateSlotForIndex(slot, index);
        slots_.AddLast(slot);
        return slot;
    }

    /// <summary>Gives the slot an entry, or none.</summary>
    public void UpdateSlotForIndex(VariableSlot<T> slot, int index)
    {
        slot.DataIndex = index;
        bool shows = index >= 0 && index < dataList_.Count;
        slot.SceneObject.SetActive(shows);
        if (!shows) return;
        slot.UpdateContent(dataList_[index]);
        slot.SizeDelta = SlotSizeDeltaAtIndex(index);
    }

    /// <summary>Forgets all entries but not the place, to which <see cref="UpdatePosition"/> may return.</summary>
    public void Clear()
    {
        UnRegistScrollEvent();
        dataList_.Clear();
        contentsAnchoredPosition_ = Content.AnchoredPosition;
        Content.AnchoredPosition = Content.Size = Vector2.Zero;
        foreach (var slot in slots_) UpdateSlotForIndex(slot, -1);
    }

    private void PutAfter(VariableSlot<T> before, VariableSlot<T> slot)
    {
        UpdateSlotForIndex(slot, before.DataIndex + 1);
        Put(slot, ToOf(before) + Gap);
    }

    private void PutBefore(VariableSlot<T> after, VariableSlot<T> slot)
    {
        UpdateSlotForIndex(slot, after.DataIndex - 1);
        if (isVertical_) slot.Bottom = new(after.Top.X, after.Top.Y + Gap); else slot.Right = new(after.Left.X - Gap, after.Left.Y);
    }

    private void Put(VariableSlot<T> slot, float from)
    {
        if (isVertical_) slot.Top = new(0, -from); else slot.Left = new(from, 0);
    }
}
