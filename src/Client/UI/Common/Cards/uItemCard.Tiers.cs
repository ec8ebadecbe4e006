/*
 * Picks the frame, ground and colours for a card's tier, and keeps its two counts of stars.
 * SetTier dresses heads and larger cards in full, but on a small card laid as a thing it changes
 * only the frame; SetItemTier decides which of these looks an item gets. SetStars and
 * SetTranscendStars store starCount_ and upgradeCount_, from which StarPlaces and Arrange work out
 * the row, so a count must be stored before either is used. Objects for upgrade stars are made
 * only when a card first needs them.
 */
using DesignConfig;
using Host;
using Qel.Consts;
using Qel.Shared;

// Frames and colours of tiers, and the stars.
public partial class uItemCard
{
    /// <summary>
    /// Shared by all cards and found by the exact pair of colours, so a stored gradient must keep
    /// the colours it was made with.
    /// </summary>
    private static readonly Dictionary<(Color Start, Color End), Gradient> gradients = [];

    /// <summary>
    /// Both stay empty until the first upgrade star, then are filled together with MaxEvolve
    /// objects each.
    /// </summary>
    private readonly List<SceneObject> transcendStarObjList_ = [], limitTranscendStarObjList_ = [];

    public void SetTier(int tier, bool isAwake)
    {
        tier = Math.Clamp(tier, 1, GlobalVariable.maxTier);
        if (isThing_ && imgTierFrame_ != null)
        {
            // The ground is left alone here; ShowWorth and SetItemTier choose it.
            imgTierFrame_.Sprite = WorthOf(NumberTexts.Of(tier)).Frame;
            return;
        }
        if (imgTierFrame_ != null) imgTierFrame_.Sprite = eIconSize_ switch
        {
            Size.Small => CommonSprites.GetCardTierFrameSmall(tier, isAwake),
            Size.Large => CommonSprites.GetCardTierFrameLarge(tier, isAwake),
            _ => CommonSprites.GetCardTierFrameMedium(tier, isAwake),
        };
        if (light_ != null) light_.Sprite = LightOf(tier, isAwake);
        // Undoes the hiding in SetStars, so on a small card without stars SetStars has to be
        // called after this.
        if (imgTierBg_ != null) imgTierBg_.Enabled = true;
        if (eIconSize_ != Size.Small) SetTier_BottomTier(tier, isAwake);
        else if (imgTierBg_ != null) Tint(imgTierBg_, PaletteColorConfig.GetCardTierBgColor(tier, isAwake));
        if (frameImageObject_ is { } pieces) SetPieces(pieces, tier, isAwake);
    }

    private void SetPieces(FrameImageObjects pieces, int tier, bool isAwake)
    {
        bool isSmall = eIconSize_ == Size.Small;
        if (pieces.frameBg_ != null)
        {
            pieces.frameBg_.Sprite = isSmall
                ? CommonSprites.GetTierFrameBgSmall(tier, isAwake)
                : CommonSprites.GetTierFrameBgLarge(tier, isAwake);
            SetActive(pieces.frameBg_.SceneObject, true);
        }
        if (pieces.frameLeft_ != null) pieces.frameLeft_.Sprite = CommonSprites.GetTierLeftFrame(tier, isAwake);
        if (pieces.frameTop_ != null) pieces.frameTop_.Sprite = CommonSprites.GetTierTopFrame(tier, isAwake);
        if (pieces is { frameBottom_: { } low, frameBottom2_: { } high })
        {
            // Tiers 1 to 3 use the first bottom piece, tiers from 4 on the second. The other is
            // hidden, or a card whose tier changes from 3 to 4 would show both.
            var (shown, other) = tier >= 4 ? (high, low) : (low, high);
            SetActive(other.SceneObject, false);
            SetActive(shown.SceneObject, true);
            shown.Sprite = CommonSprites.GetTierBottomFrame(tier, isAwake);
        }
        if (pieces.frameBattleType_ != null)
            pieces.frameBattleType_.Sprite = isSmall
                ? CommonSprites.GetTierBattleTypeFrameSmall(tier, isAwake)
                : CommonSprites.GetTierBattleTypeFrameLarge(tier, isAwake);
    }

