namespace Host;

/// <summary>How long something wants to be on one axis. Negative parts say nothing.</summary>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible = -1)
{
    public static readonly LayoutSize None = new(-1, -1);
}

/// <summary>A component that knows how large its element wants to be. Axis 0 is the width, 1 the height.</summary>
public interface ILayoutSized
{
    LayoutSize Measure(int axis);

    /// <summary>Of several components on one object, the highest that says something counts.</summary>
    int LayoutPriority => 0;
}

/// <summary>A component that gives places or sizes to its element or to what lies directly in it.</summary>
public interface ILayoutArranger
{
    void Arrange(int axis);
}

/// <summary>Set by hand what an element wants; negative values leave it to the others.</summary>
public sealed class LayoutElement : Component, ILayoutSized
{
    [Set] private float minWidth = -1, minHeight = -1, preferredWidth = -1, preferredHeight = -1, flexibleWidth = -1, flexibleHeight = -1;
    [Set] private bool ignoresLayout;
    [Set] private int priority = 1;

    public float MinWidth { get => minWidth; set => Change(ref minWidth, value); }
    public float MinHeight { get => minHeight; set => Change(ref minHeight, value); }
    public float PreferredWidth { get => preferredWidth; set => Change(ref preferredWidth, value); }
    public float PreferredHeight { get => preferredHeight; set => Change(ref preferredHeight, value); }
    public float FlexibleWidth { get => flexibleWidth; set => Change(ref flexibleWidth, value); }
    public float FlexibleHeight { get => flexibleHeight; set => Change(ref flexibleHeight, value); }

    /// <summary>Layout groups pass over the element.</summary>
    public bool IgnoresLayout { get => ignoresLayout; set { ignoresLayout = value; Layouts.Mark(this); } }

    public int LayoutPriority { get => priority; set { priority = value; Layouts.Mark(this); } }

    public LayoutSize Measure(int axis) =>
        axis == 0 ? new(minWidth, preferredWidth, flexibleWidth) : new(minHeight, preferredHeight, flexibleHeight);

    private void Change(ref float field, float value)
    {
        if (field == value) return;
        field = value;
        Layouts.Mark(this);
    }

    private protected override void OnRunning(bool now) => Layouts.Mark(this);
}
