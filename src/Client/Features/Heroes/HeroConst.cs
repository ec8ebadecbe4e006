using Host;
using Qel.Shared;

namespace Qel.Consts;

/// <summary>Limits of heroes. Until the design tables are there, the built-in values hold.</summary>
public static class HeroConst
{
    public const int HeroBookMaxEvolve = 4;
    public const int MythologyTier = TableExtended.MythologyTier;
    public const string HeroDefaultIcon = "99999";
    public const string HeroSmallIconFolder = "herolist_small";

    private static readonly Color[] frameColours =
    [
        Color.Hex("747474"), Color.Hex("8E2F3E"), Color.Hex("1869A0"), Color.Hex("753078"), Color.Hex("1A771C"), Color.Hex("4550C2"),
    ];

    public static int MaxEvolve => Global.Int(1749, 6);
    public static int MaxRank => Global.Int(1565, 6);
    public static int HeroInvenDefault => Global.Int(1602, 200);
    public static int FirstPositionMax => Global.Int(1761, 3);
    public static int SecondPositionMax => Global.Int(1762, 3);
    public static int ThirdPositionMax => Global.Int(1763, 3);

    public static Color GetHeroTypeFrameColor(BattleType type) => frameColours[(int)type is > 0 and < 6 ? (int)type : 0];

    public static int GetMaxLevel(int evolve) => evolve is >= 1 and <= 5 ? Global.Int(1591 + evolve) : 0;

    /// <summary>Upgrades only count after the fifth evolve step, each with a cap of its own.</summary>
    public static int GetMaxLevel(int evolve, int upgrade)
    {
        if (evolve <= 5 && upgrade == 0) return GetMaxLevel(evolve);
        int step = Math.Clamp(upgrade, 0, MaxEvolve * 2);
        return Global.Int(step == 0 ? 1661 : step <= MaxEvolve ? 1970 + step : 3135 + step - MaxEvolve);
    }
}
