/*
 * Fills one line of the market's list, either with an entry (an offer, a sale or a past trade)
 * through Init or with a kind of thing through InitViewKinds. Both begin with Begin, which stores
 * what the line stands for, sets the parts that depend on tab and type and hands back the item
 * card; they then add their own details on top. ShowState runs there and again at each TimeEvent,
 * as time left and expiry change by the clock. The buttons act on the stored entry or kind, and
 * results come back through the list.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using static Kit;
using Exchange = Qel.Logics.Exchange;
using ExchangeItem = Qel.Objects.ExchangeItem;

/// <summary>A line of the market's list, with the one thing that can be done about it.</summary>
[Template("uis/kor/lobby/market_main_list_slot")]
public class uMarket_Main_List_Slot : QelUIScenelet, ILook, IFillsLines
{
    private const int GoodFormat = 980, PastFormat = 967, OverText = 4428;
    private const int DealsText = 1400001, CountText = 1300346, EachText = 60196081;
    private const int OwnOfferText = 20000342, EmeraldFeeText = 4436, SapphireFeeText = 4474;

    private const float PieceSize = 126, LineHeight = 142, StarSize = 18, ButtonWidth = 104, BuyWidth = 146;

    /// <summary>The niche in which a hero stands, and his own height there.</summary>
    private const float NicheWidth = 148, NicheHeight = 126, FigureSize = 186, Edge = 8;

    private static readonly Color sold = Color.Hex("3FA86B"), bought = Color.Hex("6C5CC8");

    [Ui] private Transform transItemCard_;
    [Ui] private SceneObject niche_;
    [Ui] private Image hero_, light_, frame_, rank_;
    [Ui] private List<Image> stars_;

    [Ui] private Image deal_, powerSign_, askedGem_;
    [Ui] private QelText dealText_;
    [Ui] private QelText textName_, textRemainTime_, textCost_, askedPrice_, textBtnViewDeal_, power_, powerName_, class_;
    [Ui] private SceneObject powerPlace_, sealed_, price_, btnReceive_, btnCancel_, btnPurchase_;
    [Ui] private Button btnViewDeals_;

    private uMarket_Main.Tab eMode_;
    /// <summary>
    /// Null while the line shows a kind. OnPurchase, OnReceive and OnSaleCancel count on an entry,
    /// which holds because their buttons are shown just in the tabs that have one.
    /// </summary>
    private ExchangeItem? exchangeItem_;
    /// <summary>
    /// Set for entries as well as kinds, so the tooltip works for both.
    /// </summary>
    private (eExchangeType Type, int Id) kind;

    Box ILook.Look()
    {
        // The niche and the item card share the left side, and Begin shows one of them. The card
        // is narrower, so its inset of 8 + (148 - 126) / 2 = 19 centres it in the niche's width.
        var line = Parchment
            .Line(
                Column(
                        Heading(out textName_).Tint(Theme.Cream),
                        Row(
                                Label(out class_).Tint(Theme.Muted).Grow(1.3f),
                                Row(Picture(out powerSign_, "sword", 24), Note(out powerName_).Grow(), Value(out power_))
                                    .Gap(4)
                                    .Right()
                                    .Grow()
                                    .As(out powerPlace_)
                            )
                            .Gap(4),
                        Label(out textRemainTime_).Tint(Theme.Muted),
                        Space(),
                        Row(
                            Row(Picture("gem_green", 30), Heading(out textCost_)).On("pill").Pad(8, 3).Tight().Grow().As(out price_),
                            Row(Value(out dealText_).Edged())
                                .On("tag")
                                .As(out deal_)
                                .Pad(10, 4)
                                .Center()
                                .Width(ButtonWidth)
                                .Height(42)
                                .Hidden(),
                            ShopLooks.PriceButton(OnPurchase, out askedPrice_, out askedGem_).As(out btnPurchase_).Width(BuyWidth),
                            Button(OnReceive).Main().As(out btnReceive_).Width(ButtonWidth).Hidden(),
                            Button(OnSaleCancel).Neutral().As(out btnCancel_).Width(ButtonWidth).Hidden(),
                            Button(OnViewKindsDeals, out textBtnViewDeal_, DealsText).Neutral().As(out btnViewDeals_).Grow().Hidden()
                        ).Gap(6).Right().Height(46)
                    )
                    .Gap(4)
                    .Grow()
            )
            .Width(372)
            .Height(LineHeight)
            .Over(Niche().As(out niche_), Alignment.MiddleLeft, inset: Edge)
            .Over(Card(out transItemCard_, PieceSize), Alignment.MiddleLeft, inset: Edge + (NicheWidth - PieceSize) / 2)
            .OnClick(OnClick);
        // Both pictures lie over the line and take no room in its layout, so the left padding
        // keeps the texts clear of them: 8 + 148 + 12 = 168.
        line.Element.GetComponent<LayoutGroup>()!.Padding = new(Edge + NicheWidth + 12, 14, 14, 10);
        return line;
    }

    /// <summary>A hero in the light and the frame that cards of his tier have, with his stars at the foot.</summary>
    private Box Niche()
    {
        var light = new Box("light").As(out light_).Inside(4, 4, 4, 4);
        // Fades from clear at the top to nearly opaque at the foot, so that the stars stand out
        // against the figure.
        var dusk = new Box("dusk").As(out Image shade).AtFoot(46, 5, 5);
        (shade.Color, shade.LowerColor) = (Theme.Ink with { A = 0 }, Theme.Ink with { A = 0.9f });
        // Like the light and the dusk, the frame lets the pointer through, so that a click reaches
        // the niche's own OnTooltip.
        var frame = new Box("frame").On("tier1-frame").As(out frame_).Inside();
        (light_.RaycastTarget, shade.RaycastTarget, frame_.RaycastTarget) = (false, false, false);
        // Later children lie over earlier ones. The figure is 186 high in a niche of 126 and hangs
        // 30 below its foot, so it is clipped together with the dusk; the frame, stars and signs
        // stay outside the clipping, as the signs stand over the edge.
        return Place(
                light,
                Place(Picture(out hero_).At(Alignment.LowerCenter, 0, -30, FigureSize, FigureSize), dusk).Clipped().Inside(2, 2, 2, 2),
                frame,
                SummonWidgets.Stars(out stars_, StarSize).Center().AtFoot(StarSize, 8, 10),
                Picture("mail", 24).As(out sealed_).At(Alignment.UpperLeft, 10, -9, 24, 24),
                Picture(out rank_).At(Alignment.UpperRight, -10, -9, 28, 28)
            )
            .Width(NicheWidth)
            .Height(NicheHeight)
            .OnClick(OnTooltip);
    }

    /// <summary>
    /// Just the time and the buttons that hang on it are renewed; the rest of the line stays as
    /// Init left it.
    /// </summary>
    protected override void OnEnabled() => Listen<TimeEvent>(_ => ShowState());
    protected override void OnDisabled() => ListenNoMore();

    public void Init(uMarket_Main.Tab mode, ExchangeItem entry)
    {
        var card = Begin(mode, entry, entry.type, entry.itemId);
        // Appending is right because Begin has just written the bare class name through ShowHero.
        // Without that, a line used again would gather one level after another.
        if (entry.type != eExchangeType.Hero) card.ShowEntry(entry);
        else class_.text = $"{class_.text} {Qel.Helpers.HeroHelper.GetLevelText(entry.level)}";
        if (entry.type == eExchangeType.Hero) ShowGrowth(entry.evolve, entry.rank);
        sealed_.SetActive(entry.type == eExchangeType.Hero);
        bool isPast = mode == uMarket_Main.Tab.History, isSale = entry.HistoryType == Exchange.HistoryType.Sale;
        // A sign appears for past trades alone: a sale at 500 reads +500, a purchase -500, an open
        // offer 500.
        textCost_.text = (!isPast ? "" : isSale ? "+" : "-") + Utill.GetNumericString(entry.Price);
        askedPrice_.text = textCost_.text;
        Looks.Show(askedGem_, Theme.Icon("gem_green"));
        (deal_.Color, dealText_.text) = (isSale ? sold : bought, (isSale ? Texts.Sold : Texts.Bought).zorSystemString());
        // Has to follow Begin, which hides the place for the worth.
        ShowWorth(entry);
    }

    public void InitViewKinds(eExchangeType type, int id)
    {
        var card = Begin(uMarket_Main.Tab.ViewKinds, null, type, id);
        // A kind has no growth of its own, so the stars come from the table and rank 0 hides the
        // rank sign.
        if (type == eExchangeType.Hero) ShowGrowth(UnitTable.GetData(id).Tier, 0);
        sealed_.SetActive(false);
        if (type != eExchangeType.Hero) card.ShowThing(ItemTable.GetData(id), 0, seal: true);
        // The count comes from the answer that Search in uMarket_Main_Details_Purchase waited for
        // before it broadcast the kinds.
        int count = Exchange.instance.GetAuctionGetRegistCount(id);
        btnViewDeals_.Interactable = count > 0;
        string color = count > 0 ? "#9CB571" : "#FB5C5C";
        textBtnViewDeal_.text = $"{DealsText.zorSystemString()} <color={color}>{string.Format(CountText.zorSystemString(), count)}</color>";
    }

    /// <summary>An offer is looked at to buy it; the picture tells what it is.</summary>
    public void OnClick()
    {
        if (eMode_ == uMarket_Main.Tab.Purchase) OnPurchase();
        else OnTooltip();
    }

    public void OnPurchase()
    {
        // The player's own offers are listed too but get a note here. For others the average price
        // is asked for first; nothing is bought by this call.
        if (exchangeItem_!.UserId == Qel.Logics.User.MyId) Dialog.Note(OwnOfferText);
        else Exchange.instance.RequestAuctionAvgPrice(exchangeItem_, true);
    }

    public void OnReceive()
    {
        var currency = ItemTable.GetData(ItemHelper.GetResourceIndex(Exchange.MarketResourceType));
        // One button serves two ends of a sale: an expired entry is taken back with the same
        // request that cancels an offer, otherwise the price is collected.
        if (exchangeItem_!.IsExpired)
            Exchange.RequestAuctionCancelRegist(exchangeItem_);
        else
            MarketWidgets.Collect(
                [exchangeItem_],
                string.Format(Texts.CannotCarryMore.zorSystemString(), currency.ItemName.zorLevelString())
            );
    }

    public void OnSaleCancel()
    {
        // The entry is kept in a local because the player confirms later, when this line may
        // already show another one.
        var (entry, fee) = (exchangeItem_!, MarketRules.CancelFee);
        if (!Utill.CheckHaveAtResource(Exchange.MarketResourceType, fee))
            ContentHelper.NeedMoreResources(Exchange.MarketResourceType);
        else
            MarketWidgets.AskToPay(
                fee,
                MarketWidgets.PaysInEmeralds ? EmeraldFeeText : SapphireFeeText,
                entry,
                () => Exchange.RequestAuctionCancelRegist(entry)
            );
    }

    public void OnViewKindsDeals()
    {
        // Starts the wait on the search button, which listens for this in the purchase panel.
        Market_SearchExchangeList.TempInstance.BroadCast();
        Exchange.instance.RequestAuctionSearchList(kind.Type, 0, true, [kind.Id]);
    }

    private uItemCard Begin(uMarket_Main.Tab mode, ExchangeItem? entry, eExchangeType type, int id)
    {
        (eMode_, exchangeItem_, kind, textName_.text) = (mode, entry, (type, id), ExchangeItem.NameOf(type, id));
        // An offer has its price on the purchase button and a kind has none, so this place serves
        // own sales and past trades.
        price_.SetActive(entry is not null && mode != uMarket_Main.Tab.Purchase);
        powerPlace_.SetActive(false);
        class_.SceneObject.SetActive(type == eExchangeType.Hero);
        // The id belongs to UnitTable for heroes and to ItemTable for the rest, so it may be
        // looked up here for heroes alone.
        if (type == eExchangeType.Hero) ShowHero(UnitTable.GetData(id));
        deal_.SceneObject.SetActive(mode == uMarket_Main.Tab.History);
        btnPurchase_.SetActive(mode == uMarket_Main.Tab.Purchase);
        btnViewDeals_.SceneObject.SetActive(mode == uMarket_Main.Tab.ViewKinds);
        // Reads the mode, entry and kind, so it must come after they are stored above.
        ShowState();
        niche_.SetActive(type == eExchangeType.Hero);
        transItemCard_.SceneObject.SetActive(type != eExchangeType.Hero);
        // Fetched for heroes too, though its place is hidden then, so that both callers get a card
        // back.
        var card = MarketWidgets.CardIn(transItemCard_);
        // Assigned and not added, so a line that is filled again does not open its tooltip twice.
        card.onClick_ = OnTooltip;
        return card;
    }

    private void ShowHero(UnitTable hero)
    {
        class_.text = Qel.Helpers.HeroHelper.GetHeroTypeName(hero.eBattleType);
        Looks.Show(hero_, PictureKinds.HalfFigure.Of(hero.Skin));
        bool isAwake = hero.eSubType == SubType.Awake;
        light_.Sprite = uItemCard.LightOf(hero.Tier, isAwake);
        frame_.Sprite = CommonSprites.GetCardTierFrameSmall(hero.Tier, isAwake);
    }

    /// <param name="rank">0 for none.</param>
    private void ShowGrowth(int stars, int rank)
    {
        stars_.ShowCount(stars);
        rank_.SceneObject.SetActive(rank > 0);
        // A rank above MaxRank gets the picture of MaxRank.
        if (rank > 0) Looks.Show(rank_, CommonSprites.GetHeroRankIconPanel(Math.Min(rank, Qel.Consts.HeroConst.MaxRank)));
    }

    /// <summary>What buyers compare: the power of a hero, the main value of a piece, the price for one of a stack.</summary>
    private void ShowWorth(ExchangeItem entry)
    {
        (string Name, string Value)? worth = entry.type switch
        {
            eExchangeType.Hero => PowerOf(entry) is { } power ? ("", power) : null,
            eExchangeType.EquipItem => MarketWidgets.MainStatOf(entry),
            _ when entry.count > 1 => (EachText.zorSystemString(), MarketWidgets.PriceToString(entry.Price / (float)entry.count)),
            _ => null,
        };
        // Null hides the place: for a hero that could not be made, a piece without a main value,
        // or a single thing of another type. For a stack, the division is done in float to keep
        // the fraction: 8 for 100 show 12.5 each.
        powerPlace_.SetActive(worth is not null);
        if (worth is not var (name, value)) return;
        (powerName_.text, power_.text) = (name, value);
        // A hero's power has its sign in place of a name.
        powerSign_.SceneObject.SetActive(name.Length == 0);
        powerName_.SceneObject.SetActive(name.Length > 0);
    }

    private static string? PowerOf(ExchangeItem entry)
    {
        // Builds a passing hero from the table and gives it the entry's evolve and level, since
        // the battle points are worked out from a hero and not from an entry. Null when no hero
        // can be made.
        if (Qel.Objects.Hero.MakeHero(UnitTable.GetData(entry.itemId)) is not { } hero) return null;
        hero.Evolve = entry.evolve;
        hero.SetLevel(entry.level);
        return Utill.GetNumericString((int)hero.GetBattlePoint());
    }

    private void ShowState()
    {
        // A null entry does not match the pattern, so a kind does not count as open. In the Sale
        // tab exactly one of the two buttons below is shown: cancel while the offer runs, receive
        // once it is sold or expired.
        bool isOpen = exchangeItem_ is { HistoryType: Exchange.HistoryType.None, IsExpired: false };
        btnCancel_.SetActive(eMode_ == uMarket_Main.Tab.Sale && isOpen);
        btnReceive_.SetActive(eMode_ == uMarket_Main.Tab.Sale && !isOpen);
        // The order of the cases matters. Null goes first, as the later ones read the entry, and
        // the History case stands before the sold one, or a past sale would say that it was sold
        // in place of its date.
        textRemainTime_.text = exchangeItem_ switch
        {
            null => AboutKind(),
            { } trade when eMode_ == uMarket_Main.Tab.History =>
                TimeHelper.GetDateText(trade.BuyTime),
            { HistoryType: Exchange.HistoryType.Sale } => Marked(GoodFormat, Texts.Sold),
            { IsExpired: true } => Marked(PastFormat, OverText),
            { } open => TimeHelper.GetLeftText(open.endTime),
        };
    }

    /// <summary>What a hero is called besides his name, or how rare a thing is.</summary>
    private string AboutKind() =>
        kind.Type == eExchangeType.Hero
            ? UnitSkinTable.GetData(UnitTable.GetData(kind.Id).Skin).Title.zorLevelString()
            : ItemHelper.GetItemTierText(ItemTable.GetData(kind.Id).ItemTier);

    private static string Marked(int format, int text) => string.Format(format.zorSystemString(), text.zorSystemString());

    private void OnTooltip()
    {
        // Goes by kind and not by the entry, so it shows the hero or thing in general, without an
        // entry's level or growth.
        if (kind.Type == eExchangeType.Hero)
            uTooltipPopup.OpenUI(uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.UnitInfo, kind.Id), false);
        else
            ItemHelper.OnItemTooltip(kind.Id, false);
    }
}
