/*
 * Keeps the time on package widgets current. TimedPackageItem listens for ticks while it is
 * enabled and calls OnSecond once a second, which writes the text through SetPeroid; the two
 * widgets below differ in how they word it. The pedlar's stall derives one State from the product
 * and the time left, shows a countdown only in one of its four cases, and broadcasts a refresh
 * once the offer has ended. The seven-day case of the other widget counts down to the return of
 * the package instead of to its end.
 */
using Host;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>A package whose time is written anew every second.</summary>
public abstract class TimedPackageItem : uPackageItem_price
{
    protected TimeSpan Left => Shop.GetPeroid(cashShopTable_.Index);

    protected override void OnEnabled() => Listen<QelNotify.TimeEvent>(OnTimeEvent);
    protected override void OnDisabled() => ListenNoMore();

    protected virtual void OnSecond() => SetPeroid();

    private void OnTimeEvent(QelNotify.TimeEvent tick)
    {
        // Ticks can come before a product is set; an index of 0 or less is passed over.
        if (tick.IsSecond() && cashShopTable_.Index > 0) OnSecond();
    }
}

/// <summary>An offer that a victory has opened for some hours: the pedlar shows his goods on a board.</summary>
public class uPackageItem_checkCondition : TimedPackageItem
{
    private const int BoughtText = 11000828, ClearFirstText = 11000822, TimeLeftText = 11000821;
    private const string NoTime = "--:--:--", Pedlar = "m_priest_fire_972";
    private const float LargestGoods = 190, AboveGoods = 30, UnderAwning = 18, FlapWidth = 56;
    private const int Flaps = 13;
    private static readonly Color red = Color.Hex("D8645C"), wood = Color.Hex("B07850");

    protected override PictureKind View => PictureKinds.LandmarkAtRight;

    /// <summary>
    /// The order decides: a bought package says so even when its time is up, and one that still
    /// waits for its dungeon is not called ended although Left may be zero. Only what passes all
    /// three tests counts down.
    /// </summary>
    private int State =>
        !CanBuy ? BoughtText
        : Qel.Logics.CashShop.WaitsForDungeon(cashShopTable_) ? ClearFirstText
        : Left <= TimeSpan.Zero ? Texts.Ended
        : TimeLeftText;

    public override Box Look()
    {
        var look = Row(
                Place(
                        ShopLooks.Shadow().At(Alignment.LowerCenter, -30, -4, 250, 56),
                        Picture(out var pedlar).At(Alignment.LowerCenter, -30, -4, 330, 480),
                        ShopLooks.Shadow().At(Alignment.LowerCenter, 128, -12, 110, 26),
                        Picture(out picture_).At(Alignment.LowerCenter, 128, -8, 104, 104)
                    )
                    .Width(350),
                Column(
                        new Box("aboveAwning").Height(UnderAwning),
                        Stall(),
                        OfOthers()
                    )
                    .Center()
                    .Grow()
            )
            .On("well")
            .Padded(18)
            .Before(out scene_);
        // The picture exists only once the row is built, so its sprite is set afterwards.
        pedlar.Sprite = PictureKinds.Standing.Of(Pedlar);
        return look;
    }

    /// <summary>
    /// Fills the fields that the base class writes to, such as goods_, price_ and period_. The
    /// awning and then the beam are laid over the board's upper edge with negative insets, so they
    /// stick out above it; UnderAwning keeps the words clear of them.
    /// </summary>
    private Box Stall() =>
        Column(
                new Box("underAwning").Height(UnderAwning),
                Row(Paragraph(out packageDesc_).Center().Grow()).On("inset").Height(44),
                Column(new Box("aboveGoods").Height(AboveGoods), Cards(out goods_, LargestGoods).Grow())
                    .Flush()
                    .As(out goodsPlace_)
                    .Height(AboveGoods + LargestGoods),
                Row(
                        Row(Label(out period_).Sized(Letters.Title).Tint(Theme.Gold).Center().Grow()).On("inset").Grow(),
                        Either(
                                out buyBtnToggle_,
                                ShopLooks.PriceButton(OnBuy, out price_, out priceIcon_).Width(300),
                                Button(OnBuy, "Shop.bought").State().Width(300)
                            )
                            .Width(300)
                            .Height(58)
                    )
                    .Height(58)
            )
            .Padded(20)
            .On("board")
            .Over(Awning(), Alignment.UpperCenter, inset: -14)
            .Over(new Box("beam").Width(Flaps * FlapWidth + 8).Height(20).On("paper").Tint(wood), Alignment.UpperCenter, inset: -20);

    /// <summary>
    /// Thirteen flaps of 56 make 728, and the beam of 736 stands out by 4 at either end. With an
    /// odd number of flaps both outermost ones, 0 and 12, are red.
    /// </summary>
    private static Box Awning()
    {
        var flaps = Enumerable.Range(0, Flaps).Select(static i =>
            new Box("flap").Width(FlapWidth).Height(50).On("die").Tint(i % 2 == 0 ? red : Color.White));
        return Row([.. flaps]).Flush().Hug();
    }

    /// <summary>The window's title and the goods say this already.</summary>
    private Box OfOthers() =>
        Column(Label(out packageName_), Label(out limitedValue_), Row(Picture(out totalIcon_), Label(out total_)).As(out totalPlace_))
            .Hidden();

    /// <summary>
    /// Opens the details of the product instead of buying at once; both faces of the button lead
    /// here.
    /// </summary>
    public override void OnBuy() => UIManager.OpenUI(eUIType.lobby_PackageDetail_Popup, cashShopTable_.Index);

    protected override void SetPeroid() =>
        period_.text = $"{State.zorSystemString()}  {(State == TimeLeftText ? Utill.DateTime(Left) : NoTime)}";

    protected override void OnSecond()
    {
        base.OnSecond();
        // Repeats each second for as long as the state stays ended, after the text has been
        // written.
        if (State == Texts.Ended) Refresh_CheckConditionPackageMenuList.TempInstance.BroadCast();
    }
}

public class uPackageItem_timeEvent : TimedPackageItem
{
    private const int BackInText = 11000488;

    protected override void SetPeroid()
    {
        // With two days left, a seven-day package shows nothing while it can be bought and "back
        // in" once it can't; other types show the time left. At zero or below the text is empty
        // for both.
        bool isSevenDays = cashShopTable_.ePackageItemType == PackageItemType.After_7Days;
        period_.text = Left <= TimeSpan.Zero || isSevenDays && CanBuy ? ""
            : string.Format((isSevenDays ? BackInText : ShopLooks.LeftText).zorSystemString(), TimeHelper.GetRemainText(Left));
    }
}
