/*
 * Defines the records that UIConfig holds: icon scales, damage colours and mail time colours. Both
 * colour classes pick from lists by index and answer white when the list is too short. The index
 * for damage comes from the caller, while the one for mail is the edition in GlobalDataConfig,
 * which is loaded at that point if it wasn't before.
 */
using DesignConfig;
using Host;

public sealed class UIIconInfo
{
    /// <summary>
    /// An entry in JSON that names no folder belongs to contents.
    /// </summary>
    public string folder_ = "contents";
    public string iconName_ = "";
    public float iconScale_ = 0.6f;
}

/// <summary>Colours of the damage numbers on the player's side ("My") and on the other one.</summary>
public sealed class UIDamageColor
{
    public Color normalDamageMy_, normalDamageEnemy_, skillDamageMy_, skillDamageEnemy_, criticalDamageMy_, criticalDamageEnemy_;
    /// <summary>
    /// Empty by default, in which case GetTypeDamage logs an error and gives white for every index.
    /// </summary>
    public Color[] typeDamageMy_ = [], typeDamageEnemy_ = [];

    public Color NormalDamageMy => normalDamageMy_;
    public Color NormalDamageEnemy => normalDamageEnemy_;
    public Color SkillDamageMy => skillDamageMy_;
    public Color SkillDamageEnemy => skillDamageEnemy_;
    public Color CriticalDamageMy => criticalDamageMy_;
    public Color CriticalDamageEnemy => criticalDamageEnemy_;
    public Color[] TypeDamageMy => typeDamageMy_;
    public Color[] TypeDamageEnemy => typeDamageEnemy_;

    public Color GetTypeDamage(bool isHero, int typeIndex)
    {
        // isHero picks the player's side. With three colours, indexes 0 to 2 are valid, and 3 or
        // -1 leads to the error below instead of an exception.
        var colors = isHero ? typeDamageMy_ : typeDamageEnemy_;
        if (typeIndex >= 0 && typeIndex < colors.Length) return colors[typeIndex];
        QelDebug.LogError($"Overflowed index at TypeDamage colors (IsHero: {isHero}, Index: {typeIndex})");
        return Color.White;
    }
}

/// <summary>Colours of the time that a mail has left, one for each edition.</summary>
public sealed class UIMailTimeColor
{
    public List<Color> normalColorList_ = [], redColorList_ = [];

    public Color GetNormalColor() => OfEdition(normalColorList_);
    public Color GetRedColor() => OfEdition(redColorList_);

    static Color OfEdition(List<Color> colors)
    {
        // The edition's number is the position, so lists run kor, twn, jpn. A list with one colour
        // serves kor only, and the others get white without a log entry.
        int edition = (int)GlobalDataConfig.Config.resourceLocalizeType_;
        return edition < colors.Count ? colors[edition] : Color.White;
    }
}
