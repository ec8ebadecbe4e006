using Qel.Consts;
using Qel.Events.Hero;
using Qel.Events.Item;
using Qel.Shared;
using CheckType = Qel.Consts.HeroConst.CheckType;
using HeroHelper = Qel.Helpers.HeroHelper;

namespace Qel.Objects;

public partial class Hero
{
    private const int HighestCommonTier = 5;

    /// <summary>The level that is shown, also while items are only being tried.</summary>
    public int Level { get; private set; } = 1;
    public long Exp { get; private set; }

    /// <summary>The level that the server knows.</summary>
    public int RealLevel { get; private set; }
    public long RealExp { get; private set; }

    /// <summary>A change of level that the server has told and that is shown later.</summary>
    public Action? LevelUpAction { get; set; }

    public void SetLevel(int level)
    {
        QelDebug.Log($"Hero.SetLevel (Unit: <color=orange>{HeroUnit}</color>, Level: {RealLevel} -> <color=aqua>{level}</color>)");
        RealLevel = Level = level;
        CalcHeroStatus();
    }

    public void SetExp(long exp)
    {
        QelDebug.Log($"Hero.SetExp (Unit: <color=orange>{HeroUnit}</color>, Exp: {RealExp} -> <color=aqua>{exp}</color>) {Progress(exp)}");
        RealExp = Exp = exp;
    }

    /// <summary>False at the level cap, where nothing is added.</summary>
    public bool GainExp(long gainExp)
    {
        if (IsMaxLevel()) return false;
        var (level, exp) = HeroRules.AfterGain(Evolve, Upgrade, RealLevel, RealExp, gainExp);
        SetExp(exp);
        if (level > RealLevel)
        {
            SetLevel(level);
            QelDebug.Log($"Hero.LevelUp! (Unit: <color=orange>{HeroUnit}</color>, Level: <color=aqua>{level}</color> {Progress(exp)}");
        }
        HeroEvent.OnLevelUpHero(HeroId);
        return true;
    }

    /// <summary>Shows what items would bring, and tells how many of them it takes.</summary>
    public void GainDummyExp(int itemIndex, int count)
    {
        long each = ItemTable.GetData(itemIndex).TypeValue, told = each, reached = Exp + each * count;
        int levels = HeroHelper.CheckLevelUp(Evolve, Upgrade, Level, reached), cap = HeroConst.GetMaxLevel(Evolve, Upgrade);
        Level += levels;
        if (Level >= cap)
        {
            reached = HeroHelper.GetUnitLevelTable(Evolve, cap - 1)?.AccumExp ?? Exp;
            told = reached - Exp;
            count = each > 0 ? (int)(told / each) + 1 : 1;
        }
        Exp = reached;
        LevelupItemEvent.OnHeroLevelupItem_DummyProcess(HeroId, levels, told, itemIndex, count);
    }

    public void ResetDummyInfo() => (Level, Exp) = (RealLevel, RealExp);

    public int GetAccumLevel() => HeroHelper.GetAccumLevel(Evolve, Level);

    public void SetAccumLevel(int level)
    {
        HeroHelper.SetAccumLevel(level, out int evolve, out int within);
        Evolve = evolve;
        RealLevel = Level = within;
        CalcHeroStatus();
    }

    public bool IsMaxLevel() => IsMaxLevel(Level);
    public bool IsMaxLevel(int level) => HeroRules.IsMaxLevel(Evolve, Upgrade, level);
    public bool IsMaxLevel_NonUpGrade() => HeroRules.IsMaxLevel(Evolve, 0, Level);
    public bool IsMaxRank() => Rank >= HeroConst.GetMaxRank(Evolve);
    public bool IsMaxTier() => Tier > HighestCommonTier;
    public bool IsMaxUpgrade() => Upgrade == HeroConst.MaxUpgrade;
    public bool IsMaxEvolve() => Evolve >= HeroConst.MaxEvolve;
    public bool IsEnableEvolve() => !IsMaxEvolve();
    public bool IsEnableRankUp() => HeroHelper.IsEnableRankUp(Rank);

    /// <summary>What a rank-up still lacks, as the bits of <see cref="CheckType"/>.</summary>
    public int CheckRankUp() =>
        Lacks(CheckType.Limite, Rank >= HeroConst.MaxRank)
        | Lacks(CheckType.Rank, IsMaxRank())
        | Lacks(CheckType.Card, !Logics.Hero.instance.IsExistHero(HeroUnit))
        | Shortage(HeroHelper.GetUnitGrowthTable(GrowthType.RankUp, BattleType, Rank));

    /// <summary>The same for the next evolve step; -1 where there is none.</summary>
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

    private string Progress(long exp)
    {
        HeroHelper.GetExpInfo(Evolve, Level, exp, out long current, out long needed);
        return $"({current} / {needed})";
    }
}
