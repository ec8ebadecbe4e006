using Host;

/// <summary>Lets a picture run out towards its right edge, into what lies below it.</summary>
public sealed class FadesToRight : GraphicEffect
{
    /// <summary>Share of the width that is seen in full.</summary>
    private const float Full = 0.62f;

    public override void Change(Graphic graphic, List<DrawItem> items)
    {
        if (items is not [{ Kind: DrawKind.Image, Part.Width: > 0 } whole]) return;
        DrawItem full = whole, fading = whole;
        full.Area = whole.Area with { Width = whole.Area.Width * Full };
        full.Part = whole.Part with { Width = whole.Part.Width * Full };
        fading.Area = fading.Area with { X = full.Area.Right, Width = whole.Area.Width - full.Area.Width };
        fading.Part = fading.Part with { X = full.Part.Right, Width = whole.Part.Width - full.Part.Width };
        (fading.Sideways, fading.Lower) = (true, fading.Upper with { A = 0 });
        items[0] = full;
        items.Add(fading);
    }
}