    /// <summary>The ground of an item; none is an item of the first tier.</summary>
    public void SetItemTier(ItemTable? item)
    {
        if (frameImageObject_?.frameBg_ is not { } ground) return;
        int tier = 1;
        if (item is { Index: > 0 })
        {
            bool isSkin = item.eItemType == ItemType.Skin, usesSkin = item.eSubType == ItemSubType.UseHeroSkin;
            // A costume is ranked by its own stars, an item that uses a costume by the stars of
            // the costume its TypeValue points to, and the rest by ItemTier.
            tier = isSkin ? item.ItemStar : usesSkin ? ItemTable.GetData(item.TypeValue).ItemStar : item.ItemTier;
            if ((isSkin || usesSkin) && tier >= 1)
            {
                // Costumes are framed like heads. This precedes SetTier, which would otherwise
                // take its short way for things.
                LayFrame(isThing: false);
                SetTier(tier, false);
                SetBottomObject(false);
            }
            else if (IsSmall)
            {
                // Sets ground and frame together, so the method returns before the last line can
                // replace that ground.
                SetWorth(item);
                return;
            }
        }
        // Reached without an item, for costumes, and for items on larger cards. A card still laid
        // as a thing gets the ground of worth 1; a tier of 0 counts as 1.
        ground.Sprite = isThing_ ? WorthOf("1").Ground : CommonSprites.GetTierFrameBgSmall(Math.Max(tier, 1), false);
    }

    /// <summary>The look of awakened ones comes with the images and colours of <see cref="SetTier"/>.</summary>
    public void SetHeroAwakeTier()
    {
        if (tierToggleBG_ != null) tierToggleBG_.OnToggle(false);
    }

    public void SetTier_BottomTier(int tier, bool isAwake)
    {
        // Small cards have a tinted strip instead, coloured in SetTier.
        if (eIconSize_ == Size.Small) return;
        var (start, end) = (
            PaletteColorConfig.GetCardTierBgGradientStart(tier, isAwake),
            PaletteColorConfig.GetCardTierBgGradientEnd(tier, isAwake)
        );
        if (imgGradient_ != null) SetGradient(imgGradient_, start, end);
        else if (imgTierGradient_ != null) imgTierGradient_.SetColor(end, start);
    }

    /// <summary>In grey, as of a hero who has fallen.</summary>
    public void SetTierDead_BottomTier(int tier, bool isAwake)
    {
        // Call it after SetTier, which writes the coloured gradient again. Cards without
        // imgGradient_ keep their colours.
        if (eIconSize_ == Size.Small || imgGradient_ == null) return;
        SetGradient(
            imgGradient_,
            Grey(PaletteColorConfig.GetCardTierBgGradientStart(tier, isAwake)),
            Grey(PaletteColorConfig.GetCardTierBgGradientEnd(tier, isAwake))
        );

        // The mean of the three channels, a little darker: 0.9, 0.6 and 0.3 add up to 1.8 and give
        // 0.594 each. Alpha is kept.
        static Color Grey(Color c) => new((c.R + c.G + c.B) * 0.33f, (c.R + c.G + c.B) * 0.33f, (c.R + c.G + c.B) * 0.33f, c.A);
    }

    private static void SetGradient(ImageGradient image, Color start, Color end)
    {
        if (!gradients.TryGetValue((start, end), out var gradient))
            gradients[(start, end)] = gradient = new() { colorKeys = [new(start, 0), new(end, 1)] };
        image.SetGradient(gradient);
        image.SetMaterial();
    }

    public void SetFrameBG(bool isHeroCard)
    {
        if (imgIconBg_ != null) imgIconBg_.Sprite = CommonSprites.GetFrameBG(isHeroCard);
    }

