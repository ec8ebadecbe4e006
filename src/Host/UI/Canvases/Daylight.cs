namespace Host;

/// <summary>Below it tiles, rows and fields are of cream paper, and letters on them are written in ink, in whatever colour they were meant
/// for dark ground. What lies on other ground stays as it is.</summary>
public sealed class Daylight : Component
{
    [Set] private bool isOver;

    /// <summary>For a part that keeps its dark ground.</summary>
    public bool IsOver { get => isOver; set { if (isOver != value) { isOver = value; Picture.Change(); } } }

    private protected override void OnRunning(bool now)
    {
        if (Transform is UIRect rect) rect.daylight = now ? this : null;
        Picture.Change();
    }
}
