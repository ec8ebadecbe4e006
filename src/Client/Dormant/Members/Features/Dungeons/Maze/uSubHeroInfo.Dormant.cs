public partial class uSubHeroInfo
{
    public void DequeueHero()
    {
        // With an empty queue nothing is destroyed, but ReSize still runs.
        if (heroes_.TryDequeue(out var first)) Destroy(first.SceneObject);
        ReSize();
    }
}
