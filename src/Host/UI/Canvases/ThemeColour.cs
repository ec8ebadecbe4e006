namespace Host;

/// <summary>The colour that everything below it wears: of an image that exists in several, the one in this colour is drawn.</summary>
public sealed class ThemeColour : Component
{
    [Set] private string colour = "";

    /// <summary>None for the usual one.</summary>
    public string Colour { get => colour; set { if (colour != value) { colour = value; Picture.Change(); } } }

    private protected override void OnRunning(bool now)
    {
        if (Transform is UIRect rect) rect.themeColour = now ? this : null;
        Picture.Change();
    }
}
