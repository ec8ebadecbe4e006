namespace Host;

/// <summary>Below it tiles, rows and fields are of cream paper, and letters on them are written in ink, in whatever colour they were meant
/// for dark ground. What lies on other ground stays as it is.</summary>
public sealed class LightTheme : Component
{
    [Set] private bool isOff;

    /// <summary>For a part that keeps its dark ground.</summary>
    public bool IsOff { get => isOff; set { if (isOff != value) { isOff = value; Picture.Change(); } } }

    private protected override void OnRunning(bool now)
    {
        if (Transform is UIRect rect) rect.lightTheme = now ? this : null;
        Picture.Change();
    }
}
