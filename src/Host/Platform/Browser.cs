namespace Host;

/// <summary>The system's own programs for web pages and mails.</summary>
public static class Browser
{
    /// <summary>Shows an address. The window gives it; without one nothing opens.</summary>
    public static Action<Uri>? Opener { get; set; }

    public static void Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "https" or "http" or "mailto") Opener?.Invoke(uri);
        else Log.Warning($"No page to open: {address}");
    }
}
