using Host;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>What the screens of the shops show alike.</summary>
public static class ShopLooks
{
    /// <summary>The counter, which leaves room for the shopkeeper at the right.</summary>
    public const float CounterWidth = 762;

    public const int TimesText = Texts.Times, LeftText = Texts.Left;
    /// <summary>The letters of a currency's code, as a share of those of its number.</summary>
    private const float CurrencySize = 0.65f;

    /// <summary>The figure's share of a niche: the rest is room for hats, and for what hands hold out.</summary>
    private const float OwnShare = 0.92f;

    internal const string PlaceFolder = "place";
    private const string WaresFolder = "cashshop";

    /// <summary>On a button that takes money or nothing, where others show a currency.</summary>
    private const string BasketName = "basket";

    private const float AwningHeight = 36;

    /// <summary>The front of a table, which has room for the papers of the goods.</summary>
    private const float TableHeight = 64;

    /// <summary>How many goods lie in one line on a table.</summary>
    private const int MostOnTable = 5;

    private static readonly Color[] rarities =
    [
        Color.Hex("B9C2F0"),
        Color.Hex("8FE39A"),
        Color.Hex("86C8FF"),
        Color.Hex("DDA6FF"),
        Color.Hex("FFCE78"),
        Color.Hex("FF9C86"),
    ];

    private const int FreeText = 4044, PeriodText = 1050053, AlwaysText = 1090044, endAlwaysFormatIndex = 1050075;

    /// <summary>What the bar at the top shows now.</summary>
    public static uUserBaseInfo.eInfoType? TopBar =>
        UIManager.GetUI<uUserBaseInfo>(eUIType.lobby_Userinfo) is var bar && bar != null ? bar.ShowFlag : null;

    public static bool IsSecond(this QelNotify.TimeEvent tick) => tick.interval == 1;

    public static string Times(long count) => string.Format(TimesText.zorSystemString(), Utill.GetNumericString(count));

    /// <summary>The ground of a shop's goods.</summary>
    public static Box Counter(params ReadOnlySpan<Box?> content) => Column(content).On("window").Padded(16).Tight();

    /// <summary>The striped roof of a stall, over the goods below it.</summary>
    public static Box Awning() => new Box("awning").Height(AwningHeight).As(out Awning _);

    /// <summary>Goods on the shelves of a wooden stall.</summary>
    public static Box Stall(Box goods) => Column(Awning(), goods.Grow()).On("board").Pad(10, 8).Gap(-6);

    /// <summary>The colour of how rare something is, from common to legendary.</summary>
    public static Color ColourOf(ItemTable item) => 
        rarities[Math.Clamp(item.eItemType == ItemType.Skin ? item.ItemStar : item.ItemTier, 1, rarities.Length) - 1];

    /// <summary>A button that shows nothing but a price.</summary>
    public static Box PriceButton(Action click, out QelText price, out Image icon)
    {
        var button = Button(click, out price, "Shop.price").Main();
        button.Add(Picture(out icon, "coin", 26));
        icon.Transform.SetAsFirstSibling();
        var basket = Picture("shop", 26).Named(BasketName).Hidden();
        button.Add(basket);
        basket.Element.Transform.SetAsFirstSibling();
        return button;
    }

    /// <summary>A price button for what may be sold out.</summary>
    public static Box OfferButton(Action click, out ToggleBG canBuy, out QelText price, out Image icon, float height)
    {
        Box sells = PriceButton(click, out price, out icon).Height(height), soldOut = Button(click, Texts.SoldOut).State().Height(height);
        sells.FillsWidth = soldOut.FillsWidth = true;
        return Either(out canBuy, sells, soldOut).Height(height);
    }

    /// <summary>What must be said, but is nothing to look at.</summary>
    public static Box Link(Action click, Words words = default) =>
        Note(words.Key(click.Method.Name)).Center().Height(28).Named(click.Method.Name).OnClick(click);

    /// <summary>A large picture with rays of light behind it.</summary>
    public static Box Shining(out Image picture, float size, string icon = "none") =>
        Place(Rays(size * 1.9f), Picture(out picture, icon).At(Alignment.MiddleCenter, 0, 0, size, size));

    /// <summary>Goods on the counter of a stall, before whatever place lies behind it.</summary>
    /// <param name="height">Of the counter.</param>
    public static Box OnCounter(out Image picture, float size, float height) =>
        Place(
            Rays(size * 1.9f, 0.4f),
            Board(height),
            Shadow().At(Alignment.LowerCenter, 0, height * 0.42f, size * 0.9f, size * 0.2f),
            Picture(out picture).At(Alignment.LowerCenter, 0, height * 0.5f - size * 0.04f, size, size)
        );

