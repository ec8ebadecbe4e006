/*
 * Finds shared sprites by number in the arrays of All, with Of doing the lookup for each.
 */
using Host;

public partial class CommonSprites
{
    /// <summary>
    /// Tiers count from 1 and entries from 0, so tier 1 reads entry 0.
    /// </summary>
    public static Sprite? GetCardTierBg_Large(int tier) => Of(All.cardTireBg_Large_, tier - 1);
    public static Sprite? GetCardTierBg_Small(int tier) => Of(All.cardTireBg_Small_, tier - 1);

    /// <summary>The back of a summoned hero's card.</summary>
    public static Sprite? GetGoodCardBackImage(int gachaGrade) =>
        Of(All.cardBackImages_, gachaGrade < CountOf(All.cardBackImages_) ? gachaGrade : 0);

    /// <summary>
    /// No fallback to entry 0 here, unlike GetGoodCardBackImage.
    /// </summary>
    public static Sprite? GetGoodItemCardBackImage(int gachaGrade) => Of(All.itemCardBackImages_, gachaGrade);
    public static Sprite? InactiveButtonImage => GetButtonImage(0);
    public static Sprite? GetButtonImage(int index) => Of(All.buttonImages_, index);
}
