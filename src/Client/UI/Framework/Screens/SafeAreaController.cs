using System.Collections;
using System.Numerics;
using Device;
using Host;

/// <summary>Keeps the interface inside the part of the screen that is fully seen, and tells others how large that is.</summary>
public partial class SafeAreaController : QelScenelet, ISizeChanged
{
    /// <summary>Seconds between two looks at how the device is held.</summary>
    public const float CheckDelay = 0.5f;

    /// <summary>No phone loses more of its screen; a smaller share is a wrong report.</summary>
    private const float LeastScale = 0.8f;

    [Set] public List<UIRect> safeAreaList_ = [];

    /// <summary>Covers the screen until the area is known.</summary>
    [Set] public SceneObject? hideCanvas_;
    [Set] public UIRect? uiTransform_;

    /// <summary>The elements get the area as their anchors; otherwise they are scaled into it.</summary>
    [Set] public bool controlAnchor_;

    private int deviceGraphicLevel_ = -1;
    private int screenWidth_, screenHeight_;
    private Vector2 deviceResolution_;
    private Area deviceSafeArea_;
    private Vector3 scale = Vector3.One;

    static SafeAreaController() => World.OnReset(static () => OnOrientationChange = null);

    /// <summary>Corners of the safe area as shares of the screen.</summary>
    public Vector2 safeAreaAnchorMin_ { get; private set; }
    public Vector2 safeAreaAnchorMax_ { get; private set; } = Vector2.One;

    /// <summary>Scaled around this point, the interface stays within the area.</summary>
    public Vector2 safeAreaPivot_ { get; private set; } = new(0, 1);

    /// <summary>Size of the safe area as shares of the screen.</summary>
    public Vector3 safeAreaScale_
    {
        get => scale;
        private set => scale = new(Share(value.X), Share(value.Y), 1);
    }

    /// <summary>Told after each change of the area.</summary>
    public Action? callBack_;

    public static Orientation Orientation { get; private set; }
    public static bool IsAlive { get; private set; }
    public static event Action? OnOrientationChange;

    protected override void OnCreated() => IsAlive = true;

    protected override void OnStart()
    {
        StartTask(CheckForChange());
        OnOrientationChange += OnOrientationChangeFunc;
    }

    protected override void OnDestroyed()
    {
        OnOrientationChange -= OnOrientationChangeFunc;
        IsAlive = false;
    }

    private IEnumerator CheckForChange()
    {
        Orientation = Hardware.Orientation;
        var delay = new WaitSeconds(CheckDelay);
        while (IsAlive)
        {
            if (Hardware.Orientation != Orientation && (Hardware.Orientation & Orientation.Landscape) != 0)
            {
                Orientation = Hardware.Orientation;
                OnOrientationChange?.Invoke();
                QelDebug.Log("CheckForChange" + Orientation);
            }
            yield return delay;
        }
    }

    public void OnOrientationChangeFunc()
    {
        deviceSafeArea_ = Screen.SafeArea;
        UpdateSafeArea();
        QelDebug.Log($"area size : {deviceSafeArea_.Size}, position : {deviceSafeArea_.Position}");
    }

    void ISizeChanged.OnSizeChanged()
    {
        if (Screen.Size != deviceResolution_ || Screen.SafeArea != deviceSafeArea_)
        {
            (deviceResolution_, deviceSafeArea_) = (Screen.Size, Screen.SafeArea);
            (screenWidth_, screenHeight_) = (Screen.Width, Screen.Height);
            UpdateSafeArea();
        }
        int level = (int)DeviceManager.graphicLevel_;
        if (deviceGraphicLevel_ >= 0 && deviceGraphicLevel_ == level) return;
        deviceGraphicLevel_ = level;
        (screenWidth_, screenHeight_) = (Screen.Width, Screen.Height);
        UpdateSafeArea();
    }

    public void UpdateSafeArea()
    {
        if (DeviceManager.isHaveSafearea)
        {
            var (width, height) = DeviceManager.MaxOriginalResolution;
            UpdateSafeArea(DeviceManager.GetSafeArea, new(width, height));
            return;
        }
        var safe = Screen.SafeArea;
        UpdateSafeArea(
            safe with
            {
                Width = MathF.Min(safe.Width, screenWidth_),
                Height = MathF.Min(safe.Height, screenHeight_),
            },
            new(screenWidth_, screenHeight_)
        );
    }

    public void UpdateSafeArea(Area safeArea, Vector2 screen)
    {
        safeAreaAnchorMin_ = safeArea.Position / screen;
        safeAreaAnchorMax_ = new Vector2(safeArea.Right, safeArea.Top) / screen;
        // What is missing at the left is its share of all that is missing across.
        safeAreaPivot_ = new(safeArea.X > 0 && safeArea.Width < screen.X ? safeArea.X / (screen.X - safeArea.Width) : 0, 1);
        var (x, y) = DeviceManager.isHaveSafearea ? DeviceManager.GetSafeScale : (safeArea.Width / screen.X, safeArea.Height / screen.Y);
        safeAreaScale_ = new(x, y, 1);
        QelDebug.Log("safearea: " + safeAreaScale_);
        foreach (var rect in safeAreaList_) Fit(rect);
        if (hideCanvas_ != null) hideCanvas_.SetActive(false);
        callBack_?.Invoke();
    }

    private void Fit(UIRect rect)
    {
        (rect.AnchorMin, rect.AnchorMax) = controlAnchor_ ? (safeAreaAnchorMin_, safeAreaAnchorMax_) : (Vector2.Zero, Vector2.One);
        (rect.Pivot, rect.LocalScale) = controlAnchor_ ? (new(0.5f), Vector3.One) : (safeAreaPivot_, safeAreaScale_);
    }

    private static float Share(float scale) => scale < LeastScale ? 1 : scale;
}