    /// <summary>The one thing that a window is about, large on a counter with its place behind it.</summary>
    public static Box Display(out Image thing, out Image place, float size, float counter = 58) =>
        Layers(OnCounter(out thing, size, counter)).On("well").As(out RectMask _).Before(out place);

    /// <summary>Goods side by side on a table, which code puts there.</summary>
    /// <param name="beyond">How much further the table reaches at the right.</param>
    /// <param name="front">How high the table is.</param>
    public static Box Table(out Transform goods, float size, float left = 14, float above = 0, float beyond = 0, float front = TableHeight)
    {
        var cards = Column(Cards(out goods, size).Grow()).Inside(left, above, 14, 10);
        var grid = goods.GetComponent<uGrid>()!;
        (grid.ChildAlignment, grid.MostInLine) = (Alignment.LowerCenter, MostOnTable);
        return Place(Board(front, "table-bare", beyond), cards);
    }

    /// <summary>A picture as large as the place lets it be, over a counter with room for a name.</summary>
    public static Box OnCounter(out Image picture, float height) =>
        Place(Rays(560, 0.4f), Board(height), Picture(out picture).Inside(24, 12, 24, height - 18));

    /// <summary>A bare board on which something stands.</summary>
    public static Box Shelf(float height) => Board(height, "table-bare");

    private static Box Board(float height, string look = "table", float beyond = 0)
    {
        var board = new Box("counter").On(look).AtFoot(height, 2, 2);
        board.Element.Rect.OffsetMax += new System.Numerics.Vector2(beyond, 0);
        board.Element.GetComponent<Image>()!.RaycastTarget = false;
        return board;
    }

    /// <summary>Whom a costume dresses, from head to foot in a niche with rays of light.</summary>
    public static Box Wearer(out Image wearer, float size) =>
        Place(
                Rays(size * 1.5f),
                Shadow().At(Alignment.LowerCenter, 0, 10, size * 0.55f, size * 0.13f),
                Picture(out wearer).At(Alignment.LowerCenter, 0, 10, size * OwnShare, size * OwnShare)
            )
            .On("well")
            .As(out RectMask _);

    /// <summary>How much goods add up to that are all of one kind, like gems with those that are a gift.</summary>
    public static (int Item, int Count)? SumOf(IEnumerable<(int Item, int Count)> goods)
    {
        var kinds = goods.GroupBy(static one => KindOf(ItemTable.GetData(one.Item))).ToList();
        return kinds is [var only] ? (only.First().Item, only.Sum(static one => one.Count)) : null;

        // Gems that were bought and those that came as a gift are the same to the player.
        static (ItemSubType, int) KindOf(ItemTable item) => (item.eSubType, item.eItemType == ItemType.Wealth ? 0 : item.Index);
    }

    /// <summary>A shadow on the ground below a picture.</summary>
    public static Box Shadow()
    {
        var shadow = new Box("shadow").As(out Image image);
        (image.Sprite, image.Color, image.RaycastTarget) = ("particle/blob", Theme.Ink with { A = 0.5f }, false);
        return shadow;
    }

    /// <summary>Light behind what lies in the middle.</summary>
    public static Box Rays(float size, float strength = 0.5f)
    {
        var rays = new Box("rays").As(out Image light);
        (light.Sprite, light.Color, light.RaycastTarget) = ("particle/rays", Theme.Gold with { A = strength }, false);
        return rays.At(Alignment.MiddleCenter, 0, 0, size, size);
    }

    /// <summary>Over a card whose things the player has already, or has missed.</summary>
    public static Box Stamp(string icon) => Place(Picture(icon).Inside(14, 14, 14, 14)).On("shade");

    /// <summary>Lies over what can't be bought now, and takes its presses.</summary>
    public static Box Shutter(params ReadOnlySpan<Box?> content) =>
        Row(Column(content).On("tooltip").Padded(10).Flush().Center().Hug()).Center();

    /// <summary>The entry of a coin shop shows the coins that it takes; those of events may take the same, and show a cup.</summary>
    public static void SignOf(this ShopMenuSlot entry, ShopType shop)
    {
        string? metal = shop switch
        {
            ShopType.EventShop_2 => "gold",
            ShopType.EventShop_3 => "silver",
            ShopType.EventShop_4 => "copper",
            _ => null,
        };
        if (metal is not null)
        {
            entry.Sign("pvp", "cup_" + metal);
            return;
        }
        if (Qel.Logics.ContentsShop.instance.GetShopMoneyItemList(shop) is not [_, ..] coins) return;
        var coin = ItemTable.GetData(coins.Min());
        entry.Sign(coin.IconFolder, coin.Icon);
    }

