/// <summary>Plain objects that are used again.</summary>
public partial class SimplePool<T> where T : new()
{
    public const int PoolSize = 16;

    private readonly CreateObjectFunc? createObjectFunc_;
    /// <summary>
    /// `tempList_` is the snapshot that `ForeachActiveObjects` walks over.
    /// </summary>
    private List<T> activeObjects_ = [], tempList_ = [];
    private Stack<T> pool_ = new();

    public delegate T CreateObjectFunc();

    public SimplePool() : this(PoolSize) { }
    public SimplePool(int poolSize) => CreatePool(poolSize);

    public SimplePool(CreateObjectFunc createObjectFunc, int poolSize)
    {
        // Must be set before `CreatePool`, which would otherwise fill the pool with `new T()`.
        createObjectFunc_ = createObjectFunc;
        CreatePool(poolSize);
    }

    /// <summary>Empty until one of the operations that fill it runs.</summary>
    public SimplePool(CreateObjectFunc createObjectFunc) => createObjectFunc_ = createObjectFunc;

    public Stack<T> Pool => pool_;
    /// <summary>
    /// Counts among the objects in use; a return moves the later ones down by one.
    /// </summary>
    public T this[int index] => activeObjects_[index];

    /// <summary>
    /// Starts over: objects in use are forgotten as well, not carried into the new pool.
    /// </summary>
    public void CreatePool(int poolSize)
    {
        Empty(poolSize);
        for (int i = 0; i < poolSize; i++) pool_.Push(CreateObject());
    }

    public T CreateObject() => createObjectFunc_ is null ? new T() : createObjectFunc_();

    public T GetObject()
    {
        // The size is no upper limit; an empty pool makes another object.
        var taken = pool_.Count > 0 ? pool_.Pop() : CreateObject();
        activeObjects_.Add(taken);
        return taken;
    }

    public void ReturnObject(T returnObject)
    {
        // Expects an object that is in use, since it is pushed without a check.
        pool_.Push(returnObject);
        activeObjects_.Remove(returnObject);
    }

    /// <summary>The function may return objects meanwhile.</summary>
    public void ForeachActiveObjects(Action<T>? action)
    {
        if (action is null) return;
        // Objects returned on the way are still visited. `action` must not call this method on the
        // same pool, as that would change the list being walked.
        tempList_.Clear();
        tempList_.AddRange(activeObjects_);
        foreach (var used in tempList_) action(used);
    }

    private void Empty(int size)
    {
        activeObjects_ = new(size);
        tempList_ = new(size);
        pool_ = new(size);
    }
}
