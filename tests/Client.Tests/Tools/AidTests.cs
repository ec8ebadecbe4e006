/*
 * Checks four tools for developers: the gesture that HierarchyViewer waits for, the filtered list
 * for editing clip events, the timeline player and the coroutine runner. Each test builds its tool
 * directly and drives it by stepping the world or calling its methods, without opening a window
 * for it.
 */
using System.Numerics;
using Host;

namespace Client.Tests.Tools;

public class AidTests : ClientWorld
{
    [Theory]
    [InlineData(1, true)]
    [InlineData(-1, false)]
    public void Only_a_circle_against_the_clock_is_the_gesture(int turn, bool counts)
    {
        var viewer = new SceneObject("viewer").AddComponent<HierarchyViewer>();
        viewer.Enabled = false;
        bool done = false;
        for (int i = 0; i <= 30; i++)
        {
            // Thirty steps of 12 degrees lead round a circle of radius 200 and back to its
            // beginning; turn gives the direction.
            var (sin, cos) = MathF.SinCos(turn * i * MathF.Tau / 30);
            Controls.InjectPointer(Pointer.Mouse, new Vector2(600, 350) + 200 * new Vector2(cos, sin), i == 0 ? PointerPhase.Began : PointerPhase.Moved);
            Step();
            // Keeps a gesture that was reported in an earlier frame.
            done |= viewer.IsGestureDone();
        }
        Assert.Equal(counts, done);
    }

    [Fact]
    public void An_event_that_replaced_another_is_written_back_and_hidden_kinds_stay()
    {
        ClipEvent hit = new() { effectType_ = eEffectType.HitPoint }, sound = new() { effectType_ = eEffectType.SoundOn }, pasted = new();
        var (source, copy) = (new ClipEventList { clipEventList_ = { hit, sound } }, new EditorClipEventList());
        copy.EditClipEvent(source, eEditEffectType.EffectOn | eEditEffectType.HitPoint);
        copy.EditorChange();
        Assert.Equal([hit], copy.editClipEventList_);

        // The filter shows hit and hides sound. Writing back takes hit out of the source, leaves
        // sound where it is and puts pasted at the end, hence the order below.
        copy.editClipEventList_[0] = pasted;
        copy.EditorChange();
        Assert.Equal([sound, pasted], source.clipEventList_);
    }

    [Fact]
    public void A_frozen_timeline_goes_on_where_it_stood_and_tells_of_its_end()
    {
        var owner = new SceneObject("timeline");
        var (timeline, player) = (owner.AddComponent<Timeline>(), owner.AddComponent<TimelineEditorPlayer>());
        (timeline.Length, player.playableDirector_) = (1, timeline);
        player.Play();
        // Neither the 25 steps nor the 100 in the pause may bring the end; it comes only with the
        // 30 after resuming.
        Step(25);
        player.Pause();
        Step(100);
        Assert.Empty(Errors);
        player.Resume();
        Step(30);
        // The player tells of its end in lines that arrive in Errors, so here they are the
        // expected result. Neither text contains the other, so the two checks find different
        // lines.
        Assert.Contains(Errors, static line => line.Contains("!Finish!", StringComparison.Ordinal));
        Assert.Single(Errors, static line => line.Contains("!Finish2!", StringComparison.Ordinal));
    }

    [Fact]
    public void A_finished_runner_takes_further_steps_quietly()
    {
        // The first update takes the only element, the second finds the end, and the third must
        // change nothing.
        var runner = EditorCoroutine.Start(new[] { 1 }.GetEnumerator());
        runner.update();
        Assert.False(runner.IsComplete);
        runner.update();
        runner.update();
        Assert.True(runner.IsComplete);
    }
}
