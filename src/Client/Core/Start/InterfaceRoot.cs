using Host;

/// <summary>The root of the user interface with its cameras, window manager, input blocker and loading screen.</summary>
internal static class InterfaceRoot
{
    public static void Make()
    {
        var root = new SceneObject("UISystem");
        root.Persist();
        var system = root.AddComponent<UISystem>();
        system.uiCamera = Eye(root, "UICamera", 10);
        system.popupCamera = Eye(root, "PopupCamera", 11);
        system.touchCamera = Eye(root, "TouchCamera", 12);
        root.AddComponent<ScreenResolution>();
        root.AddComponent<QelTouchComponent>();

        var windows = Sheet(root, "UIManager");
        var safeArea = new SceneObject("SafeArea", windows, ui: true);
        safeArea.Rect.Fill();
        var pool = new SceneObject("Pool", root);
        pool.SetActive(false);
        // Its creation step looks at what stands here.
        windows.SetActive(false);
        var manager = windows.AddComponent<UIManager>();
        (manager.safeArea_, manager.poolParent_) = (safeArea.Rect, pool.Transform);
        system.uiManager = manager;
        windows.SetActive(true);

        Sheet(root, "UIBlocking").AddComponent<UIBlocking>();
        Sheet(root, "Loading").AddComponent<uLoading>();
    }

    private static Camera Eye(SceneObject root, string name, float depth)
    {
        var eye = new SceneObject(name, root).AddComponent<Camera>();
        eye.Orthographic = true;
        eye.Depth = depth;
        eye.Mask = 1 << (int)eLayer.UI | 1 << (int)eLayer.UIEffect;
        return eye;
    }

    private static SceneObject Sheet(SceneObject root, string name)
    {
        var sheet = new SceneObject(name, root, ui: true) { Layer = (int)eLayer.UI };
        sheet.AddComponent<Canvas>();
        sheet.AddComponent<Raycaster>();
        return sheet;
    }
}
