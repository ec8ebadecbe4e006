/*
 * Supplies the formulas as delegates over ten decimals, from which SkillFormulaDictionary picks
 * one by the hash code in a hit's row.
 */
namespace Qel.Shared.SkillFormula;

/// <summary>Every formula that a hit may name, under the hash code of its text. Comparisons give 1 or 0.</summary>
internal static class SkillFormulaFunction
{
    /// <summary>
    /// The keys must equal the hash codes in the table rows, since GetSkillValue gives 1 for a code
    /// it can't find. A key written twice raises no error: the later formula replaces the earlier.
    /// As an example, a + (b - c) * d with 100, 5, 1 and 20 gives 180.
    /// </summary>
    public static Dictionary<int, SkillFormulaDictionary.FormulaFunction> ByHashCode() => new()
    {
        [-1212302571] = (a, _, _, _, _, _, _, _, _, _) => a,
        [1361970776] = (a, b, c, d, _, _, _, _, _, _) => a + (b - c) * d,
        [-1857641549] = (a, b, c, d, e, _, _, _, _, _) => a + (b - c) * d * e,
        [879832087] = (a, b, c, _, _, _, _, _, _, _) => a + (b - c),
        [-581903304] = (a, b, _, _, _, _, _, _, _, _) => a * b,
        [-1862801488] = (a, b, c, d, e, f, _, _, _, _) => a * b + c * d * (e - f),
        [683317912] = (a, b, c, d, _, _, _, _, _, _) => a + b * (c - d),
        [1052553293] = (a, b, c, d, e, f, g, h, i, j) => a * b + c * d * (e - f) + g * h * (i - j),
        [-335225799] = (a, b, c, d, e, f, g, _, _, _) => a + b * (c - d) + e * (f - g),
        [-1895855722] = (a, b, c, d, _, _, _, _, _, _) => a * b + c * d,
        [1509580523] = (a, b, c, d, _, _, _, _, _, _) => -a + -b * (c - d),
        [-1547036846] = (a, _, _, _, _, _, _, _, _, _) => -a,
        [-1591737576] = (a, b, c, d, e, f, g, h, i, _) => c * d + (e * Pow(a, b) - f * g + h) * i,
        [429630134] = (a, b, c, d, e, f, g, h, i, _) => c * d + (e * Pow(a, b) + f * g + h) * i,
        [-1508441689] = (a, b, c, d, _, _, _, _, _, _) => a + b * (c - d),
        [443229767] = (a, b, _, _, _, _, _, _, _, _) => a >= b ? 1 : 0,
        [1024683960] = (a, b, c, d, _, _, _, _, _, _) => a <= b && c < d ? 1 : 0,
        [-1590722468] = (a, b, _, _, _, _, _, _, _, _) => a < b ? 1 : 0,
        [1040539785] = (a, b, c, d, e, f, g, _, _, _) => -a + -b * (c - d) + -e * (f - g),
        [246967586] = (a, b, c, d, _, _, _, _, _, _) => a * (b + c - d),
        [282174822] = (a, b, c, d, _, _, _, _, _, _) => a * (b + c * d),
        [1098542626] = (a, b, c, d, e, _, _, _, _, _) => a * (b + c * (d - e)),
    };

    /// <summary>
    /// Decimal has no power of its own, so this goes through double and keeps only its precision.
    /// The cast back throws if the result is not a number or too large for decimal.
    /// </summary>
    private static decimal Pow(decimal value, decimal exponent) => (decimal)Math.Pow((double)value, (double)exponent);
}
