using System.Numerics;
using Host;
using Qel.Shared;

// Things lie on a bright ground that says what they are worth, and reach over its thin frame.
public partial class uItemCard
{
    /// <summary>What a thing leaves free of its card, alone and above an amount.</summary>
    private const float ThingEdge = 4, ThingAbove = 17;

    /// <summary>How far letters stand in from the sides of their plate.</summary>
    private const float PlateSide = 8;

    /// <summary>Of the plate with one star and their number: its middle as seen from theirs, and its width.</summary>
    private const float SumMiddle = 2, SumWidth = 58;

    /// <summary>From so many pixels on, money lies in heaps.</summary>
    private const float HeapPixels = 70;

    /// <summary>On a piece that is smaller, the sign of its class would cover what says the same.</summary>
    private const float SignedPixels = 74;

    private const float SmallestUpgrade = 20, LargestUpgrade = 23;

    /// <summary>What a piece leaves free above its stars, and at the other sides.</summary>
    private const float PieceAbove = 27, PieceEdge = 4;

    private const string PlatePanel = "panel/amount";

    private static readonly string[] coloured =
    [
        "gold",
        "red",
        "blue",
        "sky",
        "green",
        "teal",
        "violet",
        "pink",
        "orange",
        "white",
        "silver",
        "copper",
    ];
    private static readonly string[] known = ["crystal"];
    private static readonly Dictionary<string, (Sprite? Ground, Sprite? Frame)> worths = [];

    /// <summary>A piece has its tier around it and its stars behind it, so that a list of good ones is no wall of one colour.</summary>
    private static readonly string[] starGrounds = ["1", "1", "teal", "green", "sky", "violet", "gold"];

    /// <summary>What a heap lies in, from how many gems on.</summary>
    private static readonly (int From, string Vessel)[] heaps = [(10, "pinch"), (40, "handful"), (100, "pouch"), (500, "chest")];
    private static readonly Dictionary<(int, string), string> heapNames = [];

    /// <summary>By item, for whoever scrolls through many.</summary>
    private static readonly Dictionary<int, string?> colours = [];

    /// <summary>So much gold looks as much as one gem.</summary>
    private const int GoldOfGem = 200;

    private ItemTable? heaped_;
    private int heapSize_;

    [Set] private Image? upgradeGround_;

    private bool isThing_, isPiece_;

    /// <summary>The ground of something that is neither hero nor costume.</summary>
    public void SetWorth(ItemTable item)
    {
        int worth = Math.Clamp(Math.Max(item.ItemTier, item.ItemStar), (sbyte)1, (sbyte)GlobalVariable.maxTier);
        ShowWorth(ColourOf(item) ?? NumberTexts.Of(worth), null);
    }

    /// <summary>A place that waits for a piece.</summary>
    public void SetEmpty() => ShowWorth("none", null);

    /// <summary>The thing alone, without ground and frame, for places that have light of their own.</summary>
    public void LeaveOutFrame() => ShowFrame(false);

    public void ShowFrame(bool isOn)
    {
        foreach (var part in (ReadOnlySpan<Image?>)[frameImageObject_?.frameBg_, imgTierFrame_])
            if (part != null) part.Color = isOn ? Color.White : Color.Clear;
    }

    public void SetPieceWorth(int tier, int stars) => ShowWorth(starGrounds[Math.Clamp(stars, 0, starGrounds.Length - 1)],
        NumberTexts.Of(Math.Clamp(tier, 1, GlobalVariable.maxTier)), isPiece: true);

    /// <summary>Money and crystals are known by their colours.</summary>
    private static string? ColourOf(ItemTable item) =>
        colours.TryGetValue(item.Index, out string? colour) ? colour : colours[item.Index] = FindColour(item);

    private static string? FindColour(ItemTable item) =>
        item.eItemType == ItemType.Wealth || known.Any(kind => item.Icon.StartsWith(kind, StringComparison.Ordinal))
            ? coloured.FirstOrDefault(name => item.Icon.Contains(name, StringComparison.Ordinal))
            : null;

