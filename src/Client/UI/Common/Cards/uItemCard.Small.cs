using Host;
using Qel.Consts;

// A small card that stands in a small place says less, but in larger signs.
public partial class uItemCard
{
    /// <summary>Below this share of its size a row of stars is a row of dots: one star with a number says the same.</summary>
    private const float ShowsRow = 0.8f, ShowsRowInPixels = 0.7f;

    /// <summary>What the level's letters need on the screen, and how far they may grow beside the sign of a class, or alone.</summary>
    private const float ReadableLevel = 17.5f, LevelPixels = 15, LargestLevel = 27, LargestAlone = 35;

    /// <summary>What the sign of a class wishes for on the screen, what it needs at least, and how far it may grow.</summary>
    private const float WishedPixels = 24, SignPixels = 19, LargestSign = 40;

    private const float LevelSize = 22, SumSize = 30, SignSize = 28;

    /// <summary>The shade that a row of stars lies in, so that they leave face and picture free, and how far it fades above them.</summary>
    private const float StarStrip = 21, StarFade = 14;

    [Set] private Image? starGround_;
    [Set] private SceneObject? starSum_;
    [Set] private Image? sumIcon_, sumGround_;
    [Set] private QelText? sumText_;
    [Set] private int starCount_, upgradeCount_, level_;

    /// <summary>Where a level would cover a whole forehead, its number alone stands in the corner, and so do the stars.</summary>
    private const float TinyFrom = 24, SumAside = 23;

    /// <summary>Of the stars above an amount, which leave the picture free.</summary>
    private const float SmallestSum = 0.75f;

    private bool IsTiny => IsSmall && textLevel_ is { FontSize: > TinyFrom };

    private void DesignStarGround()
    {
        starGround_ = new SceneObject(nameof(starGround_), bottomObject!, ui: true).AddComponent<Image>();
        // Clear at its upper edge.
        (starGround_.Color, starGround_.LowerColor) = (Theme.Ink with { A = 0 }, Theme.Ink with { A = 0.92f });
        (starGround_.RaycastTarget, starGround_.Enabled) = (false, false);
    }

    private void DesignStarSum()
    {
        starSum_ = new SceneObject(nameof(starSum_), bottomObject!, ui: true);
        starSum_.Put(bottomObject!, Alignment.LowerCenter, 0, LowStars - 1, StarRoom, SumSize);
        sumGround_ = new SceneObject("ground", starSum_, ui: true).AddComponent<Image>();
        (sumGround_.Sprite, sumGround_.Type, sumGround_.RaycastTarget) = (PlatePanel, ImageType.Sliced, false);
        sumGround_.Put(starSum_, Alignment.MiddleCenter, SumMiddle, 0, SumWidth, SumSize + 2);
        sumIcon_ = Looks.Icon(starSum_, "star", "icons/tier/violet_star");
        sumIcon_.Put(starSum_, Alignment.MiddleCenter, -13, 1, SumSize, SumSize);
        sumText_ = Text("sum", starSum_, SumSize - 2, Alignment.MiddleLeft);
        sumText_.Put(starSum_, Alignment.MiddleCenter, 22, 0, 36, SumSize);
        starSum_.SetActive(false);
    }

    /// <summary>Of its designed size, in units of the picture or, on a small screen, in pixels.</summary>
    private float Shrunk => MathF.Min(frameTrans!.Width, frameTrans.Height) / SmallSize;
    private float ShrunkInPixels => Shrunk * MathF.Min(1, Canvas.PixelsPerUnit);

