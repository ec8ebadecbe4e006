/*
 * Answers queries for unit values without holding any state. Each method calls Pending.Note, and
 * those that return a float then give its default, 0, whatever the arguments. Neither
 * SetDefaultStatus nor CalcMonsterStatus stores anything, so a GetStatus after them still gives 0,
 * and null skills or gear are accepted because they are not read. A caller that divides by one of
 * these results has to allow for 0.
 */
using Host;

namespace Qel.Shared;

/// <summary>The status values of a unit.</summary>
[Pending("status and damage formulas")]
public class StatusCalculator
{
    [Pending("status and damage formulas")]
    public float GetStatus(StatusType type)
    {
        Pending.Note();
        return default;
    }

    [Pending("status and damage formulas")]
    public void SetDefaultStatus(float value) => Pending.Note();

    [Pending("status and damage formulas")]
    public void CalcMonsterStatus(UnitTable unit, int level, int evolve) => Pending.Note();

    [Pending("status and damage formulas")]
    public float CalcBattlePoint(int evolve, Objects.Skills? skills, List<Objects.EquipItem?>? gears)
    {
        Pending.Note();
        return default;
    }

    [Pending("status and damage formulas")]
    public float CalcHPPoint(int value)
    {
        Pending.Note();
        return default;
    }

    [Pending("status and damage formulas")]
    public float CalcAttackPoint(int value)
    {
        Pending.Note();
        return default;
    }

    [Pending("status and damage formulas")]
    public float CalcDefencePoint(int value)
    {
        Pending.Note();
        return default;
    }

    [Pending("status and damage formulas")]
    public static float CalcCatalogSkillPoint(List<Objects.Skill>? skills)
    {
        Pending.Note();
        return default;
    }
}
