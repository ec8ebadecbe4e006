using System.Collections;
using Host;
using Qel;

namespace Client.Tests.Core;

public class CoroutineSystemTests : ClientWorld
{
    private readonly List<string> steps = [];

    public CoroutineSystemTests() => new SceneObject("runner").AddComponent<CoroutineSystem>();

    private IEnumerator Fail()
    {
        steps.Add("inner");
        yield return null;
        yield return QelError.Set(-2000, "test", e => steps.Add(e.errorMessage));
        steps.Add("never");
    }

    private IEnumerator Outer()
    {
        yield return Fail();
        steps.Add("never");
    }

    private static IEnumerator Forever()
    {
        while (true) yield return null;
    }

    [Fact]
    public void An_error_from_a_nested_routine_ends_the_whole_task_and_is_handled()
    {
        var runner = CoroutineSystem.Play(Outer());
        Assert.True(runner.isPlaying);
        Step(3);
        Assert.Equal(["inner", "Error (-2000)\nNetwork Error"], steps);
        Assert.False(runner.isPlaying);
        Assert.Empty(CoroutineSystem.runners);
    }

    [Fact]
    public void Running_tasks_are_listed_until_they_end_in_whatever_way()
    {
        var screen = new SceneObject("screen").AddComponent<QelScenelet>();
        CoroutineSystem.Runner? self = null;
        IEnumerator StopsItself()
        {
            yield return null;
            self!.Stop();
            CoroutineSystem.Play(Forever());
            yield return null;
            steps.Add("never");
        }
        IEnumerator Breaks()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }
        self = CoroutineSystem.Play(StopsItself());
        CoroutineSystem.Play(Breaks());
        CoroutineSystem.Play(screen, Forever());
        Assert.Equal(["runner", "runner", "screen"], CoroutineSystem.runners);
        Step(3);
        Assert.Equal(["screen", "runner"], CoroutineSystem.runners);
        HostObject.DestroyNow(screen.SceneObject);
        Assert.Equal(["runner"], CoroutineSystem.runners);
        CoroutineSystem.StopAll();
        Assert.Empty(CoroutineSystem.runners);
        Assert.Empty(steps);
    }

    [Fact]
    public void Playing_again_takes_the_place_of_the_running_task()
    {
        var runner = CoroutineSystem.Play(Forever());
        runner.Play(Fail());
        Assert.Single(CoroutineSystem.runners);
        runner.Stop();
        Step(3);
        Assert.Equal(["inner"], steps);
    }
}
