/*
 * Checks work that is spread over frames: steps queued on a dispatcher, copies of templates, the
 * object pool filled by such copies, and sets of reusable data. The constructor sets up the
 * Scheduler on a root object and steps one frame; after that the tests move the frames by hand.
 * Callbacks write to done, so the order of completion can be compared.
 */
using Host;
using Qel;
using Zanth;
using Zanth.Async;

namespace Client.Tests.Core;

public class SpreadWorkTests : ClientWorld
{
    private readonly SceneObject root;
    private readonly List<string> done = [];

    public SpreadWorkTests()
    {
        root = new SceneObject("root");
        Scheduler.Setup(root);
        Step();
    }

    [Fact]
    public void Work_gets_one_step_a_frame_until_the_frame_has_no_time_left()
    {
        var work = Qel.Dispatcher.Default;
        int steps = 0;
        // True asks for another step, false ends the work: the calls return true at 1 and 2 and
        // false at 3.
        work.Invoke(() => ++steps < 3);
        Step(2);
        Assert.Equal((2, false), (steps, work.IsEmpty));
        // A frame that took half a second has no time left, so the work waits for the next one.
        Step(1, 0.5f);
        Assert.Equal(2, steps);
        Step();
        Assert.Equal((3, true), (steps, work.IsEmpty));

        Clock.RunsInFrame = true;
        // Each job sleeps 15 ms, which uses up the frame, so only the first of three runs and
        // steps goes from 3 to 4.
        for (int i = 0; i < 3; i++) work.Invoke(() => { steps++; Thread.Sleep(15); });
        Step();
        Assert.Equal(4, steps);
    }

    [Fact]
    public void Urgent_copies_come_first_and_those_without_a_template_are_dropped()
    {
        var copies = Qel.Dispatcher.BattleLoading;
        var gone = new SceneObject("gone");
        copies.Instantiate(new SceneObject("slow"), root.Transform, 2, h => done.Add($"slow {h.created} {h.complete}"));
        // Queued after "slow" but served before it. A count of 0 still gives one copy.
        copies.Instantiate(new SceneObject("fast"), root.Transform, Instantiate.Priority.high, 0, h => done.Add($"fast {h.created} {h.complete}"));
        copies.Instantiate(gone, root.Transform, _ => done.Add("never"));
        // The template goes while its copy is still queued; the entry is dropped and its callback
        // never runs.
        HostObject.DestroyNow(gone);
        Step();
        Assert.Equal(["fast 1 True", "slow 1 False", "slow 2 True"], done);
        Assert.True(copies.IsEmpty);
        Assert.Equal(3, root.Transform.ChildCount);
    }

    [Fact]
    public void A_pool_hands_its_objects_out_again_in_the_order_of_their_return()
    {
        var pool = GameObjectPool.Create(root.Transform);
        // Without a source there is nothing to copy, so the pool returns null.
        Assert.Null(pool.Pop("unit", root.Transform));
        pool.ElementContainerAt("unit").source = new SceneObject("unit");
        pool.Invoke("unit", 2, () => done.Add("ready"));
        StepUntil(() => done.Count > 0);
        SceneObject first = pool.Pop("unit", root.Transform)!, second = pool.Pop("unit", root.Transform)!;
        Assert.True(first.ActiveInHierarchy);
        pool.Push(second);
        pool.Push(first);
        Assert.False(first.ActiveInHierarchy);
        pool.Push(first);
        Assert.Equal(2, Errors.Count());
        // second was returned before first, so it comes out first, even though first was pushed
        // twice.
        Assert.Same(second, pool.Pop("unit", root.Transform));
    }

    private sealed class Note : ReusableData<Note>;

    [Fact]
    public void Reused_objects_are_watched_on_request()
    {
        ReusableDataSet.Setup(2, inspect: true);
        var note = Note.Pop();
        note.PushSelf();
        // A second return of the same object is reported as an error because inspect is on.
        note.PushSelf();
        Assert.Single(Errors);
        Assert.False(ReusableDataSet.Push(new object()));
        // note was put back behind another Note, so it takes a second Pop to see it again.
        Note.Pop();
        Assert.Same(note, Note.Pop());
    }
}
