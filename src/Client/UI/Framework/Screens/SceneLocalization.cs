/// <summary>Names of scenes in the present edition.</summary>
public static partial class SceneLocalization
{
    public static string GetLocalizeName(string originName) => originName;
}
