/*
 * Tests the small containers and helpers: the priority queue, the pools of objects and numbers,
 * the shared signals, the inline scheduler and the table of named constants. The signal pool is
 * static, so that test has to release as often as it acquires.
 */
namespace Halvex.Tests.Values;

public class CollectionTests
{
    [Fact]
    public void AQueueGivesTheLowestPriorityFirst()
    {
        var queue = new PriorityQueue<int, string>();
        foreach (var (priority, item) in (ReadOnlySpan<(int, string)>)[(5, "x"), (3, "y"), (5, "z"), (7, "x"), (5, "u")])
            queue.Enqueue(priority, item);
        // Count is the number of different priorities, here 3, 5 and 7, and not of the five items.
        // Peek returns the lowest priority, not its item.
        Assert.Equal((3, 3), (queue.Count, queue.Peek()));
        Assert.Equal("y", queue.Dequeue());
        queue.Remove(5, "z");
        // Nothing has priority 4, so this does nothing. Of priority 5, "x" and "u" are left and
        // come out together, in the order they were added.
        queue.Remove(4, "z");
        Assert.Equal(["x", "u"], queue.DequeueBundle());
        // Removes the item whatever its priority. It was the last one under 7, so that priority
        // goes as well and the count drops to 0.
        queue.Remove("x");
        Assert.Equal(0, queue.Count);
        Assert.Throws<InvalidOperationException>(() => queue.Dequeue());
        Assert.Throws<InvalidOperationException>(() => queue.Peek());
    }

    [Fact]
    public void APoolKeepsUpToItsCapacity()
    {
        var pool = new Pool<string>(2);
        foreach (string item in (string[])["a", "b", "c"])
            pool.Push(item);
        // The last one in comes out first. "c" found the pool full and was dropped, and an empty
        // pool gives null.
        Assert.Equal(("b", "a", null), (pool.Pop(), pool.Pop(), pool.Pop()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NumbersAreLentOnce(bool advancing)
    {
        var pool = new RangedIntPool(1, 3, advancing);
        Assert.Equal((1, 2, 3), (pool.Acquire(), pool.Acquire(), pool.Acquire()));
        Assert.Throws<OutOfResourceException>(() => pool.Acquire());
        pool.Release(2);
        // A second release has no effect. If it put 2 back twice, the second Claim would succeed.
        pool.Release(2);
        Assert.True(pool.Claim(2));
        Assert.False(pool.Claim(2));
        Assert.Throws<ArgumentOutOfRangeException>(() => pool.Claim(4));
        Assert.Throws<ArgumentOutOfRangeException>(() => pool.Release(0));
    }

    [Fact]
    public void OnlyAnAdvancingPoolMovesOn()
    {
        var (advancing, lowest) = (new RangedIntPool(1, 9, true), new RangedIntPool(1, 9));
        foreach (var pool in (RangedIntPool[])[advancing, lowest])
        {
            pool.Acquire();
            pool.Release(1);
        }
        // Both pools have 1 free again. The advancing one goes on to 2, the other takes the lowest
        // free number.
        Assert.Equal((2, 1), (advancing.Acquire(), lowest.Acquire()));
    }

    [Fact]
    public void ASignalStaysSetUntilItIsReleased()
    {
        // Two acquires share one signal and take two releases. Only then is it forgotten, so the
        // next acquire gets a fresh one that isn't set.
        SignalPool.Acquire(77).Set();
        Assert.True(SignalPool.Acquire(77).IsSet);
        SignalPool.Release(77);
        SignalPool.Release(77);
        Assert.False(SignalPool.Acquire(77).IsSet);
        SignalPool.Release(77);
    }

    [Fact]
    public void TheSimpleSchedulerRunsATaskAtOnce()
    {
        int thread = 0;
        // Nothing waits for the task, so the assertion holds only if Start has already run it on
        // this thread.
        new Task(() => thread = Environment.CurrentManagedThreadId).Start(new SimpleTaskScheduler());
        Assert.Equal(Environment.CurrentManagedThreadId, thread);
    }

    [Fact]
    public void ConstantsAreFoundBothWays()
    {
        Assert.Equal("FlowStop", BuiltinEventType.GetName(-3));
        Assert.Null(BuiltinEventType.GetName(7));
        Assert.True(BuiltinEventType.TryParse("TimeoutEvent", out int value));
        Assert.Equal(-5, value);
        Assert.False(BuiltinEventType.TryParse("Timeout", out _));
        Assert.Throws<KeyNotFoundException>(() => BuiltinEventType.Parse("Timeout"));
        // Both names have the value 1; "A" is found although "B" was added first.
        Assert.Equal("A", new ConstsInfo<int> { { "B", 1 }, { "A", 1 } }.GetName(1));
    }
}
