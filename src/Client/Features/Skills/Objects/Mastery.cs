namespace Qel.Objects;

public static class Mastery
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

    public record struct SkillEffect(bool available, int skillName, int skillValue);

    public class SkillHero
    {
        public enum State { wait, received, none }

        public State state = State.none;
    }
}
