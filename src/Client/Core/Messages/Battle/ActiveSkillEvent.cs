/*
 * Broadcasts what happens to an active skill, named by layer, id and skill index. The four
 * specific senders all pass through OnActiveSkillEvent, which fills the shared TempInstance and
 * broadcasts it. Receivers read the values through the properties and should copy what they need
 * later, since the next event overwrites the same object.
 */
using QelMessenger;

namespace Qel.Events.ActiveSkill;

public enum ActiveSkillEventType { None, ReadyActiveSkill, ProgressActiveSkill, ClickActiveSkill, ExecuteActiveSkill }

/// <summary>Where a hero's or spirit's skill stands: ready, cooling down, chosen, used.</summary>
public class ActiveSkillEvent : Messenger<ActiveSkillEvent>
{
    private ActiveSkillEventType eventType_;
    private eLayer layer_;
    private long uniqueId_;
    private int skillIndex_;
    /// <summary>
    /// Left time and rate carry values from OnProgressActiveSkill; the other three specific senders
    /// pass 0 for both.
    /// </summary>
    private float leftTime_;
    private float rate_;

    public ActiveSkillEventType EventType => eventType_;
    public eLayer Layer => layer_;
    public long UniqueId => uniqueId_;
    public int SkillIndex => skillIndex_;
    public float LeftTime => leftTime_;
    public float Rate => rate_;

    public static void OnReadyActiveSkill(eLayer layer, long id, int skillIndex) =>
        OnActiveSkillEvent(ActiveSkillEventType.ReadyActiveSkill, layer, id, skillIndex, 0, 0);

    public static void OnProgressActiveSkill(eLayer layer, long id, int skillIndex, float leftTime, float rate) =>
        OnActiveSkillEvent(ActiveSkillEventType.ProgressActiveSkill, layer, id, skillIndex, leftTime, rate);

    public static void OnClickActiveSkill(eLayer layer, long id, int skillIndex) =>
        OnActiveSkillEvent(ActiveSkillEventType.ClickActiveSkill, layer, id, skillIndex, 0, 0);

    public static void OnExecuteActiveSkill(eLayer layer, long id, int skillIndex) =>
        OnActiveSkillEvent(ActiveSkillEventType.ExecuteActiveSkill, layer, id, skillIndex, 0, 0);

    /// <summary>
    /// All six fields are written before the broadcast, so nothing of the previous event remains.
    /// This relies on TempInstance giving the same object at each access.
    /// </summary>
    public static void OnActiveSkillEvent(ActiveSkillEventType eventType, eLayer layer, long id, int skillIndex, float leftTime, float rate)
    {
        TempInstance.eventType_ = eventType;
        TempInstance.layer_ = layer;
        TempInstance.uniqueId_ = id;
        TempInstance.skillIndex_ = skillIndex;
        TempInstance.leftTime_ = leftTime;
        TempInstance.rate_ = rate;
        TempInstance.BroadCast();
    }

    protected override void OnReset()
    {
        // Leaves leftTime_ and rate_ alone; OnActiveSkillEvent sets them anew with each event.
        eventType_ = ActiveSkillEventType.None;
        layer_ = eLayer.Hero;
        uniqueId_ = 0;
        skillIndex_ = 0;
    }
}
