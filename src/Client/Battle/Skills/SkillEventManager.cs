using System.Collections;
using BattleSystem;
using BattleSystem.Servers;
using Host;

/// <summary>Hits that land a little later. They wait while the stage's clock stands still and outside the fight.</summary>
public class SkillEventManager : QelSingleton<SkillEventManager>
{
    public const int InitCount = 32;

    public record struct SkillEvent(ZORBattleObject Caster, ZORBattleObject Target, SkillTable SkillTable, SkillHitTable SkillHitTable,
        float DelayTime, bool IsCritical, HitFlash Flash);

    private readonly List<SkillEvent> skillEvents = new(InitCount);
    private readonly List<SkillEvent> executeSkillEvents = new(InitCount);
    private float deltaTime;
    private StepTask? processing;

    public void StartUp(bool isReset)
    {
        if (isReset) ClearEvents();
        StopTask(processing);
        processing = StartTask(Process());
    }

    public void ClearEvents()
    {
        skillEvents.Clear();
        executeSkillEvents.Clear();
    }

    /// <summary>The delay grows by one step, because the step of this very frame will be taken off it.</summary>
    public void AddEvent(ZORBattleObject caster, ZORBattleObject target, SkillTable skillTable, SkillHitTable skillHitTable,
        float delayTime, bool isCritical, HitFlash flash) =>
        skillEvents.Add(new(caster, target, skillTable, skillHitTable, delayTime + deltaTime, isCritical, flash));

    private static void ProcessSkill(SkillEvent hit)
    {
        if (hit.Caster == null || hit.Caster.BattleActor == null || hit.Target == null || hit.Target.BattleActor == null) return;
        hit.Target.BattleActor.Sequence_BattleActorSkillAffect(
            hit.Caster.BattleActor, hit.SkillTable, hit.SkillHitTable, hit.IsCritical, true, hit.Flash);
    }

    private IEnumerator Process()
    {
        deltaTime = 0;
        yield return null;
        while (!Qel.Flag.IsOn(eFlag.battle_end) && GameServer.Instance != null && BattleGame.Instance != null)
        {
            deltaTime = QelTime.StageDeltaTime;
            if (deltaTime > 0 && BattleGame.Instance.IsBattleProcessAction) ProcessEvent();
            yield return null;
        }
        processing = null;
    }

    private void ProcessEvent()
    {
        int waiting = 0;
        for (int i = 0; i < skillEvents.Count; i++)
        {
            var hit = skillEvents[i];
            hit.DelayTime -= deltaTime;
            if (hit.DelayTime > 0) skillEvents[waiting++] = hit;
            else executeSkillEvents.Add(hit);
        }
        skillEvents.RemoveRange(waiting, skillEvents.Count - waiting);
        for (int i = 0; i < executeSkillEvents.Count; i++) ProcessSkill(executeSkillEvents[i]);
        executeSkillEvents.Clear();
    }
}
