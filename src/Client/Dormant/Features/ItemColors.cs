using Host;

namespace Qel.Consts;

/// <summary>How stars and tiers colour an item's frame and name.</summary>
public static class ItemColors
{
    private const int FirstTierFormat = 950;

    extension(ItemConst)
    {
        public static string StringEquipOptionFontColor1 => 956.zorSystemString();
        public static string StringEquipOptionFontColor2 => 957.zorSystemString();
        public static string StringEquipOptionValueColor1 => 958.zorSystemString();
        public static string StringEquipOptionValueColor2 => 959.zorSystemString();

        /// <summary>A format for the name.</summary>
        public static string GetNameColorToItemTier(int itemTier) =>
            itemTier is >= 1 and <= 6 ? (FirstTierFormat + itemTier - 1).zorSystemString() : "{0}";

        public static Color GetImageColorToEvolve(int evolve) => evolve switch
        {
            4 => Tint(239, 189, 88),
            5 => Tint(41, 204, 199),
            6 => Tint(137, 208, 86),
            _ => Color.White,
        };
    }

    private static Color Tint(float red, float green, float blue) => new(red / 255, green / 255, blue / 255, 1);
}
