public partial class uPopupCommon
{
    /// <summary>
    /// Short names, so that LayoutOf can join rows with | in little room.
    /// </summary>
    private const PopupLayoutType Title = PopupLayoutType.Title, Desc = PopupLayoutType.Desc, Contents = PopupLayoutType.Contents;
    private const PopupLayoutType Coin = PopupLayoutType.Coin;

    /// <summary>The rows, buttons and ways of each kind; nothing for the one that has no dialog.</summary>
    public static PopupData<T>? MakeDefaultPopupdata<T>(PopupType type, string confirm, string cancle)
    {
        // Simple is the only kind that gives null, and the private Open then returns without
        // showing anything.
        if (type == PopupType.Simple) return null;
        var data = new PopupData<T>
        {
            layoutType_ = LayoutOf(type), btnType_ = ButtonsOf(type),
            cancle_ = cancle.Length > 0 ? cancle : CancleStringIndex.zorLoginString(),
            confirm_ = confirm.Length > 0 ? confirm : ConfirmStringIndex.zorLoginString(),
        };
        // These kinds open as common_CommonPopup_Multi, as OpenUI picks the window by isMulti_. A
        // new kind that is not named here opens as common_CommonPopup.
        data.isMulti_ = type is PopupType.DefaultMulti or PopupType.TitleMulti or PopupType.ConfirmMulti or PopupType.TitleConfirmMulti
            or PopupType.ContentsMulti or PopupType.ContentsTitleMulti or PopupType.CostContentsTitleConfirmNotCloseMulti;
        // With false, OnConfirm runs the callback and leaves the dialog open, and ShowPrice leaves
        // the confirm button as it is.
        data.endClose_ =
            type
                is not (
                    PopupType.ContentsTitleConfirmNotClose
                    or PopupType.CostContentsConfirmNotClose
                    or PopupType.CostContentsTitleConfirmNotCloseMulti
                );
        return data;
    }

    /// <summary>
    /// The result is a set of bits that ShowRow tests one at a time: CostTitle gives 1 + 2 + 8 =
    /// 11, so the panel's bit, 4, is missing and that row is hidden. A kind without an arm here
    /// gets None, which hides all four rows.
    /// </summary>
    private static PopupLayoutType LayoutOf(PopupType type) => type switch
    {
        PopupType.Default or PopupType.DefaultMulti or PopupType.Confirm or PopupType.ConfirmMulti => Desc,
        PopupType.Title or PopupType.TitleMulti or PopupType.TitleConfirm or PopupType.TitleConfirmMulti => Title | Desc,
        PopupType.Cost or PopupType.CostConfirm => Desc | Coin,
        PopupType.CostTitle or PopupType.CostTitleConfirm => Title | Desc | Coin,
        PopupType.Contents or PopupType.ContentsMulti or PopupType.ContentsConfirm => Contents,
        PopupType.ContentsTitleVerify
        or PopupType.ContentsTitleConfirm
        or PopupType.ContentsTitleConfirmNotClose
        or PopupType.ContentsTitle
        or PopupType.ContentsTitleMulti => Title | Contents,
        PopupType.CostContents or PopupType.CostContentsConfirm or PopupType.CostContentsConfirmNotClose => Contents | Coin,
        PopupType.CostContentsTitle or PopupType.CostContentsTitleConfirm or PopupType.CostContentsTitleConfirmNotCloseMulti => Title
            | Contents
            | Coin,
        _ => PopupLayoutType.None,
    };

    /// <summary>
    /// The order of the arms matters. Kinds that also offer cancel are named first, then values
    /// outside the enum's range get no button, and what is left gets confirm alone, as Cost does.
    /// The range test relies on Default being the lowest kind and
    /// CostContentsTitleConfirmNotCloseMulti the highest: a kind added after that one has no button
    /// unless it is named in the first arm.
    /// </summary>
    private static PopupButtonType ButtonsOf(PopupType type) => type switch
    {
        PopupType.Confirm
        or PopupType.ConfirmMulti
        or PopupType.TitleConfirm
        or PopupType.TitleConfirmMulti
        or PopupType.CostConfirm
        or PopupType.CostTitleConfirm
        or PopupType.ContentsTitleConfirm
        or PopupType.ContentsTitleConfirmNotClose
        or PopupType.ContentsConfirm
        or PopupType.CostContentsConfirm
        or PopupType.CostContentsConfirmNotClose
        or PopupType.CostContentsTitleConfirm
        or PopupType.CostContentsTitleConfirmNotCloseMulti => PopupButtonType.All,
        < PopupType.Default or > PopupType.CostContentsTitleConfirmNotCloseMulti => 0,
        _ => PopupButtonType.Confirm,
    };
}
