/*
 * Reports the life of a skill in battle: its request, start, cut scene, hits and waiting time, and
 * the locking of hero buttons. Classes with static senders write the payload into TempInstance and
 * broadcast it at once; for the others the caller fills the public fields first. Opposites such as
 * start and end, or lock and unlock, share one class and differ by a flag. Where a class resets
 * its hero id, 0 is the resting value.
 */
using QelMessenger;

namespace QelNotify.Battle;

/// <summary>A hero shall use its ultimate skill.</summary>
public class ClickUltimateSkill : Messenger<ClickUltimateSkill>
{
    public long heroId;
    public bool isManualControl;

    protected override void OnReset()
    {
        heroId = 0;
        isManualControl = false;
    }
}

/// <summary>Somebody has begun a skill that has a name.</summary>
public class SkillBegun : Messenger<SkillBegun>
{
    public int icon;
    public SkillTable? skill;
    public ZORBattleObject? caster;

    /// <summary>
    /// Releases the skill and the caster, so that a reset message does not hold on to the unit.
    /// </summary>
    protected override void OnReset()
    {
        icon = 0;
        skill = null;
        caster = null;
    }
}

public class UltimateSkill : Messenger<UltimateSkill>
{
    public long heroId_;
    public int skillIndex_;
    public bool isCutscene_;

    public long HeroId => heroId_;
    public int SkillIndex => skillIndex_;

    /// <summary>
    /// Sends the hero and the skill index; isCutscene_ is not written and goes out as the message
    /// holds it.
    /// </summary>
    public static void OnUltimateSkill(long heroId, int skillIndex)
    {
        TempInstance.heroId_ = heroId;
        TempInstance.skillIndex_ = skillIndex;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        heroId_ = 0;
        skillIndex_ = 0;
        isCutscene_ = false;
    }
}

public class UltimateSkill_Illustration : Messenger<UltimateSkill_Illustration>
{
    public long heroId_;

    protected override void OnReset() => heroId_ = 0;
}

/// <summary>
/// Start and end go out as the same message, and listeners tell them apart by isCutScene, so both
/// senders write it before the broadcast.
/// </summary>
public class UltimateCutscene : Messenger<UltimateCutscene>
{
    public bool isCutScene;

    public static void OnStartUltimateCutscene()
    {
        TempInstance.isCutScene = true;
        TempInstance.BroadCast();
    }

    public static void OnEndUltimateCutscene()
    {
        TempInstance.isCutScene = false;
        TempInstance.BroadCast();
    }
}

/// <summary>How many times a boss's attack will hit.</summary>
public class HitPointEvent : Messenger<HitPointEvent>
{
    public int guid;
    public int skillIndex;
    public int maxHitPointCount;

    /// <summary>
    /// The attack is named by guid and skillIndex together: OnEvent(7, 2, 3) announces 3 hits for
    /// skill 2 of the boss with guid 7.
    /// </summary>
    public static void OnEvent(int guid, int skillIndex, int maxHitPointCount)
    {
        TempInstance.guid = guid;
        TempInstance.skillIndex = skillIndex;
        TempInstance.maxHitPointCount = maxHitPointCount;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => guid = skillIndex = maxHitPointCount = 0;
}

/// <summary>A skill has hit for the last time.</summary>
public class SkillHitPointEnd : Messenger<SkillHitPointEnd>
{
    public enum SkillType { Ultimate, Active }

    public long heroId_;
    public SkillType skillType_;

    public long HeroId => heroId_;
    /// <summary>
    /// Derived from skillType_, so the senders need only set the type: Ultimate gives true, Active
    /// gives false.
    /// </summary>
    public bool IsUltimateSkill => skillType_ == SkillType.Ultimate;

    public static void OnUltimateSkillLastHitPoint(long heroId)
    {
        TempInstance.heroId_ = heroId;
        TempInstance.skillType_ = SkillType.Ultimate;
        TempInstance.BroadCast();
    }

    public static void OnActiveSkillLastHitPoint(long heroId)
    {
        TempInstance.heroId_ = heroId;
        TempInstance.skillType_ = SkillType.Active;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        heroId_ = 0;
        skillType_ = SkillType.Ultimate;
    }
}

/// <summary>A skill waits until its hero is free.</summary>
public class SkillReserve : Messenger<SkillReserve>
{
    public long heroId;

    protected override void OnReset() => heroId = 0;
}

/// <summary>
/// Holds a hero and the time left. There is no static sender, so both fields have to be set before
/// a broadcast, and both go back to 0 on reset.
/// </summary>
public class SkillGlobalCooltime : Messenger<SkillGlobalCooltime>
{
    public long heroId;
    public float leftTime;

    protected override void OnReset()
    {
        heroId = 0;
        leftTime = 0;
    }
}

/// <summary>A skill that was chosen but never ran can be chosen again.</summary>
public class RecoveryLostSkillEvent : Messenger<RecoveryLostSkillEvent>
{
    public long heroId_;
    public int skillIndex_;

    public long HeroId => heroId_;
    public int SkillIndex => skillIndex_;

    /// <summary>
    /// Hero and index travel together, since the index alone does not say whose skill is meant.
    /// </summary>
    public static void OnRecoveryLostSkillEvent(long heroId, int skillIndex)
    {
        TempInstance.heroId_ = heroId;
        TempInstance.skillIndex_ = skillIndex;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        heroId_ = 0;
        skillIndex_ = 0;
    }
}

/// <summary>A hero's skill points have changed.</summary>
public class UpdateSP : Messenger<UpdateSP>
{
    /// <summary>
    /// None of these fields is cleared in this class, so a sender that wants fresh values writes
    /// all four.
    /// </summary>
    public long heroId;
    public int value;
    public bool isManaMonster;
    public bool immediate;
}

/// <summary>A hero's buttons rest while its skill runs.</summary>
public class LockUIForUsingSkill : Messenger<LockUIForUsingSkill>
{
    public long heroId_;
    public bool isLock_;

    /// <summary>
    /// A lock is undone by OnUnLockUI with the same heroId, so the two calls belong in pairs.
    /// </summary>
    public static void OnLockUI(long heroId)
    {
        TempInstance.heroId_ = heroId;
        TempInstance.isLock_ = true;
        TempInstance.BroadCast();
    }

    public static void OnUnLockUI(long heroId)
    {
        TempInstance.heroId_ = heroId;
        TempInstance.isLock_ = false;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        heroId_ = 0;
        isLock_ = false;
    }
}

/// <summary>The buttons of all heroes rest, as during a cut scene.</summary>
public class SetLockHeroesUI : Messenger<SetLockHeroesUI>
{
    public bool isLock;

    /// <summary>
    /// No hero id is needed, as the one flag covers all heroes; unlocking is the same message with
    /// false.
    /// </summary>
    public static void OnLockUI()
    {
        TempInstance.isLock = true;
        TempInstance.BroadCast();
    }

    public static void OnUnlockUI()
    {
        TempInstance.isLock = false;
        TempInstance.BroadCast();
    }

    protected override void OnReset() => isLock = false;
}
