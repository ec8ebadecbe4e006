using Host;
using Qel.Shared;
using static Kit;

/// <summary>Whom a costume dresses, from the knees up on the colour of its tier, in a frame of gold, silver or bronze with the stars on its
/// lower edge and the class in a corner.</summary>
public class CostumeCard : Component, ILook
{
    private const int Golden = 4, MostStars = 6;
    private const float StarSize = 23, LockSize = 40, TickSize = 38, ClassSize = 28;

    /// <summary>How far the figure reaches over the card's sides and below it, as shares of the card.</summary>
    private const float Aside = 0.2f, Below = 0.24f;

    private static readonly string[] frames = ["copper", "copper", "copper", "white", "gold"];

    [Ui] private Image ground_, rays_, wearer_, frame_, class_;
    [Ui] private List<Image> stars_;
    [Ui] private SceneObject lock_;

    /// <summary>False for one that can't be taken: it is locked and has lost half of its colours.</summary>
    public bool IsOpen
    {
        set
        {
            lock_.SetActive(!value);
            foreach (var part in (ReadOnlySpan<Image>)[ground_, rays_, wearer_, frame_]) part.Grey = value ? 0 : 0.4f;
            ground_.Color = wearer_.Color = value ? Color.White : new(0.74f, 0.72f, 0.82f);
        }
    }

    Box ILook.Look()
    {
        var figure = new Box("figure").As(out wearer_);
        var card = Layers(
            Row(Space()).On("tier1").As(out ground_),
            Place(ShopLooks.Rays(420, 0.4f).As(out rays_), figure).Clipped(),
            Row(Space()).On("worth-gold-frame").As(out frame_),
            Place(
                Row(Several(out stars_, MostStars, static (out star, _) => Picture(out star, "star", StarSize)))
                    .Flush()
                    .Center()
                    .On("amount")
                    .AtFoot(StarSize + 1, 5, 5),
                Row(Picture(out class_, size: ClassSize)).On("tooltip").Pad(4).At(Alignment.UpperLeft, 6, -6, ClassSize + 8, ClassSize + 8),
                Picture("lock", LockSize).At(Alignment.UpperRight, -8, -8, LockSize, LockSize).As(out lock_).Hidden()
            )
        );
        (wearer_.Rect.AnchorMin, wearer_.Rect.AnchorMax) = (new(-Aside, -Below), new(1 + Aside, 1));
        (wearer_.Rect.OffsetMin, wearer_.Rect.OffsetMax) = (default, default);
        return card;
    }

    /// <summary>The round mark of one that is chosen or owned.</summary>
    public static Box Tick()
    {
        var tick = Picture(out Image mark, size: TickSize, name: "tick");
        mark.Sprite = "panel/chosen";
        return tick;
    }

    public void Show(int parcel, UnitSkinTable skin)
    {
        int stars = CostumeRules.StarsOf(parcel);
        ground_.Sprite = $"panel/worth-{Math.Max(1, (int)ItemTable.GetData(parcel).ItemTier)}";
        frame_.Sprite = $"panel/worth-{frames[Math.Min(stars, Golden)]}-frame";
        rays_.Color = Theme.Gold with { A = stars >= Golden ? 0.6f : 0.24f };
        Looks.Show(wearer_, PictureKinds.Costume.Of(skin.Index));
        Looks.Show(class_, CommonSprites.GetCardBattleType(UnitTable.GetData(skin.Unit).eBattleType));
        stars_.ShowCount(stars);
    }
}
