namespace Qel.Shared.SkillFormula;

/// <summary>Works out the value of a hit from the formula and the ten parameters that its row names.</summary>
public static class SkillFormulaDictionary
{
    public delegate decimal FormulaFunction(decimal param1, decimal param2, decimal param3, decimal param4, decimal param5, decimal param6,
        decimal param7, decimal param8, decimal param9, decimal param10);

    private static readonly Dictionary<int, FormulaFunction> functions_ = SkillFormulaFunction.ByHashCode();

    /// <summary>1 for a hit without a formula.</summary>
    public static decimal GetSkillValue(int index, int skillLevel, int treasureLevel, int casterRank, IStatus? caster, IStatus? target)
    {
        if (index <= 0 || SkillFormulaValueTable.table_.FindData(index) is not { } row || !functions_.TryGetValue(row.FuncHashCode, out var formula)) return 1;
        return formula(Param(1), Param(2), Param(3), Param(4), Param(5), Param(6), Param(7), Param(8), Param(9), Param(10));

        decimal Param(int number) => row.GetParam(number, skillLevel, treasureLevel, casterRank, caster, target);
    }
}
