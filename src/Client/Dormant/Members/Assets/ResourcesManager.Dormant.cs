/*
 * Builds the paths of character prefabs from their names and loads built-in assets from fixed
 * folders.
 */
using Host;

public partial class ResourcesManager
{
    public static string MakePrefabCharacterPath(string path)
    {
        // The clone mark goes first, so an instance's name leads to its prefab.
        path = path.Replace(Clone, "");
        string[] parts = path.Split('_');
        // The class in the first part decides: with a path name it leads to the "Characters"
        // layout, without one to "character".
        return GetClassPathName(parts[0]) is { Length: > 0 } folder
            ? $"Characters/{folder}/{GetAttributePathName(Part(parts, 1))}/{Part(parts, 2)}/{path}"
            : $"character/{GetClassTypeToPathName(parts[0])}/{Part(parts, 1)}/{path}";
    }

    public static ClipInfo? LoadAniClip(string modelName, string clipName) => BuiltIn.Load<ClipInfo>(MakeAniClipPath(modelName, clipName));
    public static SceneObject? LoadPrefabManager(string name) => LoadPrefab("Manager/" + name);
    public static SoundClip? LoadTitleAudio(string name) => BuiltIn.Load<SoundClip>("sound/" + name);
    public static object? LoadAIAsset(string name) => BuiltIn.Load<object>("AI/" + name);
}
