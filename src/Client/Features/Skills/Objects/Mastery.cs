namespace Qel.Objects;

public static partial class Mastery
{
    /// <summary>Three skills, of which a preset holds one. The level is the step of their price.</summary>
    public readonly record struct FellowShipSkillGroup(
        int prevGroupId,
        int groupId,
        int level,
        KnightageCostTable? knightageCostTable,
        SkillTable? laneSkill1,
        SkillTable? laneSkill2,
        SkillTable? laneSkill3
    );

    public class SkillHero
    {
        public enum State { wait, received, none }

        public State state = State.none;
    }
}
