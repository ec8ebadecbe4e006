namespace Qel.Shared;

public enum CategoryType
{
    None = 0, Hero = 1, Item = 2, Spirit = 3, Max = 4, Count = 3
}

public enum GrowthType
{
    Evolution = 0, RankUp = 1, SkillUp = 2, HeroEvolve = 3, HeroTier = 4, EquipEvolve = 5, EquipStar = 6, GuildSkill = 7,
    EssenceCompose = 8, EssenceDecompose = 9, Reforge = 10, BeyondLevel = 11, UltimateSkillUp = 12, EquipReforgeStar = 13,
    EquipReforgeEvolve = 14, HeroPotentialityEffetEnhance = 15, SpiritSkillUp = 16, EquipTranscendence_Waepon = 17,
    EquipTranscendence_Helm = 18, EquipTranscendence_Armor = 19, HeroAwake = 20, Unit_Rank_Evolve = 21, EquipTranscendence_Ring = 22,
    EquipTranscendence_Armulet = 23, LimitBeyondLevel = 24, CrystalCompose = 25, CrystalDecompose = 26, CostumeCompose = 27,
    CostumeRecharge = 28, TierUpgrade = 29, M_EquipTranscendence_Waepon = 30, M_EquipTranscendence_Helm = 31,
    M_EquipTranscendence_Armor = 32, M_EquipTranscendence_Ring = 33, M_EquipTranscendence_Armulet = 34, M_EquipUpgrade = 35, Max = 36,
    Count = 36
}

public enum CombineType
{
    None = 0, HeroEvolve = 1, HeroTier = 2, EquipEvolve = 3, EquipStar = 4, HeroRecharge = 5, EssenceCompose = 6, EssenceDecompose = 7,
    HeroEnhance = 8, HeroEnchance_Bonus = 9, EquipReforgeStar = 10, EquipReforgeEvolve = 11, HeroEvolve_SoulStone = 12,
    HeroRechargeII = 13, HeroTier_SoulStone = 14, Unit_Rank_Evolve = 15, Unit_Rank_Evolve_Bonus = 16, HeroLimitBeyondLevel = 17,
    HeroLimitBeyondLevel_Bonus = 18, CrystalCompose = 19, CrystalDecompose = 20, CostumeCompose = 21, CostumeRecharge = 22,
    TierUpgrade = 23, M_EquipUpgrade = 24, Max = 25, Count = 24
}
