using System.Numerics;

namespace Host;

public sealed partial class Box
{
    /// <summary>A box whose children follow each other, or lie over each other, as the layout says. Missing ones are passed over.</summary>
    public static Box Of<TLayout>(string name, ReadOnlySpan<Box?> children) where TLayout : LayoutGroup, new()
    {
        var box = new Box(name) { FillsWidth = true, Stretches = true };
        var layout = box.Element.AddComponent<TLayout>();
        if (layout is LinearLayout line) line.ExpandsWidth = line.ExpandsHeight = false;
        layout.ChildAlignment = layout switch { RowLayout => Alignment.MiddleLeft, ColumnLayout => Alignment.UpperCenter, _ => Alignment.MiddleCenter };
        foreach (var child in children) box.Add(child);
        return box;
    }

    /// <summary>One more child, after the others.</summary>
    public Box Add(Box? child)
    {
        if (child is null) return this;
        int? along = Element.GetComponent<LayoutGroup>() switch { RowLayout => 0, ColumnLayout => 1, _ => null };
        child.PutInto(Element, along);
        if (child.exact.Y > 0) return this;
        FillsHeight |= child.FillsHeight || along == 1 && child.growth > 0;
        NeedsRoom |= child.NeedsRoom;
        return this;
    }

    /// <param name="along">The axis that the children of the holder follow; none where they lie over each other.</param>
    internal void PutInto(SceneObject holder, int? along, bool hugs = false)
    {
        Element.Transform.SetParent(holder.Transform, keepWorldPlace: false);
        Element.Transform.SetAsLastSibling();
        float wide = along switch { 0 => Share(FillsWidth), 1 => 1, _ => FillsWidth && !hugs ? 1 : 0 };
        float high = along == 1 ? Share(FillsHeight) : (FillsHeight || Stretches) && !hugs ? 1 : 0;
        var wish = Element.GetOrAddComponent<LayoutElement>();
        // Shares of a row don't depend on the content, or a longer name would move the whole window.
        (wish.MinWidth, wish.PreferredWidth, wish.FlexibleWidth) = Wish(0, wide, ignoresContent: along == 0 && wide > 0);
        (wish.MinHeight, wish.PreferredHeight, wish.FlexibleHeight) = Wish(1, high, ignoresContent: false);
    }

    private float Share(bool fills) => growth > 0 ? growth : fills ? 1 : 0;

    private (float Min, float Preferred, float Flexible) Wish(int axis, float share, bool ignoresContent) =>
        exact[axis] > 0 ? (exact[axis], MathF.Max(exact[axis], axis == 0 ? most : 0), 0)
        : ignoresContent ? (0, 0, share)
        : (Least[axis] > 0 ? Least[axis] : -1, -1, share);

    /// <summary>Passes the box's wishes on to the element of the class whose look it is.</summary>
    internal Box Around(Part outer) =>
        new(outer) { exact = exact, most = most, growth = growth, FillsWidth = FillsWidth, FillsHeight = FillsHeight, Stretches = Stretches, NeedsRoom = NeedsRoom };

    /// <summary>Takes the size of a class's look off its outermost box, so that who holds the class may give it another.</summary>
    internal Vector2 Release()
    {
        var size = exact;
        (exact, most, FillsWidth, Stretches) = (default, 0, true, true);
        return size;
    }
}
