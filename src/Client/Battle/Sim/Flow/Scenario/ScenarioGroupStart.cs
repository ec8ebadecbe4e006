/*
 * Runs the fight of a scenario battle, either a stage with waves or a raid against one boss.
 * OnEnter picks the set-up by the level's raid trigger, and only the raid connects the pad to
 * OnMoveDpad and OnStopDpad. OnUpdate then looks for a cleared round, a lost party or a due wave,
 * and posts the step that follows. The coroutine field marks that the closing slow motion is
 * running, and OnLeave takes the pad away again.
 */
using System.Collections;
using System.Numerics;
using BattleSystem.Events;
using Host;
using QelNotify.Battle;

namespace BattleSystem.Actions.Game;

/// <summary>The fight of an introductory battle. Against the raid's boss the player steers his party with the pad.</summary>
public class ScenarioGroupStart : WaveGroup
{
    private const float RaidInterval = 0.1f;
    private const float intervalTime = 0.2f; // between two orders of the pad
    private const float PadReach = 5;

    private StepTask? coroutine;
    private float leftTime;

    public override bool OnEnter(object? data)
    {
        if (Level.GetRaidTrigger() != null) RaidGameInit();
        else StageGameInit();
        BattleScreens.ShowHPBars(true);
        PlayBattleUIAnimation.OnPlayAnimation(uBattleMain.eUIAnimationType.AllShow);
        TellStep();
        return true;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (IsHeld) return;
        // While the slow motion runs, coroutine is set and both outcomes are barred, so the fight
        // can't be decided a second time.
        if (coroutine == null && Info.IsClearRound())
        {
            if (Info.BattlePause)
            {
                QelTouchComponent.ShowDpad(false);
                return;
            }
            if (Info.IsLastRound()) coroutine = Game.StartTask(StartLastMonsterDead());
            else End();
        }
        else if (coroutine == null && Info.GetHeroSpwanCount() < 1)
        {
            Game.Sequence_BattleGameResult(false, LoseReason.None);
        }
        else
        {
            CheckSpawnMonster(Info);
        }
        Info.deadMonsterInFrame.Clear();
    }

    public override void OnLeave()
    {
        RunStageTime(false);
        base.OnLeave();
        SetPad(null, null);
    }

    public void OnMoveDpad(Vector2 axes)
    {
        // Time counts down only while the pad reports. With frames of 0.06 s the 0.2 s fall to
        // 0.14, 0.08 and 0.02, and the fourth call gives the next order.
        if (leftTime > 0 && (leftTime -= QelTime.DeltaTime) > 0) return;
        leftTime = intervalTime;
        if (CameraManager.instance is not { MainCamera: { } camera }) return;
        var offset = camera.Transform.Right * axes.X + camera.Transform.Forward * axes.Y;
        // Height is dropped before normalizing, so neither the camera's tilt nor a half-pushed pad
        // shortens the reach of 5.
        Level.OnDirectionMove((offset with { Y = 0 }).Normalized() * PadReach, isSend: true);
    }

    public void OnStopDpad()
    {
        // Without this, a new push soon after a release would wait out the rest of the interval.
        leftTime = 0;
        Level.OnStopDirectionMove();
    }

    private void StageGameInit()
    {
        // Must come before BeginWaves, which reads the round trigger that BeginFight fetches.
        BeginFight(Interval);
        BeginWaves();
        SendIntoBattle(static _ => true);
        BattleScreens.WatchFight();
    }

    private void RaidGameInit()
    {
        BeginFight(RaidInterval);
        // BeginWaves is left out because it needs a round trigger, which a raid's level may lack.
        SendIntoBattle(static _ => true);
        SetPad(OnMoveDpad, OnStopDpad);
    }

    private IEnumerator StartLastMonsterDead()
    {
        yield return SlowMotion();
        End();
    }

    private void End()
    {
        coroutine = null;
        Complete = true;
        Game.Sequence_BattleGameGroupEnd();
    }

    private static void SetPad(Action<Vector2>? moved, Action? released)
    {
        var touches = QelTouchComponent.instance;
        if (touches != null) (touches.onMoveDpad, touches.onStopDpad) = (moved, released);
        QelTouchComponent.ShowDpad(moved != null);
    }
}
