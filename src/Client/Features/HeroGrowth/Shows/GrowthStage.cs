using Host;
using static Kit;

/// <summary>Behind the boxes of a show or a result.</summary>
public static class GrowthStage
{
    private const float Light = 0.8f, DuskHeight = 230;

    /// <summary>A whole screen in the heroes' hall, which hides what lies below.</summary>
    /// <param name="view">From where the stage is seen.</param>
    public static Box In(string view, params ReadOnlySpan<Box?> content)
    {
        Looks.ShowPlace(Box.Backdrop("hall").AddComponent<CoverImage>(), Looks.Stage, Light, view);
        Box.Backdrop("shade").AddComponent<Image>().Color = Theme.Ink;
        return OpenPage(content);
    }

    /// <summary>For words over the hero's own stage: they need a dark ground, he doesn't. What lies below takes no touches.</summary>
    public static void Dusk()
    {
        var dusk = Box.Backdrop("dusk");
        dusk.Rect.HoldBand(0, DuskHeight, 0, 0);
        var shade = dusk.AddComponent<Image>();
        (shade.Color, shade.LowerColor) = (Theme.Ink with { A = 0.95f }, Theme.Ink with { A = 0 });
        Box.Backdrop("ground").AddComponent<Image>().Color = Color.Clear;
    }
}
