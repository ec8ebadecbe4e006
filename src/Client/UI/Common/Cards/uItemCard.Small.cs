using Host;
using Qel.Consts;

// A small card that stands in a small place says less, but in larger signs.
public partial class uItemCard
{
    /// <summary>Below this share of its size a row of stars is a row of dots: one star with a number says the same.</summary>
    private const float ShowsRow = 0.85f;

    /// <summary>What the level's letters need on the screen, and how far they may grow.</summary>
    private const float ReadableLevel = 17.5f, LargestLevel = 27;

    private const float LevelSize = 18, SumSize = 30;

    [Set] private SceneObject? starSum_;
    [Set] private Image? sumIcon_;
    [Set] private QelText? sumText_;
    [Set] private int starCount_, upgradeCount_;

    private void DesignStarSum()
    {
        starSum_ = new SceneObject(nameof(starSum_), bottomObject!, ui: true);
        starSum_.Put(bottomObject!, Alignment.LowerCenter, 0, LowStars - 1, StarRoom, SumSize);
        sumIcon_ = Looks.Icon(starSum_, "star", "icons/tier/violet_star");
        sumIcon_.Put(starSum_, Alignment.MiddleCenter, -13, 1, SumSize, SumSize);
        sumText_ = Text("sum", starSum_, SumSize - 2, Alignment.MiddleLeft);
        sumText_.Put(starSum_, Alignment.MiddleCenter, 22, 0, 36, SumSize);
        starSum_.SetActive(false);
    }

    private void FitSigns()
    {
        if (!IsSmall || textLevel_ == null || levelGround_ == null || frameTrans is not { Width: > 0, Height: > 0 }) return;
        float letters = Math.Clamp(ReadableLevel * SmallSize / MathF.Min(frameTrans.Width, frameTrans.Height), LevelSize, LargestLevel);
        textLevel_.FontSize = letters;
        textLevel_.Rect.SizeDelta = new(80, letters + 4);
        textLevel_.Rect.AnchoredPosition = new(-8 - 40, -5 - (letters + 4) / 2);
        levelGround_.Rect.SizeDelta = new(letters * 3.5f, letters + 4);
        levelGround_.Rect.AnchoredPosition = new(-5 - letters * 1.75f, -5 - (letters + 4) / 2);
        ShowStarSum();
    }

    private void ShowStarSum()
    {
        if (starSum_ == null || frameTrans is not { Width: > 0, Height: > 0 }) return;
        // Above an amount there is no room for more than a row.
        bool isSum = amountGround_ is not { Enabled: true } && MathF.Min(frameTrans.Width, frameTrans.Height) < ShowsRow * SmallSize;
        imgStars_!.Enabled = !isSum;
        SetActive(ObjectOf(transcendStarGrid_), !isSum);
        SetActive(ObjectOf(limitTranscendStarGrid_), !isSum);
        SetActive(starSum_, isSum && starCount_ > 0);
        if (!isSum || starCount_ < 1) return;
        int above = upgradeCount_ - HeroConst.MaxEvolve;
        var (star, count) = above > 0 ? ("icons/tier/red_star", above)
            : upgradeCount_ > 0 ? ("icons/tier/violet_star", upgradeCount_)
            : ("panel/star", starCount_);
        sumIcon_!.Sprite = star;
        sumText_!.text = NumberTexts.Of(count);
    }
}
