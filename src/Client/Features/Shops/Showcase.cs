using System.Numerics;
using Host;
using Qel.Shared;
using static Kit;

/// <summary>How goods are presented: on planks, on velvet in the light, or as the offer that nobody overlooks.</summary>
public enum Staging
{
    Everyday,
    Special,
    Top,
}

/// <summary>A table with goods on it, dressed as they deserve. The best are half as large again, rise over their frame, and some of what
/// they bring lies before them.</summary>
public class Showcase : QelUIScenelet, ISizeChanged
{
    private const float CounterShare = 0.22f, Sinks = 0.42f;

    /// <summary>How large the goods are, as shares of the height, and the width that they may take.</summary>
    private const float Usual = 0.74f, Larger = 0.88f, Largest = 1.12f, Widest = 1.12f;

    /// <summary>The least height for curtains, which would only be in the way on a lower stage.</summary>
    private const float LowStage = 150;

    /// <summary>Where some of the contents lie, and how large: from the middle and from the foot, as shares of the thing's size.</summary>
    private static readonly (Vector2 Place, float Size, float Lean)[] spilled =
    [
        (new(-0.37f, 0.05f), 0.22f, 14),
        (new(0.38f, 0.05f), 0.22f, -16),
        (new(-0.2f, -0.03f), 0.2f, -20),
        (new(0.19f, -0.03f), 0.2f, 18),
    ];

    private static readonly Vector2[] sparks =
    [
        new(0.14f, 0.8f),
        new(0.87f, 0.72f),
        new(0.24f, 0.46f),
        new(0.79f, 0.4f),
        new(0.93f, 0.94f),
    ];

    public static readonly Color Crimson = Color.Hex("E23A5C"), Royal = Color.Hex("4C74F2");
    public static readonly Color Emerald = Color.Hex("22B48A"), Plum = Color.Hex("A04FE0");

    private static readonly Color warm = Color.Hex("FFB23E"), dusk = Color.Hex("7A6496");

    /// <summary>Width by height from which on somebody with the goods is seen from nearer.</summary>
    private const float WideShape = 1.5f;

    /// <summary>Height by width from which on more of the ground is seen, where words may lie.</summary>
    private const float TallShape = 1.35f;

    [Set] private Image place_, thing_, board_, velvet_, fringe_, curtains_, cords_, frame_, rays_, glow_, halo_, shadow_;
    [Set] private CoverImage people_;
    [Set] private Image[] spilled_ = [], sparks_ = [];

    /// <summary>Where the middle of the goods lies, as a share of the width. Beside words nothing is spilled.</summary>
    [Set] private float aside_ = 0.5f;

    private Staging staging_;

    /// <summary>Who presents the goods himself, and where; nothing while they lie on the table alone.</summary>
    private string offer_ = "";
    private int contents_;

    /// <summary>A box of any size. It may be made for code that shows the goods itself.</summary>
    public static Box Build(out Showcase stage, out Image thing, out Image place, float aside = 0.5f, float dusk = 0)
    {
        const float UnderFrame = 4;
        Image glow, rays, board, velvet, fringe, curtains, cords, frame, halo, shadow;
        var shade = Cloth("stripe-left", out var dark).Inside();
        dark.Color = Theme.Ink with { A = dusk };
        var inside = Place(
            new Box("place").As(out CoverImage scene).Inside(),
            Light("glow", out glow),
            Light("rays", out rays),
            Cloth("curtains", out curtains).Inside(),
            Cloth("curtains-gold", out cords).Inside(),
            new Box("people").As(out CoverImage people).Inside(),
            shade,
            Cloth("table", out board),
            Cloth("velvet", out velvet),
            Cloth("velvet-gold", out fringe)
        );
        var all = Place(
            Light("glow", out halo).Inside(-50, -50, -50, -50),
            inside.Clipped().Inside(UnderFrame, UnderFrame, UnderFrame, UnderFrame),
            Cloth("frame", out frame).Inside(),
            ShopLooks.Shadow().As(out shadow),
            Picture(out thing, name: nameof(thing))
        );
        all.As(out stage);
        (stage.spilled_, stage.sparks_) = (new Image[spilled.Length], new Image[sparks.Length]);
        for (int i = 0; i < spilled.Length; i++) all.Add(Picture(out stage.spilled_[i], name: "spilled"));
        for (int i = 0; i < sparks.Length; i++) all.Add(Light("spark", out stage.sparks_[i]));
        place = scene;
        stage.place_ = place;
        stage.thing_ = thing;
        stage.board_ = board;
        stage.velvet_ = velvet;
        stage.fringe_ = fringe;
        stage.curtains_ = curtains;
        stage.cords_ = cords;
        stage.frame_ = frame;
        stage.rays_ = rays;
        stage.glow_ = glow;
        stage.halo_ = halo;
        stage.shadow_ = shadow;
        stage.aside_ = aside;
        stage.people_ = people;
        (people.Enabled, people.RaycastTarget) = (false, false);
        return all;
    }

