using Qel.Shared;
using Item = Qel.Logics.Item;

/// <summary>A new name uses up a quill.</summary>
public static class NameQuill
{
    private const int Question = 909, Changed = 910;

    public static ItemTable Row => ItemTable.table_.Values.First(static row => row.eSubType == ItemSubType.Nickname_Change);

    public static bool IsOwned => Item.instance.GetItem(Row.Index) is { Count: > 0 };

    public static void AskForName()
    {
        const uNameChangeContents.ChangeType Own = uNameChangeContents.ChangeType.UserNick;
        uNameChangeContents? form = null;
        uPopupCommon.OpenUI<uNameChangeContents>(
            PopupType.ContentsTitleConfirmNotClose,
            Texts.Notice,
            confirm: Texts.Change,
            contents: made => (form = made).Init(Own),
            callback: yes =>
            {
                if (yes && form != null && form.IsUsableNickname(Own)) Dialog.Ask(Question, () => form.OnChangeNickname(Renamed));
            }
        );
    }

    private static void Renamed()
    {
        Item.instance.RemoveItem(Row.Index, 1);
        uPopupCommon.ClosePopupUI();
        Dialog.Tell(Changed);
    }
}
