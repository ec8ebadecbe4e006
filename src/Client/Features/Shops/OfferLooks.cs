using Host;

/// <summary>Pictures of somebody who presents an offer: across a banner, on a card, and large.</summary>
public static class OfferLooks
{
    public const string BannerView = "offer", CardView = "ware", LargeView = "display";

    /// <summary>Where the goods are in the banner's picture, and where they are to be on the banner, from its left edge.</summary>
    private const float InPicture = 0.78f, OnBanner = 0.76f;

    /// <summary>The goods of a package, with whoever sells at their place.</summary>
    public static string Of(CashShopTable product) => Of(product.Icon, product.PanelImage);

    public static string Of(string goods, string place) => $"{place}/{goods}+{IconAtlases.ModelOf($"{EventScenes.SellerAt(place)}")}";

    public static void Show(Image picture, string offer, string view) => (picture.Sprite, picture.Type, picture.Color) = (
        new Sprite($"portrait/{view}/{offer}", view switch
        {
            BannerView => new(1500, 300),
            CardView => new(460, 220),
            _ => new(600, 560),
        }),
        ImageType.Simple,
        Color.White
    );

    /// <summary>Across a banner of any width, with the words at its left.</summary>
    public static void ShowAcross(CoverImage picture, string offer)
    {
        Show(picture, offer, BannerView);
        picture.SceneObject.GetOrAddComponent<OfferBanner>().Arrange();
    }

    private sealed class OfferBanner : Component, ISizeChanged
    {
        void ISizeChanged.OnSizeChanged() => Arrange();

        public void Arrange()
        {
            var picture = GetComponent<CoverImage>()!;
            var room = SceneObject.Rect.Rect;
            if (room.Width < 1 || room.Height < 1 || picture.Sprite is not { Size: var size }) return;
            float share = room.Width / room.Height * size.Y / size.X;
            picture.Aside = (0.5f - InPicture) / share + OnBanner - 0.5f;
        }
    }
}
