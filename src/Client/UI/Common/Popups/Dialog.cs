/// <summary>Asks the player something, or tells him something that he closes himself. A note that fades is <see
/// cref="uPopupSimple"/>.</summary>
public static class Dialog
{
    /// <param name="yes">What the player agrees to.</param>
    /// <param name="no">Also follows Esc.</param>
    /// <param name="title">"Notice" without one; the buttons read "OK" and "Cancel".</param>
    public static void Ask(
        DialogText question,
        Action yes,
        Action? no = null,
        DialogText? title = null,
        DialogText? confirm = null,
        DialogText? cancel = null
    ) =>
        uPopupCommon.OpenUI(
            PopupType.TitleConfirmMulti,
            question,
            agreed => (agreed ? yes : no)?.Invoke(),
            title: title ?? Texts.Notice,
            confirm: confirm ?? Texts.Ok,
            cancle: cancel ?? Texts.Cancel
        );

    public static void Tell(DialogText notice, Action? closed = null, DialogText? title = null) =>
        uPopupCommon.OpenUI(PopupType.Title, notice, _ => closed?.Invoke(), title: title ?? Texts.Notice);
}
