/// <summary>Asks the player something, or tells him something that he closes himself. A note that fades is <see
/// cref="uPopupSimple"/>.</summary>
public static class Dialog
{
    private const int Notice = 1132, OK = 1040, Cancel = 1041;

    public static void Ask(int question, Action yes, Action? no = null, int title = Notice, int confirm = OK) =>
        Ask(question.zorSystemString(), yes, no, title, confirm);

    /// <param name="yes">What the player agrees to.</param>
    /// <param name="no">Also follows Esc.</param>
    public static void Ask(string question, Action yes, Action? no = null, int title = Notice, int confirm = OK) =>
        uPopupCommon.OpenUI(PopupType.TitleConfirmMulti, question, title, confirm, Cancel, agreed => (agreed ? yes : no)?.Invoke());

    public static void Tell(int notice, Action? closed = null, int title = Notice) => Tell(notice.zorSystemString(), closed, title);

    public static void Tell(string notice, Action? closed = null, int title = Notice) =>
        uPopupCommon.OpenUI(PopupType.Title, notice, title.zorSystemString(), _ => closed?.Invoke());
}
