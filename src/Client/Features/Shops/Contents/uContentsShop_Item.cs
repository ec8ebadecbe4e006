using Host;
using Qel.Shared;
using static Kit;
using ContentsShop = Qel.Logics.ContentsShop;

[Template("uis/kor/lobby/contentsshop_itemslot")]
public class uContentsShop_ItemSlot : uContentsShop_Item, IFillsLines;

/// <summary>A costume on its wearer, for a shelf with nothing else.</summary>
[Template("uis/kor/lobby/contentsshop_costumeslot")]
public class uContentsShop_CostumeSlot : uContentsShop_Item
{
    private const float StarSize = 16;

    [Ui] private Image wearer_;
    [Ui] private List<Image> stars_;

    private int skin_;

    protected override (float Width, float Height) Size => (142, 404);
    protected override float NameHeight => 62;

    protected override Box Arrange(Box goods, Box name, Box limit, Box price) =>
        Column(goods.Grow(), name, limit, price).On("window-wine").Pad(11, 14).Tight();

    protected override Box Goods(out Transform card) =>
        Layers(
                ShopLooks
                    .Wearer(out wearer_, 186)
                    .OnClick(OnTryOn)
                    .As(out niche_)
                    .Over(SummonWidgets.Stars(out stars_, StarSize).On("amount").Pad(6, 0), Alignment.LowerCenter, inset: 4),
                Card(out card, 86).Hidden()
            )
            .Height(236);

    protected override void ShowGoods(ItemTable item, int count)
    {
        skin_ = CostumeRules.SkinOf(item.Index)?.Index ?? 0;
        wearer_.Sprite = PictureKinds.Costume.Of(skin_);
        stars_.ShowCount(item.ItemStar);
    }

    private void OnTryOn() => UIManager.OpenUI(eUIType.lobby_Costume_DetailPopup, skin_);
}

/// <summary>The first of a shop's goods: large, in the light, beside all others.</summary>
[Template("uis/kor/lobby/contentsshop_featured")]
public class uContentsShop_Featured : uContentsShop_Item
{
    private const float ThingSize = 158, CardSize = 60, Stand = 62, RackSize = 112, BoardWidth = 170, StarSize = 18;

    private static readonly string[] arms = ["staff_violet", "sword_gold", "bow_sky"];

    [Ui] private Image thing_;
    [Ui] private SceneObject alone_, rack_, starred_;
    [Ui] private QelText amount_;
    [Ui] private List<Image> stars_;

    private int item_;

    protected override (float Width, float Height) Size => (178, 410);
    protected override float NameHeight => 54;

    protected override Box Arrange(Box goods, Box name, Box limit, Box price) =>
        Column(goods.Grow(), name.Sized(Letters.Large), limit, price.Height(52)).On("window-wine").Pad(16, 16).Tight();

    protected override Box Goods(out Transform card) =>
        Layers(
            Place(
                ShopLooks.Rays(420, 0.9f),
                Place(
                        ShopLooks.Shelf(Stand),
                        ShopLooks.Shadow().At(Alignment.LowerCenter, 0, Stand * 0.4f, ThingSize, 36),
                        Picture(out thing_).At(Alignment.LowerCenter, 0, Stand * 0.5f, ThingSize, ThingSize)
                    )
                    .Inside()
                    .As(out alone_),
                Place([.. arms.Select(Hung)]).Inside().As(out rack_),
                Heading(out amount_).Edged().Center().At(Alignment.LowerCenter, 0, 8, ThingSize, 30),
                Row(SummonWidgets.Stars(out stars_, StarSize))
                    .On("amount")
                    .Center()
                    .As(out starred_)
                    .At(Alignment.LowerCenter, 0, 3, ThingSize - 20, StarSize + 4)
            )
        ).On("well").OnClick(OnTooltip).As(out niche_).As(out RectMask _).Over(Card(out card, CardSize), Alignment.UpperLeft, inset: 6);