    /// <summary>The entry of a shelf shows the first of its products, unless these are of all kinds.</summary>
    public static void SignOf(this ShopMenuSlot entry, CashShopType shelf)
    {
        if (shelf is CashShopType.None or CashShopType.Recommend) entry.Sign(shelf is CashShopType.None ? "star" : "crown");
        else if (CashShopTable.table_.Values.FirstOrDefault(row => row.eCashShopType == shelf) is { } first) entry.Sign(first);
    }

    public static void ShowItem(this QelUIScenelet owner, int item, Image icon)
    {
        var row = ItemTable.GetData(item);
        owner.QelIcon?.GetIcon(row.IconFolder, row.Icon, icon);
    }

    /// <summary>What comes in large numbers lies there in what it is sold in, the same amount everywhere in the same.</summary>
    public static void ShowHeap(this QelUIScenelet owner, int item, int count, Image icon)
    {
        string thing = ItemTable.GetData(item).Icon;
        if (VesselOf(thing, count) is { } vessel) owner.ShowWares(vessel, thing, icon);
        else owner.ShowItem(item, icon);
    }

    private static string? VesselOf(string thing, int count) => count < 2 ? null : thing.Split('_')[0] switch
    {
        "gem" => "cart",
        "coin" => "chest",
        "bolt" => "kettle",
        "ticket" when count >= 5 => "handful",
        "biscuit" or "apple" or "bread" or "herb" => "basket",
        _ => null,
    };

    /// <summary>The best hero who may come out of a box, or 0 where there are only things in it.</summary>
    public static int BestHeroIn(int item)
    {
        var row = ItemTable.GetData(item);
        if (row.eSubType is not (ItemSubType.Gacha or ItemSubType.Package or ItemSubType.SelectTicket_Hero)) return 0;
        return ItemHelper
            .GetRandomBoxRewards(row, TableType.UnitTable)
            .OrderByDescending(static unit => UnitTable.GetData(unit).Tier)
            .FirstOrDefault();
    }

    /// <summary>Along a path money comes in ever larger vessels, so that one sees from afar where it leads.</summary>
    private static readonly string[] growing = ["pouch", "basket", "chest", "cart", "hoard"];

    /// <param name="step">On the path, counted from 0.</param>
    public static void ShowGrowing(this QelUIScenelet owner, int item, int count, int step, Image picture)
    {
        string thing = ItemTable.GetData(item).Icon;
        if (thing.Split('_')[0] is "gem" or "coin")
            Looks.Show(picture, PictureKinds.Goods.Of($"{growing[Math.Min(step, growing.Length - 1)]}_{thing}"));
        else
            owner.ShowLarge(item, count, picture);
    }

    /// <summary>Shows goods at their best: who comes or wears it from head to foot, everything else as a model where there is one, and
    /// money as a heap.</summary>
    public static void ShowLarge(this QelUIScenelet owner, int item, int count, Image picture)
    {
        var row = ItemTable.GetData(item);
        if (row.eSubType == ItemSubType.HeroLink)
            Looks.Show(picture, PictureKinds.Whole.Of(UnitTable.GetData(row.TypeValue).Skin));
        else if (CostumeRules.SkinOf(item) is { } skin)
            Looks.Show(picture, PictureKinds.Whole.Of(skin.Index));
        else if (row.eItemType == ItemType.Equipment)
            Looks.Show(picture, IconAtlases.Treasure(row));
        else if ((IconAtlases.Wares(Heaped(row.Icon)) ?? IconAtlases.Thing(row) ?? Alone(row.Icon)) is { } model)
            Looks.Show(picture, model);
        else
            owner.ShowHeap(item, count, picture);

        Sprite? Alone(string thing) => VesselOf(thing, count) is null ? IconAtlases.Single(thing) : null;

        string Heaped(string thing) => VesselOf(thing, count) is { } vessel ? $"{vessel}_{thing}" : thing;
    }

    /// <summary>A drawing of things in a vessel, like a pouch of gems.</summary>
    public static void ShowWares(this QelUIScenelet owner, string vessel, string thing, Image icon) =>
        owner.QelIcon?.GetIcon(WaresFolder, $"{vessel}_{thing}", icon);

    /// <summary>Each package lies at a place of its own, which is out of focus so that the goods stand out.</summary>
    public static void ShowScene(this Image place, CashShopTable product, PictureKind? view = null)
    {
        place.Enabled = product.PanelFolder == PlaceFolder;
        if (place.Enabled) Looks.ShowPlace(place, product.PanelImage, Looks.Undimmed, view ?? PictureKinds.BlurredLandmark);
    }

