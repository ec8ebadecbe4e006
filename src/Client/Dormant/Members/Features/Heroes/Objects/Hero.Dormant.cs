using Qel.Consts;
using Qel.Shared;
using CheckType = Qel.Consts.HeroConst.CheckType;
using HeroHelper = Qel.Helpers.HeroHelper;

namespace Qel.Objects;

public partial class Hero
{
    /// <summary>The worn piece is the very object that has changed, so there is nothing to take over.</summary>
    public void UpdateEquipItem(long serial) { }

    public bool IsEquippedItem(ItemSubType slotType) => GetEquipItem(slotType) is not null;
    public bool IsMaxUpgrade() => Upgrade == HeroConst.MaxUpgrade;

    /// <summary>What a rank-up still lacks, as the bits of <see cref="CheckType"/>.</summary>
    public int CheckRankUp() =>
        Lacks(CheckType.Limite, Rank >= HeroConst.MaxRank)
        | Lacks(CheckType.Rank, IsMaxRank())
        | Lacks(CheckType.Card, !Logics.Hero.instance.IsExistHero(HeroUnit))
        | Shortage(HeroHelper.GetUnitGrowthTable(GrowthType.RankUp, BattleType, Rank));

    /// <summary>What the next evolve step still lacks, as the bits of <see cref="CheckType"/>; -1 where there is none.</summary>
    public int CheckEvolveUp()
    {
        if (HeroHelper.GetUnitGrowthTable(GrowthType.Evolution, BattleType, Evolve) is { } price)
            return Lacks(CheckType.Limite, IsMaxEvolve())
                | Lacks(CheckType.Level, Level < HeroConst.GetMaxLevel(Evolve, Upgrade))
                | Shortage(price);
        QelDebug.LogError($"not found UnitEvolveUpTable : {BattleType}, {Evolve}");
        return -1;
    }

    private static int Lacks(CheckType what, bool lacks) => lacks ? (int)what : 0;

    private static int Shortage(UnitGrowthTable? price) =>
        price is null ? (int)CheckType.Material : Logics.Item.instance.CheckHaveItems(Logics.Item.instance.GetCostItemList(price, 1));

    /// <summary>A copy without experience and identity, which shares the lists of the original.</summary>
    public static Shared.Hero? MakeSharedHero(Shared.Hero? hero) =>
        hero is null
            ? null
            : new()
            {
                Exp = 0,
                Gears = hero.Gears,
                Evolve = hero.Evolve,
                Level = hero.Level,
                Placement = hero.Placement,
                Skills = hero.Skills,
                Unit = hero.Unit,
                Rank = hero.Rank,
                Seal = hero.Seal,
                EnchantBonus = hero.EnchantBonus,
                CubeEnchantBonus = hero.CubeEnchantBonus,
                LimitBeyondBonus = hero.LimitBeyondBonus,
                Potentiality = hero.Potentiality,
            };

    public bool IsLimitTranscendHero() => Upgrade > HeroConst.MaxEvolve;
}
