using Host;
using Qel.Shared;
using QelNotify;
using static Kit;
using Exchange = Qel.Logics.Exchange;
using ExchangeItem = Qel.Objects.ExchangeItem;
using eInfoType = uUserBaseInfo.eInfoType;

/// <summary>What the windows of the market have in common. Only a ware and its price are loud there; all else has the colour of the
/// sheet.</summary>
internal static class MarketWidgets
{
    public const int HeroesText = 4025;
    private const int HelpPage = 8070, Market = 40034, DearerText = 60191351, CheaperText = 60191352;

    /// <summary>Who sells here, Saffra of the bazaar, and who values what players bring.</summary>
    public const string Trader = "m_mage_fire_305", Valuer = "m_bard_light_61";

    /// <summary>The light over people in white, in which the folds of their clothes are seen.</summary>
    public static readonly Color SoftLight = Color.Hex("F0E2E0");

    private const float SquareLight = 1.36f, AboveScreen = 250;

    /// <summary>Where trader and valuer stand.</summary>
    public const string Scales = "meadow_scales", Lanterns = "meadow_lanterns";

    /// <summary>A whole screen: stall and panels stand on the square where the market is held.</summary>
    public static Box Page(Box content)
    {
        content.FillsHeight = true;
        var square = Box.Backdrop("square").AddComponent<CoverImage>();
        Looks.ShowPlace(square, Lanterns, SquareLight, PictureKinds.LandmarkScreen);
        // Above the stall one sees lanterns instead of the sky.
        square.Rect.OffsetMax = new(0, AboveScreen);
        return OpenPage(content.InLightTheme());
    }

    /// <summary>The valuer from head to foot.</summary>
    public static Box ValuerAtHisScales()
    {
        const float foot = 96, height = 384;
        var figure = new Box("figure").As(out Image image).At(Alignment.LowerCenter, -20, foot, height * 0.6875f, height);
        Looks.Show(image, PictureKinds.Standing.Of(Valuer));
        image.Color = SoftLight;
        return Place(ShopLooks.Shadow().At(Alignment.LowerCenter, -20, foot, 190, 42), figure)
            .Clipped()
            .On("well")
            .Before(Scales, Looks.Undimmed, PictureKinds.TallLandmark);
    }

    /// <summary>Trader or valuer behind a table with goods, in the light of the place.</summary>
    /// <param name="goods">In what they lie and what they are: "chest_gem_green".</param>
    public static Box Busy(string who, string place, string goods) => OfferLooks.Presenter(goods, place, who);

    /// <summary>What is traded, as large as it can be shown.</summary>
    public static void ShowLarge(this QelUIScenelet owner, ExchangeItem entry, Image picture)
    {
        if (entry.type == eExchangeType.Hero) Looks.Show(picture, PictureKinds.Whole.Of(UnitTable.GetData(entry.itemId).Skin));
        else owner.ShowLarge(entry.itemId, 1, picture);
    }

    public static bool PaysInEmeralds => Exchange.MarketResourceType == eResrouceType.GreenDia;

    /// <summary>With decimals only where a share of a price has some.</summary>
    public static string PriceToString(float price) => (price - (int)price) * 100 > 1 ? $"{price:n2}" : $"{(int)price}";

    /// <summary>Says how far a price for one is from what others take, if it is.</summary>
    /// <returns>By how many hundredths it is above that.</returns>
    public static int ShowVerdict(QelText verdict, float each, int average)
    {
        int above = average > 0 ? (int)MathF.Round((each / average - 1) * 100) : 0;
        verdict.SceneObject.SetActive(above != 0);
        verdict.SetSystemString(above > 0 ? DearerText : CheaperText, Math.Abs(above));
        return above;
    }

    public static Box Price(
        Words words,
        out QelText value,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(value))] string name = ""
    ) => Row(Label(words).Tint(Theme.Muted).Grow(), Picture("gem_green", 26), Value(out value, name).Right()).Tight().Height(32);

    /// <summary>The card in a place, made when it is first needed.</summary>
    public static uItemCard CardIn(Transform place) =>
        place.GetComponentInChildren<uItemCard>(includeInactive: true) is { } card
            ? card
            : uItemCard.CreateUI(place, uItemCard.Size.Small)!;

    public static void ShowEntry(this uItemCard card, ExchangeItem entry)
    {
        if (entry.type == eExchangeType.Hero) uItemCardFunc.InitHero(card, entry);
        else if (entry.type == eExchangeType.EquipItem) uItemCardFunc.InitEquipItem(card, entry);
        else uItemCardFunc.InitItem(card, entry);
    }

    /// <summary>The first value of a piece of equipment.</summary>
    public static (string Name, string Value)? MainStatOf(ExchangeItem entry) =>
        entry.type == eExchangeType.EquipItem && EquipItemTable.table_.FindData(ItemTable.GetData(entry.itemId).TypeValue) is { } gear
            ? (Utill.GetOptionString(gear.eStatusType, gear.eAttackType),
                Qel.Helpers.ItemHelper.GetValueTypeOfStatus(gear.StatValue, gear.eStatusType, false))
            : null;

    public static void SetFrame(string title, int order, Action back)
    {
        uShopMain_Gacha.SetBaseInfo(PaysInEmeralds ? eInfoType.GreenDia : eInfoType.Dia);
        uContentTopFrame.SetContent(title, order, true, back, HelpPage, icon: TitleIcons.Of(Market));
    }

    /// <summary>Tells the player when the proceeds wouldn't fit into his purse.</summary>
    public static void Collect(List<ExchangeItem> sales, string fullText)
    {
        if (
            Qel.Logics.User.instance.CheckResourceMax(
                Exchange.MarketResourceType,
                MarketRules.Proceeds(sales.Sum(static sale => sale.Price))
            )
        )
            Dialog.Note(fullText);
        else
            Exchange.RequestAuctionWithDraw(
                sales.ConvertAll(static sale => new AuctionWithdraw { SearchType = (byte)sale.type, RegNum = sale.regNum })
            );
    }

    public static void AskToPay(int cost, int question, ExchangeItem entry, Action confirmed) =>
        Dialog.AskPrice(
            string.Format(question.zorSystemString(), entry.Name, Math.Max(1, entry.count)),
            Exchange.MarketResourceType,
            cost,
            confirmed
        );
}
