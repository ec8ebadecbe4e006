namespace Host;

/// <summary>An image that keeps its shape and fills its rectangle; what would reach over the edge isn't seen.</summary>
public sealed class CoverImage : Image
{
    protected override void Build(List<DrawItem> into)
    {
        int own = into.Count;
        base.Build(into);
        if (into.Count == own || Sprite is not { Size: { X: > 0, Y: > 0 } size }) return;
        // How much wider the place is than the picture.
        float share = Rect.Rect.Width / MathF.Max(Rect.Rect.Height, 1) * size.Y / size.X;
        into[own] = into[own] with { Part = share > 1 ? new(0, (1 - 1 / share) / 2, 1, 1 / share) : new((1 - share) / 2, 0, share, 1) };
    }
}
