/*
 * Carries a SkillSystem.SkillAutoLevel in three messages: two that announce a level, and one that
 * can also ask for it. The static senders with a parameter write the level into TempInstance and
 * then broadcast, so it is in place before the message goes out. ToggleAutoSkill works both ways,
 * with one overload that asks and one that announces.
 */
using QelMessenger;

namespace QelNotify.Battle;

public class AutoSkill : Messenger<AutoSkill>
{
    public SkillSystem.SkillAutoLevel level_;

    public SkillSystem.SkillAutoLevel Level => level_;

    public static void OnAutoSkill(SkillSystem.SkillAutoLevel level)
    {
        TempInstance.level_ = level;
        TempInstance.BroadCast();
    }
}

public class SetAutoSkill : Messenger<SetAutoSkill>
{
    public SkillSystem.SkillAutoLevel skillAutoType_;

    public SkillSystem.SkillAutoLevel SkillAutoType { get => skillAutoType_; set => skillAutoType_ = value; }

    public static void OnSetAutoSkill(SkillSystem.SkillAutoLevel type)
    {
        TempInstance.skillAutoType_ = type;
        TempInstance.BroadCast();
    }
}

/// <summary>Steps the automatic level on, and tells the new one.</summary>
public class ToggleAutoSkill : Messenger<ToggleAutoSkill>
{
    public SkillSystem.SkillAutoLevel skillAutoLevel_;

    public SkillSystem.SkillAutoLevel Level { get => skillAutoLevel_; set => skillAutoLevel_ = value; }

    /// <summary>Asks for the next level; who answers writes it into the message.</summary>
    public static SkillSystem.SkillAutoLevel OnToggleAutoSkill()
    {
        TempInstance.Query();
        // The answer comes back through the message field, not as a result of Query, so this read
        // has to follow the query.
        return TempInstance.skillAutoLevel_;
    }

    public static void OnToggleAutoSkill(SkillSystem.SkillAutoLevel type)
    {
        TempInstance.skillAutoLevel_ = type;
        TempInstance.BroadCast();
    }
}
