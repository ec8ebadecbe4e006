using Qel.Shared;

namespace Qel.Consts;

public static partial class SkillConst
{
    // The slots of a unit's skills.
    public const int UltimateSkill = 0;
    public const int Attack1 = 1, Attack2 = 2, Attack3 = 3;
    public const int PassiveSkill1 = 4, PassiveSkill2 = 5;
    public const int ActiveSkill = 6, ActiveSkill2 = 7;
    public const int RankSkill = 8;
    public const int MaxSkillCount = 9;

    public const int MaxHitSequence = 5;

    /// <summary>The most skill points that a unit holds in battle.</summary>
    public static int MaxSP => Global.Int((int)eGlobalTableKey.MaxMana, 100);

    public static int GetMaxSkillLevel(int evolve) =>
        Utill.GetGlobalTableValue(OfStep(eGlobalTableKey.Star1MaxSkillLevel, eGlobalTableKey.Star5MaxSkillLevel, evolve));

    private static eGlobalTableKey OfStep(eGlobalTableKey first, eGlobalTableKey last, int evolve) =>
        first + Math.Clamp(evolve - 1, 0, last - first);
}
