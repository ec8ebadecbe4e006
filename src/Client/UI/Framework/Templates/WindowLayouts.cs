/*
 * Reads each resource embedded in the running assembly whose name starts with the folder's prefix
 * and hands its whole text to Templates.AddLayout, in the order the assembly lists them.
 */
using System.Reflection;
using Host;

/// <summary>The designed layouts of content/ui.</summary>
public static class WindowLayouts
{
    private const string Folder = "layouts/";

    public static void Connect()
    {
        var assembly = Assembly.GetExecutingAssembly();
        foreach (string name in assembly.GetManifestResourceNames().Where(static n => n.StartsWith(Folder, StringComparison.Ordinal)))
        {
            using var reader = new StreamReader(assembly.GetManifestResourceStream(name)!);
            Templates.AddLayout(reader.ReadToEnd());
        }
    }
}