    public static Box Build(out Showcase stage, float aside = 0.5f, float dusk = 0) => Build(out stage, out _, out _, aside, dusk);

    /// <summary>Packages for money and what is recommended have the best place, what costs sapphires or money the second.</summary>
    public static Staging StagingOf(CashShopTable product) => product switch
    {
        { eWealthType: WealthType.Free or WealthType.RedDia } => Staging.Everyday,
        { eWealthType: WealthType.Cash, eCashShopType: CashShopType.Package } or { RecommandValue: > 0 } => Staging.Top,
        _ => Staging.Special,
    };

    public void Show(CashShopTable product, PictureKind? view = null)
    {
        if (product.PanelFolder == ShopLooks.PlaceFolder)
        {
            ShowOffer(OfferLooks.Of(product));
            return;
        }
        QelIcon?.GetIcon(product.IconFolder, product.Icon, thing_);
        // Money lies in the treasury, everything else in the pantry.
        string place = Qel.Helpers.ItemHelper.IsResourceItem(product.GoodsID01) ? "hall_savings" : "hall_kitchen";
        Looks.ShowPlace(place_, place, Looks.Undimmed, view ?? PictureKinds.BlurredLandmark);
        var contents = uPackageItem_price.AllGoodsOf(product).Select(static goods => goods.Item).ToList();
        Show(StagingOf(product), VelvetFor(product.Icon, product.Index), contents);
    }

    /// <param name="velvet">What it lies on, unless that are planks.</param>
    /// <param name="contents">Some of them lie before the best.</param>
    public void Show(Staging staging, Color velvet, IReadOnlyList<int> contents)
    {
        if (offer_.Length > 0) ShowPeople("");
        (staging_, contents_) = (staging, contents.Count);
        bool isTop = staging == Staging.Top, isFine = staging != Staging.Everyday;
        Looks.Panel(board_.SceneObject, isFine ? "table-bare" : "table");
        Looks.Panel(frame_.SceneObject, isFine ? "gilt" : "frame");
        velvet_.Enabled = fringe_.Enabled = isFine;
        velvet_.Color = curtains_.Color = velvet;
        // In the dusk their light is seen.
        if (isFine) place_.Color = dusk;
        rays_.Color = (isFine ? warm : Theme.Gold) with { A = isTop ? 0.9f : isFine ? 0.7f : 0.28f };
        glow_.Color = warm with { A = isTop ? 0.6f : isFine ? 0.3f : 0 };
        halo_.Color = warm with { A = isTop ? 0.3f : 0 };
        if (isTop && contents.Count > 0)
            for (int i = 0; i < spilled_.Length; i++) this.ShowItem(contents[i % contents.Count], spilled_[i]);
        Arrange();
    }

    /// <summary>Somebody with the goods in his hands, at their own place.</summary>
    /// <param name="offer">As <see cref="OfferLooks"/> names it.</param>
    public void ShowOffer(string offer)
    {
        ShowPeople(offer);
        Arrange();
    }

