public static partial class UIPrefabPath
{
    /// <summary>The last part of a path.</summary>
    public static string GetPrefabName(string pathName) => pathName[(pathName.LastIndexOf('/') + 1)..];
}
