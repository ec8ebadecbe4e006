public static class ApplicationEX
{
    /// <summary>The platform whose patches and servers the client uses.</summary>
    public static string LibraryPlatform => "Android";

    public static string Version => typeof(ApplicationEX).Assembly.GetName().Version!.ToString(3);
}