    private void ShowPeople(string offer)
    {
        offer_ = offer;
        people_.Enabled = offer.Length > 0;
        Image[] table = [place_, board_, velvet_, fringe_, curtains_, cords_, rays_, glow_];
        foreach (var part in (Image[])[.. table, thing_, halo_, shadow_, .. spilled_, .. sparks_]) part.Enabled = offer.Length == 0;
    }

    void ISizeChanged.OnSizeChanged() => Arrange();

    private void Arrange()
    {
        var room = SceneObject.Rect.Rect.Size;
        if (room.X < 1 || room.Y < 1) return;
        if (offer_.Length > 0)
        {
            Looks.Panel(frame_.SceneObject, room.Y < LowStage ? "frame" : "gilt");
            var view = aside_ > 0.5f ? PictureKinds.OfferBesideWords : room.X > room.Y * WideShape ? PictureKinds.OfferCard
                : room.Y > room.X * TallShape ? PictureKinds.TallOffer : PictureKinds.LargeOffer;
            OfferLooks.Show(people_, offer_, view);
            return;
        }
        bool isTop = staging_ == Staging.Top, isFine = staging_ != Staging.Everyday, isLow = room.Y < LowStage;
        float counter = room.Y * CounterShare, x = (aside_ - 0.5f) * room.X, light = room.Y * 0.08f;
        foreach (var cloth in (Image[])[board_, velvet_, fringe_]) cloth.Rect.OffsetMax = cloth.Rect.OffsetMax with { Y = counter };
        glow_.Rect.Hold(Alignment.MiddleCenter, x, light, room.Y * 1.8f, room.Y * 1.8f);
        rays_.Rect.Hold(Alignment.MiddleCenter, x, light, room.Y * 2.3f, room.Y * 2.3f);
        curtains_.Enabled = cords_.Enabled = isTop && !isLow;

        float size = MathF.Min(room.X * Widest, room.Y * (isTop ? Largest : isFine ? Larger : Usual));
        float foot = counter * Sinks - size * 0.04f;
        thing_.Rect.Hold(Alignment.LowerCenter, x, foot, size, size);
        shadow_.Rect.Hold(Alignment.LowerCenter, x, foot - size * 0.04f, size * 0.92f, size * 0.2f);
        for (int i = 0; i < spilled_.Length; i++)
        {
            var (at, share, lean) = spilled[i];
            spilled_[i].SceneObject.SetActive(isTop && contents_ > 0 && aside_ == 0.5f);
            spilled_[i].Rect.Hold(Alignment.LowerCenter, x + at.X * size, foot + at.Y * size, share * size, share * size);
            spilled_[i].Rect.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, lean * Angles.Degree);
        }
        for (int i = 0; i < sparks_.Length; i++)
        {
            float width = MathF.Min(room.X, room.Y * 1.2f), spark = width * (0.1f + i % 3 * 0.03f);
            sparks_[i].Enabled = isFine && (isTop || i < 3);
            sparks_[i].Rect.Hold(Alignment.LowerCenter, x + (sparks[i].X - 0.5f) * width, sparks[i].Y * room.Y - spark / 2, spark, spark);
        }
    }

    /// <summary>A colour on which the goods stand out.</summary>
    private static Color VelvetFor(string thing, int number) =>
        thing.Contains("gem_blue", StringComparison.Ordinal) ? Crimson
        : thing.Contains("gem_red", StringComparison.Ordinal) ? Royal
        : (number % 4) switch
        {
            0 => Plum,
            1 => Royal,
            2 => Emerald,
            _ => Crimson,
        };

    private static Box Cloth(string panel, out Image image)
    {
        var cloth = new Box(panel).On(panel);
        image = cloth.Element.GetComponent<Image>()!;
        return cloth.AtFoot(1, 0, 0);
    }

    private static Box Light(string particle, out Image image)
    {
        var light = new Box(particle).As(out image);
        (image.Sprite, image.Additive, image.RaycastTarget) = ("particle/" + particle, particle == "rays" ? 0.4f : 1, false);
        image.Color = Color.Hex("FFF3C8");
        return light;
    }
}
