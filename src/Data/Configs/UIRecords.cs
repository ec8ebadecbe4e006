/*
 * Plain records of how parts of the interface look, with lookups that pick a colour by index.
 * Where a list has no entry for the index, the lookups fall back to white, so a short or empty
 * list still gives a colour.
 */
using DesignConfig;

public sealed class UIIconInfo
{
    public string folder_ = "contents";
    public string iconName_ = "";
    public float iconScale_ = 0.6f;
}

/// <summary>Colours of the damage numbers on the player's side ("My") and on the other one.</summary>
public sealed class UIDamageColor
{
    /// <summary>
    /// A colour left unset is default(Rgba): its A is 0, not the 1 of the constructor's default, so
    /// it is fully transparent.
    /// </summary>
    public Rgba normalDamageMy_, normalDamageEnemy_, skillDamageMy_, skillDamageEnemy_, criticalDamageMy_, criticalDamageEnemy_;
    public Rgba[] typeDamageMy_ = [], typeDamageEnemy_ = [];

    public Rgba NormalDamageMy => normalDamageMy_;
    public Rgba NormalDamageEnemy => normalDamageEnemy_;
    public Rgba SkillDamageMy => skillDamageMy_;
    public Rgba SkillDamageEnemy => skillDamageEnemy_;
    public Rgba CriticalDamageMy => criticalDamageMy_;
    public Rgba CriticalDamageEnemy => criticalDamageEnemy_;
    public Rgba[] TypeDamageMy => typeDamageMy_;
    public Rgba[] TypeDamageEnemy => typeDamageEnemy_;

    public Rgba GetTypeDamage(bool isHero, int typeIndex)
    {
        var colors = isHero ? typeDamageMy_ : typeDamageEnemy_;
        // With three colours, 0 to 2 are valid; 3 or -1 is logged and gives white.
        if (typeIndex >= 0 && typeIndex < colors.Length) return colors[typeIndex];
        DataHost.LogError($"Overflowed index at TypeDamage colors (IsHero: {isHero}, Index: {typeIndex})");
        return Rgba.White;
    }
}

/// <summary>Colours of the time that a mail has left, one for each edition.</summary>
public sealed class UIMailTimeColor
{
    public List<Rgba> normalColorList_ = [], redColorList_ = [];

    public Rgba GetNormalColor() => OfEdition(normalColorList_);
    public Rgba GetRedColor() => OfEdition(redColorList_);

    static Rgba OfEdition(List<Rgba> colors)
    {
        int edition = (int)GlobalDataConfig.Config.resourceLocalizeType_;
        // Unlike GetTypeDamage, a missing edition gives white without a log entry.
        return edition < colors.Count ? colors[edition] : Rgba.White;
    }
}
