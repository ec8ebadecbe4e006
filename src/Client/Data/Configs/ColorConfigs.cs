using Host;

namespace DesignConfig;

/// <summary>Colours of the cards, one for each tier.</summary>
public sealed class PaletteColorConfig : ConfigAsset<PaletteColorConfig>
{
    public List<Color> ColorInfos = [];
    public List<Color> CardTierBgColors = [];
    public List<Color> CardTierGradientStarts = [];
    public List<Color> CardTierGradientEnds = [];

    public static Color GetCardTierBgColor(int tier, bool isAwake) => OfTier(Config.CardTierBgColors, tier, isAwake);
    public static Color GetCardTierBgGradientStart(int tier, bool isAwake) => OfTier(Config.CardTierGradientStarts, tier, isAwake);
    public static Color GetCardTierBgGradientEnd(int tier, bool isAwake) => OfTier(Config.CardTierGradientEnds, tier, isAwake);

    /// <summary>Awakened units below the highest tier share the last colour. A tier without a colour is white.</summary>
    static Color OfTier(List<Color> colors, int tier, bool isAwake)
    {
        int position = isAwake && tier < GlobalVariable.maxTier ? colors.Count - 1 : tier - 1;
        return position >= 0 && position < colors.Count ? colors[position] : Color.White;
    }
}

/// <summary>Colours that texts call by name.</summary>
public sealed class StringColorConfig : ConfigAsset<StringColorConfig>
{
    public List<ColorInfo> ColorInfos = [];

    public sealed class ColorInfo
    {
        public string colorName_ = "";
        public Color darkColor_;
        public Color lightColor_;
    }
}
