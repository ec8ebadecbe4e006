/*
 * Tests walking on level ground and the shapes drawn on it. The second test checks the hit rule
 * against the drawn outline: it builds the outline as a polygon and compares Touches with a plain
 * point-in-polygon test over a grid.
 */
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
        // The floor lies around x = 10 and reaches 2 to either side, so its ground runs from 8 to
        // 12 at height 1. The target at 50 is beyond it, and the walker ends at the edge, (12, 1,
        // 0).
        walker.Warp(new(9, 0, 0));
        walker.SetDestination(new(50, 0, 0));
        for (int i = 0; i < 100; i++) World.Step(0.02f);
        Assert.True(walker.OnGround && Vector3.Distance(new(12, 1, 0), walker.Transform.Position) < 0.01f);

        SceneObject.Find("floor")!.SetActive(false);
        Assert.Empty(WalkGround.All);
    }

    [Theory]
    [InlineData("circle", 0, 3, 360, 0, 0), InlineData("ring", 4, 8, 360, 0, 0), InlineData("cone", 0, 7, 100, 0, 0)]
    [InlineData("arc", 3.5f, 6, 120, 0, 0), InlineData("most of a ring", 4.8f, 10, 300, 0, 0)]
    [InlineData("line", -6, 6, 0, 3, 3), InlineData("widening line", 2, 10, 0, 2.5f, 4)]
    public void Whoever_stands_outside_the_drawn_edge_is_not_hit(string shape, float near, float far, float degrees, float nearWidth, float farWidth)
    {
        const float Body = 0.75f, Tolerance = 0.05f;
        GroundShape ground = new(near, far, degrees, nearWidth, farWidth);
        float[] way = [.. Enumerable.Range(0, 401).Select(static i => i / 400f)], back = [.. way.Reverse()];
        // Walks around the four sides in one direction, each beginning where the last one ended.
        // Out of order, the lines would cross and the inside would be wrong.
        Vector2[] edge =
        [
            .. way.Select(share => ground.At(share, 1, Body)), .. back.Select(share => ground.At(1, share, Body)),
            .. back.Select(share => ground.At(share, 0, Body)), .. way.Select(share => ground.At(0, share, Body)),
        ];
        for (float x = -12; x < 12; x += 0.31f)
        {
            for (float y = -12; y < 12; y += 0.31f)
            {
                bool isHit = ground.Touches(new(x, y), Body);
                // Points that change sides within the tolerance lie too near the edge to judge,
                // because the polygon has straight pieces where the shape is curved.
                if (ground.Touches(new(x, y), Body - Tolerance) != ground.Touches(new(x, y), Body + Tolerance)) continue;
                Assert.True(isHit == IsWithin(edge, new(x, y)), $"{shape}: at {x:0.00}, {y:0.00} hit is {isHit}");
            }
        }
    }

    private static bool IsWithin(Vector2[] edge, Vector2 point)
    {
        bool within = false;
        for (int i = 0; i < edge.Length; i++)
        {
            var (a, b) = (edge[i], edge[(i + 1) % edge.Length]);
            // Counts the edges to the right of the point; an odd number means inside. An edge
            // counts only if its ends lie on different sides of the point's height, so a shared
            // corner isn't counted twice and a level edge never leads to a division by zero.
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (point.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X)) within = !within;
        }
        return within;
    }
}
