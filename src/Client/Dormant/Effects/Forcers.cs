using System.Numerics;
using Host;

// Components that have the last word on one setting of their object.

public sealed class ForceLayerUpdater : Component
{
    [Set] private eLayer layer_ = eLayer.Dialgoue;

    protected override void OnFrame()
    {
        if (SceneObject.Layer != (int)layer_) this.SetLayerRecursively((int)layer_);
    }
}

public sealed class ForceScaler : QelScenelet
{
    [Set] private Vector3 scale_ = Vector3.One;

    public Vector3 Scale { get => scale_; set => scale_ = value; }

    protected override void OnLateFrame() => transform.LocalScale = scale_;
}

/// <summary>Sets a body's place in the order of drawing; from a certain one on it stands in front of the darkened field.</summary>
public sealed class ForceRenderQueue : Component
{
    private const int Lifted = 2497;

    [Set] public int renderQueue_ = 2000;

    protected override void OnLateFrame()
    {
        if (GetComponent<Renderer>() is { } body) body.Lifted = renderQueue_ >= Lifted;
    }
}
