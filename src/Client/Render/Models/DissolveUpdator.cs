using Host;

namespace Rendering;

public sealed class DissolveElement : RenderElement
{
    public enum Type { FadeOut, FadeIn }

    public float cyleTime_ = 2, delayTime_;
    public Type type_;

    /// <summary>A slain monster dissolves before it is put away.</summary>
    public bool immediately_ = true;

    /// <summary>The colour of the burning edge.</summary>
    public Color ramp_ = Color.Hex("FF9E38");

    public override void Run(ModelData actor, Action? callback)
    {
        var flash = actor.GetComponent<HitUpdator>();
        if (flash != null) flash.Stop();
        actor.SceneObject.GetOrAddComponent<DissolveUpdator>().Run(this, actor, callback);
    }
}

/// <summary>A body burns away, or into being. While it waits for that, it grows faint, so that those who still fight stand out.</summary>
public sealed class DissolveUpdator : ModelUpdater
{
    private const float Faint = 0.35f, FaintAfter = 0.8f;

    private float cycle, delay;
    private bool appears;
    private Action? done;

    /// <summary>A body that dissolves doesn't flash.</summary>
    public bool IsDissolving => IsActiveAndEnabled && done is not null;

    protected override ShaderConstant.Type Animated => ShaderConstant.Type.DissolveFactor;

    public void Run(DissolveElement element, ModelData actor, Action? callback)
    {
        if (!Begin(actor))
        {
            callback?.Invoke();
            return;
        }
        cycle = element.cyleTime_;
        appears = element.type_ == DissolveElement.Type.FadeIn;
        elapsed = -(delay = element.delayTime_);
        done = callback ?? (static () => { });
        Set(element.ramp_);
        Set(appears ? 0 : 1);
    }

    /// <param name="force">A hero who has fallen stays out of sight, unless he is revived.</param>
    public void Stop(bool force)
    {
        bool ran = IsDissolving;
        done = null;
        End();
        if (actor_ == null) return;
        RenderManager.SetSeeThrough(actor_, 1);
        if (force) ShowBodies(true);
        else if (ran && !appears && actor_.BattleObject is BattleHero or BattlePVPHero) ShowBodies(false);
        RenderManager.AddActorShadow(actor_);
    }

    protected override void Show()
    {
        // Half a body would be a dark spot behind who speaks.
        bool isOver = elapsed >= cycle || !appears && RenderManager.isDialogueProcessing_;
        if (elapsed < 0 && !isOver)
        {
            RenderManager.SetSeeThrough(actor_!, float.Lerp(1, Faint, MathF.Min((elapsed + delay) / FaintAfter, 1)));
            return;
        }
        RenderManager.RemoveActorShadow(actor_);
        Set(appears ? ShareOf(cycle) : 1 - ShareOf(cycle));
        if (!isOver) return;
        var callback = done;
        Stop(force: false);
        callback?.Invoke();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (actor_ == null) return;
        RenderManager.SetSeeThrough(actor_, 1);
        RenderManager.AddActorShadow(actor_);
    }
}
