using Host;

// Parts of windows that are made by their class: slots, cards, panels.
public partial class UIManager
{
    public static SceneObject? CreateUIObject(string path) => CreateUIObject(path, instance == null ? null : instance.SafeArea);

    /// <summary>A new active object from a template, under the parent.</summary>
    public static SceneObject? CreateUIObject(string path, Transform? parent) => CreateUIObject(path, parent, null);

    private static SceneObject? CreateUIObject(string path, Transform? parent, Type? wanted)
    {
        if (instance == null) return null;
        if (instance.QelResource.LoadAsset(path)?.obj is not { } template)
        {
            QelDebug.LogError($"UIManager 로드에 실패 [ {path} ]");
            return null;
        }
        if (template is not SceneObject source)
        {
            QelDebug.LogError($"UIManager UIObject 생성 실패 [ {path} ]");
            return null;
        }
        // Where several classes look alike, they have one path, and each has elements of its own.
        if (wanted is not null && source.GetComponent(wanted) == null && wanted.IsDefined(typeof(TemplateAttribute), inherit: false))
            source = Templates.Get(wanted);
        var made = source.Copy(parent == null ? null : parent.SceneObject);
        made.SetActive(true);
        return made;
    }

    public static T? CreateUIObject<T>() where T : Component => CreateUIObject<T>(instance == null ? null : instance.SafeArea);

    public static T? CreateUIObject<T>(int index)
        where T : Component => CreateUIObject<T>(instance == null ? null : instance.SafeArea, index);

    public static T? CreateUIObject<T>(Transform? parent) where T : Component => Create<T>(UIPrefabPath.GetPrefabPath<T>(), parent);

    /// <param name="index">Of a class that has several templates.</param>
    public static T? CreateUIObject<T>(Transform? parent, int index)
        where T : Component => Create<T>(UIPrefabPath.GetPrefabPath<T>(index), parent);

    private static T? Create<T>(string path, Transform? parent) where T : Component
    {
        var made = CreateUIObject(path, parent, typeof(T));
        if (made != null) return made.GetComponent<T>() ?? (T)made.AddComponent(typeof(T));
        QelDebug.LogError($"Failed to create ui object. (Name:{typeof(T).Name})");
        return null;
    }
}
