using Host;

/// <summary>Opens an address on phones of the other kind; here it does nothing.</summary>
public static class IOSOpenURL
{
    public static void OpenURL(string url) { }
}
