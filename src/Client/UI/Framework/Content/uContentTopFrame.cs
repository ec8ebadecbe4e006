using Host;
using Qel.Helpers;
using QelMessenger;
using QelNotify.Lobby;

/// <summary>The title bar that every screen of a content puts above itself, with the way back and help.</summary>
[Template("uis/kor/lobby/lobby_contenttopframe"), Window(eUIType.lobby_ContentTopFrame)]
public partial class uContentTopFrame : UIBase
{
    private static Action? colorChangeAction_;

    [Ui] public QelText contentName_;
    [Ui] public Image contentImage_;
    [Ui] public SceneObject topFrame_;
    [Ui] public SceneObject? topFrameGradient_;
    [Ui] public SceneObject helpButton_;
    [Set] public Color objectsDefaultColor_ = Theme.Gold;

    private Action? backButtonAction_;
    private string helpUrl_ = "";
    private int helpIndex_;

    static uContentTopFrame() => World.OnReset(static () => colorChangeAction_ = null);

    /// <param name="sortingOrder">Of the screen that the bar belongs to.</param>
    /// <param name="helpIndex">The row of the help page; 0 for none.</param>
    /// <param name="isDark">A dark gradient lies below the bar, for screens that show a field.</param>
    /// <param name="icon">Stands before the title.</param>
    public static void SetContent(
        string contentName,
        int sortingOrder,
        bool isShowFrame,
        Action? backButtonAction,
        int helpIndex,
        bool isDark = false,
        Sprite? icon = null
    )
    {
        void Fill(uContentTopFrame? bar)
        {
            if (bar == null) return;
            bar.Place(contentName, sortingOrder, isShowFrame, backButtonAction, helpIndex);
            bar.contentImage_.Sprite = icon ?? TitleIcons.Usual;
            if (bar.topFrameGradient_ != null) bar.topFrameGradient_.SetActive(isDark);
        }

        var open = UIManager.GetUI<uContentTopFrame>(eUIType.lobby_ContentTopFrame);
        if (open != null && open.IsOpen) Fill(open);
        else UIManager.OpenUI<uContentTopFrame>(eUIType.lobby_ContentTopFrame, Fill);
    }

    public static void SetContent(int levelString, int sortingOrder, bool isShowFrame, Action? backButtonAction, int helpIndex) =>
        SetContent(levelString.zorLevelString(), sortingOrder, isShowFrame, backButtonAction, helpIndex, icon: TitleIcons.Of(levelString));

    public static void SetContent(int levelString, int sortingOrder, Action? backButtonAction, int helpIndex) =>
        SetContent(levelString, sortingOrder, true, backButtonAction, helpIndex);

    public static void SetContent(string contentName, int sortingOrder, Action? backButtonAction, int helpIndex) =>
        SetContent(contentName, sortingOrder, true, backButtonAction, helpIndex);

    /// <param name="objectsColor">For title and player's values, where the usual colour isn't seen well.</param>
    public static void SetContent(
        string contentName,
        int sortingOrder,
        bool isShowFrame,
        Color objectsColor,
        Action? backButtonAction,
        int helpIndex
    )
    {
        colorChangeAction_ = () =>
        {
            ContentsObjectsColor.SetColor(objectsColor);
            colorChangeAction_ = null;
        };
        SetContent(contentName, sortingOrder, isShowFrame, backButtonAction, helpIndex);
    }

    public static void SetContent(
        int levelString,
        int sortingOrder,
        bool isShowFrame,
        Color objectsColor,
        Action? backButtonAction,
        int helpIndex
    ) => SetContent(levelString.zorLevelString(), sortingOrder, isShowFrame, objectsColor, backButtonAction, helpIndex);

    /// <summary>Does nothing while the bar isn't open.</summary>
    public static void SetBackButtonAction(Action? backButtonAction)
    {
        var bar = UIManager.GetUI<uContentTopFrame>(eUIType.lobby_ContentTopFrame);
        if (bar != null && bar.IsOpen) bar.backButtonAction_ = backButtonAction;
    }

    public void SetHelpURL(int helpIndex)
    {
        helpButton_.SetActive(false);
        if (helpIndex < 1) return;
        (helpUrl_, helpIndex_) = (ContentHelper.GetHelpURL(helpIndex), helpIndex);
        helpButton_.SetActive(helpUrl_.Length > 0);
    }

    public void SetObjectsColor(Color color)
    {
        contentName_.Color = color;
        contentImage_.Color = color == objectsDefaultColor_ ? Color.White : color;
    }

    public void SetDefaultColor() => SetObjectsColor(objectsDefaultColor_);

    /// <summary>Goes back once, however often it is pressed.</summary>
    public void OnBack()
    {
        var back = backButtonAction_;
        backButtonAction_ = null;
        back?.Invoke();
    }

    public void OnGuideWeb() => UIManager.OpenUI(eUIType.lobby_Guide_Popup, helpIndex_);

    public override eUIBackProcess OnProcessBackButton()
    {
        if (backButtonAction_ is null) return eUIBackProcess.pass;
        OnBack();
        return eUIBackProcess.done;
    }

    protected override void OnEnabled() => ContentsObjectsColor.Regist(OnColor);
    protected override void OnDisabled() => ContentsObjectsColor.UnRegist(OnColor);

    private void OnColor(IMessenger message)
    {
        if (message is not ContentsObjectsColor color) return;
        if (color.isDefaultColor_) SetDefaultColor(); else SetObjectsColor(color.color);
    }

    private void Place(string contentName, int sortingOrder, bool isShowFrame, Action? backButtonAction, int helpIndex)
    {
        contentName_.text = contentName;
        backButtonAction_ = backButtonAction;
        SortingOrder = sortingOrder + 1;
        topFrame_.SetActive(isShowFrame);
        // In the colour of the screen that it belongs to.
        var screen = UILayerSystem
            .GetLayerItems()
            .Where(window => window != null && window != this && window.SortingOrder <= sortingOrder)
            .MaxBy(static window => window.SortingOrder);
        var worn = screen == null ? null : screen.GetComponent<ThemeColour>();
        SceneObject.GetOrAddComponent<ThemeColour>().Colour = worn == null ? "" : worn.Colour;
        if (colorChangeAction_ is { } change) change(); else ContentsObjectsColor.SetDefaultColor();
        SetHelpURL(helpIndex);
        UILayerSystem.MakeTop_InLayer(this);
    }
}
