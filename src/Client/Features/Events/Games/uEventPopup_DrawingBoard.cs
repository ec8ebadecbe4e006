/*
 * Runs a board of wrapped prizes that are opened one draw at a time, with its sheets and the list
 * of what is left. Init reads the record into cells_ and opened_, and prices, sheets and list all
 * follow from these two. OnReward sends a draw and OnDrawn finds the newly opened sheet by
 * comparing the cells before and after. A reset, or a purchase from the list, goes through
 * TellReset, whose broadcast makes the open window ask for its progress and draw itself again.
 * When the board is full, Init itself requests the last prize.
 */
using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;
using Event = Qel.Logics.Event;
using ContentsShop = Qel.Logics.ContentsShop;

/// <summary>A board of hidden prizes. Each draw opens one and costs more than the last; a full board brings a last prize.</summary>
[Template("event/kor/event_drawingboard_01/drawingboard_01_popup"), Window(eUIType.lobby_EventPopup_Drawing)]
public class uEventPopup_DrawingBoard : EventWindow, ILook
{
    private const EventData Kind = EventData.DrawingBoardEvent;
    private const int ShortText = 11000262, ResetTitle = 11000244, ResetQuestion = 11000245, ResetLoss = 11000246, ResetHint = 11000247;

    [Ui] private Transform completeObjTrans_;
    [Ui] private InfiniteScroll<uEventPopup_DrawingRewardSlot> rewardList_;
    [Ui] private uItemCard itemSlot_;
    [Ui] private QelText eventItemCount_;
    [Ui] private PriceTag resetCost_, receiveCost_;
    [Ui] private FestivalFigure host_;
    [Ui] private Image picture_;

    /// <summary>
    /// Counted on both sides in the column's width: 5 * 94 + 2 * 12 = 494, which leaves the sheets
    /// exactly five to a line.
    /// </summary>
    private const float BoardEdge = 12;

    /// <summary>
    /// In the order of positions, which start at 1, so the sheet of position p is at index p - 1.
    /// </summary>
    private readonly List<uEventPopup_DrawingBoardCompleteSlot> completeObjList_ = [];
    /// <summary>
    /// In a cell, Type is the position on the board, with 0 for one that has no sheet. Count is 0
    /// once it is opened and above 0 while it is hidden, and Id is the row in the shop table.
    /// </summary>
    private List<Reward> cells_ = [];
    /// <summary>
    /// opened_ is the number of draws so far on this board; both the price of the next draw and
    /// that of a reset depend on it.
    /// </summary>
    private int eventItemIndex_, opened_;
    /// <summary>
    /// Keeps Init from asking for the last prize again each time it runs on a full board. A
    /// broadcast refresh clears it.
    /// </summary>
    private bool askedForLastPrize_;

    protected override EventData Topic => Kind;
    protected override string Crest => "gift";

    /// <summary>What lies behind the paper: another one on each new board.</summary>
    private static readonly (string Place, int Who)[] pictures =
        [("meadow_tea", 305), ("meadow_kite", 502), ("meadow_lanterns", 401), ("meadow_honey", 103), ("meadow_harbour", 52)];

    Box ILook.Look() => EventPopup(PopupSize.Full, Title("title"), Row(
        ListOf(out rewardList_).Width(330),
        Column(Sheets())
            .Center()
            .On("inset")
            .Before(out picture_)
            .Pad(BoardEdge)
            .Width(5 * uEventPopup_DrawingBoardCompleteSlot.Size + 2 * BoardEdge),
        Column(
            Row(
                    Widget(out itemSlot_).Size(50),
                    Value(out eventItemCount_).Grow(),
                    Button(OnRewardInfo, "Events.prizes").WithIcon("search").Neutral()
                )
                .Gap(6)
                .On("inset")
                .Pad(8),
            Widget(out host_).Grow(),
            CostButton(out resetCost_, OnReset).Neutral(),
            CostButton(out receiveCost_, OnReward).Height(68)
        )));

    /// <summary>The sheets side by side, so that they cover the whole picture.</summary>
    private Box Sheets()
    {
        var sheets = Tiles(uEventPopup_DrawingBoardCompleteSlot.Size, uEventPopup_DrawingBoardCompleteSlot.Size)
            .As(out completeObjTrans_).As(out GridLayout grid);
        // With any gap, five sheets would need more than the 470 that the column leaves them, and
        // the picture would show between them.
        grid.Spacing = default;
        return sheets;
    }

    public void OnRewardInfo() => UIManager.OpenUI(eUIType.lobby_EventPopup_DrawingRewardInfo);

