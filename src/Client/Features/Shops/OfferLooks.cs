using Host;

/// <summary>Pictures of somebody who presents an offer: across a banner, on a card, and large.</summary>
public static class OfferLooks
{
    /// <summary>Where the goods are in the pictures of a banner and of a strip, and where they are to be, from the left edge.</summary>
    private const float InPicture = 0.78f, InStrip = 0.53f, OnBanner = 0.76f, OnStrip = 0.54f;

    /// <summary>The goods of a package, with whoever sells at their place.</summary>
    public static string Of(CashShopTable product) =>
        Of(product.Icon, product.PanelFolder == ShopLooks.PlaceFolder ? product.PanelImage : "meadow_lanterns");

    public static string Of(string goods, string place) => $"{place}/{goods}+{IconAtlases.ModelOf($"{EventScenes.SellerAt(place)}")}";

    /// <summary>As much of something as a shop has; nothing for what never comes in heaps.</summary>
    public static string? HeapOf(ItemTable item, string place)
    {
        string? vessel = item.Icon.Split('_')[0] switch
        {
            "gem" => "cart",
            "coin" or "ticket" => "chest",
            "bolt" => "teacup",
            "biscuit" or "apple" or "bread" or "herb" => "basket",
            "medal" or "rune" => "pouch",
            _ => null,
        };
        return vessel is null ? null : Of($"{vessel}_{item.Icon}", place);
    }

    /// <summary>Goods on a table with a person of the caller's choice behind it, as a picture of its own.</summary>
    public static Box Presenter(string goods, string place, string who)
    {
        var picture = new Box("picture").Inside(4, 4, 4, 4).As(out CoverImage people);
        Show(people, $"{place}/{goods}+{who}", PictureKinds.LargeOffer);
        people.RaycastTarget = false;
        return Kit.Place(picture, new Box("frame").On("gilt").Inside());
    }

    public static void Show(CoverImage picture, string offer, OfferPicture view)
    {
        // In a lower place the head stays in the picture.
        picture.Upwards = view == PictureKinds.LargeOffer || view == PictureKinds.TallOffer ? 0.5f : 0;
        Looks.ShowPeople(picture, view.Of(offer));
    }

    /// <summary>Across a banner of any width, with the words at its left.</summary>
    /// <param name="isStrip">Something lies at the right as well, so the goods are in the middle.</param>
    public static void ShowOnBanner(CoverImage picture, string offer, bool isStrip = false)
    {
        Show(picture, offer, isStrip ? PictureKinds.OfferStrip : PictureKinds.OfferBanner);
        var banner = picture.SceneObject.GetOrAddComponent<OfferBanner>();
        banner.IsStrip = isStrip;
        banner.Arrange();
    }

    private sealed class OfferBanner : Component, ISizeChanged
    {
        public bool IsStrip { get; set; }

        void ISizeChanged.OnSizeChanged() => Arrange();

        public void Arrange()
        {
            var picture = GetComponent<CoverImage>()!;
            var room = SceneObject.Rect.Rect;
            if (room.Width < 1 || room.Height < 1 || picture.Sprite is not { Size: var size }) return;
            float share = room.Width / room.Height * size.Y / size.X;
            picture.Aside = (0.5f - (IsStrip ? InStrip : InPicture)) / share + (IsStrip ? OnStrip : OnBanner) - 0.5f;
        }
    }
}
