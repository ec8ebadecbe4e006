/// <summary>All that the game says to the player in words of its own. Logics say it here, too, and know no window.</summary>
public static class Dialog
{
    /// <param name="yes">What the player agrees to.</param>
    /// <param name="no">What follows a refusal or Esc.</param>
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

    /// <summary>Asks whether the player pays a price, without a title unless there is one. Who can't pay it can't agree.</summary>
    public static void AskPrice(
        DialogText question,
        eResrouceType resource,
        int cost,
        Action yes,
        DialogText? title = null,
        Action? no = null
    ) =>
        uPopupCommon.OpenUI(
            title is null ? PopupType.CostConfirm : PopupType.CostTitleConfirm,
            question,
            agreed => (agreed ? yes : no)?.Invoke(),
            title: title ?? default,
            resource: resource,
            cost: cost
        );

    /// <summary>Something that the player closes himself.</summary>
    /// <param name="title">An empty text for none.</param>
    public static void Tell(DialogText notice, Action? closed = null, DialogText? title = null) =>
        uPopupCommon.OpenUI(
            title is { Text: "" } ? PopupType.Default : PopupType.Title,
            notice,
            _ => closed?.Invoke(),
            title: title ?? Texts.Notice
        );

    /// <summary>A note that fades.</summary>
    public static void Note(DialogText note) => uPopupSimple.ShowSimplePopup(note.ToString(), note.Number);
}
