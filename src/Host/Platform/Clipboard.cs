namespace Host;

/// <summary>What the system holds to be pasted elsewhere.</summary>
public static class Clipboard
{
    /// <summary>The window gives it; without one nothing is kept.</summary>
    public static Action<string>? Keeper { get; set; }

    /// <summary>False when the system takes nothing.</summary>
    public static bool Copy(string text)
    {
        Keeper?.Invoke(text);
        return Keeper is not null;
    }
}
