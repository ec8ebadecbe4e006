namespace Host.Desktop.Bodies;

internal static class Floor
{
    /// <summary>Height of the ground under something: a leaping unit's shadow stays down there.</summary>
    public static float Below(float height)
    {
        float best = float.NegativeInfinity;
        for (int i = 0; i < WalkGround.All.Count; i++)
            if (WalkGround.All[i].Height <= height + .5f) best = MathF.Max(best, WalkGround.All[i].Height);
        return float.IsNegativeInfinity(best) ? 0 : best;
    }
}
