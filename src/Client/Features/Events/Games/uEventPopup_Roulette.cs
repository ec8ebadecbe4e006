/*
 * Runs the window of the roulette event. Look builds the controls, Init fills them from the
 * player's progress record and the wheel derived from it, and the buttons send requests through
 * Event.instance. A spin runs from OnRoulette to OnSpun to CoUpdateRoulette, whose reward popup is
 * handed Refresh; reset and purchase lead to a redraw too. A place in itemList is also a place on
 * the wheel, and forSale names the two places that are offered for money. While skip_cover_ is
 * active the wheel is turning, and isSkip_ cuts that turn short.
 */
using System.Collections;
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static Kit;
using Event = Qel.Logics.Event;
using ContentsShop = Qel.Logics.ContentsShop;

/// <summary>A wheel of eight prizes, two of which can also be bought. The server decides; the wheel only turns to that prize.</summary>
[Template("event/kor/event_silraroulette01/silraroulette02_popup"), Window(eUIType.lobby_EventPopup_Roulette)]
public class uEventPopup_Roulette : EventWindow, ILook
{
    private const EventData Kind = EventData.RouletteEvent;
    private const float SideWidth = 290, WheelScale = 0.9f;
    /// <summary>
    /// The seed stands in when the player has no progress record, so that there is still a wheel to
    /// look at. Init hides the buy buttons in that case.
    /// </summary>
    private const int SeedWithoutRecord = 9999, DiscountText = 11000181;

    private static readonly Color resourceColor_ = Color.White;
    /// <summary>
    /// Translates an offer's number into its place on the wheel. Offer 0 is the upper card and
    /// OnBuySale, offer 1 the lower card and OnBuySpecial, so the order here must match Look.
    /// </summary>
    private static readonly int[] forSale = [EventRouletteEvent.SALE_ITEM_POS, EventRouletteEvent.RED_DIA_ITEM_POS];

    [Ui] private CostumeWheel roulette_;
    [Ui] private uItemCard rouletteItemCard_;
    [Ui] private uItemCard[] saleCards_;
    [Ui] private PriceTag[] buyButtons_;
    [Ui] private QelText[] balances_;
    [Ui] private Image[] balanceIcons_;
    [Ui] private SceneObject[] balanceLines_;
    [Ui] private QelText itemCount_, saleText_;
    [Ui] private PriceTag cost_, resetCost_;
    [Ui] private SceneObject skip_cover_, saleTextObj_, startBtnLightObj_;
    [Ui] private FestivalFigure host_;

    /// <summary>
    /// Empty until Init has run, and single places may be null, so each reader checks the entry
    /// before using it.
    /// </summary>
    private ContentsShopTable?[] itemList = [];
    private int rouletteItemCode_;
    /// <summary>
    /// Set by a click on the cover or by hiding the window, and cleared in Init. The turning wheel
    /// asks for it through a delegate, so a change takes effect in the middle of a turn.
    /// </summary>
    private bool isSkip_;
    private uUserBaseInfo.eInfoType? oldFlag_;

    protected override EventData Topic => Kind;
    protected override string Crest => "ticket";

