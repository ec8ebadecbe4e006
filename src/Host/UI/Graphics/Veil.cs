namespace Host;

/// <summary>The softened picture of everything below, under the image's own colour.</summary>
public sealed class Veil : Image
{
    protected override void Build(List<DrawItem> into)
    {
        into.Add(new DrawItem { Kind = DrawKind.Blur, Area = Rect.Rect, Upper = Color.White, Lower = Color.White });
        base.Build(into);
    }
}
