using System.Numerics;
using Host;
using Qel.Consts;
using Qel.Shared;

// Things lie on a bright ground that says what they are worth, and reach over its thin frame. Grey
// is for what is empty.
public partial class uItemCard
{
    /// <summary>What a thing leaves free of its card, and how far its foot may reach into the picture's own rim.</summary>
    private const float ThingEdge = 4, ThingTuck = 5;

    /// <summary>Size of a card in pixels from which on money lies in heaps.</summary>
    private const float HeapPixels = 70;

    /// <summary>Size of a piece's sign: in pixels, and its limits on the card; and how many stand side by side.</summary>
    private const float SignPixels = 20, SmallestSign = 21, LargestSign = 28;
    private const int InBadge = 2;

    /// <summary>How wide two digits are, as a share of their height.</summary>
    private const float TwoDigits = 1.1f;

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

    /// <summary>Frames of pieces by their stars, with a stone for the tier.</summary>
    private static readonly Dictionary<(int Stars, int Tier), Sprite?> pieceFrames = [];

    /// <summary>What a heap lies in, from how many gems on.</summary>
    private static readonly (int From, string Vessel)[] heaps = [(10, "pinch"), (40, "handful"), (100, "pouch"), (500, "chest")];
    private static readonly Dictionary<(int, string), string> heapNames = [];

    /// <summary>By item, for whoever scrolls through many.</summary>
    private static readonly Dictionary<int, string?> colours = [];

    /// <summary>How much gold makes a heap grow as much as one gem does.</summary>
    private const int GoldOfGem = 200;

    private ItemTable? heaped_;
    private int heapSize_;

    [Set] private Image? upgradeGround_, badge_;

    /// <summary>Only the thing is seen.</summary>
    [Set] private bool isBare_;

    [Set] private bool hasPlate_ = true;

    [Set] private bool isPlateInCorner_;

    private bool isThing_, isPiece_;

    /// <summary>The ground of something that is neither hero nor costume.</summary>
    public void SetWorth(ItemTable item) => ShowWorth(GroundOf(item));

    /// <summary>The name of a thing's ground, for places where it stands without its card: "panel/worth-" and this.</summary>
    public static string GroundOf(ItemTable item)
    {
        int worth = Math.Clamp(Math.Max(item.ItemTier, item.ItemStar), (sbyte)1, (sbyte)GlobalVariable.maxTier);
        return ColourOf(item) ?? NumberTexts.Of(worth);
    }

    /// <summary>A place that waits for a piece.</summary>
    public void SetEmpty() => ShowWorth("none");

    /// <summary>The thing alone, without ground and frame, for places of their own.</summary>
    /// <param name="hasPlate">What the card says then stands on a plate below it.</param>
    /// <param name="isInCorner">The plate lies at the right.</param>
    public void LeaveOutFrame(bool hasPlate = true, bool isInCorner = false)
    {
        (hasPlate_, isPlateInCorner_) = (hasPlate, isInCorner);
        ShowFrame(false);
    }

    /// <summary>Only the plate below a thing that is seen already.</summary>
    public void LeaveOutPicture()
    {
        SetPortraitColor(Color.Clear);
        LeaveOutFrame();
    }

    public void ShowFrame(bool isOn)
    {
        isBare_ = !isOn;
        foreach (var part in (ReadOnlySpan<Image?>)[frameImageObject_?.frameBg_, imgTierFrame_])
            if (part != null) part.Color = isOn ? Color.White : Color.Clear;
        Arrange();
    }

    /// <summary>The frame of a piece: its stars are coloured as on all things, and a stone tells its tier.</summary>
    public void SetPieceWorth(int tier, int stars)
    {
        (tier, stars) = (Math.Clamp(tier, 1, GlobalVariable.maxTier), Math.Clamp(stars, 1, GlobalVariable.maxTier));
        ShowWorth(NumberTexts.Of(stars), isPiece: true);
        if (!isPiece_ || !isThing_ || imgTierFrame_ == null) return;
        if (!pieceFrames.TryGetValue((stars, tier), out Sprite? frame))
            pieceFrames[(stars, tier)] = frame = $"panel/worth-{stars}-frame-{tier}";
        imgTierFrame_.Sprite = frame;
    }

    /// <summary>Money and crystals are known by their colours.</summary>
    private static string? ColourOf(ItemTable item) =>
        colours.TryGetValue(item.Index, out string? colour) ? colour : colours[item.Index] = FindColour(item);

    private static string? FindColour(ItemTable item) =>
        item.eItemType == ItemType.Wealth || known.Any(kind => item.Icon.StartsWith(kind, StringComparison.Ordinal))
            ? coloured.FirstOrDefault(name => item.Icon.Contains(name, StringComparison.Ordinal))
            : null;

