namespace Qel.Shared;

/// <remarks>Experience counts from the start of the present evolve step.</remarks>
public static partial class HeroRules
{
    private static readonly TableIndex<UnitLevelTable, Dictionary<int, Dictionary<int, UnitLevelTable>>> levelRows = UnitLevelTable.table_.Index(
        static rows => rows.Where(static row => row.Index >= 1 && row.eCategory == CategoryType.Hero).Steps(static row => (int)row.Evolve, static row => row.Level));

    /// <summary>By evolve step and level.</summary>
    public static Dictionary<int, Dictionary<int, UnitLevelTable>> LevelRows => levelRows.Value;

    public static UnitLevelTable? LevelRow(int evolve, int level) => LevelRows.At(evolve, level);

    /// <summary>At the cap, or where the table knows no further level.</summary>
    public static bool IsMaxLevel(int evolve, int upgrade, int level) =>
        level >= LevelCap(evolve, upgrade) || LevelRow(evolve, level) is not { NeedExp: > 0, AccumExp: > 0 };

    /// <summary>How many levels the experience is worth from the given one on.</summary>
    public static int LevelsGained(int evolve, int upgrade, int level, long exp)
    {
        int cap = LevelCap(evolve, upgrade), reached = level;
        while (reached < cap && LevelRow(evolve, reached) is { AccumExp: > 0 } row && exp >= row.AccumExp) reached++;
        return reached - level;
    }

    /// <summary>Experience never runs past what the last level needs.</summary>
    public static (int Level, long Exp) AfterGain(int evolve, int upgrade, int level, long exp, long gain)
    {
        if (IsMaxLevel(evolve, upgrade, level)) return (level, exp);
        exp += Math.Max(gain, 0);
        level += LevelsGained(evolve, upgrade, level, exp);
        if (IsMaxLevel(evolve, upgrade, level) && LevelRow(evolve, level - 1) is { } last) exp = Math.Min(exp, last.AccumExp);
        return (level, exp);
    }

    public static void GainExp(Hero hero, long gain) => (hero.Level, hero.Exp) = AfterGain(hero.Evolve, hero.Upgrade, hero.Level, hero.Exp, gain);
}
