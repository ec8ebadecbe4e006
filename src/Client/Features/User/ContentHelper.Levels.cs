using Qel.Consts;

namespace Qel.Helpers;

/// <summary>How full the bars of levels are.</summary>
public static partial class ContentHelper
{
    public static void CalCulateUserLevelProgress(int level, long exp, out float percent) =>
        CalCulateUserLevelProgress(level, exp, out _, out _, out percent);

    /// <summary>The experience within the level; nothing is needed in the highest one.</summary>
    public static void CalCulateUserLevelProgress(int level, long exp, out long curExp, out long needExp, out float percent)
    {
        var row = UserLevelTable.GetData((short)level);
        needExp = row.NeedExp;
        curExp = needExp < 1 ? 0 : exp - (row.AccumExp - needExp);
        percent = needExp < 1 ? 0 : Math.Min((float)curExp / needExp, 1);
    }

    /// <summary>A hero's bar before and after some experience, in levels from the present one. At the highest level it stops just short of
    /// full.</summary>
    public static void CalculateHeroLevelProgress(
        int evolve,
        int level,
        int upgrade,
        long curExp,
        long gainExp,
        out float curValue,
        out float endValue
    )
    {
        int highest = HeroConst.GetMaxLevel(evolve, upgrade);
        if (level >= highest || RowOf(level) is not { } row)
        {
            curValue = endValue = 1;
            return;
        }
        curValue = Part(row, curExp);
        long total = curExp + gainExp;
        int reached = level;
        UnitLevelTable? next = row;
        while (next is not null && total >= next.AccumExp) next = ++reached < highest ? RowOf(reached) : null;
        endValue = reached - level + (next is null ? -0.01f : Part(next, total));

        UnitLevelTable? RowOf(int at) => HeroHelper.GetUnitLevelTable(evolve, at) is { AccumExp: > 0 } found ? found : null;
        static float Part(UnitLevelTable row, long exp) => (float)(exp - (row.AccumExp - row.NeedExp)) / row.NeedExp;
    }
}