    /// <summary>Shows a product's own drawing, or who wears the costume, from head to foot.</summary>
    public static void ShowProduct(Qel.Icon? icons, CashShopTable product, Image picture)
    {
        icons?.At(product.IconFolder).Cancel(picture);
        if (CostumeRules.GetIncludedSkins(product) is [var costume, ..])
            picture.ShowPicture(PictureKinds.Whole.Of(ItemTable.GetData(costume).TypeValue));
        else icons?.GetIcon(product.IconFolder, product.Icon, picture);
    }

    /// <summary>Money with its currency, gems with their picture.</summary>
    public static void ShowPrice(Qel.Icon? icons, CashShopTable product, QelText price, Image icon)
    {
        var inStore = product.eWealthType == WealthType.Cash ? Qel.Logics.Billing.instance.GetBillingProduct(product.ProductID) : null;
        float amount = inStore?.realprice ?? product.BuyValue;
        var currency = ItemTable.GetData(CostumeRules.CurrencyOf(product));
        price.text = product.eWealthType switch
        {
            WealthType.Free => FreeText.zorSystemString(),
            WealthType.Cash => amount.ToString(amount % 1 > 0 ? "N2" : "N0", UILocalization.GetCultureInfo())
                + $"<size={price.FontSize * CurrencySize:0}>{inStore?.priceCurrencyCode ?? "KRW"}</size>",
            _ => Utill.GetNumericString((int)amount),
        };
        bool isCurrency = product.eWealthType is not (WealthType.Free or WealthType.Cash);
        icon.SceneObject.SetActive(isCurrency);
        if (icon.Transform.Parent!.Find(BasketName) is { } basket)
        {
            basket.SceneObject.SetActive(!isCurrency);
            basket.GetComponent<Image>()!.Sprite = Theme.Icon(product.eWealthType == WealthType.Free ? "gift" : "shop");
        }
        icons?.GetIcon(currency.IconFolder, currency.Icon, icon);
    }

    /// <summary>For how long a package is on sale.</summary>
    public static string PeriodOf(CashShopTable product) => string.Format(PeriodText.zorSystemString(),
        product.eLiveCheck is not (LiveCheck.Test or LiveCheck.Live) ? ""
        : ShopRules.OfferHours(product) > 0 ? TimeHelper.GetLeftText(Qel.Logics.CashShop.instance.GetPeroid(product.Index))
        : CostumeRules.SaleEnd(product) is { } end ? TimeHelper.GetLeftText(end - TimeHelper.GetUtcNow())
        : string.Format(AlwaysText.zorSystemString(), endAlwaysFormatIndex.zorSystemString()));

    /// <summary>A hero, a piece or a stack; a press tells more about it.</summary>
    public static uItemCard ShowCard(ref uItemCard? card, Transform place, int item, int count)
    {
        if (card == null) card = uItemCard.CreateUI(place, uItemCard.Size.Small);
        var row = ItemTable.GetData(item);
        if (row.eSubType == ItemSubType.HeroLink) uItemCardFunc.InitHero(card!, row.TypeValue, false);
        else if (row.eItemType == ItemType.Equipment && count < 2) uItemCardFunc.InitEquipItem(card!, item, false);
        else uItemCardFunc.InitItem(card!, item, count);
        card!.onClick_ = () => ItemHelper.OnItemTooltip(item, false);
        return card;
    }

    /// <summary>Whether a card says more of a thing than its picture: stars, a class, or that it is a gift.</summary>
    public static bool NeedsCard(ItemTable item) =>
        item.eItemType is ItemType.Equipment or ItemType.Skin
        || item.eSubType is ItemSubType.HeroLink or ItemSubType.UseHeroSkin
        || uItemCardFunc.StarsOf(item) > 0
        || item.Index == ItemCode.FreeBlueDia;

    /// <summary>Fills the list anew, from its top.</summary>
    public static void ShowAll<T>(this InfiniteScroll<T> list, int count, InfiniteScroll<T>.CallbackSetupItem fill) where T : Component
    {
        list.Setup(fill);
        list.Clear();
        list.SetScrollSize(count, false);
        list.SetScrollPosition(0);
    }
}

/// <summary>Stands in place of the goods of a shop that the server has closed.</summary>
[Template(GlobalVariable.SHOP_INSPECT_PATH)]
public class uShopInspect : Component, ILook
{
    Box ILook.Look() => Column(Space(), Picture("hammer", 110), Heading(Texts.ClosedForNow), Label(Texts.BeingRepaired), Space()).Center();
}
