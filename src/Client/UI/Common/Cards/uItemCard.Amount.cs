using Host;

// How many there are of a thing: on a dark strip at the foot of a small card, for which stars and picture make room.
public partial class uItemCard
{
    /// <summary>What the strip leaves free of the card's edge, so that the frame stays whole.</summary>
    private const float AmountEdge = 8;

    /// <summary>Where a thing's picture begins below a ribbon.</summary>
    private const float BelowRibbon = 23;

    /// <summary>What the letters need on the screen to be read, and how far they may grow on a card that is shrunk.</summary>
    private const float ReadableAmount = 14.5f, AmountPixels = 13, SmallestAmount = 20, LargestAmount = 34;

    private const float LowStars = 9, HighStars = SmallSize - AmountEdge - Star - 2;

    [Set] private Image? amountGround_;

    private bool isHead_;

    private void DesignAmountGround()
    {
        if (!IsSmall) return;
        amountGround_ = Make<Image>(nameof(amountGround_));
        (amountGround_.Sprite, amountGround_.Type) = (PlatePanel, ImageType.Sliced);
        (amountGround_.RaycastTarget, amountGround_.Enabled) = (false, false);
    }

    private void FitAmount()
    {
        if (amountGround_ == null || textCount_ == null || frameTrans is not { Width: > 0, Height: > 0 }) return;
        float needed = MathF.Max(ReadableAmount / Shrunk, AmountPixels / ShrunkInPixels);
        float letters = Math.Clamp(needed, SmallestAmount, LargestAmount), height = MathF.Round(letters * 1.15f);
        textCount_.FontSize = letters;
        // A chance has the lowest line.
        int below = probText_ != null && probText_.SceneObject.ActiveSelf ? 1 : 0;
        amountGround_.Rect.Hold(Alignment.LowerCenter, 0, AmountEdge, SmallSize - 2 * AmountEdge, height * (1 + below));
        textCount_.Rect.Hold(Alignment.LowerCenter, 0, AmountEdge + below * height, SmallSize - 2 * AmountEdge - 6, height);
        if (below == 0) FitPlate(amountGround_, textCount_, Alignment.LowerRight, height);
        if (below > 0) (probText_!.FontSize, probText_.Rect.AnchoredPosition) = (letters, new(0, AmountEdge + height / 2));
        MakeRoomForAmount();
    }

    private void MakeRoomForAmount()
    {
        if (amountGround_ == null || textCount_ == null) return;
        bool isShown = textCount_ is { Enabled: true, text.Length: > 0 } && textCount_.SceneObject.ActiveSelf;
        amountGround_.Enabled = isShown;
        if (isShown && probText_ is not { SceneObject.ActiveSelf: true })
            FitPlate(amountGround_, textCount_, Alignment.LowerRight, MathF.Round(textCount_.FontSize * 1.15f));
        float top = isShown ? AmountEdge + amountGround_.Rect.Height : 0;
        if (imgStars_ != null) imgStars_.Rect.AnchoredPosition = new(0, (isShown ? HighStars : LowStars) + Star / 2);
        ShowStarSum();
        if (!isShown && starGround_ is { Enabled: true }) top = AmountEdge + starGround_.Rect.Height;
        if (imgPortrait_ != null && isThing_ && !isHead_) FitThing(isShown || starGround_ is { Enabled: true });
        else if (imgPortrait_ != null && top > 0 && !isHead_)
        {
            imgPortrait_.Rect.OffsetMin = new(15, top - 4);
            imgPortrait_.Rect.OffsetMax = new(-15, -10);
        }
        else FitPortrait(isHead_);
        bool hasRibbon = firstReward is { ActiveSelf: true } || eventReward is { ActiveSelf: true };
        if (imgPortrait_ != null && hasRibbon && !isHead_ && !isThing_) imgPortrait_.Rect.OffsetMax = new(-15, -BelowRibbon);
    }

    private void SetRibbon(SceneObject? ribbon, bool isOn)
    {
        SetActive(ribbon, isOn);
        MakeRoomForAmount();
    }
}
