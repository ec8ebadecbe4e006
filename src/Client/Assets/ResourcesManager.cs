using Host;

/// <summary>Paths of characters, which follow from the names of their templates, and objects that are there without any patch.</summary>
public partial class ResourcesManager : Component
{
    private const string Clone = "(Clone)";

    public static string GetClassTypeToPathName(string? type) => type switch
    {
        "d" => "defense",
        "p" => "physical",
        "m" => "magic",
        "s" => "support",
        _ => "",
    };

    public static string GetClassPathName(string? type) => type switch
    {
        "mu" => "multi",
        "r" => "ranged",
        "me" => "melee",
        "u" => "utill",
        _ => "",
    };

    public static string GetAttributePathName(string? type) => type switch
    {
        "m" => "magic",
        "p" => "physical",
        _ => "",
    };

    /// <summary>The path of a character's template, as "character/physical/knight/p_knight_01".</summary>
    public static string GetCharacterResourcePath(string prefabName) => GetCharacterBundlePath(prefabName) + "/" + prefabName;

    public static string GetCharacterBundlePath(string prefabName)
    {
        string[] parts = prefabName.Split('_');
        return $"character/{GetClassTypeToPathName(parts[0])}/{Part(parts, 1)}";
    }

    public static string GetAnimatorControllerPath(string prefabName, bool isLobby) =>
        $"{GetCharacterBundlePath(prefabName)}/{Part(prefabName.Split('_'), 1)}_animator{(isLobby ? "_lobby" : "")}";

    public static string MakeAniClipPath(string modelName, string clipName)
    {
        string[] parts = modelName.Replace(Clone, "").Split('_');
        return GetClassPathName(parts[0]) is { Length: > 0 } folder
            ? $"Characters/{folder}/{GetAttributePathName(Part(parts, 1))}/{Part(parts, 2)}/clip/{clipName}"
            : $"character/{GetClassTypeToPathName(parts[0])}/{Part(parts, 1)}/clip/{clipName}";
    }

    /// <summary>A new object from a built-in template; nothing when there is none.</summary>
    public static SceneObject? LoadPrefab(string path)
    {
        var template = BuiltIn.Load<SceneObject>(path);
        if (template != null) return LoadPrefab(template);
        QelDebug.LogError("LoadPrefab failed - path : " + path);
        return null;
    }

    public static SceneObject LoadPrefab(SceneObject template)
    {
        var made = template.Copy();
        (made.Transform.LocalPosition, made.Transform.LocalRotation) = (default, System.Numerics.Quaternion.Identity);
        made.Name = made.Name.Replace(Clone, "");
        return made;
    }

    public static Material? LoadMaterial(string path) => BuiltIn.Load<Material>(path);

    // A name with too few parts has no folder of its own.
    private static string Part(string[] parts, int index) => parts.ElementAtOrDefault(index) ?? "";
}
