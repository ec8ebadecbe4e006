/*
 * Sorts the shape of a skill's range into three kinds; a closed round shape with Near at 1 is a
 * Sector.
 */
namespace QelAI.Skill;

public enum SkillRangeType { Sector, Circle, Rectangle }

public partial class SkillRange
{
    public SkillRangeType RangeType => !Shape.IsRound ? SkillRangeType.Rectangle : IsCircle ? SkillRangeType.Circle : SkillRangeType.Sector;
    /// <summary>
    /// IsRound isn't looked at here, so RangeType tests it first.
    /// </summary>
    public bool IsCircle => Shape is { IsClosed: true, Near: 0 };
}
