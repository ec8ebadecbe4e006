using Host;

// How many there are of a thing, and how likely it is.
public partial class uItemCard
{
    /// <summary>Where a thing's picture begins below a ribbon.</summary>
    private const float BelowRibbon = 23;

    private const float PlateHeight = 1.06f;

    [Set] private Image? amountGround_;

    private bool isHead_;

    private bool HasAmount => textCount_ is { Enabled: true, text.Length: > 0 } && textCount_.SceneObject.ActiveSelf;

    private void DesignAmountGround()
    {
        if (!IsSmall) return;
        amountGround_ = Make<Image>(nameof(amountGround_));
        (amountGround_.Sprite, amountGround_.Type) = (PlatePanel, ImageType.Sliced);
        (amountGround_.RaycastTarget, amountGround_.Enabled) = (false, false);
    }

    /// <summary>On a small dark plate in the lower right corner, or in a foot that is there already; above a chance, which has the
    /// lowest line.</summary>
    /// <param name="foot">How wide that foot is.</param>
    private void ShowAmount(float letters, float foot)
    {
        bool hasChance = probText_ is { SceneObject.ActiveSelf: true }, hasAmount = HasAmount;
        float height = MathF.Round(letters * PlateHeight), above = FootEdge + (hasChance ? height : 0);
        textCount_!.FontSize = letters;
        float width = MathF.Min(textCount_.PreferredWidth + 2 * FootSide, SmallSize - 2 * FootEdge);
        textCount_.Rect.Hold(Alignment.LowerRight, -FootEdge, above, width, height);
        if (hasChance) (probText_!.FontSize, probText_.Rect.AnchoredPosition) = (letters, new(0, FootEdge + height / 2));
        amountGround_!.Enabled = hasAmount || hasChance || foot > 0;
        if (hasChance || foot > 0) width = MathF.Max(foot, SmallSize - 2 * FootEdge);
        amountGround_.Rect.Hold(Alignment.LowerRight, -FootEdge, FootEdge, width, height * (hasChance && hasAmount ? 2 : 1));
    }

    private void SetRibbon(SceneObject? ribbon, bool isOn)
    {
        SetActive(ribbon, isOn);
        Arrange();
    }
}
