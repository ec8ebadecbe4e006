namespace Host;

/// <summary>An image that keeps its shape and fills its rectangle; what would reach over the edge isn't seen.</summary>
public sealed class CoverImage : Image
{
    /// <summary>How far to the right the middle of a picture lies that is too wide, as a share of the place's width.</summary>
    [field: Set] public float Aside { get; set; }

    /// <summary>What is seen of a picture that is too high: 0 for its middle, 1 for its upper part, -1 for its foot.</summary>
    [field: Set] public float Upwards { get; set; }

    protected override void Build(List<DrawItem> into)
    {
        int own = into.Count;
        base.Build(into);
        if (into.Count == own || Sprite is not { Size: { X: > 0, Y: > 0 } size }) return;
        // How much wider the place is than the picture.
        float share = Rect.Rect.Width / MathF.Max(Rect.Rect.Height, 1) * size.Y / size.X;
        into[own] = into[own] with { Part = share > 1 ? new(0, (1 - 1 / share) * (1 + Upwards) / 2, 1, 1 / share) : new(Math.Clamp((1 - share) / 2 - share * Aside, 0, 1 - share), 0, share, 1) };
    }
}
