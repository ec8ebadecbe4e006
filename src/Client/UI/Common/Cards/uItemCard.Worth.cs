using System.Numerics;
using Host;
using Qel.Shared;

// Things lie on a bright ground that says what they are worth, and reach over its thin frame.
public partial class uItemCard
{
    /// <summary>What a thing leaves free of its card, alone and above an amount.</summary>
    private const float ThingEdge = 4, ThingAbove = 17;

    /// <summary>How far the plates of numbers stand out of the card's corners, and their letters in from their sides.</summary>
    private const float PlateOut = 3, PlateSide = 8;

    private const string PlatePanel = "panel/amount";

    private static readonly string[] coloured = ["gold", "red", "blue", "sky", "green", "teal", "violet", "pink", "orange", "white", "silver", "copper"];
    private static readonly Dictionary<string, (Sprite? Ground, Sprite? Frame)> worths = [];

    /// <summary>A piece has its tier around it and its stars behind it, so that a list of good ones is no wall of one colour.</summary>
    private static readonly string[] starGrounds = ["1", "1", "green", "sky", "violet", "pink", "gold"];

    [Set] private Image? upgradeGround_;

    private bool isThing_;

    /// <summary>The ground of something that is neither hero nor costume.</summary>
    public void SetWorth(ItemTable item)
    {
        int worth = Math.Clamp(Math.Max(item.ItemTier, item.ItemStar), (sbyte)1, (sbyte)GlobalVariable.maxTier);
        ShowWorth(worth > 1 ? NumberTexts.Of(worth) : ColourOf(item), null);
    }

    public void SetPieceWorth(int tier, int stars) =>
        ShowWorth(starGrounds[Math.Clamp(stars, 0, starGrounds.Length - 1)], NumberTexts.Of(Math.Clamp(tier, 1, GlobalVariable.maxTier)));

    /// <summary>Money and tickets are known by their colours.</summary>
    private static string ColourOf(ItemTable item)
    {
        if (item.eItemType == ItemType.Wealth || item.Icon.StartsWith("ticket", StringComparison.Ordinal))
            foreach (string colour in coloured)
                if (item.Icon.Contains(colour, StringComparison.Ordinal)) return colour;
        return "1";
    }

    private void ShowWorth(string ground, string? frame)
    {
        if (!IsSmall || imgTierFrame_ == null || frameImageObject_?.frameBg_ is not { } back) return;
        LayFrame(isUnder: true);
        back.Sprite = WorthOf(ground).Ground;
        imgTierFrame_.Sprite = WorthOf(frame ?? ground).Frame;
        if (imgTierBg_ != null) imgTierBg_.Enabled = false;
        MakeRoomForAmount();
        ShowLevelGround();
    }

    private static (Sprite? Ground, Sprite? Frame) WorthOf(string name)
    {
        if (!worths.TryGetValue(name, out var worth)) worths[name] = worth = ($"panel/worth-{name}", $"panel/worth-{name}-frame");
        return worth;
    }

    private void DesignUpgradeGround()
    {
        upgradeGround_ = Make<Image>(nameof(upgradeGround_));
        (upgradeGround_.Sprite, upgradeGround_.Type) = (PlatePanel, ImageType.Sliced);
        (upgradeGround_.RaycastTarget, upgradeGround_.Enabled) = (false, false);
    }

    private void ShowUpgrade(bool isOn)
    {
        if (upgradeGround_ == null) return;
        upgradeGround_.Enabled = isOn;
        if (isOn) FitPlate(upgradeGround_, textLevel_!, Alignment.UpperRight, MathF.Round(textLevel_!.FontSize * 1.2f));
    }

    /// <summary>As large as the card, and a little higher above a number or stars.</summary>
    private void FitThing(bool hasFoot)
    {
        float above = hasFoot ? ThingAbove : ThingEdge, side = (above + ThingEdge) / 2 - (hasFoot ? ThingEdge : 0);
        imgPortrait_!.Rect.OffsetMin = new(side, above);
        imgPortrait_.Rect.OffsetMax = new(-side, hasFoot ? ThingEdge : -ThingEdge);
    }

    /// <summary>Heads look out from behind the frame, things lie on it.</summary>
    private void LayFrame(bool isUnder)
    {
        if (isThing_ == isUnder || !IsSmall || imgTierFrame_ == null || imgPortrait_ == null || levelGround_ == null) return;
        isThing_ = isUnder;
        imgTierFrame_.Transform.SiblingIndex = (isUnder ? imgPortrait_.Transform : levelGround_.Transform).SiblingIndex;
        if (isUnder || textLevel_ == null) return;
        ShowUpgrade(false);
        textLevel_.Alignment = Alignment.MiddleRight;
        FitSigns();
    }

    /// <summary>A small dark plate on a corner, as wide as its number.</summary>
    private static void FitPlate(Image plate, QelText number, Alignment corner, float height)
    {
        float width = MathF.Min(number.PreferredWidth + 2 * PlateSide, SmallSize + 2 * PlateOut);
        float down = corner == Alignment.LowerRight ? -PlateOut : PlateOut;
        plate.Rect.Hold(corner, PlateOut, down, width, height);
        number.Rect.Hold(corner, PlateOut, down, width, height);
        number.Alignment = Alignment.MiddleCenter;
    }
}
