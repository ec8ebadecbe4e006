using Qel;

namespace Client.Tests.Lobby;

public class ModelCacheTests : StageWorld
{
    private static KnightObject? Pop(int skin)
    {
        var load = QelAsync.Pop();
        KnightContainer.Global!.PopAsync(skin, load, true);
        StepUntil(() => load.isDone);
        return load.obj as KnightObject;
    }

    [Fact]
    public void A_model_comes_back_until_its_place_is_needed()
    {
        var models = KnightContainer.Global!;
        models.Release();
        var (first, second, third) = (Pop(101)!, Pop(102)!, Pop(103)!);
        Assert.Null(Pop(201)); // all places are in use
        models.Push(second);
        Step();
        models.Push(first);
        Step();
        Assert.NotNull(Pop(201));
        Assert.True(second.Destroyed); // it had waited longest
        Assert.Same(first, Pop(101));
        Assert.False(third.Destroyed);
    }
}
