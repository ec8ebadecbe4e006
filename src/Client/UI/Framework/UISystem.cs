using System.Collections;
using Host;
using Qel;

/// <summary>The root of the user interface: its window manager and its cameras.</summary>
public class UISystem : QelScenelet
{
    private static UISystem? instance;

    [Set] public UIManager uiManager;
    [Set] public Camera uiCamera;
    [Set] public Camera popupCamera;
    [Set] public Camera touchCamera;

    public UIManager UIManager => uiManager;
    public Camera UICamera => uiCamera;

    public static UISystem? Instance
    {
        get
        {
            if (instance != null) return instance;
            var root = SceneObject.Find(nameof(UISystem));
            return instance = root == null ? null : root.GetComponent<UISystem>();
        }
    }

    protected override void OnCreated() => instance = this;

    /// <summary>Brings up the interface that a scene begins with.</summary>
    public static IEnumerator SetupAsync(eScene scene, QelAsync? async)
    {
        float start = Clock.RealTime;
        SetupUICamera();
        yield return Instance!.uiManager.SetupAsync(scene, async);
        QelDebug.Log(
            $"<color=green>UISystem.SetupAsync</color> - <color=orange>{scene}</color> (Setup Time : <color=orange>{Clock.RealTime - start}</color>)"
        );
    }

    /// <summary>Leaves nothing of the interface for the next scene.</summary>
    public static void CleanUp()
    {
        var root = Instance;
        if (root != null && root.uiManager != null) root.uiManager.Clear();
        Flag.Reset(eAdder.ui_popup);
        UIBlocking.Clear();
    }

    /// <summary>Builds the interface anew while the scene goes on.</summary>
    public static IEnumerator Resetup(eScene scene)
    {
        float start = Clock.RealTime;
        var manager = Instance!.uiManager;
        manager.ClearForReSetUp();
        Flag.Reset(eAdder.ui_popup);
        SetupUICamera();
        ShowDefaultUI(scene);
        yield return manager.SetupAsync(scene, null);
        QelDebug.Log(
            $"<color=blue>UISystem.Resetup</color> - <color=orange>{scene}</color> (Resetup Time : <color=orange>{Clock.RealTime - start}</color>)"
        );
    }

    public static void Setup(eScene scene)
    {
        Instance!.uiManager.Clear();
        Flag.Reset(eAdder.ui_popup);
        SetupUICamera();
        ShowDefaultUI(scene);
    }

    /// <summary>What other cameras have drawn stays to be seen behind the interface.</summary>
    public static void SetupUICamera()
    {
        var root = Instance;
        if (root != null && root.uiCamera != null) root.uiCamera.Background = Color.Clear;
    }

    public static void ShowDefaultUI(eScene scene)
    {
        foreach (var window in scene switch
        {
            eScene.login => [eUIType.login_MainSprite, eUIType.login_BundlePatch, eUIType.login_PatchAddress],
            eScene.start => [eUIType.intro_CustomSplash, eUIType.login_PatchAddress],
            _ => (eUIType[])[],
        }) UIManager.OpenUI(window);
    }
}
