public partial class SimplePool<T>
{
    /// <summary>
    /// The live list, not a copy, so a caller's change reaches the pool.
    /// </summary>
    public List<T> ActiveObjects => activeObjects_;

    public void ReturnAll()
    {
        foreach (var used in activeObjects_) pool_.Push(used);
        // Without this a second call would push the same objects again.
        activeObjects_.Clear();
    }

    public int GetActiveCount() => activeObjects_.Count;

    public List<T> TempList => tempList_;
}
