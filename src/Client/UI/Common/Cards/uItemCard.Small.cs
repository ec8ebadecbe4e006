using System.Numerics;
using Host;
using Qel.Consts;
using Qel.Shared;

// What a small card says stands in a foot below its picture, so that nothing lies over a face or a thing.
public partial class uItemCard
{
    /// <summary>What the letters need on the screen to be read, and how far they may grow on a card that is shrunk.</summary>
    private const float ReadableFoot = 14.5f, FootPixels = 13, SmallestFoot = 18, LargestFoot = 31;

    /// <summary>Of the foot: from the card's edge, and from what stands in it.</summary>
    private const float FootEdge = 3.4f, FootSide = 7;

    /// <summary>A star of a row, and how small it may be on the screen.</summary>
    private const float RowStar = 14, SmallestStar = 7;

    /// <summary>Under a head: a star, the middle of their row, where the line with the level begins, and its letters.</summary>
    private const float HeadStar = 17, StarsAt = 10.5f, AboveRow = 17, LeastLevel = 19.5f, MostLevel = 26;

    private const float SlightPixels = 61;

    private const float SumSize = 30, SumLetters = 28, SumFrom = 28, SumWidth = 48;

    [Set] private Image? starGround_;
    [Set] private SceneObject? starEdge_;
    [Set] private SceneObject? starSum_;
    [Set] private Image? sumIcon_;
    [Set] private QelText? sumText_;
    [Set] private int starCount_, upgradeCount_, level_;

    private static readonly Color stripTop = Color.Hex("2C2352");

    private BattleType class_;

    /// <summary>A row of stars would be a row of dots: the foot has one line, the level without its word and one star with their number.
    /// </summary>
    private bool IsTiny => IsSmall && frameTrans is { Width: > 0 } && HeadStar * ShrunkInPixels < SmallestStar;

    /// <summary>On those who lie in a tray only class, level and stars can be read.</summary>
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

    /// <summary>Of its designed size, in units of the picture or, on a small screen, in pixels.</summary>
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

    /// <summary>The class in one corner, how he stands in the other, and on a dark strip his rank and level above his stars.</summary>
    private void ArrangeHead()
    {
        bool isTiny = IsTiny, hasStars = StarPlaces > 0;
        float letters = isTiny ? FootLetters : Math.Clamp(FootLetters, LeastLevel, MostLevel);
        float line = isTiny || !hasStars ? FootEdge + 2 : AboveRow;
        textLevel_!.FontSize = letters;
        if (level_ > 0) Write(textLevel_, LevelText);
        if (isTiny) ShowSum(letters, line);
        else ShowRow(0, MathF.Min(HeadStar, (SmallSize - 2 * FootEdge) / Math.Max(1, StarPlaces)), StarsAt);
        badge_!.Enabled = upgradeGround_!.Enabled = false;
        ArrangeCorner();
        bool hasLine = ArrangeLine(line, letters);
        starGround_!.Enabled = hasLine || hasStars;
        SetActive(starEdge_, starGround_.Enabled);
        float height = (hasLine ? line + letters + 1 : StarsAt + HeadStar / 2) - FootEdge;
        starGround_.Rect.Hold(Alignment.LowerCenter, 0, FootEdge, SmallSize - 2 * FootEdge, height);
        ShowAmount(letters, 0);
        FitPortrait(isHead_);
    }

    /// <summary>The level is a mere number, which leaves its line to larger marks.</summary>
    public bool HasShortLevel { get; set; }

    private string LevelText => IsTiny || HasShortLevel ? NumberTexts.Of(level_) : NumberTexts.Of(level_, Texts.Level.zorSystemString());

    /// <summary>One star and how many there are, at the left of the foot.</summary>
    private void ShowSum(float letters, float above)
    {
        ShowRow(0, 0, 0);
        SetActive(starSum_, StarPlaces > 0);
        if (StarPlaces < 1) return;
        float scale = letters / SumLetters;
        starSum_!.Transform.LocalScale = new(scale);
        starSum_.Rect.AnchoredPosition = new(FootSide - 1 + SumFrom * scale - SmallSize / 2, above + letters / 2);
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
