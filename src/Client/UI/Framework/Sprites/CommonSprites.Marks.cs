/*
 * Picks marks by turning enum values, ranks and tiers into positions in the catalogue's lists.
 * Most enums count from 1 here, hence the subtraction; an index outside the list gives null.
 */
using Host;
using Qel.Consts;
using Qel.Shared;

public partial class CommonSprites
{
    /// <summary>
    /// Values 0 and 1 both show the first image, as the index is held at 0 or above.
    /// </summary>
    public static Sprite? GetResrouceType(eResrouceType type) => Of(All.resrouceTypes_, Math.Max(0, (int)type - 1));

    public static Sprite? GetHeroDamageType(DamageType type) => Of(All.heroDamageType_, Math.Max(0, (int)type - 1));
    public static Sprite? GetHeroArmorType(ArmorType type) => Of(All.heroArmorType_, Math.Max(0, (int)type - 1));

    public static Sprite? GetEquipOptionType(OptionType optionType)
    {
        if (optionType is >= OptionType.Smite and <= OptionType.ChainAttack) return Of(All.listEquipOptionType_, (int)optionType - 1);
        QelDebug.LogError($"Invalid OptionType (OptionType: {optionType})");
        return Of(All.listEquipOptionType_, 0);
    }

    public static Sprite? GetHeroRankIconPanel(int rank)
    {
        // Rank 0 gives index 0, ranks 1 and 2 give 1, ranks 3 and 4 give 2.
        if (rank >= 0 && rank <= HeroConst.MaxRank) return Of(All.heroRankIconsPanel_, (rank + 1) / 2); // a medal for every two ranks
        QelDebug.LogError($"Invalid hero rank value (rank: {rank})");
        return Of(All.heroRankIconsPanel_, 0);
    }

    public static Sprite? GetFormationSkillImage(BattleArrayLine line, StatusType statusType) =>
        Of(All.formationSkillImages_, ((int)line - 1) * 3 + statusType switch { StatusType.Defence => 1, StatusType.HP => 2, _ => 0 });

    /// <summary>The mark of a line that holds only so many heroes.</summary>
    public static Sprite? GetLimitedHeroCountImage(int low, sbyte index) => Of(All.limitedHeroCountImages_, low * 4 + index);

    public static Sprite? GetGenerTypeImage(SexType type) => Of(All.genderImages_, (int)type - 1);
    public static Sprite? GetTierRestrictionImage(sbyte tier) => Of(All.tierRestriction_, tier - 1);
}
