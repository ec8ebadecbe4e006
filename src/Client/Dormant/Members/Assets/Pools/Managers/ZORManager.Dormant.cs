public partial class ZORManager<T, TPoolingKey>
{
    /// <summary>Forgets an object, which goes on as it is.</summary>
    public void RemoveObject(ZOR<TPoolingKey> obj)
    {
        objectMap_.Remove(obj.guid_);
        if (!objectPool_.TryGetValue(obj.poolingKey_, out var waiting) || !waiting.Contains(obj)) return;
        objectPool_[obj.poolingKey_] = new(waiting.Reverse().Where(o => !ReferenceEquals(o, obj)));
    }
}
