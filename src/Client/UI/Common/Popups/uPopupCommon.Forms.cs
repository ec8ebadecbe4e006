using Host;

// The ways to ask for a dialog. Its kind says which of the words are shown; buttons without words of their own read OK and Cancel.
public partial class uPopupCommon
{
    /// <summary>Tells or asks something. Most callers want <see cref="Dialog"/>.</summary>
    /// <param name="callback">Hears true for confirm and false for cancel.</param>
    public static void OpenUI(
        PopupType type,
        DialogText desc,
        Action<bool>? callback = null,
        DialogText title = default,
        DialogText confirm = default,
        DialogText cancle = default,
        eResrouceType resource = eResrouceType.None,
        int cost = 0
    ) => Open<Component>(type, desc, title, null, callback, confirm, cancle, resource, cost);

    /// <summary>Opens a dialog with a panel in place of the text.</summary>
    /// <param name="contents">Gets the panel when it is there.</param>
    public static void OpenUI<T>(
        PopupType type,
        DialogText title,
        Action<T>? contents = null,
        Action<bool>? callback = null,
        DialogText confirm = default,
        DialogText cancle = default,
        eResrouceType resource = eResrouceType.None,
        int cost = 0
    )
        where T : Component => Open(type, default, title, contents, callback, confirm, cancle, resource, cost);

    public static void OpenUI<T>(PopupData<T> data) where T : Component
    {
        ShownMessages.Add(data.desc_ ?? "");
        UIManager.OpenUI<uPopupCommon>(data.isMulti_ ? eUIType.common_CommonPopup_Multi : eUIType.common_CommonPopup, window =>
        {
            if (window != null) window.ShowPopup(data);
        });
    }

    /// <summary>Tells of something after which the game can't go on, and ends it.</summary>
    public static void OpenErrorUI(string desc) => OpenUI(PopupType.Default, desc, OnCallBackErrorUI);

    public static void OnCallBackErrorUI(bool confirmed) => Utill.Exit();

    /// <summary>The day's entries are used up; more can't be bought yet.</summary>
    public static void OpenEntryRestriction()
    {
        const int BackTomorrow = 3202, More = 4042;
        string desc =
            string.Format(Utill.ToHtmlStringFormat(Utill.MakeColor(239, 189, 88, 255)), Texts.NoEntriesToday.zorSystemString())
            + "\n"
            + BackTomorrow.zorSystemString();
        OpenUI(PopupType.Confirm, desc, static _ => Dialog.Note(Texts.NotWrittenYet), confirm: More, cancle: Texts.Cancel);
    }

    /// <summary>Closes the dialog without an answer.</summary>
    public static void ClosePopupUI()
    {
        var window = UIManager.GetUI<uPopupCommon>(eUIType.common_CommonPopup);
        if (window != null) window.Close();
    }

    private static void Open<T>(
        PopupType type,
        DialogText desc,
        DialogText title,
        Action<T>? contents,
        Action<bool>? callback,
        DialogText confirm,
        DialogText cancle,
        eResrouceType resource,
        int cost
    )
        where T : Component
    {
        if (MakeDefaultPopupdata<T>(type, confirm.ToString(), cancle.ToString()) is not { } data) return;
        (data.desc_, data.title_) = (desc.ToString(), title.ToString());
        data.sign_ = DialogSigns.Of(desc.Number);
        (data.confirmCallback_, data.contentsCallback_) = (callback, contents);
        (data.resourceType_, data.cost_) = (resource, cost);
        OpenUI(data);
    }
}
