/*
 * Tells listeners about crowd control, skill casts and conditions on units. Crowd control and
 * casting share one pattern: a flag says whether the state starts, goes on or ends, and a static
 * sender for each flag writes the fields and then broadcasts. SkillAffectNotify has a single
 * sender that takes the state as an argument. HPBarShowEvent and CrowdControlTime have no sender
 * of their own, so the caller fills their public fields.
 */
using QelMessenger;

namespace QelNotify.Battle;

public class HPBarShowEvent : Messenger<HPBarShowEvent>
{
    public bool show;
}

public class CrowdControl : Messenger<CrowdControl>
{
    public enum UpdateFlag { On, Update, Off }

    public UpdateFlag updateFlag;
    public long heroId;
    public float rate;
    public float durationTime;

    public UpdateFlag Flag => updateFlag;
    public long HeroId => heroId;
    public float Rate => rate;
    public float DurationTime => durationTime;

    public static void OnCrowdControl(long heroId, float durationTime)
    {
        TempInstance.updateFlag = UpdateFlag.On;
        TempInstance.heroId = heroId;
        // A fresh effect starts at rate 1; later updates bring their own rate.
        TempInstance.rate = 1;
        TempInstance.durationTime = durationTime;
        TempInstance.BroadCast();
    }

    public static void UpdateCrowdControl(long heroId, float rate, float durationTime)
    {
        TempInstance.updateFlag = UpdateFlag.Update;
        TempInstance.heroId = heroId;
        TempInstance.rate = rate;
        TempInstance.durationTime = durationTime;
        TempInstance.BroadCast();
    }

    public static void OffCrowdControl(long heroId)
    {
        TempInstance.updateFlag = UpdateFlag.Off;
        // Only the flag and the hero are written for Off; rate and durationTime carry no new value
        // here.
        TempInstance.heroId = heroId;
        TempInstance.BroadCast();
    }
}

/// <summary>A condition with an end has begun.</summary>
public class CrowdControlTime : Messenger<CrowdControlTime>
{
    public ZORBattleObject? agent;
    public SkillHitTable? hitTable;
}

public class SkillCasting : Messenger<SkillCasting>
{
    public enum UpdateFlag { On, Update, Off }

    public UpdateFlag updateFlag;
    public long heroId;
    public float time;

    public UpdateFlag Flag => updateFlag;
    public long HeroId => heroId;
    public float Time => time;

    public static void OnSkillCast(long heroId)
    {
        TempInstance.updateFlag = UpdateFlag.On;
        // The start of a cast does not write time; UpdateSkillCast does.
        TempInstance.heroId = heroId;
        TempInstance.BroadCast();
    }

    public static void UpdateSkillCast(long heroId, float time)
    {
        TempInstance.updateFlag = UpdateFlag.Update;
        TempInstance.heroId = heroId;
        TempInstance.time = time;
        TempInstance.BroadCast();
    }

    public static void OffSkillCast(long heroId)
    {
        TempInstance.updateFlag = UpdateFlag.Off;
        TempInstance.heroId = heroId;
        TempInstance.BroadCast();
    }
}

/// <summary>A condition came to a unit, changed, or left it.</summary>
public class SkillAffectNotify : Messenger<SkillAffectNotify>
{
    public enum eState { add, remove, change }

    public eState state;
    public ZORBattleObject? agent;
    public BattleSystem.Conditions.Actor.IActorSkillInfo? skillAffect;

    public static void Broad(eState state, ZORBattleObject? agent, BattleSystem.Conditions.Actor.IActorSkillInfo? skillAffect)
    {
        TempInstance.state = state;
        TempInstance.agent = agent;
        TempInstance.skillAffect = skillAffect;
        TempInstance.BroadCast();
    }

    /// <summary>
    /// Drops the references to the unit and the condition, so that a reset message does not keep
    /// them alive.
    /// </summary>
    protected override void OnReset()
    {
        agent = null;
        skillAffect = null;
    }
}
