/*
 * Builds the lock notice with a heading for heroes and one for equipment, two card lists in the
 * same place, and the buttons. Init later shows one heading and fills one list.
 */
using Host;
using static Kit;

public partial class uPopupLockNotice : ILook
{
    public uPopupLockNotice() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var look = Popup((PopupSize)1106, Title("title"), OnClose,
            Label("heroTextObj_").Sized(Letters.Large).Center().As(out heroTextObj_),
            Label("equipItemTextObj_").Sized(Letters.Large).Center().As(out equipItemTextObj_),
            Layers(
                    Widget(out centerFrameList_)
                        .Height(uPopupLockNotice_ItemSlot.Height)
                        .As(out centerEffectClipping_, nameof(centerFrameList_)),
                    Widget(out leftFrameList_).As(out leftEffectClipping_, nameof(leftFrameList_))
                )
                .Height(uPopupLockNotice_ItemSlot.Height + 8),
            Buttons(Button(OnClose, Texts.Cancel).Neutral().Width(220), Button(OnConfrim, out confirm_).Danger().Width(280)));
        // Both lists must exist by now, as their scroll views are styled here.
        CardRow.Design(centerFrameList_.scrollRectEx_);
        leftFrameList_.scrollRectEx_.GetComponent<Image>()!.Color = Color.Clear;
        // Set for the middle list alone: its Refresh then fits the row to the number of cards.
        centerFrameList_.IsCentered = true;
        return look;
    }
}
