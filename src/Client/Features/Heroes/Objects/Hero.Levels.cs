/*
 * Keeps level and experience twice: the real pair, and the shown pair that may run ahead while
 * items are tried. SetLevel, SetExp and GainExp move both pairs, GainDummyExp only the shown one,
 * and ResetDummyInfo copies the real pair back over it. The level cap follows from Evolve and
 * Upgrade, so a change of either can move it.
 */
using Qel.Consts;
using Qel.Events.Hero;
using Qel.Events.Item;
using Qel.Shared;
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
        // The status is calculated from RealLevel, which therefore has to be set before.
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
        // Goes out after a gain even if the level has stayed the same.
        HeroEvent.OnLevelUpHero(HeroId);
        return true;
    }

    /// <summary>Shows what items would bring, and tells how many of them it takes.</summary>
    public void GainDummyExp(int itemIndex, int count)
    {
        // Counts on from the shown Exp, so calls without a reset add up. With Exp at 100, three
        // items of 50 reach 250.
        long each = ItemTable.GetData(itemIndex).TypeValue, told = each, reached = Exp + each * count;
        int levels = HeroHelper.CheckLevelUp(Evolve, Upgrade, Level, reached), cap = HeroConst.GetMaxLevel(Evolve, Upgrade);
        Level += levels;
        if (Level >= cap)
        {
            // At the cap the experience stops at what the row of level cap - 1 asks for. If that
            // is 1000 and Exp is 940, told becomes 60. Without a row Exp stays as it is and told
            // is 0.
            reached = HeroHelper.GetUnitLevelTable(Evolve, cap - 1)?.AccumExp ?? Exp;
            told = reached - Exp;
            // With 60 to go and 50 for each item this gives 60 / 50 + 1 = 2 items. An item worth
            // nothing would divide by zero and counts as one.
            count = each > 0 ? (int)(told / each) + 1 : 1;
        }
        Exp = reached;
        LevelupItemEvent.OnHeroLevelupItem_DummyProcess(HeroId, levels, told, itemIndex, count);
    }

    public void ResetDummyInfo() => (Level, Exp) = (RealLevel, RealExp);

    public int GetAccumLevel() => HeroHelper.GetAccumLevel(Evolve, Level);

    /// <summary>
    /// The counterpart of GetAccumLevel: splits one running level into Evolve and the level within
    /// it. Experience isn't touched.
    /// </summary>
    public void SetAccumLevel(int level)
    {
        HeroHelper.SetAccumLevel(level, out int evolve, out int within);
        Evolve = evolve;
        RealLevel = Level = within;
        CalcHeroStatus();
    }

    public bool IsMaxLevel() => IsMaxLevel(Level);
    public bool IsMaxLevel(int level) => HeroRules.IsMaxLevel(Evolve, Upgrade, level);
    /// <summary>
    /// Takes Upgrade as 0, so it tells whether the cap without upgrades is reached.
    /// </summary>
    public bool IsMaxLevel_NonUpGrade() => HeroRules.IsMaxLevel(Evolve, 0, Level);
    public bool IsMaxRank() => Rank >= HeroConst.GetMaxRank(Evolve);
    public bool IsMaxTier() => Tier > HighestCommonTier;
    public bool IsMaxEvolve() => Evolve >= HeroConst.MaxEvolve;
    public bool IsEnableEvolve() => !IsMaxEvolve();
    public bool IsEnableRankUp() => HeroHelper.IsEnableRankUp(Rank);

    private string Progress(long exp)
    {
        HeroHelper.GetExpInfo(Evolve, Level, exp, out long current, out long needed);
        return $"({current} / {needed})";
    }
}
