using Host;
using Qel.Flags.Logic;
using Qel.Repositories;
using QelNotify.Login;

namespace Client.Tests.Core;

public class LogicTests
{
    private sealed class Notes : IRepository;

    private readonly QelLogic host;

    public LogicTests()
    {
        World.Reset();
        ReceiveLogicData.Clear();
        host = new SceneObject("bootstrap").AddComponent<QelLogic>();
        World.Step(0.1f);
    }

    [Fact]
    public void Logics_are_stepped_in_real_time_once_the_tables_are_patched()
    {
        var steps = new List<float>();
        int inits = 0;
        Qel.Logics.Logic.UpdateFunc += steps.Add;
        Qel.Logics.Logic.InitFunc += () => inits++;
        Clock.Scale = 0;
        World.Step(1);
        Assert.Empty(steps);
        EndTablePatch.OnEndTablePatch(false);
        EndTablePatch.OnEndTablePatch(false);
        World.Step(1);
        World.Step(0.5f);
        Assert.Equal(2, inits);
        Assert.Equal(2, steps[0], 3);
        Assert.Equal(0.5f, steps[1], 3);
    }

    [Fact]
    public void Repositories_last_until_the_clean_up()
    {
        var first = QelLogic.Repository<Notes>();
        Assert.Same(first, QelLogic.Repository<Notes>());
        host.CleanUp();
        Assert.NotSame(first, QelLogic.Repository<Notes>());
        HostObject.DestroyNow(host);
        Assert.Null(QelLogic.Repository<Notes>());
    }

    [Fact]
    public void A_destroyed_manager_is_not_found()
    {
        Assert.Same(host, QelLogic.instance);
        HostObject.DestroyNow(host);
        Assert.Null(QelLogic.instance);
    }
}
