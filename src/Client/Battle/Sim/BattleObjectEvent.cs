using Host;

/// <summary>What happens to a unit, told to those who count or show it.</summary>
public static class BattleObjectEvent
{
    public enum eEventType { Spawn, Dead, Revival, ExecuteSkill, NormalAttack, SkillHit, Damage, Dodge, ConditionOn, RecoverSP, Heal, Max }

    [Pending("what happens to units")]
    public abstract class BattleEvent
    {
        public abstract eEventType EventType { get; }

        [Pending("what happens to units")]
        public void EventOn() => Pending.Note();
    }
}
