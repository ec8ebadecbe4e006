using System.Numerics;
using Host;
using Qel.Consts;
using Qel.Shared;

// What a small card says stands in a foot below its picture, so that nothing lies over a face or a thing.
public partial class uItemCard
{
    /// <summary>What the letters need on the screen to be read, and how far they may grow on a card that is shrunk.</summary>
    private const float ReadableFoot = 14.5f, FootPixels = 13, SmallestFoot = 18, LargestFoot = 31;

    /// <summary>From such letters on the foot has one line only: the level without its word, and one star with their number.</summary>
    private const float TinyFrom = 25;

    /// <summary>Of the foot: from the card's edge, and from what stands in it.</summary>
    private const float FootEdge = 3.4f, FootSide = 7;

    /// <summary>A star of a row, which lies on the frame, how small it may be on the screen, and where a line above the row
    /// begins.</summary>
    private const float RowStar = 14, SmallestStar = 7, AboveRow = 14;

    private const float SumSize = 30, SumLetters = 28, SumFrom = 28, SumWidth = 48;

    /// <summary>How far the shade of a head's foot fades above it.</summary>
    private const float Fade = 12;

    [Set] private Image? starGround_;
    [Set] private SceneObject? starSum_;
    [Set] private Image? sumIcon_;
    [Set] private QelText? sumText_;
    [Set] private int starCount_, upgradeCount_, level_;

    private BattleType class_;

    private bool IsTiny => IsSmall && textLevel_ is { FontSize: > TinyFrom };

    private int StarPlaces => Math.Max(starCount_, Math.Min(upgradeCount_, HeroConst.MaxEvolve));

    private void DesignStarGround()
    {
        starGround_ = new SceneObject(nameof(starGround_), bottomObject!, ui: true).AddComponent<Image>();
        // Clear at its upper edge.
        (starGround_.Color, starGround_.LowerColor) = (Theme.Ink with { A = 0 }, Theme.Ink with { A = 0.94f });
        (starGround_.RaycastTarget, starGround_.Enabled) = (false, false);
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

    /// <summary>The stars on the frame's lower edge, and above them the class, what one must know of him, and the level.</summary>
    private void ArrangeHead()
    {
        float letters = FootLetters;
        textLevel_!.FontSize = letters;
        if (level_ > 0) Write(textLevel_, LevelText);
        bool isTiny = IsTiny, hasStars = StarPlaces > 0;
        float line = isTiny || !hasStars ? FootEdge + 2 : AboveRow;
        textLevel_.Alignment = Alignment.MiddleRight;
        textLevel_.Rect.Hold(Alignment.LowerRight, -FootSide, line, SmallSize - FootSide, letters);
        if (isTiny) ShowSum(letters, line);
        else ShowRow(0, RowStar, AboveRow / 2);
        if (badge_ != null) badge_.Enabled = upgradeGround_!.Enabled = false;
        bool hasClass = class_ != BattleType.None && !isTiny;
        imgIconType_!.Enabled = class_ != BattleType.None;
        if (hasClass) imgIconType_.Rect.Hold(Alignment.LowerLeft, FootSide - 3, line - 1, letters + 4, letters + 4);
        float taken = textLevel_.SceneObject.ActiveSelf ? textLevel_.PreferredWidth : 0;
        ArrangeLine(hasClass ? FootSide + letters + 2 : FootSide, line, letters, SmallSize - FootSide - taken);
        bool hasLine = hasClass || taken > 0;
        starGround_!.Enabled = hasLine || hasStars;
        starGround_.Rect.Hold(
            Alignment.LowerCenter,
            0,
            FootEdge,
            SmallSize - 2 * FootEdge,
            (hasLine ? line + letters : AboveRow) + Fade - FootEdge
        );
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