    private void ShowWorth(string ground, string? frame, bool isPiece = false)
    {
        isPiece_ = isPiece;
        if (!IsSmall || imgTierFrame_ == null || frameImageObject_?.frameBg_ is not { } back) return;
        LayFrame(isUnder: true);
        back.Sprite = WorthOf(ground).Ground;
        imgTierFrame_.Sprite = WorthOf(frame ?? ground).Frame;
        if (imgTierBg_ != null) imgTierBg_.Enabled = false;
        MakeRoomForAmount();
        ShowUpgradeGround();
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
        (upgradeGround_.RaycastTarget, upgradeGround_.Enabled, upgradeGround_.Color) = (false, false, Color.White with { A = 0.62f });
    }

    private void ShowUpgrade(bool isOn)
    {
        if (upgradeGround_ == null) return;
        upgradeGround_.Enabled = isOn;
        if (!isOn) return;
        // A weapon points to the upper corner.
        float above = starGround_ is { Enabled: true } ? AmountEdge + starGround_.Rect.Height - 1 : PieceEdge;
        FitPlate(upgradeGround_, textLevel_!, Alignment.LowerRight, MathF.Round(textLevel_!.FontSize * 1.05f), above, PieceEdge);
    }

    /// <summary>As large as the card, and a little higher above a number or stars.</summary>
    private void FitThing(bool hasFoot)
    {
        if (isPiece_)
        {
            float foot = hasFoot ? PieceAbove : PieceEdge, aside = (foot + PieceEdge) / 2;
            imgPortrait_!.Rect.OffsetMin = new(aside, foot);
            imgPortrait_.Rect.OffsetMax = new(-aside, -PieceEdge);
            return;
        }
        float above = hasFoot ? ThingAbove : ThingEdge, side = (above + ThingEdge) / 2 - (hasFoot ? ThingEdge : 0);
        imgPortrait_!.Rect.OffsetMin = new(side, above);
        imgPortrait_.Rect.OffsetMax = new(-side, hasFoot ? ThingEdge : -ThingEdge);
    }

    /// <summary>Money lies there in heaps that grow with the amount, where the card is large enough for them.</summary>
    public void ShowHeap(ItemTable item, int count)
    {
        bool isMoney = item.Icon.StartsWith("gem_", StringComparison.Ordinal) || item.Icon.StartsWith("coin_", StringComparison.Ordinal);
        heaped_ = isMoney ? item : null;
        heapSize_ = 0;
        while (heapSize_ < heaps.Length && count >= heaps[heapSize_].From * (item.Index == ItemCode.Gold ? GoldOfGem : 1)) heapSize_++;
        FitHeap();
    }

    private void FitHeap()
    {
        if (heaped_ is null || heapSize_ < 1 || imgPortrait_ == null || frameTrans is not { Width: > 0, Height: > 0 }) return;
        if (ShrunkInPixels * SmallSize < HeapPixels) return;
        var key = (heapSize_, heaped_.Icon);
        if (!heapNames.TryGetValue(key, out string? name)) heapNames[key] = name = $"{heaps[heapSize_ - 1].Vessel}_{heaped_.Icon}";
        PlaceIcon("cashshop", name, "", imgPortrait_);
        MakeRoomForAmount();
    }

    /// <summary>The plate of the stars fills a corner at the left.</summary>
    private static Vector2 SumCorner(float scale, bool isHigh)
    {
        float high = (SumSize + 2) / 2 * scale;
        return new((SumWidth / 2 - SumMiddle) * scale - SmallSize / 2, isHigh ? SmallSize - high : high);
    }

    /// <summary>Heads look out from behind the frame, things lie on it.</summary>
    private void LayFrame(bool isUnder)
    {
        if (isThing_ == isUnder || !IsSmall || imgTierFrame_ == null || imgPortrait_ == null || upgradeGround_ == null) return;
        isThing_ = isUnder;
        if (tick_ != null) PlaceTick();
        imgTierFrame_.Transform.SiblingIndex = (isUnder ? imgPortrait_.Transform : upgradeGround_.Transform).SiblingIndex;
        if (!isUnder && textLevel_ != null)
        {
            ShowUpgrade(false);
            textLevel_.Alignment = Alignment.MiddleRight;
        }
        FitSigns();
    }

    /// <summary>A small dark plate on a corner, as wide as its number.</summary>
    private static void FitPlate(Image plate, QelText number, Alignment corner, float height, float above = 0, float aside = 0)
    {
        float width = MathF.Min(number.PreferredWidth + 2 * PlateSide, SmallSize);
        plate.Rect.Hold(corner, -aside, above, width, height);
        number.Rect.Hold(corner, -aside, above, width, height);
        number.Alignment = Alignment.MiddleCenter;
    }
}