    protected override void ShowGoods(ItemTable item, int count)
    {
        item_ = item.Index;
        this.ShowLarge(item.Index, count, thing_);
        // Whoever may choose a weapon sees some.
        bool isChoice = item.eItemType != ItemType.Equipment && item.Icon.StartsWith("sword_", StringComparison.Ordinal);
        alone_.SetActive(!isChoice);
        rack_.SetActive(isChoice);
        amount_.text = count > 1 ? ShopLooks.Times(count) : "";
        base.ShowGoods(item, count);
        // Nothing lies over the weapons.
        smallSlotTrans_.SceneObject.SetActive(!isChoice && ShopLooks.NeedsCard(item));
        starred_.SetActive(isChoice);
        stars_.ShowCount(item.ItemStar);
    }

    /// <summary>The card has a place of its own in the corner.</summary>
    protected override void PutOnShelf(uItemCard card, ItemTable item) => card.ShowFrame(true);

    /// <summary>One of the weapons on the wall, over its board.</summary>
    private static Box Hung(string arm, int number)
    {
        float height = 0.2f + number * 0.3f;
        var weapon = Picture(out var image, name: "arm").At(new(0.5f, height), RackSize, RackSize);
        Looks.Show(image, PictureKinds.Thing.Of(arm));
        var board = new Box("board").On("table-bare").At(new(0.5f, height - 0.15f), BoardWidth, 14);
        return Place(board, ShopLooks.Shadow().At(new(0.5f, height - 0.125f), RackSize * 0.9f, 18), weapon).Inside();
    }

    private void OnTooltip()
    {
        if (CostumeRules.SkinOf(item_) is { } skin) UIManager.OpenUI(eUIType.lobby_Costume_DetailPopup, skin.Index);
        else Qel.Helpers.ItemHelper.OnItemTooltip(item_, false);
    }
}

/// <summary>The card of one of a content shop's goods.</summary>
public partial class uContentsShop_Item : QelUIScenelet, ILook
{
    private const int AllBoughtText = 965;
    private const float GoodsSize = 106, CardSize = 94, Shelf = 44, LimitWidth = 118;

    [Ui] protected Transform smallSlotTrans_;
    [Ui] private QelText itemName_, buyNumber_, cost_;
    [Ui] private Image buyItemIcon_;

    /// <summary>The light behind the goods, in the colour of how rare they are.</summary>
    [Ui] protected Image niche_;

    [Ui] private SceneObject maxBg_, limit_;
    [Ui] private Button buyButton_;
    [Ui] private ToggleBG payable_;

    private ContentsShopTable? contentsShopTable_;
    private uItemCard? smallSlot_;

    Box ILook.Look() =>
        Arrange(
                Goods(out smallSlotTrans_).Over(ShopLooks.Shutter(Label(Texts.SoldOut).Tint(Theme.Gold)).As(out maxBg_).Hidden()),
                Value(out itemName_).Sized(Letters.Body).Center().Height(NameHeight),
                Row(Note(out buyNumber_).Center()).Center().Height(22).As(out limit_),
                ShopLooks
                    .PriceButton(OnClick, out cost_, out buyItemIcon_)
                    .Dimmable(out payable_)
                    .Height(44)
                    .As(out buyButton_)
            )
            .Width(Size.Width)
            .Height(Size.Height);

    protected virtual (float Width, float Height) Size => (134, 224);
    protected virtual float NameHeight => 46;

    /// <summary>The limit hangs over the goods, so that name and price have air around them.</summary>
    protected virtual Box Arrange(Box goods, Box name, Box limit, Box price) =>
        Column(
                goods.Over(limit.On("amount").Width(LimitWidth), Alignment.UpperCenter, inset: 4).Grow(),
                name,
                Row(price.Grow()).Pad(8, 0).Height(44)
            )
            .On("card")
            .Pad(5)
            .Gap(4);

    protected virtual Box Goods(out Transform card) =>
        Layers(
                Place(
                    ShopLooks.Rays(260, 0.3f),
                    ShopLooks.Shelf(Shelf),
                    ShopLooks.Shadow().At(Alignment.LowerCenter, 0, 14, GoodsSize * 0.84f, 24),
                    ShopLooks.Shadow().At(Alignment.LowerCenter, 0, 19, GoodsSize * 0.56f, 13),
                    Place(out card).At(Alignment.LowerCenter, 0, 0, GoodsSize, GoodsSize)
                )
            )
            .On("well")
            .As(out niche_)
            .As(out RectMask _);

