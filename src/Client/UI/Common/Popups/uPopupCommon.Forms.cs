using System.Numerics;
using Host;

// All the ways to ask for a dialog. Numbers are texts of the System set.
public partial class uPopupCommon
{
    private const string None = "";

    public static void OpenUI(PopupType type, string desc, Action<bool>? callback) =>
        Open(type, desc, None, None, None, callback);

    public static void OpenUI(PopupType type, string desc, string title, Action<bool>? callback) =>
        Open(type, desc, title, None, None, callback);

    public static void OpenUI(PopupType type, string desc, int confirm, int cancle, Action<bool>? callback) =>
        Open(type, desc, None, Text(confirm), Text(cancle), callback);

    public static void OpenUI(PopupType type, string desc, int title, int confirm, int cancle, Action<bool>? callback) =>
        Open(type, desc, Text(title), Text(confirm), Text(cancle), callback);

    public static void OpenUI(PopupType type, string desc, string confirm, string cancle, Action<bool>? callback) =>
        Open(type, desc, None, confirm, cancle, callback);

    public static void OpenUI(PopupType type, string desc, int confirm, Action<bool>? callback) =>
        Open(type, desc, None, Text(confirm), None, callback);

    public static void OpenUI(PopupType type, string desc, string title, string confirm, string cancle, Action<bool>? callback) =>
        Open(type, desc, title, confirm, cancle, callback);

    public static void OpenUI(PopupType type, eResrouceType resource, int cost, string desc, Action<bool>? callback) =>
        OpenUI(type, resource, cost, desc, None, callback);

    public static void OpenUI(PopupType type, eResrouceType resource, int cost, string desc, string title, Action<bool>? callback) =>
        OpenUI<Component>(type, resource, default, desc, None, None, title, cost, null, callback);

    public static void OpenUI<T>(PopupType type, Action<T>? contents, Action<bool>? callback) where T : Component =>
        OpenUI(type, None, contents, callback);

    public static void OpenUI<T>(PopupType type, string title, Action<T>? contents, Action<bool>? callback) where T : Component =>
        OpenUI(type, title, None, None, contents, callback);

    public static void OpenUI<T>(PopupType type, int title, Action<T>? contents, Action<bool>? callback) where T : Component =>
        OpenUI(type, Text(title), contents, callback);

    public static void OpenUI<T>(PopupType type, int title, int confirm, Action<T>? contents, Action<bool>? callback) where T : Component =>
        OpenUI(type, Text(title), Text(confirm), None, contents, callback);

    public static void OpenUI<T>(PopupType type, int title, int confirm, int cancle, Action<T>? contents, Action<bool>? callback)
        where T : Component => OpenUI(type, Text(title), Text(confirm), Text(cancle), contents, callback);

    public static void OpenUI<T>(PopupType type, string title, string confirm, string cancle, Action<T>? contents, Action<bool>? callback)
        where T : Component => OpenUI(type, eResrouceType.None, default, None, confirm, cancle, title, 0, contents, callback);

    public static void OpenUI<T>(PopupType type, Vector2 contentsSize, Action<T>? contents, Action<bool>? callback) where T : Component =>
        OpenUI(type, eResrouceType.None, contentsSize, None, None, None, None, 0, contents, callback);

    public static void OpenUI<T>(PopupType type, eResrouceType resource, int cost, int confirm, Action<T>? contents, Action<bool>? callback)
        where T : Component => OpenUI(type, resource, default, None, Text(confirm), None, None, cost, contents, callback);

    public static void OpenUI<T>(
        PopupType type,
        eResrouceType resource,
        int cost,
        int title,
        int confirm,
        Action<T>? contents,
        Action<bool>? callback
    )
        where T : Component => OpenUI(type, resource, default, None, Text(confirm), None, Text(title), cost, contents, callback);

    public static void OpenUI<T>(
        PopupType type,
        eResrouceType resource,
        int cost,
        string title,
        Action<T>? contents,
        Action<bool>? callback
    )
        where T : Component => OpenUI(type, resource, default, None, None, None, title, cost, contents, callback);

    public static void OpenUI<T>(
        PopupType type,
        eResrouceType resource,
        Vector2 contentsSize,
        string desc,
        string confirm,
        string cancle,
        string title,
        int cost,
        Action<T>? contents,
        Action<bool>? callback
    )
        where T : Component
    {
        if (MakeDefaultPopupdata<T>(type, confirm, cancle) is not { } data) return;
        data.desc_ = desc;
        data.title_ = title;
        data.confirmCallback_ = callback;
        data.contentsCallback_ = contents;
        (data.contentsSizeDelta_, data.resourceType_, data.cost_) = (contentsSize, resource, cost);
        OpenUI(data);
    }

    public static void OpenUI<T>(PopupData<T> data) where T : Component
    {
        Told.Add(data.desc_ ?? "");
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
        const int BackTomorrow = 3202, More = 4042, Cancel = 1008;
        string desc =
            string.Format(Utill.ToHtmlStringFormat(Utill.MakeColor(239, 189, 88, 255)), Text(Texts.NoEntriesToday))
            + "\n"
            + Text(BackTomorrow);
        OpenUI(PopupType.Confirm, desc, More, Cancel, static _ => uPopupSimple.ShowSimplePopup(Texts.NotWrittenYet));
    }

    /// <summary>Closes the dialog without an answer.</summary>
    public static void ClosePopupUI()
    {
        var window = UIManager.GetUI<uPopupCommon>(eUIType.common_CommonPopup);
        if (window != null) window.Close();
    }

    public static Button? GetConfirmButton()
    {
        var window = UIManager.GetUI<uPopupCommon>(eUIType.common_CommonPopup);
        return window == null ? null : window.ConfirmButton;
    }

    private static void Open(PopupType type, string desc, string title, string confirm, string cancle, Action<bool>? callback) =>
        OpenUI<Component>(type, eResrouceType.None, default, desc, confirm, cancle, title, 0, null, callback);

    private static string Text(int index) => index.zorSystemString();
}
