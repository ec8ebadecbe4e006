using Host;

/// <summary>Owns the windows of the game: opens them by their kind, keeps them, closes them and says which one is on top.</summary>
public partial class UIManager : QelSingleton<UIManager>
{
    private const string ResourcesName = "qelResources_UIManager";

    // A kind whose window is still loading has an entry without a window.
    private readonly Dictionary<eUIType, UIBase?> container_ = [];
    private Transform? uIPool_;

    [Set] public Transform? poolParent_;
    [Set] public UIRect? safeArea_;
    [Set] public UIRect? popupParent_;

    /// <summary>Size of the interface in canvas units.</summary>
    public static float ScreenWidth => instance == null ? 0 : ((UIRect)instance.Transform).Width;
    public static float ScreenHeight => instance == null ? 0 : ((UIRect)instance.Transform).Height;

    public UIRect? SafeArea => safeArea_;
    public SafeAreaController? SafeAreaController { get; private set; }
    public Canvas? UICanvas { get; private set; }

    /// <summary>Holds the templates of all windows, so that their bundles stay loaded.</summary>
    public QelResources QelResource { get; private set; } = null!;

    /// <summary>Where pooled elements wait.</summary>
    public Transform UIPoolParent
    {
        get
        {
            if (uIPool_ != null) return uIPool_;
            var node = new SceneObject("UI") { Layer = (int)eLayer.UI };
            node.Transform.SetParent(poolParent_, keepWorldPlace: false);
            return uIPool_ = node.Transform;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        UICanvas = GetComponent<Canvas>();
        SafeAreaController = GetComponent<SafeAreaController>();
        QelResource = QelResources.At(ResourcesName);
    }

    /// <summary>The kept window of a kind; nothing while it is loading, and never for kinds of which there may be several.</summary>
    public static UIBase? GetUI(eUIType uiType) => instance == null ? null : instance.container_.GetValueOrDefault(uiType);

    public static T? GetUI<T>(eUIType uiType) where T : UIBase => GetUI(uiType) as T;

    public static int GetTopSortOrder() => UILayerSystem.GetTopSortOrder();

    /// <summary>The main screen that was opened last.</summary>
    public static UIBase? GetTopUI_MainType() =>
        UILayerSystem.GetLayerItems().Find(static ui => ui.LoadParam is { IsMain: true, IsResources: false });

    protected override void OnFrame()
    {
        if (!Controls.Pressed(Key.Escape) || UIBlocking.IsBlock) return;
        var tutorial = GetUI<uTutorial>(eUIType.Tutorial);
        if (tutorial != null && tutorial.HoldsPlayer) return;
        if (UIBase.ProcessBackButton() == eUIBackProcess.exit)
            uPopupCommon.OpenUI(
                PopupType.Confirm,
                StringTable.GetData(eZorStringType.System, QuitText),
                static confirmed =>
                {
                    if (confirmed)
                        Utill.Exit();
                }
            );
    }

    private const int QuitText = 9404;

    public void LoadUISounds()
    {
        if (CantorHelper.instance == null) return;
        var sounds = DesignConfig.AudioConfig.Config;
        foreach (var sound in (ReadOnlySpan<SoundInfo>)[sounds.Button_Common_, sounds.TabButton_Common_, sounds.UIOpen_Common_])
            CantorHelper.LoadSound(sound.soundName_, SoundType.UI, playAfterLoaded: false, volume: 1, pitch: null);
    }
}
