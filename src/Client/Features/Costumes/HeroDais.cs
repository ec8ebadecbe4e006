using System.Runtime.CompilerServices;
using Host;
using static Kit;

/// <summary>Where somebody's looks are shown from head to foot: in the light, at the place where his story plays.</summary>
public static class HeroDais
{
    /// <summary>Shares of the height. The ground is where the camera of <see cref="HeroGrowthManager"/> has the feet.</summary>
    private const float Ground = 0.125f, Glow = 1.25f, PoolWidth = 0.86f, PoolHeight = 0.2f, Beside = 0.27f;

    private const float PlaceLight = 1.25f, WearerShare = 0.92f;
    private const string Wardrobe = "hall_laundry";

    private static readonly Color lamp = Color.Hex("FFE3A6");

    /// <param name="height">Of the whole stage, as the window lays it out.</param>
    /// <param name="behind">What shines or flies behind the hero.</param>
    public static Box Stage(
        out HeroModelView model,
        out Image place,
        float height,
        Box? behind = null,
        [CallerArgumentExpression(nameof(model))] string name = "",
        [CallerArgumentExpression(nameof(place))] string placeName = ""
    )
    {
        float ground = height * Ground;
        var stage = Layers(
                Place(
                    Light(0.3f).At(Alignment.MiddleCenter, 0, 0, height * Glow, height * Glow),
                    Light(0.5f).At(Alignment.LowerCenter, 0, ground - height * PoolHeight / 2, height * PoolWidth, height * PoolHeight),
                    ShopLooks.Shadow().At(Alignment.LowerCenter, 0, ground - height * 0.035f, height * 0.46f, height * 0.07f)
                ),
                behind,
                Widget(out model, name)
            )
            .On("well")
            .As(out RectMask _)
            .Before(out place, name: placeName);
        // What a place is known by stands beside the head, not behind it.
        if (place is CoverImage cover) cover.Aside = Beside;
        return stage;
    }

    /// <summary>The picture on a card: whom a costume dresses.</summary>
    public static Box Niche(
        out Image wearer,
        out Image place,
        float size,
        [CallerArgumentExpression(nameof(wearer))] string name = "",
        [CallerArgumentExpression(nameof(place))] string placeName = ""
    ) =>
        Kit.Place(
                Light(0.35f).At(Alignment.MiddleCenter, 0, 0, size * Glow, size * Glow),
                ShopLooks.Shadow().At(Alignment.LowerCenter, 0, 14, size * 0.5f, size * 0.1f),
                Picture(out wearer, name: name).At(Alignment.LowerCenter, 0, 12, size * WearerShare, size * WearerShare)
            )
            .On("well")
            .As(out RectMask _)
            .Before(out place, name: placeName);

    /// <summary>Curtains, a dais and a lamp above it, for whoever tries something on.</summary>
    public static void ShowFittingRoom(this Image place)
    {
        Looks.ShowPlace(place, "fitting", view: PictureKinds.Room);
        place.Color = Color.White;
        if (place is CoverImage cover) cover.Aside = 0;
    }

    public static void ShowHome(this Image place, int unit, PictureKind? view = null) =>
        Looks.ShowPlace(place, HeroHomes.Of(unit) ?? Wardrobe, PlaceLight, view ?? PictureKinds.LandmarkOverCards);

    public static void ShowHome(this Image place, UnitSkinTable looks, PictureKind? view = null) =>
        Looks.ShowPlace(place, HeroHomes.Of(looks) ?? Wardrobe, PlaceLight, view ?? PictureKinds.LandmarkOverCards);

    /// <summary>In a <see cref="Niche"/>.</summary>
    public static void ShowWearer(this Image wearer, Image place, UnitSkinTable skin)
    {
        wearer.Sprite = PictureKinds.Costume.Of(skin.Index);
        place.ShowHome(skin, PictureKinds.TallLandmark);
    }

    /// <summary>Sparks rise around whoever has come onto the stage.</summary>
    public static void Greet(this UIBase window, HeroModelView model, ref ZORGlint? sparks) =>
        window.ShowUIEffect(GlintManager.eEffectTag.CostumeShopHeroShowBg, model.Transform, ref sparks, 5);

    /// <summary>A soft light behind somebody.</summary>
    internal static Box Light(float strength)
    {
        var light = new Box("light").As(out Image image);
        image.Sprite = "particle/glow";
        image.Color = lamp with { A = strength };
        image.Additive = 1;
        image.RaycastTarget = false;
        return light;
    }
}
