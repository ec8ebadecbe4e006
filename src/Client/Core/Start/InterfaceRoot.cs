using Host;

/// <summary>The root of the user interface with its cameras, window manager, input blocker and loading screen.</summary>
public static class InterfaceRoot
{
    private const int OverWindows = 100_000, UnderWindows = -OverWindows;

    public static UISystem Make()
    {
        var root = new SceneObject(nameof(UISystem));
        root.Persist();
        var system = root.AddComponent<UISystem>();
        system.uiCamera = Eye(root, "UICamera", 10);
        system.popupCamera = Eye(root, "PopupCamera", 11);
        system.touchCamera = Eye(root, "TouchCamera", 12);
        root.AddComponent<ScreenResolution>();
        root.AddComponent<UIAlertMessage>();
        TouchSurface(root);
        system.uiManager = Windows(root);
        Blocker(root);
        Fader(root);
        Templates.Get<uLoading>().Copy(Sheet(root, "Loading", OverWindows + 1));
        return system;
    }

    private static UIManager Windows(SceneObject root)
    {
        var windows = Sheet(root, nameof(UIManager));
        // The manager looks at what stands here as soon as it is created.
        windows.SetActive(false);
        var safeArea = new SceneObject("SafeArea", windows, ui: true);
        safeArea.Rect.Fill();
        var fit = windows.AddComponent<SafeAreaController>();
        (fit.uiTransform_, fit.controlAnchor_) = (windows.Rect, true);
        fit.safeAreaList_.Add(safeArea.Rect);
        var manager = windows.AddComponent<UIManager>();
        manager.safeArea_ = safeArea.Rect;
        var pool = new SceneObject("Pool", root);
        pool.SetActive(false);
        manager.poolParent_ = pool.Transform;
        windows.SetActive(true);
        return manager;
    }

    private static void TouchSurface(SceneObject root)
    {
        var sheet = Sheet(root, "Touches", UnderWindows);
        sheet.AddComponent<Image>().Color = Color.Clear;
        sheet.AddComponent<BattleTouchEvent>();
        var pad = Templates.Get<VirtualJoystick>().Copy(sheet);
        // The pad feels touches in the lower left of the screen.
        pad.Rect.AnchorMax = new(0.4f, 0.62f);
        sheet.AddComponent<QelTouchComponent>().dpad_ = pad.GetComponent<VirtualJoystick>();
    }

    private static void Blocker(SceneObject root)
    {
        var sheet = Sheet(root, nameof(UIBlocking));
        sheet.SetActive(false);
        var catcher = sheet.AddComponent<Image>();
        catcher.Color = Color.Clear;
        var spinner = new SceneObject("spinner", sheet, ui: true);
        spinner.Rect.SizeDelta = new(96);
        var blocking = sheet.AddComponent<UIBlocking>();
        blocking.raycaster_ = sheet.GetComponent<Raycaster>();
        blocking.image_ = spinner.AddComponent<Image>();
        blocking.image_.Sprite = Theme.Icon("compass");
        blocking.image_.RaycastTarget = false;
        sheet.SetActive(true);
    }

    private static void Fader(SceneObject root)
    {
        var sheet = Sheet(root, "Fade", OverWindows);
        sheet.SetActive(false);
        var cover = new SceneObject("cover", sheet, ui: true);
        cover.Rect.Fill();
        sheet.AddComponent<uFadeInOut>().black = cover.AddComponent<Image>();
        cover.SetActive(false);
        sheet.SetActive(true);
    }

    private static Camera Eye(SceneObject root, string name, float depth)
    {
        var eye = new SceneObject(name, root).AddComponent<Camera>();
        eye.Orthographic = true;
        eye.Depth = depth;
        eye.Mask = 1 << (int)eLayer.UI | 1 << (int)eLayer.UIEffect;
        return eye;
    }

    private static SceneObject Sheet(SceneObject root, string name, int order = 0)
    {
        var sheet = new SceneObject(name, root, ui: true) { Layer = (int)eLayer.UI };
        var canvas = sheet.AddComponent<Canvas>();
        (canvas.SortingLayer, canvas.SortingOrder) = ("UI", order);
        sheet.AddComponent<Raycaster>();
        return sheet;
    }
}
