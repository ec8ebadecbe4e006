public static class ApplicationEX
{
    /// <summary>The platform whose patches and servers the client uses.</summary>
    public static string LibraryPlatform => "Android";

    /// <summary>The program's name in stores.</summary>
    public static string Identifier => typeof(ApplicationEX).Assembly.GetName().Name!;

    public static string Version => typeof(ApplicationEX).Assembly.GetName().Version!.ToString(3);
}
