/*
 * Computes SP and HP shares in whole numbers, cutting off fractions.
 */
using Qel.Consts;

public static partial class SkillConditionChecker
{
    /// <summary>
    /// Multiplies before dividing, as dividing first would cut a partial share to 0.
    /// </summary>
    public static int CalcMPRatio10000(ZORBattleObject battleObject) =>
        SkillConst.MaxSP == 0 ? 0 : battleObject.SP * Certain / SkillConst.MaxSP;

    /// <summary>
    /// The product is taken as long so that it can't overflow; 30 percent of 999 gives 299.
    /// </summary>
    public static int CalcRatioToHP(ZORBattleObject battleObject, int percent) => (int)((long)percent * battleObject.MaxHP / 100);
}
