using System.Numerics;

namespace Host.Tests;

public class GroundTests
{
    [Fact]
    public void A_walker_stays_on_the_ground_of_a_level_and_that_ground_goes_with_its_object()
    {
        World.Reset();
        ObjectText.Open("floor at=10,1,0\n  + Ground Corners=-2,-2|2,-2|2,2|-2,2", "level");
        var walker = new SceneObject("walker").AddComponent<Walker>();
        Assert.False(walker.OnGround);
        walker.Warp(new(9, 0, 0));
        walker.SetDestination(new(50, 0, 0));
        for (int i = 0; i < 100; i++) World.Step(0.02f);
        Assert.True(walker.OnGround && Vector3.Distance(new(12, 1, 0), walker.Transform.Position) < 0.01f);

        SceneObject.Find("floor")!.SetActive(false);
        Assert.Empty(WalkGround.All);
    }
}
