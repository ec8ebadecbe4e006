using System.Collections;
using Host;

[Pending("the window manager")]
public class UIManager : QelSingleton<UIManager>
{
    [Set] public Transform? poolParent_;
    [Set] public UIRect? safeArea_;

    public Transform? PoolParent => poolParent_;
    public UIRect? SafeArea => safeArea_;

    [Pending("the window manager")]
    public static void OpenUI(eUIType uiType) => Pending.Note();

    [Pending("the window manager")]
    public static void OpenUI(eUIType uiType, object? param) => Pending.Note();

    [Pending("the window manager")]
    public static void OpenUI(eUIType uiType, QelAsync? async)
    {
        Pending.Note();
        async?.Complete(null, false);
    }

    [Pending("the window manager")]
    public static void OpenUI(eUIType uiType, object? param, QelAsync? async)
    {
        Pending.Note();
        async?.Complete(null, false);
    }

    [Pending("the window manager")]
    public static void OpenUI(eUIType uiType, Action<UIBase?>? complete)
    {
        Pending.Note();
        complete?.Invoke(null);
    }

    [Pending("the window manager")]
    public static void OpenUI(eUIType uiType, object? param, Action<UIBase?>? complete)
    {
        Pending.Note();
        complete?.Invoke(null);
    }

    [Pending("the window manager")]
    public static void OpenUI<T>(eUIType uiType, Action<T?>? complete) where T : UIBase
    {
        Pending.Note();
        complete?.Invoke(null);
    }

    [Pending("the window manager")]
    public static void OpenUI<T>(eUIType uiType, object? param, Action<T?>? complete) where T : UIBase
    {
        Pending.Note();
        complete?.Invoke(null);
    }

    [Pending("the window manager")]
    public static UIBase? GetUI(eUIType uiType)
    {
        Pending.Note();
        return null;
    }

    [Pending("the window manager")]
    public static T? GetUI<T>(eUIType uiType) where T : UIBase
    {
        Pending.Note();
        return null;
    }

    [Pending("the window manager")]
    public static UIBase? GetTopUI()
    {
        Pending.Note();
        return null;
    }

    [Pending("the window manager")]
    public static UIBase? GetTopUI_MainType()
    {
        Pending.Note();
        return null;
    }

    [Pending("the window manager")]
    public static void CloseUI(eUIType uiType) => Pending.Note();

    [Pending("the window manager")]
    public static void CloseUI(UIBase? ui) => Pending.Note();

    [Pending("the window manager")]
    public static void DestroyUI(eUIType uiType) => Pending.Note();

    [Pending("the window manager")]
    public static void DestroyUI(UIBase? ui) => Pending.Note();

    [Pending("the window manager")]
    public static void ShowUI(eUIType uiType) => Pending.Note();

    [Pending("the window manager")]
    public static void HideUI(eUIType uiType) => Pending.Note();

    [Pending("the window manager")]
    public static void CloseUIAll() => Pending.Note();

    [Pending("the window manager")]
    public static void CloseUIAll(eUILayer uiLayer) => Pending.Note();

    [Pending("the window manager")]
    public static void CloseMainUIAll(eUILayer uiLayer, bool isMain) => Pending.Note();

    [Pending("the window manager")]
    public static void CloseMainUIAll(bool isMain) => Pending.Note();

    [Pending("the window manager")]
    public static SceneObject? CreateUIObject(string path)
    {
        Pending.Note();
        return null;
    }

    [Pending("the window manager")]
    public static SceneObject? CreateUIObject(string path, Transform? parent)
    {
        Pending.Note();
        return null;
    }

    [Pending("the window manager")]
    public static T? CreateUIObject<T>() where T : Component
    {
        Pending.Note();
        return null;
    }

    [Pending("the window manager")]
    public static T? CreateUIObject<T>(int index) where T : Component
    {
        Pending.Note();
        return null;
    }

    [Pending("the window manager")]
    public static T? CreateUIObject<T>(Transform? parent) where T : Component
    {
        Pending.Note();
        return null;
    }

    [Pending("the window manager")]
    public static T? CreateUIObject<T>(Transform? parent, int index) where T : Component
    {
        Pending.Note();
        return null;
    }

    [Pending("the window manager")]
    public void LoadUISounds() => Pending.Note();

    [Pending("the window manager")]
    public IEnumerator SetupAsync(eScene sceneType, QelAsync? qelAsync)
    {
        Pending.Note();
        qelAsync?.Complete(null);
        yield break;
    }

    [Pending("the window manager")]
    public void Clear() => Pending.Note();
}