    public void SetStars(int count)
    {
        if (imgStars_ == null) return;
        // Crystal materials show no stars whatever their count, so itemIndex_ must already be that
        // of the new item.
        if (count < 1 || itemIndex_ > 0 && ItemHelper.IsCrystalMaterialItem(itemIndex_))
        {
            count = 0;
            // On a large card it is the ground of the name, too.
            if (imgTierBg_ != null && IsSmall) imgTierBg_.Enabled = false;
        }
        SetStrip(imgStars_, count);
        // Before the two calls below, which both read it through StarPlaces.
        starCount_ = count;
        PlaceUpgradeStars();
        Arrange();
    }

    public void SetStarsEmpty(int count)
    {
        if (imgStarsEmpty_ != null) SetStrip(imgStarsEmpty_, count);
    }

    /// <summary>
    /// The width sets how many stars are seen: a sprite 20 wide and a count of 3 give 60. Without a
    /// sprite it is 0.
    /// </summary>
    private static void SetStrip(Image strip, int count) => strip.Rect.Width = (strip.Sprite?.Size.X ?? 0) * count;

    public void CreateTranscendObjList()
    {
        // A second call would add the first stars to the lists again. The four star fields must
        // not be null, which SetTranscendStars checks beforehand.
        if (transcendStarObjList_.Count > 0 || limitTranscendStarObjList_.Count > 0) return;
        Fill(transcendStarObjList_, transcendStarObj_!, transcendStarGrid_!);
        Fill(limitTranscendStarObjList_, limitTranscendStarObj_!, limitTranscendStarGrid_!);

        static void Fill(List<SceneObject> list, SceneObject first, uGrid grid)
        {
            first.SetActive(false);
            // The designed star is itself the first of the row, so one copy fewer than MaxEvolve
            // is made.
            list.Add(first);
            while (list.Count < HeroConst.MaxEvolve) list.Add(first.Copy(grid.SceneObject));
        }
    }

    /// <summary>The stars of upgrades take the places of the first stars, those beyond the highest evolve over them.</summary>
    private void PlaceUpgradeStars()
    {
        if (imgStars_ == null || upgradeCount_ < 1) return;
        foreach (var row in (ReadOnlySpan<uGrid?>)[transcendStarGrid_, limitTranscendStarGrid_])
        {
            if (row == null) continue;
            // As wide as the whole row, not just the upgrades: with 5 stars and 2 upgrades it
            // spans 5 places, so that both rows cover the same stretch.
            row.Rect.Width = Star * StarPlaces;
            row.Transform.LocalScale = imgStars_.Transform.LocalScale;
        }
    }

    /// <summary>Stars beyond the highest evolve are of another kind and lie over the others.</summary>
    public void SetTranscendStars(int count)
    {
        if (transcendStarObj_ == null || limitTranscendStarObj_ == null || transcendStarGrid_ == null || limitTranscendStarGrid_ == null)
            return;
        // Stored even when no star objects exist yet, since the layout needs only the count.
        upgradeCount_ = count;
        PlaceUpgradeStars();
        Arrange();
        // Most cards never have one.
        if (count < 1 && transcendStarObjList_.Count == 0) return;
        CreateTranscendObjList();
        Show(transcendStarObjList_, count);
        // With a MaxEvolve of 6, a count of 8 lights all 6 stars of the first row and 2 here. Up
        // to 6 the difference is zero or less, and this row is dark.
        Show(limitTranscendStarObjList_, count - HeroConst.MaxEvolve);

        static void Show(List<SceneObject> stars, int count)
        {
            for (int i = 0; i < stars.Count; i++) SetActive(stars[i], i < count);
        }
    }

    // The strip is clear at its upper edge.
    private static void Tint(Image strip, Color color) => (strip.Color, strip.LowerColor) = (color with { A = 0 }, color);
}