    /// <summary>
    /// The arrays are made first because Offer hands out their elements as out arguments, which
    /// needs arrays that already exist.
    /// </summary>
    Box ILook.Look()
    {
        (saleCards_, buyButtons_) = (new uItemCard[2], new PriceTag[2]);
        (balances_, balanceIcons_, balanceLines_) = (new QelText[2], new Image[2], new SceneObject[2]);
        Box Offer(int i, Action buy) =>
            Plate(
                    Space(),
                    Row(Widget(out saleCards_[i], $"offer{i}").Size(112)).Center(),
                    Row(Note("owned").Hug(), Picture(out balanceIcons_[i], size: 20), Note(out balances_[i]).Hug())
                        .Tight()
                        .Center()
                        .As(out balanceLines_[i]),
                    Space(),
                    CostButton(out buyButtons_[i], buy, "Events.buy").Neutral()
                )
                .On("card")
                .Grow();
        var sheet = EventPopup(PopupSize.Full, Title("title"), Layers(
            Row(
                Column(
                        Row(Row(Heading("offers").Tint(Theme.Cream).Edged().Hug()).On("ribbon").Pad(40, 2).Hug().Height(42)).Center(),
                        Offer(0, OnBuySale).Over(Tag(Label(out saleText_)).As(out saleTextObj_), Alignment.UpperLeft, 6),
                        Offer(1, OnBuySpecial)
                    )
                    .Width(SideWidth),
                Column(Widget(out roulette_).Size(440)).Center().Grow(),
                Column(
                        Row(
                                Widget(out rouletteItemCard_).Size(50),
                                Value(out itemCount_).Grow(),
                                Button(OnRewardInfos, "Events.prizes").WithIcon("search").Neutral()
                            )
                            .Gap(6)
                            .On("inset")
                            .Pad(8),
                        Widget(out host_).Grow(),
                        CostButton(out resetCost_, OnReset).Neutral(),
                        CostButton(out cost_, OnRoulette)
                            .Height(68)
                            .Over(Picture("star", 34).As(out startBtnLightObj_), Alignment.UpperRight, inset: -10)
                    )
                    .Width(SideWidth)).Loose(),
            Cover(OnSkip).Over(Note("skip").Center(), Alignment.LowerCenter).As(out skip_cover_).Hidden()).Height(480));
        // The pointer stays clear of the title.
        roulette_.Transform.LocalScale = new(WheelScale);
        return sheet;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        // Read before the next line changes the bar, or OnHideUI would restore this window's own
        // choice. It stays null when there is no bar, and then nothing is restored.
        oldFlag_ = UIManager.GetUI<uUserBaseInfo>(eUIType.lobby_Userinfo) is { } bar ? bar.ShowFlag : null;
        uUserBaseInfo.Change(uUserBaseInfo.eInfoType.Gold | uUserBaseInfo.eInfoType.Dia);
        ContentsObjectsColor.SetColor(resourceColor_);
        OnResetEffect();
    }

    public override void OnHideUI()
    {
        // Ends a turn that is still running. Its coroutine was started on UIManager, so it goes on
        // to open the reward popup after this window is hidden.
        OnSkip();
        if (oldFlag_ is { } before) uUserBaseInfo.Change(before);
        ContentsObjectsColor.SetDefaultColor();
        base.OnHideUI();
    }

    public void OnRewardInfos() => UIManager.OpenUI(eUIType.lobby_EventPopup_RouletteInfos);
    public void OnSkip() => isSkip_ = true;
    public void OnBuySale() => OnBuy(0);
    public void OnBuySpecial() => OnBuy(1);

    public void OnRoulette()
    {
        if (cost_.IsShort) Dialog.Note(Texts.NoTickets);
        else Event.instance.RequestEventRouletteReward((short)Kind, OnSpun);
    }

    public void OnReset()
    {
        if (HasGold(EventRouletteEvent.ResetCost)) Event.instance.RequestEventReset((short)Kind, OnNewWheel);
    }

    protected override void RegistEvent() => Listen<DailyReset>(_ =>
    {
        // A refresh during a turn would set the wheel back to 0 and take away the cover. Nothing
        // is lost by leaving it out, as the reward popup gets Refresh as its callback.
        if (!skip_cover_.ActiveSelf) Refresh();
    });

    protected override void Init()
    {
        // The record decides which wheel is built and whether buying is possible; the live event
        // gives the host and the ticket. Either may be null, and the window is still drawn.
        var (record, live) = (Event.instance.GetEventProgress(Kind), Event.instance.GetEventInfo(Kind, true));
        (itemList, isSkip_) = (EventRouletteEvent.Wheel(record?.Progress ?? SeedWithoutRecord), false);
        skip_cover_.SetActive(false);
        if (live is not null) host_.Show(live);
        foreach (var (card, prize) in roulette_.Cards.Zip(itemList))
            if (prize is not null) card.ShowReward(prize.ItemIndex, prize.ItemQuantity);
        roulette_.Turn(0);
        foreach (var (i, place) in forSale.Index())
        {
            // Set before the null check below, so that a place without goods hides its button
            // instead of keeping the earlier state.
            buyButtons_[i].SceneObject.SetActive(record is not null && itemList[place] is { BuyValue: > 0 });
            if (itemList[place] is not { } goods) continue;
            saleCards_[i].ShowReward(goods.ItemIndex, goods.ItemQuantity);
            buyButtons_[i].Show(goods.BuyCost, goods.BuyValue);
            ShowBalance(i, goods.BuyCost);
        }
        // A missing prize counts as 0. With 30 the text and the sale tag appear; with 0 both are
        // hidden and the sale reward ribbon shows instead, so the card has one ribbon at a time.
        int discount = (int)(itemList[EventRouletteEvent.SALE_ITEM_POS]?.ShowDiscount ?? 0);
        saleTextObj_.SetActive(discount >= 1);
        saleText_.text = EventLooks.Say(DiscountText, discount);
        // Both ribbons say "Best".
        roulette_.Cards[EventRouletteEvent.SALE_ITEM_POS].SetSaleReward(discount < 1);
        roulette_.Cards[EventRouletteEvent.SALE_ITEM_POS].SetSaleTag(discount >= 1);
        rouletteItemCode_ = EventRouletteEvent.TicketOf(live is null ? null : EventAdminTable.GetData(live.EventIndex));
        resetCost_.Show(eResrouceType.Gold, EventRouletteEvent.ResetCost);
        ShowTickets();
        // Asks cost_ whether tickets are short, so ShowTickets has to set the price first.
        startBtnLightObj_.SetActive(!cost_.IsShort);
    }

