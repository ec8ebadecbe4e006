using Host;

/// <summary>Keeps the entries that aren't seen.</summary>
public class QelScrollItemPool
{
    private readonly Queue<UIRect> poolItems = new();
    private readonly List<UIRect> pushItems = [];
    private UIRect original = null!, poolParent = null!;

    public void Init(UIRect parent, UIRect template, int count)
    {
        (poolParent, original) = (parent, template);
        for (int i = 0; i < count; i++) poolItems.Enqueue(Copy());
    }

    public UIRect Pop() => poolItems.TryDequeue(out var item) ? item : Copy();

    /// <summary>Takes back what was popped and not used.</summary>
    public void PopCancel(UIRect item) => poolItems.Enqueue(item);

    /// <summary>The entry leaves with the next <see cref="PushDecide"/>, so that whoever walks the entries isn't disturbed.</summary>
    public void Push(UIRect item) => pushItems.Add(item);

    public void PushDecide()
    {
        foreach (var item in pushItems)
        {
            item.SetParent(poolParent, keepWorldPlace: false);
            poolItems.Enqueue(item);
        }
        pushItems.Clear();
    }

    private UIRect Copy() => original.SceneObject.Copy(poolParent.SceneObject).Rect;
}
