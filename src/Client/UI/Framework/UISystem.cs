using System.Collections;
using Host;

/// <summary>The root of a scene's user interface.</summary>
[Pending("the UI root of a scene")]
public class UISystem : QelScenelet
{
    private static UISystem? instance;

    [Set] public UIManager? uiManager;
    [Set] public Camera? uiCamera;
    [Set] public Camera? popupCamera;
    [Set] public Camera? touchCamera;

    public UIManager? UIManager => uiManager;
    public Camera? UICamera => uiCamera;

    public static UISystem? Instance
    {
        get
        {
            if (instance != null) return instance;
            var root = SceneObject.Find("UISystem");
            return instance = root == null ? null : root.GetComponent<UISystem>();
        }
    }

    [Pending("the UI root of a scene")]
    public static IEnumerator SetupAsync(eScene scene, QelAsync? async)
    {
        Pending.Note();
        async?.Complete(null);
        yield break;
    }

    [Pending("the UI root of a scene")]
    public static void CleanUp() => Pending.Note();

    [Pending("the UI root of a scene")]
    public static IEnumerator Resetup(eScene scene)
    {
        Pending.Note();
        yield break;
    }

    [Pending("the UI root of a scene")]
    public static void Setup(eScene scene) => Pending.Note();
}
