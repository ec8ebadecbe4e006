namespace Host;

/// <summary>Elements over each other. The flexible ones fill the room, the others keep the size that they prefer.</summary>
public class StackLayout : LayoutGroup
{
    [Set] private bool fillsAll;

    /// <summary>All elements count as flexible.</summary>
    public bool FillsAll { get => fillsAll; set { fillsAll = value; MarkChanged(); } }

    public override LayoutSize Measure(int axis)
    {
        float min = 0, preferred = 0, flexible = 0, around = Padding.Along(axis);
        foreach (var element in Elements)
        {
            var size = Layouts.SizeOf(element, axis);
            (min, preferred, flexible) = (MathF.Max(min, size.Min), MathF.Max(preferred, size.Preferred), MathF.Max(flexible, size.Flexible));
        }
        return new(min + around, preferred + around, flexible);
    }

    public override void Arrange(int axis)
    {
        float room = Length(axis) - Padding.Along(axis);
        foreach (var element in Elements)
        {
            var size = Layouts.SizeOf(element, axis);
            float given = MathF.Max(size.Min, fillsAll || size.Flexible > 0 ? room : MathF.Min(room, size.Preferred));
            Place(element, axis, StartOf(axis, given), given);
        }
    }
}
