using Host;
using Property = Rendering.ShaderConstant.Type;

namespace Rendering;

/// <summary>What an effect on a model is to look like.</summary>
public abstract class RenderElement
{
    public virtual void Run(ModelData actor) { }
    public virtual void Run(ModelData actor, Action? callback) { }
    public virtual void Stop(ModelData actor) { }
}

/// <summary>
/// Changes for a while how a model is drawn. It runs while it is enabled, and however it ends, also with its model going
/// back to a pool, the model is drawn as before.
/// </summary>
public abstract class ModelUpdater : QelScenelet
{
    protected ModelData? actor_;
    protected ModelRenderer[] renderers_ = [];

    /// <summary>Seconds since it began.</summary>
    protected float elapsed;

    private bool runs;

    /// <summary>The property that it animates.</summary>
    protected abstract Property Animated { get; }

    /// <summary>Some effects keep their pace whatever the speed of the game.</summary>
    protected virtual float Step => QelTime.DeltaTime;

    /// <summary>False for a model that has nothing to be seen.</summary>
    protected bool Begin(ModelData actor)
    {
        End();
        if (actor.usedMeshRenderer_.Length == 0) actor.BuildMeshRenderer();
        (actor_, renderers_, elapsed) = (actor, actor.usedMeshRenderer_, 0);
        return Enabled = runs = renderers_.Length > 0;
    }

    protected void End()
    {
        if (!runs) return;
        Enabled = runs = false;
        foreach (var body in renderers_)
            if (body != null) ShaderConstant.Clear(body, Animated);
    }

    protected abstract void Show();

    protected void Set(float value)
    {
        foreach (var body in renderers_)
            if (body != null) ShaderConstant.SetFloat(body, Animated, value);
    }

    protected void Set(Color colour)
    {
        foreach (var body in renderers_)
            if (body != null) ShaderConstant.SetColor(body, Animated, colour);
    }

    protected void ShowBodies(bool seen)
    {
        foreach (var body in renderers_)
            if (body != null) body.Enabled = seen;
    }

    protected float ShareOf(float length) => length > 0 ? Math.Clamp(elapsed / length, 0, 1) : 1;

    protected sealed override void OnFrame()
    {
        if (!runs) return;
        elapsed += Step;
        Show();
    }

    protected override void OnDisabled() => End();
}
