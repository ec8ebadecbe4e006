/*
 * Lets the player choose one entry of a selection ticket and cash the ticket for it. Init stores
 * the ticket and fills the list; a tap there arrives as a message in OnNotify_SlotSelect, which
 * keeps the choice and shows it in TicketChoice. OnSelectSummon checks the choice, asks for
 * consent and uses the ticket, after which ShowReceived presents the gain.
 */
using Host;
using Qel.Helpers;
using Qel.Scene;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Item = Qel.Logics.Item;

/// <summary>Cashes tickets from the bag for a hero, a thing or a costume of the player's choice.</summary>
[Template("uis/kor/lobby/select_ticket"), Window(eUIType.lobby_SelectTicket, UILoadInfo.ParamFlag.main)]
public partial class uSelectTicket : UIBase, ILook
{
    public enum eSelectType { None, Hero, Equip, Item, Skin }

    internal const int CostumeHeldText = 11000599;
    private const int HeroQuestion = 1050010, ItemQuestion = 1050011, CostumeQuestion = 11000600;

    [Ui] private TicketChoice choice_;
    [Ui] private uSelectTicket_List rightTicketList_;

    /// <summary>
    /// Below 1 means nothing is chosen yet. Init puts the group and the target back to -1, so a
    /// choice from an earlier ticket is not carried over.
    /// </summary>
    public int selectTicket_ = -1, selectGroupIndex_ = -1, selectTargetIndex_ = -1;
    private int useTicketCount_ = 1;
    private eSelectType selectType_;

    Box ILook.Look() =>
        PageIn(
            "packcounter",
            Row(
                    Widget(out choice_).Width(450),
                    Column(Widget(out rightTicketList_).Grow(), Button(OnSelectSummon).WithIcon("gift").Main().Height(72))
                )
                .Loose()
                .WithFigureBeside("meadow_scales", "m_mage_fire_305")
        );

    /// <summary>
    /// Leaves everything untouched for an item that is not a selection ticket. The ticket is stored
    /// before SetBaseUI, which takes the title from it.
    /// </summary>
    public void Init(ItemTable ticket, int count)
    {
        if (ticket.eSubType is not (ItemSubType.SelectTicket_Hero or ItemSubType.SelectTicket_Item or ItemSubType.SelectTicket_Costume))
            return;
        selectTicket_ = ticket.Index;
        useTicketCount_ = count;
        selectGroupIndex_ = -1;
        selectTargetIndex_ = -1;
        // Nobody needs the same costume twice.
        if (ticket.eSubType == ItemSubType.SelectTicket_Costume) useTicketCount_ = 1;
        SetBaseUI();
        choice_.Hide();
        // Passes the field and not the parameter: three costume tickets are offered as one.
        rightTicketList_.Init(ticket.Index, useTicketCount_);
    }

    public override void OnShowUI()
    {
        Listen<SelectTicket_List_Slot_Select>(OnNotify_SlotSelect);
        base.OnShowUI();
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    public override void SetBaseUI()
    {
        uUserBaseInfo.Change(uUserBaseInfo.Usual);
        // Before Init the ticket is -1 and has no name to look up, so the title is left alone.
        if (selectTicket_ > 0) uContentTopFrame.SetContent(ItemTable.GetData(selectTicket_).ItemName, SortingOrder, true, OnClose, 0);
    }

    public void OnClose() => SceneManager.instance!.ChangeView(eMainViewType.InventoryView);

    public void OnSelectSummon()
    {
        // Until a slot is tapped the group is -1 and the button does nothing.
        if (selectGroupIndex_ < 1) return;
        // A costume already in the bag is refused before the question, so no ticket is spent on
        // it. An item that is not held gives null, which is not greater than 0.
        if (selectType_ == eSelectType.Skin && Item.instance.GetItem(selectTargetIndex_)?.Count > 0)
        {
            Dialog.Note(CostumeHeldText);
            return;
        }
        // Equipment and other items share a question.
        int question = selectType_ switch { eSelectType.Hero => HeroQuestion, eSelectType.Skin => CostumeQuestion, _ => ItemQuestion };
        string name = uSelectTicket_List_Slot.NameOf(selectType_, selectTargetIndex_);
        Dialog.Ask(string.Format(question.zorSystemString(), name), () => ItemHelper.UseSelectTicket(useTicketCount_, ShowReceived));
    }

    /// <summary>
    /// Heroes get a view of their own; the rest are shown in a popup that gets OnClose, the way
    /// back to the inventory.
    /// </summary>
    private void ShowReceived()
    {
        if (selectType_ == eSelectType.Hero)
            SceneManager.instance!.ChangeView(eMainViewType.HeroRewardView, selectTargetIndex_);
        else uRewardPopup.Open(selectType_ == eSelectType.Skin ? Texts.NewCostume : Texts.YouReceived, Item.instance.GetRewards(), OnClose);
    }

    private void OnNotify_SlotSelect(SelectTicket_List_Slot_Select message)
    {
        (selectType_, selectGroupIndex_, selectTargetIndex_) = (message.selectType, message.groupIndex, message.targetIndex);
        // The panel takes message.index, while targetIndex is kept for the question, the check for
        // a held costume and the hero's reward view.
        choice_.Show(message.selectType, message.index, message.seal);
    }
}
