namespace Host;

/// <summary>The softened picture of everything below, under the image's own colour.</summary>
public sealed class Veil : Image
{
    private bool isStill;

    /// <summary>What lies below stands still, as it was when the veil had covered it.</summary>
    public bool IsStill
    {
        get => isStill;
        set
        {
            isStill = value;
            MarkChanged();
        }
    }

    protected override void Build(List<DrawItem> into)
    {
        into.Add(new DrawItem { Kind = DrawKind.Blur, Area = Rect.Rect, Upper = Color.White, Lower = Color.White, Fill = isStill ? 1 : 0 });
        base.Build(into);
    }
}
