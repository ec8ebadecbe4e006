using Host;
using static Kit;

/// <summary>The hall behind the boxes of a show or a result.</summary>
public static class GrowthStage
{
    private const float Light = 0.8f;

    /// <summary>A whole screen in the heroes' hall, which hides what lies below.</summary>
    public static Box In(params ReadOnlySpan<Box?> content)
    {
        Looks.ShowPlace(Box.Backdrop("hall").AddComponent<CoverImage>(), Looks.Stage, Light, PictureKinds.StageFloor);
        Box.Backdrop("shade").AddComponent<Image>().Color = Theme.Ink;
        return OpenPage(content);
    }

    /// <summary>Over the hero's own stage: what lies below takes no touches, and he stays in the light up to what he raises.</summary>
    public static void Still() => Box.Backdrop("ground").AddComponent<Image>().Color = Color.Clear;
}
