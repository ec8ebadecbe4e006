/*
 * Checks the game clock of QelTime with frames of chosen length, and the waits and timers that run
 * beside it. Each Step advances the host's clock; QelTime scales that time and publishes it in
 * static values, which the tests read. Game time can be slowed, halted or capped, while unscaled
 * time goes on.
 */
using Host;

namespace Client.Tests.Core;

public class TimeTests : ClientWorld
{
    private readonly QelTime clock;

    public TimeTests() => clock = new SceneObject("clock").AddComponent<QelTime>();

    [Fact]
    public void A_stage_counts_down_in_game_time_while_it_is_not_stopped()
    {
        clock.InitializeStageTime(1);
        clock.SetGlobalTimeScale(2);
        Step(1, 0.2f);
        // A frame of 0.2 seconds at scale 2 takes 0.4 from the stage's one second and leaves 0.6.
        Assert.Equal((0.6f, 0.4f, 0.4f), (QelTime.StageTime, clock.GetStageRealTime(), clock.GetRoundTime()));
        clock.StopStageTime();
        Step(1, 0.2f);
        // Only the stage stands still: DeltaTime is 0.4 as before.
        Assert.Equal((0.6f, 0.4f, 0), (QelTime.StageTime, QelTime.DeltaTime, QelTime.StageDeltaTime));
        clock.StartStageTime();
        clock.SetGlobalTimeScale(-1);
        Step(1, 0.2f);
        // A scale of -1 acts as 0, so time halts but never runs backwards.
        Assert.Equal((0.6f, 0, 0.2f), (QelTime.StageTime, QelTime.DeltaTime, QelTime.UnscaledDeltaTime));
        clock.SetGlobalTimeScale(2);
        // Goes from 0.6 to 0.2 to -0.2; the third frame takes nothing more, as the time is over.
        Step(3, 0.2f);
        Assert.True(QelTime.IsTimeOver);
        Assert.Equal(-0.2f, QelTime.StageTime, 4);
    }

    [Fact]
    public void Slowing_never_stops_the_game_and_the_cap_of_battles_is_taken_back()
    {
        clock.ChangeGlobalTimeScale(-5);
        // The change stops at 0.1, whereas SetGlobalTimeScale can go down to 0.
        Assert.Equal(0.1f, QelTime.TimeScale);
        var before = (Clock.MaximumDelta, Clock.FixedDelta);
        clock.SetMaximumDeltaTime();
        Step(1, 0.3f);
        // The frame lasted 0.3 seconds but counts as 0.1 under the cap.
        Assert.Equal(0.1f, QelTime.UnscaledDeltaTime);
        clock.RestoreMaximumDeltaTime();
        Assert.Equal(before, (Clock.MaximumDelta, Clock.FixedDelta));
    }

    [Fact]
    public void Waits_follow_the_game_and_timers_the_real_clock()
    {
        var task = clock.StartTask(Wait())!;
        clock.SetGlobalTimeScale(0);
        Step(10);
        // Both waits in the routine follow the scaled time, so at scale 0 neither ends.
        Assert.False(task.Done);
        clock.SetGlobalTimeScale(1);
        Step(6);
        Assert.True(task.Done);

        int ticks = 0;
        void Tick() => ticks++;
        var manager = new SceneObject("timers").AddComponent<TimeControlManager>();
        manager.AddUpdateList(Tick);
        manager.AddUpdateList(Tick);
        clock.SetGlobalTimeScale(0);
        Step(1, 2.5f);
        Step(3, 0.3f);
        // Neither the second registration nor the long frame of 2.5 seconds adds a call, and scale
        // 0 doesn't prevent the one expected.
        Assert.Equal(1, ticks);

        var limit = QelLimitTimer.Pop();
        Assert.False(limit.IsLimit(0.01f));
        Step();
        Assert.True(limit.IsLimit(0.01f));
        // Reporting the limit starts the timer over.
        Assert.False(limit.IsLimit(0.01f));

        static System.Collections.IEnumerator Wait()
        {
            yield return new WaitForSecondsQelTime(0.05f);
            yield return Qel.Util.WaitForSeconds(0.05f);
        }
    }
}
