using Host;

/// <summary>A row that is always as wide as its content.</summary>
public class HorizontalLayoutGroupAutoWidth : RowLayout
{
    /// <summary>The last element comes first.</summary>
    public bool underSort { get => Reversed; set => Reversed = value; }

    public override void Arrange(int axis)
    {
        base.Arrange(axis);
        if (axis == 0) Rect.Width = PreferredWidth;
    }
}