    private void FitSigns()
    {
        if (!IsSmall || textLevel_ == null || frameTrans is not { Width: > 0, Height: > 0 }) return;
        float pixels = ShrunkInPixels;
        bool isSum = Shrunk < ShowsRow || pixels < ShowsRowInPixels;
        bool hasSigns = pixels * LargestSign >= SignPixels && (!isThing_ || pixels * SmallSize >= SignedPixels && !(isPiece_ && isSum));
        float needed = MathF.Max(ReadableLevel / Shrunk, LevelPixels / pixels);
        float letters = isThing_ ? Math.Clamp(needed, SmallestUpgrade, LargestUpgrade)
            : Math.Clamp(needed, LevelSize, hasSigns ? LargestLevel : LargestAlone);
        textLevel_.FontSize = letters;
        textLevel_.Rect.Hold(Alignment.UpperRight, -9, -6, SmallSize - 8, letters + 2);
        if (level_ > 0) SetHeroLevel(level_);
        if (imgIconType_ != null)
        {
            float size = Math.Clamp(WishedPixels / pixels, SignSize, LargestSign);
            imgIconType_.Rect.Hold(Alignment.UpperLeft, SignEdge, -SignEdge, size, size);
            imgIconType_.Enabled = hasSigns;
        }
        if (imgIconOptionType_ != null) imgIconOptionType_.Enabled = hasSigns && pixels >= ShowsRowInPixels;
        ArrangeMarks();
        ShowStarSum();
        ShowUpgradeGround();
    }

    private void ShowStarSum()
    {
        if (starSum_ == null || frameTrans is not { Width: > 0, Height: > 0 }) return;
        // Above an amount a row would cover the picture.
        bool hasAmount = amountGround_ is { Enabled: true };
        bool isSum = hasAmount || Shrunk < ShowsRow || ShrunkInPixels < ShowsRowInPixels;
        imgStars_!.Enabled = !isSum;
        SetActive(ObjectOf(transcendStarGrid_), !isSum);
        SetActive(ObjectOf(limitTranscendStarGrid_), !isSum);
        SetActive(starSum_, isSum && starCount_ > 0);
        float readable = SignPixels / (SumSize * ShrunkInPixels);
        bool inCorner = hasAmount || IsTiny || isThing_ && isSum;
        float grown = inCorner && !hasAmount && !isThing_ ? Math.Clamp(readable, 1, 1.35f) : Math.Clamp(readable, SmallestSum, 1);
        starSum_.Transform.LocalScale = new(grown);
        float strip = !isSum ? StarStrip : SumSize * grown * 0.9f;
        sumGround_!.Enabled = inCorner && isThing_;
        starGround_!.Enabled = !inCorner && starCount_ > 0;
        if (isThing_) starGround_.Rect.Hold(Alignment.LowerCenter, 0, AmountEdge, SmallSize - 2 * AmountEdge, strip);
        else starGround_.Rect.Hold(Alignment.LowerCenter, 0, AmountEdge - 2, SmallSize - 2 * AmountEdge + 4, strip + StarFade);
        (starGround_.Sprite, starGround_.Type) = isThing_ ? (PlatePanel, ImageType.Sliced) : (null, ImageType.Simple);
        (starGround_.Color, starGround_.LowerColor) = isThing_
            ? (Color.White, (Color?)null)
            : (Theme.Ink with { A = 0 }, Theme.Ink with { A = 0.92f });
        starSum_.Rect.AnchoredPosition = isThing_ && inCorner ? SumCorner(grown, isHigh: hasAmount || isPiece_)
            : hasAmount ? new(-SumAside, SmallSize - AmountEdge - SumSize * 0.4f)
            : IsTiny ? new(-SumAside, LowStars - 1 + SumSize / 2)
            : new(0, AmountEdge + strip / 2);
        if (!isSum || starCount_ < 1) return;
        int above = upgradeCount_ - HeroConst.MaxEvolve;
        var (star, count) = above > 0 ? ("icons/tier/red_star", above)
            : upgradeCount_ > 0 ? ("icons/tier/violet_star", upgradeCount_)
            : ("icons/ui/star", starCount_);
        sumIcon_!.Sprite = star;
        sumText_!.text = NumberTexts.Of(count);
    }
}
