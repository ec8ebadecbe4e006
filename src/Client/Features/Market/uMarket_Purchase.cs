/*
 * Shows one market listing beside its average, highest and lowest price, and starts its purchase.
 * Init keeps the listing in exchangeItem_, writes the prices and then takes one of two ways. A
 * hero is shown on heroStage_ by ShowHero; anything else gets a tooltip panel from Details, which
 * Fit scales into the window. OnPurchase works on the listing that Init has kept, checks the
 * player's means and hands the request to AskToPay.
 */
using System.Numerics;
using Host;
using Qel.Shared;
using static Kit;
using Exchange = Qel.Logics.Exchange;
using ExchangeItem = Qel.Objects.ExchangeItem;

/// <summary>A listing in detail, beside what such things have cost lately.</summary>
[Template("uis/kor/lobby/lobby_market_purchase"), Window(eUIType.lobby_Market_Purchase)]
public partial class uMarket_Purchase : UIBase, ILook
{
    /// <summary>
    /// Text ids of the question before paying; OnPurchase picks one by
    /// MarketWidgets.PaysInEmeralds.
    /// </summary>
    private const int EmeraldQuestion = 4435, SapphireQuestion = 4473;
    private const float Rim = 16, PriceSize = 76;
    private const float StageWidth = 560, StageHeight = 460, HeroHeight = 416, HeroAside = 118, Feet = 42;

    [Ui] private QelText maxPrice_, minPrice_, avgPrice_, piecePrice_, sellPrice_;
    [Ui] private QelText verdict_;
    [Ui] private Transform transItemInfo;
    [Ui] private Image hero_;
    [Ui] private SceneObject heroStage_;
    [Ui] private QelText heroNick_, heroName_;
    [Ui] private HeroMarks marks_;
    [Ui] private MarketHeroStats stats_;

    /// <summary>
    /// Null until Init has run; OnPurchase does nothing before that.
    /// </summary>
    private ExchangeItem? exchangeItem_;

    /// <summary>
    /// The hero's stage and the place for the item panel lie over each other in one masked area.
    /// Init switches the stage on for heroes and leaves the item place empty then.
    /// </summary>
    Box ILook.Look() =>
        Popup(
            PopupSize.Wide,
            Title(Texts.Buy),
            OnClose,
            Row(
                    Layers(
                            Hero().As(out heroStage_),
                            Place(out transItemInfo)
                        )
                        .On("well")
                        .Before("meadow_lanterns", Looks.Undimmed, PictureKinds.LandmarkOverCards)
                        .Width(StageWidth)
                        .Height(StageHeight)
                        .As(out RectMask _),
                    Column(
                        Column(
                                Label("lately").Tint(Theme.Gold),
                                MarketWidgets.Price("average", out avgPrice_),
                                MarketWidgets.Price("highest", out maxPrice_),
                                MarketWidgets.Price("lowest", out minPrice_)
                            )
                            .On("tile-wine")
                            .Pad(16, 10)
                            .Flush(),
                        Column(
                                MarketWidgets.Price("each", out piecePrice_),
                                Space(),
                                Label(Texts.TotalPrice).Sized(Letters.Large).Tint(Theme.Muted).Center(),
                                Row(Picture("gem_green", 78), Title(out sellPrice_).Sized(PriceSize)).Gap(10).Center(),
                                Value(out verdict_).Center(),
                                Space()
                            )
                            .On("inset")
                            .Pad(14, 10)
                            .Tight()
                            .Grow(),
                        Button(OnPurchase, Texts.Buy).Main().Height(64)
                    )
                )
                .Loose()
        );

    /// <summary>Whole, on a round dais in the light; all that is written about him stands beside him.</summary>
    private Box Hero() =>
        Place(
            new Box("dusk").On("stripe-left").Tint(Theme.Ink with { A = 0.72f }).Inside(0, 0, StageWidth / 2),
            HeroDais.Light(0.6f).At(Alignment.LowerCenter, HeroAside, 20, 520, 520),
            new Box("dais").On("dais").At(Alignment.LowerCenter, HeroAside, -34, 330, 124),
            ShopLooks.Shadow().At(Alignment.LowerCenter, HeroAside, Feet - 16, 190, 40),
            Picture(out hero_).At(Alignment.LowerCenter, HeroAside, Feet - 10, HeroHeight * 0.6875f, HeroHeight),
            Column(
                    Label(out heroNick_).Sized(Letters.Large).Edged(),
                    Title(out heroName_).Sized(40f).Edged().Left(),
                    Widget(out marks_).Hug()
                )
                .Tight()
                .Left()
                .At(Alignment.UpperLeft, 22, -20, 240, 150),
            Widget(out stats_).At(Alignment.LowerLeft, 20, 20, 164, 156)
        );

