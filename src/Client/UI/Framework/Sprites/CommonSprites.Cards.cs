/*
 * Picks the images of cards by tier, awakening and class. Each getter works out an index and
 * passes it to Of, which returns null when the list is missing or the index lies outside it, so
 * callers must be ready for no image. The indexes rely on the order of names in CommonSpriteNames.
 */
using Host;
using Qel.Shared;

public partial class CommonSprites
{
    /// <summary>
    /// Clamped, so a tier of 0 shows the first ground and one that is too high shows that of
    /// maxTier, never the awakened one.
    /// </summary>
    public static Sprite? GetTierBg_New(int tier) => Of(All.listTierBg_, Math.Clamp(tier, 1, GlobalVariable.maxTier) - 1);

    public static Sprite? GetCardTierFrameSmall(int tier, bool isAwake) => Of(All.cardTierFrame_Small_, isAwake ? tier + 1 : tier - 1);
    public static Sprite? GetTierBattleTypeFrameSmall(int tier, bool isAwake) =>
        Of(All.cardBattleTypeSmallFrameImages_, isAwake ? tier + 1 : tier - 1);

    /// <summary>
    /// OfTier with a maxTier of 6 and seven images: tier 4 takes index 3, awakened tier 4 takes
    /// index 6, and awakened tier 6 takes index 5 like a plain one.
    /// </summary>
    public static Sprite? GetCardTierFrameMedium(int tier, bool isAwake) => OfTier(All.cardTierFrame_Medium_, tier, isAwake);
    public static Sprite? GetCardTierFrameLarge(int tier, bool isAwake) => OfTier(All.cardTierFrame_Large_, tier, isAwake);
    public static Sprite? GetTierLeftFrame(int tier, bool isAwake) => OfTier(All.cardLeftFrameImages_, tier, isAwake);
    public static Sprite? GetTierTopFrame(int tier, bool isAwake) => OfTier(All.cardTopFrameImages_, tier, isAwake);
    public static Sprite? GetTierBottomFrame(int tier, bool isAwake) => OfTier(All.cardBottomFrameImages_, tier, isAwake);
    public static Sprite? GetTierBattleTypeFrameLarge(int tier, bool isAwake) => OfTier(All.cardBattleTypeLargeFrameImages_, tier, isAwake);
    public static Sprite? GetTierFrameBgLarge(int tier, bool isAwake) => OfTier(All.cardBgLargeImages_, tier, isAwake);
    public static Sprite? GetTierFrameBgSmall(int tier, bool isAwake) => OfTier(All.cardBgSmallImages_, tier, isAwake);

    public static Sprite? GetFrameBG(bool isHeroCard) => Of(All.cardFrameBG_, isHeroCard ? 1 : 0);

    public static Sprite? GetCardBattleType(short battleType) => GetCardBattleType((BattleType)battleType);
    /// <summary>
    /// Index 5 is the crown behind the five classes. ClassOf repeats every five values, so 2 and 7
    /// would both give 1; types outside its range fall back to 0.
    /// </summary>
    public static Sprite? GetCardBattleType(BattleType battleType) =>
        Of(All.cardBattleType_, battleType == BattleType.Unit_Rank ? 5 : ClassOf(battleType) ?? 0);
    public static Sprite? GetCardBattleType2(BattleType battleType) => Of(All.cardBattleType2_, ClassOf(battleType) ?? 0);
    /// <summary>
    /// Types without a class take the last image, except Unit_Rank, which takes the first. An empty
    /// list makes the index -1, and so null.
    /// </summary>
    public static Sprite? GetCardBattleTypeLarge(BattleType battleType) => Of(All.cardBattleTypeLarge_,
        ClassOf(battleType) ?? (battleType == BattleType.Unit_Rank ? 0 : CountOf(All.cardBattleTypeLarge_) - 1));

    // Books of experience belong to the same five classes.
    private static int? ClassOf(BattleType type) =>
        type is >= BattleType.Defence and <= BattleType.Shooter_Exp ? ((int)type - 1) % 5 : null;

    /// <summary>Awakened ones share the last image, until they have reached the highest tier.</summary>
    private static Sprite? OfTier(SpriteList? list, int tier, bool isAwake) =>
        Of(list, isAwake && tier < GlobalVariable.maxTier ? CountOf(list) - 1 : tier - 1);

    private static Sprite? Of(SpriteList? list, int index) => list == null ? null : list.GetSprite(index);

    private static int CountOf(SpriteList? list) => list == null ? 0 : list.Count;
}