    private void ShowWorth(string ground, bool isPiece = false)
    {
        isPiece_ = isPiece;
        if (!IsSmall || imgTierFrame_ == null || frameImageObject_?.frameBg_ is not { } back) return;
        LayFrame(isThing: true);
        back.Sprite = WorthOf(ground).Ground;
        imgTierFrame_.Sprite = WorthOf(ground).Frame;
        if (imgTierBg_ != null) imgTierBg_.Enabled = false;
        Arrange();
    }

    private static (Sprite? Ground, Sprite? Frame) WorthOf(string name)
    {
        if (!worths.TryGetValue(name, out var worth)) worths[name] = worth = ($"panel/worth-{name}", $"panel/worth-{name}-frame");
        return worth;
    }

    private void DesignUpgradeGround()
    {
        upgradeGround_ = Plate(nameof(upgradeGround_));
        badge_ = Plate(nameof(badge_));
    }

    private Image Plate(string name)
    {
        var plate = Make<Image>(name);
        (plate.Sprite, plate.Type) = (PlatePanel, ImageType.Sliced);
        (plate.RaycastTarget, plate.Enabled) = (false, false);
        return plate;
    }

    /// <summary>A foot with the stars at the left and the number at the right; a number alone has a plate in the corner.</summary>
    private void ArrangeThing()
    {
        float letters = FootLetters, height = MathF.Round(letters * PlateHeight);
        classDisc_!.Enabled = false;
        SetActive(starEdge_, false);
        if (isBare_)
        {
            ArrangePlate(letters, height);
            return;
        }
        bool hasStars = StarPlaces > 0 && bottomObject!.ActiveSelf, hasAmount = HasAmount;
        bool hasUpgrade = textLevel_ is { text.Length: > 0 } && textLevel_.SceneObject.ActiveSelf;
        textLevel_!.FontSize = textCount_!.FontSize = letters;
        var number = hasAmount ? textCount_ : hasUpgrade ? textLevel_ : null;
        // Two numbers side by side would read as one, and the ground tells the stars.
        if (number != null && IsRowTiny(letters, number.PreferredWidth + 2 * FootSide)) hasStars = false;
        ShowAmount(letters, hasStars ? SmallSize - 2 * FootEdge : 0);
        // Above an amount.
        float upgradeWidth = hasUpgrade ? textLevel_.PreferredWidth + 2 * FootSide : 0;
        textLevel_.Alignment = Alignment.MiddleCenter;
        textLevel_.Rect.Hold(Alignment.LowerRight, -FootEdge, FootEdge + (hasAmount ? height : 0), upgradeWidth, height);
        upgradeGround_!.Enabled = hasUpgrade && (hasAmount || !hasStars);
        if (upgradeGround_.Enabled)
            upgradeGround_.Rect.Hold(Alignment.LowerRight, -FootEdge, FootEdge + (hasAmount ? height : 0), upgradeWidth, height);
        starGround_!.Enabled = false;
        if (hasStars) FitStars(letters, height, hasAmount ? textCount_!.Rect.Width : upgradeWidth);
        else ShowSumOrNone();
        ArrangeBadge();
        FitThing(hasStars ? height : hasAmount || hasUpgrade ? height * 0.6f : 0);
    }

    /// <summary>Class, use and state, stars and number in one line, as wide as they are, below a thing without a card.</summary>
    private void ArrangePlate(float letters, float height)
    {
        const float Gap = 6;
        float size = letters + 1, star = RowStar * letters / SmallestFoot, above = FootEdge + (height - size) / 2;
        var option = (UIRect)imgIconOptionType_!.Transform.Parent!;
        var number =
            !hasPlate_ ? null
            : HasAmount ? textCount_
            : textLevel_ is { text.Length: > 0, SceneObject.ActiveSelf: true } ? textLevel_
            : null;
        int stars = hasPlate_ && bottomObject!.ActiveSelf ? StarPlaces : 0;
        (textLevel_!.FontSize, textCount_!.FontSize) = (letters, letters);
        imgIconType_!.Enabled = hasPlate_ && class_ != Qel.Shared.BattleType.None;
        imgIconOptionType_.Enabled = hasPlate_;
        int signs = (imgIconType_.Enabled ? 1 : 0) + (hasPlate_ && option.SceneObject.ActiveSelf ? 1 : 0) + (hasPlate_ ? MarkCount : 0);
        float numberWidth = number == null ? 0 : number!.PreferredWidth;
        float width =
            signs * size + stars * star + numberWidth + Gap * ((signs > 0 ? 1 : 0) + (stars > 0 ? 1 : 0) + (numberWidth > 0 ? 1 : 0) - 1);
        float middle = isPlateInCorner_ ? MathF.Max(0, SmallSize / 2 - FootSide - width / 2) : 0, from = middle - width / 2;
        if (imgIconType_.Enabled) Next(imgIconType_.Rect);
        if (hasPlate_ && option.SceneObject.ActiveSelf) Next(option);
        for (int i = 0; i < marks_.Length; i++)
        {
            if (!marks_[i].ActiveSelf) continue;
            marks_[i].Transform.LocalScale = new(hasPlate_ ? 1 : 0);
            discs_[i].Color = Color.Clear;
            if (hasPlate_) Next(marks_[i].Rect);
        }
        if (signs > 0) from += Gap;
        ShowRow(from + stars * star / 2, stars > 0 ? star : 0, FootEdge + height / 2);
        SetActive(starSum_, false);
        if (stars > 0) from += stars * star + Gap;
        if (number != null)
        {
            number!.Alignment = Alignment.MiddleCenter;
            number.Rect.Hold(Alignment.LowerCenter, from + numberWidth / 2, FootEdge, numberWidth, height);
        }
        amountGround_!.Enabled = width > 0;
        amountGround_.Rect.Hold(Alignment.LowerCenter, middle, FootEdge, width + 2 * FootSide, height);
        badge_!.Enabled = upgradeGround_!.Enabled = starGround_!.Enabled = false;
        FitThing(width > 0 ? height + ThingTuck : 0);

        void Next(UIRect sign)
        {
            sign.Hold(Alignment.LowerCenter, from + size / 2, above, size, size);
            from += size;
        }
    }

