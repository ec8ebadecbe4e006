using Host;
using static Kit;

/// <summary>The outermost box of a show.</summary>
public static class GrowthStage
{
    /// <summary>A whole screen that hides what lies below.</summary>
    public static Box Dark(params ReadOnlySpan<Box?> content)
    {
        Box.Backdrop("shade").AddComponent<Veil>().Color = Theme.Shade with { A = 0.9f };
        return OpenPage(content);
    }
}
