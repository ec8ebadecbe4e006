namespace Host;

/// <summary>The softened picture of everything below, under the image's own colour.</summary>
public sealed class BlurredBackground : Image
{
    private const float Greyest = .42f;

    private static readonly Color evening = Color.Hex("686CB8");

    private bool isStill;

    [Set] private float dusk;

    /// <summary>How far evening has come over the picture: it turns blue and dark, most of all towards the screen's edges, so that what
    /// lies before it seems to stand in the light.</summary>
    public float Dusk
    {
        get => dusk;
        set
        {
            dusk = value = Math.Clamp(value, 0, 1);
            (Sprite, Type, Color) = ("panel/dusk", ImageType.Sliced, Color.White with { A = value });
        }
    }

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
        var light = Color.Lerp(Color.White, evening, dusk);
        into.Add(new DrawItem { Kind = DrawKind.Blur, Area = Rect.Rect, Upper = light, Lower = light, Grey = dusk * Greyest, Fill = isStill ? 1 : 0 });
        base.Build(into);
    }
}
