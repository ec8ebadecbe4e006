using Host;

[Pending("the common popup")]
public class uPopupCommon : UIBase
{
    [Pending("the common popup")]
    public static void OpenUI(PopupType type, string desc, Action<bool>? callback) => Pending.Note();

    [Pending("the common popup")]
    public static void OpenUI(PopupType type, string desc, string title, Action<bool>? callback) => Pending.Note();

    [Pending("the common popup")]
    public static void OpenUI(PopupType type, string desc, string confirm, string cancle, Action<bool>? callback) => Pending.Note();

    [Pending("the common popup")]
    public static void OpenUI(PopupType type, System.Numerics.Vector2 contentsSizeDelta, string title, string desc, int confirmStringIndex, Action<bool>? callback) =>
        Pending.Note();
}