    /// <summary>How many of the limit are bought; nothing for goods whose limit has no name.</summary>
    public static string LimitLine(ContentsShopTable goods, int count, bool isSoldOut)
    {
        int cycle = goods.eBuyCycle switch
        {
            BuyCycle.Daily => 3825,
            BuyCycle.Weekly => 3826,
            BuyCycle.Monthly => 3827,
            BuyCycle.Account => Texts.PerAccount,
            _ => 0,
        };
        return goods.eBuyCycle == BuyCycle.None ? "" : string.Format(isSoldOut ? AllBoughtText.zorSystemString() : "{0} ({1}/{2})",
            cycle > 0 ? string.Format(cycle.zorSystemString(), goods.BuyNum) : "", count, goods.BuyNum);
    }

    public void Init(int index)
    {
        var goods = contentsShopTable_ = ContentsShopTable.GetData(index);
        var item = ItemTable.GetData(goods.ItemIndex);
        niche_.Color = ShopLooks.ColourOf(item);
        ShowGoods(item, goods.ItemQuantity);
        itemName_.SetLevelString(item.ItemName);
        this.ShowItem(goods.BuyCost, buyItemIcon_);
        cost_.text = Utill.GetNumericString(goods.BuyValue);

        int bought = ContentsShop.instance.GetBuyCount(goods);
        bool isSoldOut = goods.eBuyCycle != BuyCycle.None && bought >= goods.BuyNum;
        // Cards that are full are still for sale: the shopping lists count whatever is bought.
        buyNumber_.text = Qel.Logics.Event.instance.AreCardsFull(goods.ItemIndex)
            ? Texts.CardsFull.zorSystemString()
            : LimitLine(goods, bought, isSoldOut);
        limit_.SetActive(buyNumber_.text.Length > 0);
        maxBg_.SetActive(isSoldOut);
        buyButton_.Interactable = !isSoldOut;
        ShowPayable();
    }

    protected virtual void ShowGoods(ItemTable item, int count)
    {
        var card = ShopLooks.ShowCard(ref smallSlot_, smallSlotTrans_, item.Index, count);
        PutOnShelf(card, item);
        if (CostumeRules.SkinOf(item.Index) is { } skin)
            card.onClick_ = () => UIManager.OpenUI(eUIType.lobby_Costume_DetailPopup, skin.Index);
    }

    /// <summary>A thing stands on the shelf, and what it is worth colours the wall behind it.</summary>
    protected virtual void PutOnShelf(uItemCard card, ItemTable item)
    {
        bool hasCard = item.eItemType == ItemType.Equipment || item.eSubType == ItemSubType.HeroLink;
        if (hasCard) card.ShowFrame(true);
        else card.LeaveOutFrame(isInCorner: true);
        var (size, foot, ground) = hasCard ? (CardSize, 7f, "well") : (GoodsSize, 0, "worth-" + uItemCard.GroundOf(item));
        smallSlotTrans_.SceneObject.Rect.Hold(Alignment.LowerCenter, 0, foot, size, size);
        Looks.Panel(niche_.SceneObject, ground).Color = hasCard ? ShopLooks.ColourOf(item) : Color.White;
    }

    protected override void OnEnabled() => Listen<QelNotify.UserInforefresh>(OnBalance);
    protected override void OnDisabled() => ListenNoMore();
    private void OnBalance(QelNotify.UserInforefresh _) => ShowPayable();

    /// <summary>A price that the player can't pay is red on a quiet button.</summary>
    private void ShowPayable()
    {
        if (contentsShopTable_ is not { } goods) return;
        bool isShort = ItemRow.Owned(goods.BuyCost) < goods.BuyValue;
        payable_.OnToggle(!isShort);
        cost_.Color = isShort ? QelColor.notEnoughTextColor : Theme.Brown;
    }

    public void OnClick() => GoodsPurchase.Ask(contentsShopTable_!, () =>
    {
        if (this != null) Init(contentsShopTable_!.Index);
    }, null);
}
