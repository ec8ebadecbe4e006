using System.Numerics;
using Host;
using Qel.Consts;
using Qel.Shared;

// What a small card says stands in a foot below its picture, so that nothing lies over a face or a thing.
public partial class uItemCard
{
    /// <summary>What the letters need on the screen to be read, and how far they may grow on a card that is shrunk.</summary>
    private const float ReadableFoot = 14.5f, FootPixels = 13, SmallestFoot = 18, LargestFoot = 31;

    /// <summary>Distance of the foot from the card's edge, and from what stands in it.</summary>
    private const float FootEdge = 3.4f, FootSide = 7;

    /// <summary>A star of a row, and how small it may be on the screen.</summary>
    private const float RowStar = 14, SmallestStar = 7;

    /// <summary>Under a head: what the letters of its one line need on the screen, how far they may grow, what they leave free at both
    /// sides and between level and stars, and a star.</summary>
    private const float HeadLetters = 13.5f, LeastLevel = 15.5f, MostLevel = 29, HeadSide = 7, LineGap = 3, HeadStar = 14;

    private const float SlightPixels = 61;

    private const float SumSize = 30, SumLetters = 28, SumFrom = 28, SumWidth = 48;

    [Set] private Image? starGround_;
    [Set] private SceneObject? starEdge_;
    [Set] private SceneObject? starSum_;
    [Set] private Image? sumIcon_;
    [Set] private QelText? sumText_;
    [Set] private int starCount_, upgradeCount_;

    private static readonly Color stripTop = Color.Hex("2C2352");

    private BattleType class_;

    /// <summary>On a card as small as in a tray only class, level and stars can be read.</summary>
    private bool IsSlight => SmallSize * ShrunkInPixels < SlightPixels;

    private int StarPlaces => Math.Max(starCount_, Math.Min(upgradeCount_, HeroConst.MaxEvolve));

    private void DesignStarGround()
    {
        starGround_ = new SceneObject(nameof(starGround_), bottomObject!, ui: true).AddComponent<Image>();
        (starGround_.Color, starGround_.LowerColor) = (stripTop, Theme.Ink);
        (starGround_.RaycastTarget, starGround_.Enabled) = (false, false);
        var edge = new SceneObject("edge", starGround_.SceneObject, ui: true).AddComponent<Image>();
        edge.Rect.HoldBand(0, 1.6f, 0, 0);
        (edge.Color, edge.RaycastTarget) = (Theme.Cream with { A = 0.5f }, false);
        starEdge_ = edge.SceneObject;
    }

    private void DesignStarSum()
    {
        starSum_ = new SceneObject(nameof(starSum_), bottomObject!, ui: true);
        starSum_.Put(bottomObject!, Alignment.LowerCenter, 0, 0, SmallSize, SumSize);
        sumIcon_ = Looks.Icon(starSum_, "star", "icons/tier/violet_star");
        sumIcon_.Put(starSum_, Alignment.MiddleCenter, SumSize / 2 - SumFrom, 1, SumSize, SumSize);
        sumText_ = Text("sum", starSum_, SumLetters, Alignment.MiddleLeft);
        sumText_.Put(starSum_, Alignment.MiddleCenter, 22, 0, 36, SumSize);
        starSum_.SetActive(false);
    }

    /// <summary>The card's size as a share of the designed one, in units of the picture or, on a small screen, in pixels.</summary>
    private float Shrunk => MathF.Min(frameTrans!.Width, frameTrans.Height) / SmallSize;
    private float ShrunkInPixels => Shrunk * MathF.Min(1, Canvas.PixelsPerUnit);

    private float FootLetters =>
        Math.Clamp(MathF.Max(ReadableFoot / Shrunk, FootPixels / ShrunkInPixels), SmallestFoot, LargestFoot);

    /// <summary>Whenever something on the card has changed, or its size.</summary>
    private void Arrange()
    {
        if (textLevel_ == null || frameTrans is not { Width: > 0, Height: > 0 }) return;
        if (!IsSmall) ArrangeMarks();
        else if (isThing_) ArrangeThing();
        else ArrangeHead();
    }