    /// <summary>
    /// Needs the laid out window, as it writes into its widgets. It can be called again for another
    /// listing, since the texts are overwritten and the old item panel is removed. The three prices
    /// are for one piece, while entry.Price is for the whole listing.
    /// </summary>
    public void Init(ExchangeItem entry, int avgPrice, int highPrice, int lowPrice)
    {
        exchangeItem_ = entry;
        (avgPrice_.text, maxPrice_.text) = (Utill.GetNumericString(avgPrice), Utill.GetNumericString(highPrice));
        (minPrice_.text, sellPrice_.text) = (Utill.GetNumericString(lowPrice), Utill.GetNumericString(entry.Price));
        // The listing's price shared among its pieces: 100 for 8 gives 12.5, with the cast keeping
        // the fraction. A count of 0 is treated as 1, which avoids a division by zero.
        float piecePrice = entry.Price / (float)Math.Max(1, entry.count);
        piecePrice_.text = MarketWidgets.PriceToString(piecePrice);
        // Compares the price for one with the average, because the total of a stack would look
        // dear beside it. A result above 0 picks the warning colour; 0 and less share the other
        // one.
        int above = MarketWidgets.ShowVerdict(verdict_, piecePrice, avgPrice);
        verdict_.Color = above > 0 ? QelColor.notEnoughTextColor : QelColor.UpDeltaColor;
        // Details adds a new panel at every call, so the one from an earlier Init has to go first.
        transItemInfo.DestroyChildren();
        // itemId is looked up in the unit table for heroes alone; for the other types it belongs
        // to an item. Those pass null in place of a picture.
        hero_.ShowPicture(entry.type == eExchangeType.Hero ? PictureKinds.Standing.Of(UnitTable.GetData(entry.itemId).Skin) : null);
        heroStage_.SetActive(entry.type == eExchangeType.Hero);
        if (entry.type == eExchangeType.Hero)
        {
            ShowHero(entry);
            return;
        }
        // Equipment and plain items share this panel. Equipment needs a piece to describe, so a
        // dummy is made from the listing; a plain item is described by its row in the item table.
        var thing = Details<uTooltipPopup_EquipItemInfo>(uTooltipPopup.eTooltipContentsType.EquipItemInfo);
        if (entry.type == eExchangeType.EquipItem) thing.Init(Qel.Objects.EquipItem.GetDummyEquipItem(entry), false);
        else thing.ResetForNormalItem(ItemTable.GetData(entry.itemId));
        // The window has a close button of its own, wired to OnClose.
        thing.SetActive_BtnClose(false);
        // Comes last, because Fit measures the height that the filled panel wants.
        Fit(thing);
    }

    private void ShowHero(ExchangeItem entry)
    {
        if (Qel.Objects.Hero.MakeHero(UnitTable.GetData(entry.itemId)) is not { } hero) return;
        // The hero is made from the table row alone, so the listing's evolve and level must be set
        // before the marks and stats read him.
        hero.Evolve = entry.evolve;
        hero.SetLevel(entry.level);
        (heroNick_.text, heroName_.text) = (hero.GetTitle(), hero.GetName());
        marks_.Show(hero, tellsLevel: true);
        stats_.Init(hero);
    }

    public void OnPurchase()
    {
        // The local keeps this listing for the request, even if Init changes the field while the
        // question is open.
        if (exchangeItem_ is not { } entry) return;
        // Tests the full price of the listing, not the price for one. If the player has too
        // little, a popup names the missing currency and nothing is asked for.
        if (Utill.CheckHaveAtResource(Exchange.MarketResourceType, entry.Price))
            MarketWidgets.AskToPay(
                entry.Price,
                MarketWidgets.PaysInEmeralds ? EmeraldQuestion : SapphireQuestion,
                entry,
                () => Exchange.RequestAuctionPurchaseItem(entry)
            );
        else
            uPopupCommon.OpenUI(PopupType.Default, MarketWidgets.PaysInEmeralds ? Texts.NoEmeralds : Texts.NoSapphires);
    }

    public void OnClose() => UIManager.CloseUI(this);
    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();

    /// <summary>
    /// Puts the panel under transItemInfo, where the next Init will remove it. T must sit on the
    /// root of the created object.
    /// </summary>
    private T Details<T>(uTooltipPopup.eTooltipContentsType kind) where T : Component =>
        UIManager.CreateUIObject(ContentsLoadInfo.ContentsToPath(kind), transItemInfo)!.GetComponent<T>()!;

    private void Fit(Component panel)
    {
        // The window has a frame already.
        var frame = panel.GetComponentsInChildren<Image>(includeInactive: true).First(static image => image.Sprite?.Name == "panel/popup");
        // Swaps the popup frame for plain glass. First throws if the panel has no image with that
        // sprite, so a panel shown here must have one.
        Looks.Panel(frame.SceneObject, "glass");
        var rect = panel.SceneObject.Rect;
        // The rim is taken off on both sides, so a place of 560 by 460 leaves 528 by 428. The
        // panel keeps its width and takes the height its content wants.
        var (room, size) = (
            transItemInfo.SceneObject.Rect.Size - new Vector2(Rim * 2),
            rect.Size with
            {
                Y = Layouts.PreferredHeight(rect),
            }
        );
        rect.Hold(Alignment.MiddleCenter, 0, 0, size.X, size.Y);
        // Shrinks to the tighter of the two ratios and doesn't enlarge. A panel of 400 by 535 in a
        // room of 528 by 428 gets min(1, 1.32, 0.8) = 0.8. One scale for both axes keeps its
        // proportions.
        panel.Transform.LocalScale = new(MathF.Min(1, MathF.Min(room.X / size.X, room.Y / size.Y)));
    }
}

/// <summary>The values of a hero, below each other.</summary>
public class MarketHeroStats : uTooltipPopup_UnitStatInfo
{
    /// <summary>
    /// Changes nothing but the arrangement; the boxes come from the base class.
    /// </summary>
    protected override Box Arrange(Box[] values) => Column(values).Tight();
}