    public void OnReward()
    {
        // The positions already open, taken before the request because Init replaces cells_ when
        // the answer is drawn. The same list goes to the server call and to OnDrawn.
        List<int> known = [.. cells_.Where(static cell => cell.Count == 0).Select(static cell => (int)cell.Type)];
        if (receiveCost_.IsShort)
            Dialog.Note(ShortText);
        else
            Event.instance.RequestEventRewardDrawingBoard(new() { completeSlotList = known, callback = () => OnDrawn(known) });
    }

    public void OnReset()
    {
        // The price is fixed when the question is asked, so the text and the payment name the same
        // amount.
        int price = EventDrawingBoard.GetResetCost(opened_);
        string question =
            $"{EventLooks.Say(ResetQuestion, Utill.GetNumericString(price))}\n{ResetLoss.zorSystemString()}\n\n{ResetHint.zorSystemString()}";
        AskForGold(ResetTitle.zorSystemString(), question, price, static () => Event.instance.RequestEventReset((short)Kind, TellReset));
    }

    /// <summary>
    /// Static, as it needs nothing of a window: it marks the shared message as a reset and sends
    /// it. The list's purchase button passes it on as well.
    /// </summary>
    internal static void TellReset()
    {
        DrawingBoardEventRefresh.TempInstance.isReset = true;
        DrawingBoardEventRefresh.TempInstance.BroadCast();
    }

    protected override void RegistEvent()
    {
        askedForLastPrize_ = false;
        // The flag is cleared before the progress is requested, since the Redraw that follows may
        // find a full board and has to be free to ask for its prize.
        Listen<DrawingBoardEventRefresh>(change =>
        {
            if (change.isReset) completeObjTrans_.Glow(true, GlintManager.eEffectTag.DrawingBoardEventReset_Effect);
            askedForLastPrize_ = false;
            Event.instance.RequestEventProgress((short)Kind, Redraw);
        });
    }

    protected override void Init()
    {
        if (Event.instance.GetEventInfo(Kind, true) is not { } info || Event.instance.GetEventProgress(Kind) is not { } record) return;
        host_.Show(info);
        // The lap number picks the picture, so it stays the same for a whole board and comes round
        // after five: TurnCount 7 gives index 2.
        var (place, who) = pictures[record.TurnCount % pictures.Length];
        (picture_.Sprite, picture_.Color) = (PictureKinds.Poster.At(place, who), Color.White);
        int size = EventDrawingBoard.MAXBOARDCOUNT;
        (cells_, opened_) = (Event.instance.GetDrawingBoardList(record), Event.GetDrawingBoardEventAccumCount(record, size));
        itemSlot_.ShowReward(eventItemIndex_ = EventDrawingBoard.ItemOf(EventAdminTable.GetData(info.EventIndex)), 0);
        eventItemCount_.text = EventLooks.Owned(eventItemIndex_);
        resetCost_.Show(eResrouceType.Gold, EventDrawingBoard.GetResetCost(opened_));
        receiveCost_.Show(eventItemIndex_, EventDrawingBoard.GetReceiveCost(opened_));
        // A full board has no sheet left to draw, so the button goes dead whatever the player
        // owns.
        receiveCost_.GetComponent<Button>()!.Interactable = opened_ < size;
        // Each position from 1 to size looks up its cell by Type. One without a cell gets null and
        // is drawn as still wrapped.
        completeObjList_.Show(
            completeObjTrans_,
            [.. Enumerable.Range(1, size)],
            (sheet, position, _) => sheet.Init(position, cells_.Find(cell => cell.Type == position))
        );
        // Cells with the same ShopNum become one line of the list, in the order of that number.
        // Type 0 goes under key 0 and so comes before the numbers from 1 on. The line then counts
        // only the cells that are still hidden.
        var prizes = cells_
            .GroupBy(static cell => cell.Type == 0 ? 0 : ContentsShopTable.GetData(cell.Id).ShopNum)
            .OrderBy(static group => group.Key)
            .ToList();
        rewardList_.Show(
            prizes,
            static (line, group) => line.Init(ContentsShopTable.GetData(group.First().Id), group.Count(static cell => cell.Count > 0))
        );
        // Goes on only if the board is full, the prize has not been asked for yet, and some cell
        // still has a count, so something is left to take.
        if (opened_ < size || askedForLastPrize_ || !cells_.Exists(static cell => cell.Count > 0)) return;
        // Once only: a refusal must not bring the next request.
        askedForLastPrize_ = true;
        Event.instance.RequestEventRewardDrawingBoard(new() { callback = Redraw });
    }

    /// <summary>
    /// Init loads the new cells first; then the open one that is missing from known is the one just
    /// drawn. With 3 and 8 known and 11 now open as well, the sheet at index 10 glows. If none is
    /// found, nothing glows.
    /// </summary>
    private void OnDrawn(List<int> known)
    {
        if (this == null || !IsShow) return;
        Init();
        if (
            cells_.Find(cell => cell is { Count: 0, Type: > 0 } && !known.Contains(cell.Type)) is { } opened
            && opened.Type <= completeObjList_.Count
        )
            completeObjList_[opened.Type - 1].Glow(true, GlintManager.eEffectTag.DrawingBoardSlot_Effect);
    }
}

