/*
 * Works out an active skill's cooldown as a global value for the evolve step plus the skill's own
 * time. Without a skill only the global part remains.
 */
using Qel.Shared;

namespace Qel.Consts;

public static partial class SkillConst
{
    public static float GetEvolveAddActiveCoolTime(int evolve) =>
        Utill.GetGlobalTableFloatValue(OfStep(eGlobalTableKey.Star1BurstCoolTime, eGlobalTableKey.Star6BurstCoolTime, evolve));

    public static float GetActiveCoolTime(int evolve, SkillSystem.SkillData? active) =>
        GetEvolveAddActiveCoolTime(evolve) + (active?.SkillCoolTime ?? 0);
}
