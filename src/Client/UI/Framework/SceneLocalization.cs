public static class SceneLocalization
{
    /// <summary>The edition's name of a scene asset.</summary>
    public static string GetLocalizeName(string name) => name;
}