    private void ShowSumOrNone()
    {
        ShowRow(0, 0, 0);
        SetActive(starSum_, false);
    }

    /// <summary>Size of a star: six of them would fit beside two digits, so that those of a list are alike.</summary>
    private static float StarBeside(float letters, float taken)
    {
        float room = SmallSize - 2 * FootEdge - FootSide + 2 - MathF.Max(taken, 2 * FootSide + TwoDigits * letters) + 2;
        return MathF.Min(room / HeroConst.MaxEvolve, RowStar);
    }

    private bool IsRowTiny(float letters, float taken) => StarBeside(letters, taken) * ShrunkInPixels < SmallestStar;

    /// <param name="taken">What the number needs.</param>
    private void FitStars(float letters, float height, float taken)
    {
        float star = StarBeside(letters, taken);
        if (IsRowTiny(letters, taken)) ShowSum(letters, FootEdge + (height - letters) / 2);
        else if (taken > 0) ShowRow(FootEdge + FootSide - 2 + StarPlaces * star / 2 - SmallSize / 2, star, FootEdge + height / 2);
        else ShowRow(0, star, FootEdge + height / 2);
    }

    /// <summary>The classes that use it, what it does for them and how it stands: side by side in the corner that a piece leaves free.
    /// </summary>
    private void ArrangeBadge()
    {
        float size = Math.Clamp(SignPixels / ShrunkInPixels, SmallestSign, LargestSign);
        var option = (UIRect)imgIconOptionType_!.Transform.Parent!;
        int count = 0;
        imgIconType_!.Enabled = class_ != Qel.Shared.BattleType.None;
        imgIconOptionType_.Enabled = true;
        if (imgIconType_.Enabled) Place(imgIconType_.Rect);
        if (option.SceneObject.ActiveSelf) Place(option);
        for (int i = 0; i < marks_.Length; i++)
        {
            if (!marks_[i].ActiveSelf) continue;
            marks_[i].Transform.LocalScale = new(1);
            discs_[i].Color = Color.Clear;
            Place(marks_[i].Rect);
        }
        badge_!.Enabled = count > 0;
        badge_.Rect.Hold(Alignment.UpperLeft, FootEdge, -FootEdge, Math.Min(count, InBadge) * size + 4, (count + 1) / InBadge * size + 4);

        void Place(UIRect sign)
        {
            sign.Hold(Alignment.UpperLeft, FootEdge + 2 + count % InBadge * size, -FootEdge - 2 - count / InBadge * size, size, size);
            count++;
        }
    }

    /// <summary>Makes a thing as large as the card above its foot. A piece fills it: its picture is cut where the frame is.</summary>
    private void FitThing(float foot)
    {
        if (isPiece_ && !isBare_)
        {
            imgPortrait_!.Rect.OffsetMin = new(ThingEdge);
            imgPortrait_.Rect.OffsetMax = new(-ThingEdge);
            return;
        }
        bool hasRibbon = firstReward is { ActiveSelf: true } || eventReward is { ActiveSelf: true };
        // Drawings have a rim of their own.
        float below = foot > 0 ? FootEdge + foot - ThingTuck : 1, above = hasRibbon ? BelowRibbon - ThingTuck : 0;
        float side = (below + above) / 2;
        imgPortrait_!.Rect.OffsetMin = new(side, below);
        imgPortrait_.Rect.OffsetMax = new(-side, -above);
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
        Arrange();
    }

    /// <summary>A head has its tier around it, a thing what it is worth.</summary>
    private void LayFrame(bool isThing)
    {
        if (isThing_ == isThing || !IsSmall || textLevel_ == null) return;
        isThing_ = isThing;
        Arrange();
    }
}
