namespace Host.Desktop;

public sealed record WindowOptions
{
    public string Title { get; init; } = "";
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    /// <summary>F11 changes it later.</summary>
    public bool FullScreen { get; init; }
    /// <summary>Name of the drawing for the task bar, one of <see cref="Art.Painting.Icons.Names"/>.</summary>
    public string? Icon { get; init; }
    /// <summary>A file of inputs to play instead of a person; see <see cref="InputScript"/>.</summary>
    public string? Script { get; init; }
    /// <summary>Inputs from the program itself instead of a file.</summary>
    public InputScript? Orders { get; init; }
    /// <summary>A script that watches the log itself does without this.</summary>
    public bool FailsOnErrors { get; init; } = true;
}
