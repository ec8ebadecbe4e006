/*
 * Queues the events of a battle and hands them to listeners from a task that runs once a frame.
 * StartUp clears the last battle's state, creates the records and starts that task, which ends
 * when the game instance is gone. Statistics don't pass through the queue: their messages reach
 * the handlers directly, from the manager's creation to its destruction.
 */
using System.Collections;
using BattleObjectEvent;
using BattleSystem;

/// <summary>Collects what happens to units, and tells it to all who listen once in a frame.</summary>
public partial class BattleObjectEventManager : QelSingleton<BattleObjectEventManager>
{
    public Queue<BattleEvent> EventQueue { get; } = new();

    public void StartUp()
    {
        // Must come first: it stops the former UpdateProcess, which would otherwise drain the same
        // queue beside the new one.
        Clear();
        battleStatistics_.AddRange(Participants());
        StartTask(UpdateProcess());
    }

    public void Clear()
    {
        StopAllTasks();
        ClearEvents();
        foreach (var record in battleStatistics_) record.Clear();
        battleStatistics_.Clear();
        heroDungeonDamage_ = heroDungeonPercent_ = 0;
    }

    public void ClearEvents()
    {
        while (EventQueue.TryDequeue(out var evt)) evt.DestroySelf();
    }

    /// <summary>What a listener brings about waits for the next frame.</summary>
    public IEnumerator UpdateProcess()
    {
        while (BattleGame.Instance != null)
        {
            bool fighting = BattleGame.Instance.IsBattleProcessAction;
            // The count is taken beforehand: with three events waiting and two added by listeners,
            // three are told now and two in the next frame. TryDequeue covers a listener that
            // empties the queue.
            for (int left = EventQueue.Count; left > 0 && EventQueue.TryDequeue(out var evt); left--)
            {
                if (fighting) Tell(evt);
                else SetRecorverySkillEvent(evt);
                // Destroyed as soon as it has been told, so a listener must not hold on to it.
                evt.DestroySelf();
            }
            yield return null;
        }
        ClearEvents();
    }

    /// <summary>A skill that went off while nobody was fighting is given back.</summary>
    public static void SetRecorverySkillEvent(BattleEvent evt)
    {
        if (evt is OnExecuteSkillEvent { skillTableIndex: > 0 } used && used.actor != null)
            QelNotify.Battle.RecoveryLostSkillEvent.OnRecoveryLostSkillEvent(used.actor.HeroId, used.skillTableIndex);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        QelNotify.BattleStatisticInfo.Regist(OnStatisticInfo);
        QelNotify.BattleHeroDungeonDamage.Regist(OnHeroDungeonDamage);
    }

    protected override void OnDestroyed()
    {
        ClearEvents();
        QelNotify.BattleStatisticInfo.UnRegist(OnStatisticInfo);
        QelNotify.BattleHeroDungeonDamage.UnRegist(OnHeroDungeonDamage);
        base.OnDestroyed();
    }

    private static void Tell(BattleEvent evt)
    {
        var message = QelNotify.Battle.BattleEvent.TempInstance;
        message.battleEvent = evt;
        message.BroadCast();
    }
}