/// <summary>A sheet of wrapping paper, torn open where its prize was taken.</summary>
public class uEventPopup_DrawingBoardCompleteSlot : QelUIScenelet, ILook
{
    public const float Size = 94;

    /// <summary>
    /// InLine has to match the five sheets for which the window makes room, or the pattern of
    /// papers would no longer fit the lines.
    /// </summary>
    private const int InLine = 5, Papers = 3;
    private const float PrizeSize = 72;

    [Ui] private SceneObject cover_, doubleReward_;
    [Ui] private uItemCard complete_;

    Box ILook.Look() => Place(
        new Box("cover").As(out cover_).Inside(),
        Widget(out complete_).At(Alignment.MiddleCenter, 0, 0, PrizeSize, PrizeSize).Hidden(),
        Label("twice").Tint(Theme.Gold).Edged().Center().As(out doubleReward_).At(Alignment.UpperRight, -6, -4, 34, 22).Hidden());

    /// <summary>
    /// Expects a position from 1 on. A null cell counts as wrapped.
    /// </summary>
    public void Init(int position, Qel.Shared.Reward? cell)
    {
        bool isOpen = cell is { Count: 0 };
        // One step to the right adds 1 and one line down adds 2, modulo 3, so sheets that touch
        // along an edge differ. Positions 1, 2 and 3 get papers 0, 1 and 2; position 6, below 1,
        // gets 2, and 7 gets 0.
        int paper = ((position - 1) % InLine + 2 * ((position - 1) / InLine)) % Papers;
        Looks.Panel(cover_, $"{(isOpen ? "torn" : "wrap")}{paper}");
        doubleReward_.SetActive(cell is { Evolve: 1 });
        complete_.SceneObject.SetActive(isOpen);
        // Only an open sheet shows its prize. Past this point the cell can't be null, since isOpen
        // needs one.
        if (!isOpen) return;
        var prize = ContentsShopTable.GetData(cell!.Id);
        complete_.ShowReward(prize.ItemIndex, prize.ItemQuantity);
        complete_.LeaveOutFrame();
    }
}

[Template("uis/kor/lobby/eventpopup_drawingrewardslot")]
public class uEventPopup_DrawingRewardSlot : QelUIScenelet, ILook
{
    [Ui] private uItemCard itemSlot_;
    [Ui] private QelText number_, name_, itemCount_;
    [Ui] private SceneObject purchaseBtn_, rewardCompleteObj_, ground_;

    /// <summary>
    /// Set by Init, and needed by OnPurchase when the button is pressed.
    /// </summary>
    private ContentsShopTable contentsShopTable_ = null!;

    Box ILook.Look()
    {
        var tag = Row(
                Label(out number_).Tint(Parchment.Golden).Center().Width(18),
                Widget(out itemSlot_).Size(66),
                Label(out name_).Tint(Parchment.Ink).Grow(),
                Value(out itemCount_).Tint(Parchment.Ink),
                Picture("check", 26).As(out rewardCompleteObj_).Hidden(),
                IconButton("shop", OnPurchase).Main().As(out purchaseBtn_)
            )
            .Gap(8)
            .On("gifttag")
            .Height(72)
            .As(out ground_);
        // Beside the hole.
        tag.Element.GetComponent<LayoutGroup>()!.Padding = new(20, 12, 2, 2);
        return tag;
    }

    /// <param name="hidden">How many cells still hold this prize.</param>
    public void Init(ContentsShopTable prize, int hidden)
    {
        // The prize for a full board is told by its shop number. It has neither number nor amount
        // in the list, and it alone can have the purchase button, while it is still hidden.
        bool isLast = prize.ShopNum == EventDrawingBoard.COMPLETE_REWARD_SHOPNUM;
        (contentsShopTable_, name_.text, itemCount_.text) = (prize, EventLooks.NameOf(prize.ItemIndex), isLast ? "" : $"x {hidden}");
        itemSlot_.ShowReward(prize.ItemIndex, prize.ItemQuantity, hidden < 1);
        itemSlot_.LeaveOutFrame();
        itemSlot_.Shine(isLast && hidden > 0);
        number_.text = isLast ? "" : $"{prize.ShopNum}";
        rewardCompleteObj_.SetActive(hidden < 1);
        Looks.Panel(ground_, hidden < 1 ? "gifttag-taken" : isLast ? "gifttag-grand" : "gifttag");
        purchaseBtn_.SetActive(isLast && hidden > 0);
    }

    public void OnPurchase() =>
        GoodsPurchase.AskForOne(contentsShopTable_, uEventPopup_DrawingBoard.TellReset);
}
