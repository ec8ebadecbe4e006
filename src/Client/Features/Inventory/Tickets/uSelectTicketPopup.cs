/*
 * Lets the player pick one reward of the ticket attached to a mail, then claims the mail with that
 * pick. OnOpenUI keeps the mail and OnShowUI fills the list, which broadcasts the entry it
 * selects. OnNotify_SlotSelect stores the entry's index and group and shows it in the preview.
 * OnReceive asks for consent, and ProcessReward then sends both numbers with the mail's id.
 */
using System.Collections;
using Host;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using User = Qel.Logics.User;

/// <summary>The choice of a ticket that lies in a mail. It is opened with the mail.</summary>
[Template("uis/kor/lobby/select_mail_box"), Window(eUIType.lobby_SelectTicketPopup, UILoadInfo.ParamFlag.main)]
public partial class uSelectTicketPopup : UIBase, ILook
{
    private const int ReceiveQuestion = 11000199;

    [Ui] private QelText title_;
    [Ui] private TicketChoice choice_;
    [Ui] private PackageLine contentsPackage_Advetising_;
    [Ui] private uSelectTicket_List rightTicketList_;

    private Mail? mail_;
    private int selectRewardId_ = -1, selectGroupIndex_;

    public uSelectTicketPopup() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() => Popup(PopupSize.Full, Title(out title_), OnClose,
        Row(
                Column(Widget(out choice_).Grow(), Widget(out contentsPackage_Advetising_)).Width(420),
                Column(Widget(out rightTicketList_).Grow(), Button(OnReceive).WithIcon("gift").Main().Height(72))
            )
            .Loose());

    public override IEnumerator OnOpenUI(object? param)
    {
        mail_ = param as Mail;
        yield break;
    }

    public override void OnShowUI()
    {
        // Has to come before rightTicketList_.Init, which selects an entry and broadcasts it while
        // this method still runs; a later listener would miss that first choice and the id would
        // stay -1.
        Listen<SelectTicket_List_Slot_Select>(OnNotify_SlotSelect);
        base.OnShowUI();
        selectRewardId_ = -1;
        choice_.Hide();
        if (mail_?.Attachment is not { } ticket) return;
        title_.SetLevelString(ItemTable.GetData(ticket.Id).ItemName);
        rightTicketList_.Init(ticket.Id, 1);
        contentsPackage_Advetising_.Init();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);

    public void OnReceive()
    {
        // An id without a row in ItemTable ends the method before any question is asked.
        if (ItemTable.table_.FindData(selectRewardId_) is not { } item) return;
        string question = string.Format(ReceiveQuestion.zorSystemString(), item.ItemName.zorLevelString());
        Dialog.Ask(question, ProcessReward);
    }

    /// <summary>
    /// Reads the selection when the request is built, not when the question was put. The list is
    /// filled only for a mail with an attachment, so a choice from it implies that mail_ is set.
    /// </summary>
    private void ProcessReward() => User.RequestMailReceive(new()
    {
        mailId = mail_!.Id, selectRewardId = selectRewardId_, randomBoxGroupTableIndex = selectGroupIndex_,
        callBack = () =>
        {
            RefreshMailInfo.TempInstance.BroadCast();
            User.instance.ClearTemporaryItemList();
            OnClose();
        },
    });

    private void OnNotify_SlotSelect(SelectTicket_List_Slot_Select message)
    {
        (selectRewardId_, selectGroupIndex_) = (message.index, message.groupIndex);
        choice_.Show(message.selectType, message.index, message.seal);
    }
}
