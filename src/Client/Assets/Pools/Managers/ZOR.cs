using System.Collections;
using Host;

/// <summary>Base of components that a <see cref="ZORManager{T, TPoolingKey}"/> hands out and takes back.</summary>
public class ZOR<TKey> : Component where TKey : notnull
{
    /// <summary>The object's name while it is in use; empty while it waits.</summary>
    public Guid guid_ { get; set; }

    /// <summary>What the object was made for, and the stack it returns to.</summary>
    public TKey poolingKey_ { get; set; } = default!;

    public Transform transform => Transform;
    public SceneObject gameObject => SceneObject;

    public StepTask? StartCoroutineQel(IEnumerator routine) => StartTask(routine);

    /// <summary>The object goes back to its stack, or its manager is about to destroy it.</summary>
    public virtual void Release() => guid_ = Guid.Empty;

    public virtual void OnVirtualDestroy() => guid_ = Guid.Empty;

    protected override void OnDestroyed() => OnVirtualDestroy();
}
