using Host;
using Qel.Consts;
using Qel.Shared;

namespace Qel.Helpers;

public static partial class HeroHelper
{
    private const int HighestRankText = 90003;
    private const int FirstClassDescText = 2301, FirstTierText = Texts.FirstTier, FirstTierDescText = 2401;
    private const int Grades = 4;

    private static readonly string[] tierColors = ["#50595B", "#187324", "#3D8795", "#6D3797", "#A26E05", "#A50008", "#D52788"];

    public static string GetRankText(int rank) => (HighestRankText + HeroConst.MaxRank - rank).zorLevelString();
    public static string GetLevelText(int level) => string.Format(null, Texts.Level.zorSystemString(), level);

    public static string GetHeroTypeName(BattleType type) => (type switch
    {
        BattleType.Defence => Texts.Guardian,
        BattleType.Physical => Texts.Fighter,
        BattleType.Magic => Texts.Mage,
        BattleType.Shooter => Texts.Archer,
        _ => Texts.Helper,
    }).zorSystemString();

    public static string GetHeroTypeDesc(BattleType type) =>
        (FirstClassDescText + ((type.IsFighter() ? type : BattleType.Shooter) - BattleType.Defence)).zorSystemString();
    public static string GetHeroTierText(int tier) => (IsTier(tier) ? FirstTierText + tier - 1 : 0).zorSystemString();
    public static string GetHeroTierDescText(int tier) => (IsTier(tier) ? FirstTierDescText + tier - 1 : 0).zorSystemString();

    /// <summary>Dark colours, for letters on a light ground.</summary>
    public static Color GetHeroTierColor(int tier) => IsTier(tier) ? Color.Hex(tierColors[tier - 1] + "C2") : Color.White;
    public static Color GetHeroTierBgColor(int tier) => IsTier(tier) ? Color.Hex(tierColors[tier - 1] + "2E") : Color.White;

    private static bool IsTier(int tier) => tier >= 1 && tier <= tierColors.Length;
}