    /// <summary>The bar above shows gold and rubies.</summary>
    private void ShowBalance(int offer, int currency)
    {
        balanceLines_[offer].SetActive(currency is not (ItemCode.Gold or ItemCode.Dia));
        Icon.ShowItem(currency, balanceIcons_[offer]);
        balances_[offer].text = Utill.GetNumericString(ItemRow.Owned(currency));
    }

    private void ShowTickets()
    {
        rouletteItemCard_.ShowReward(rouletteItemCode_, 0);
        itemCount_.text = EventLooks.Owned(rouletteItemCode_);
        cost_.Show(rouletteItemCode_, EventRouletteEvent.SpinCost);
    }

    private void OnBuy(int index)
    {
        // Tests the same BuyValue as the button does, and looks the goods up at the time of the
        // click, so a redrawn wheel sells what it now shows.
        if (itemList[forSale[index]] is { BuyValue: > 0 } goods) GoodsPurchase.AskForOne(goods, Refresh);
    }

    private void Refresh() => Event.instance.RequestEventProgress((short)Kind, OnNewWheel);

    private void OnNewWheel()
    {
        Redraw();
        // The answer may come after the window is destroyed or hidden, and the glow belongs only
        // to one that is on show.
        if (this != null && IsShow) OnResetEffect();
    }

    private void OnResetEffect() => roulette_.Glow(true, GlintManager.eEffectTag.Roulette_Reset);

    /// <summary>The prize is the player's at once, whatever becomes of the window.</summary>
    private void OnSpun(EventRewardResp answer)
    {
        if (!answer.Result) return;
        // Comes before the check of the window, so that the rewards are booked even when nobody is
        // looking any more.
        ItemHelper.ProcessRewards(answer.Rewards, true);
        if (this == null || !IsShow || answer.Rewards is not { } rewards) return;
        ShowTickets();
        // The answer names an item and a count, not a place, so the place is searched in itemList.
        // The first match wins: a prize found at 5 turns the wheel to 5, while no match gives -1,
        // which Math.Max raises to 0.
        var (code, count) = CostumeWheel.PrizeOf(rewards);
        // The prize is shown even if the window closes meanwhile.
        UIManager.instance!.StartTask(
            CoUpdateRoulette(
                rewards,
                Math.Max(0, Array.FindIndex(itemList, prize => prize?.ItemIndex == code && prize?.ItemQuantity == count))
            )
        );
    }

    private IEnumerator CoUpdateRoulette(Rewards rewards, int place)
    {
        // The cover comes first: it takes the click that skips, and it holds back the daily
        // refresh.
        skip_cover_.SetActive(true);
        startBtnLightObj_.SetActive(false);
        foreach (var button in buyButtons_) button.SceneObject.SetActive(false);
        roulette_.Shine(true, GlintManager.eEffectTag.Roulette_Whirl);
        yield return roulette_.TurnTo(place, () => isSkip_);
        roulette_.Shine(false, GlintManager.eEffectTag.Roulette_Whirl);
        // Refresh leads to a redraw, and Init then removes the cover and brings back the light and
        // the buy buttons that were hidden above.
        uRewardPopup.Open(EventLooks.RewardTitle, rewards, Refresh, isAllowEmpty: true);
    }
}
