/*
 * Holds hero limits, summon counts and frame colours, with small lookups over them. Some limits
 * are read from the global table by key or from the party rules on each access, while the colour
 * lists are built once and indexed by evolve step or battle type.
 */
using Host;
using Qel.Shared;

namespace Qel.Consts;

public static partial class HeroConst
{
    public const int RequireCountForCRankSummon = 10;
    public const int RequireCountForSRankSummon = 50;
    public const int RewardCountForCRankHero = 10, RewardCountForSRankHero = 50;
    public const int EquipItemOpenSlot = 4;
    private const int BurnTimeKey = 1359, MaxHeroLevelKey = 1559;

    /// <summary>
    /// Six entries: evolve 1 to 3 share the first colour, 4 to 6 the second.
    /// </summary>
    public static IReadOnlyList<Color> HeroEvolveFrame_ColorList { get; } =
    [.. Enumerable.Repeat(Color.Hex("808080"), 3), .. Enumerable.Repeat(Color.Hex("EFBD58"), 3)];

    public static int MaxHeroLevel => Global.Int(MaxHeroLevelKey, 30);
    public static float BurnTime => (float)Global.Value(BurnTimeKey);
    public static int FirstPositionMax => PartyRules.LineCap(BattleArrayLine.Front);
    public static int SecondPositionMax => PartyRules.LineCap(BattleArrayLine.Middle);
    public static int ThirdPositionMax => PartyRules.LineCap(BattleArrayLine.Back);
    /// <summary>
    /// True when the two share a bit or both are 0: 6 and 2 match, 4 and 2 do not, and 0 matches
    /// only 0.
    /// </summary>
    public static bool IsCheckType(int check, int type) => (check & type) != 0 || (check | type) == 0;

    /// <summary>
    /// Steps count from 1 and are clamped to the list, so 0 takes the first colour and 9 the sixth.
    /// </summary>
    public static Color GetHeroEvolveFrameColor(int evolve) =>
        HeroEvolveFrame_ColorList[Math.Clamp(evolve, 1, HeroEvolveFrame_ColorList.Count) - 1];

    /// <summary>What a step of growth still lacks.</summary>
    [Flags]
    public enum CheckType { Success = 0, Limite = 1, Gold = 2, Material = 4, Level = 8, Rank = 16, Card = 32 }

    /// <summary>
    /// The order must follow the numeric values of BattleType, because the type is used as the
    /// index; entry 0 also serves every type that is no fighter.
    /// </summary>
    public static IReadOnlyList<Color> HeroTypeFrame_ColorList { get; } =
    [
        Color.Hex("747474"), Color.Hex("8E2F3E"), Color.Hex("1869A0"), Color.Hex("753078"), Color.Hex("1A771C"), Color.Hex("4550C2"),
    ];

    public static Color GetHeroTypeFrameColor(BattleType type) => HeroTypeFrame_ColorList[type.IsFighter() ? (int)type : 0];
}
