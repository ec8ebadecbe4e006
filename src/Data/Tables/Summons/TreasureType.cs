/*
 * Names the kinds of summon that TreasureTable stores by number; None is 0, so Count is one below
 * Max.
 */
namespace Qel.Shared;

public enum TreasureType
{
    None = 0, Hero = 1, SealHero = 2, Equip = 3, SealEquip = 4, FirstHero = 5, ProbUpHero = 6, ProbUpSealHero = 7, ProbUpEquip = 8,
    ProbUpSealEquip = 9, LegendHero = 10, LegendEquip = 11, SelectHero = 12, Accessories = 13, SealAccessories = 14,
    LegendAccessories = 15, ProbUpAccessories = 16, ProbUpSealAccessories = 17, MythicHero = 18, FirstSummonHero10 = 19, Max = 20,
    Count = 19
}