    /// <summary>The class in one corner, how he stands in the other, his rank at his shoulder, and below his chin one line with level and
    /// stars.</summary>
    private void ArrangeHead()
    {
        bool hasLevel = textLevel_!.SceneObject.ActiveSelf && textLevel_.text.Length > 0;
        int stars = bottomObject!.ActiveSelf ? StarPlaces : 0;
        float letters = Math.Clamp(MathF.Max(HeadLetters / Shrunk, FootPixels / ShrunkInPixels), LeastLevel, MostLevel);
        float room = SmallSize - 2 * HeadSide, level = LevelWidth(letters);
        // All cards of a list show their stars in the same way.
        bool isSum = stars > 0 && (room - level - LineGap) / HeroConst.MaxEvolve * ShrunkInPixels < SmallestStar;
        if (isSum && level + LineGap + SumWidth * letters / SumLetters is var all && all > room) level = LevelWidth(letters *= room / all);
        float height = letters + 2, middle = FootEdge + height / 2;
        if (isSum) ShowSum(letters, FootEdge + 1, isAtEnd: hasLevel);
        else if (stars > 0)
        {
            float star = MathF.Min(HeadStar, (room - level - (hasLevel ? LineGap : 0)) / stars);
            ShowRow(hasLevel ? (room - stars * star) / 2 : 0, star, middle);
        }
        else ShowSumOrNone();
        textLevel_.Alignment = stars > 0 ? Alignment.MiddleLeft : Alignment.MiddleCenter;
        textLevel_.Rect.Hold(Alignment.LowerCenter, 0, FootEdge + 1, room, letters);
        starGround_!.Enabled = hasLevel || stars > 0;
        SetActive(starEdge_, starGround_.Enabled);
        starGround_.Rect.Hold(Alignment.LowerCenter, 0, FootEdge, SmallSize - 2 * FootEdge, height);
        badge_!.Enabled = upgradeGround_!.Enabled = false;
        ArrangeCorner();
        ArrangeSigns(starGround_.Enabled ? FootEdge + height : FootEdge);
        ((UIRect)gaugeTrans!).Hold(Alignment.LowerCenter, 0, FootEdge + height + 3, SmallSize - 14, uHeroGaugeSlot.Height);
        ShowAmount(letters, 0);
        FitPortrait(isHead_);

        float LevelWidth(float size)
        {
            textLevel_!.FontSize = size;
            return hasLevel ? textLevel_.PreferredWidth : 0;
        }
    }

    /// <summary>One star and how many there are, at the left of the foot or at its end.</summary>
    private void ShowSum(float letters, float above, bool isAtEnd = false)
    {
        ShowRow(0, 0, 0);
        SetActive(starSum_, StarPlaces > 0);
        if (StarPlaces < 1) return;
        float scale = letters / SumLetters;
        starSum_!.Transform.LocalScale = new(scale);
        float from = isAtEnd ? SmallSize - HeadSide - SumWidth * scale : FootSide - 1;
        starSum_.Rect.AnchoredPosition = new(from + SumFrom * scale - SmallSize / 2, above + letters / 2);
        int limit = upgradeCount_ - HeroConst.MaxEvolve;
        var (star, count) = limit > 0 ? ("icons/tier/red_star", limit)
            : upgradeCount_ > 0 ? ("icons/tier/violet_star", upgradeCount_)
            : ("icons/ui/star", starCount_);
        sumIcon_!.Sprite = star;
        sumText_!.text = NumberTexts.Of(count);
    }

    /// <param name="size">Of a star; 0 for no row.</param>
    private void ShowRow(float middle, float size, float above)
    {
        bool isOn = size > 0;
        imgStars_!.Enabled = isOn;
        SetActive(ObjectOf(transcendStarGrid_), isOn);
        SetActive(ObjectOf(limitTranscendStarGrid_), isOn);
        if (!isOn) return;
        SetActive(starSum_, false);
        var (scale, at) = (new Vector3(size / Star), new Vector2(middle, above));
        (imgStars_.Transform.LocalScale, imgStars_.Rect.AnchoredPosition) = (scale, at);
        foreach (var row in (ReadOnlySpan<uGrid?>)[transcendStarGrid_, limitTranscendStarGrid_])
            if (row != null) (row.Transform.LocalScale, row.Rect.AnchoredPosition) = (scale, at);
    }
}
