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

    [Fact]
    public void The_manager_gives_a_place_away_only_when_its_model_has_come_back()
    {
        var manager = new Host.SceneObject("knights").AddComponent<KnightObjectManager>();
        for (int skin = 101; skin <= 106; skin++) manager.AllocKnightData(skin)!.use = true;
        var place = manager.FindKnightData(102)!;
        manager.DequeueObject<KnightObject>(102, made => place.knight = made);
        StepUntil(() => place.knight != null);
        var knight = place.knight!;
        Assert.Null(manager.AllocKnightData(201));
        manager.Push(knight);
        Assert.Same(place, manager.AllocKnightData(201));
        Step();
        Assert.True(knight.Destroyed);
        Assert.Empty(manager);
    }
}
