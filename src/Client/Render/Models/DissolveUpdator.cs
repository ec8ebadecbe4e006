using Host;

namespace Rendering;

public sealed class DissolveElement : RenderElement
{
    public enum Type { FadeOut, FadeIn }

    public float cyleTime_ = 2, delayTime_;
    public Type type_;

    /// <summary>A slain monster dissolves before it is put away.</summary>
    public bool immediately_ = true;

    /// <summary>The body lies a moment, then it goes in a puff; for the rest of the time nothing is seen.</summary>
    public bool puffs_;

    /// <summary>The colour of the burning edge.</summary>
    public Color ramp_ = Color.Hex("FF9E38");

    public override void Run(ModelData actor, Action? callback)
    {
        var flash = actor.GetComponent<HitUpdator>();
        if (flash != null) flash.Stop();
        actor.SceneObject.GetOrAddComponent<DissolveUpdator>().Run(this, actor, callback);
    }
}

/// <summary>A body burns away, or into being. Who has fallen in a fight goes at once, so that those who still fight stand out.</summary>
public sealed class DissolveUpdator : ModelUpdater
{
    private const float LyingTime = 0.1f, PuffTime = 0.4f, PuffSize = 0.7f, LeastPuff = 0.9f, LargestPuff = 2.4f;

    private float cycle, delay;
    private bool appears, puffs, hasPuffed;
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
        (puffs, hasPuffed) = (element.puffs_, false);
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
        if (force) ShowBodies(true);
        else if (ran && !appears && actor_.BattleObject is BattleHero or BattlePVPHero) ShowBodies(false);
        RenderManager.AddActorShadow(actor_);
    }

    protected override void Show()
    {
        // Half a body would be a dark spot behind who speaks.
        bool isOver = elapsed >= cycle || !appears && RenderManager.isDialogueProcessing_;
        float since = puffs ? elapsed + delay - LyingTime : elapsed;
        if (since < 0 && !isOver) return;
        RenderManager.RemoveActorShadow(actor_);
        float share = puffs ? Math.Clamp(since / PuffTime, 0, 1) : ShareOf(cycle);
        Set(appears ? share : 1 - share);
        if (puffs && !hasPuffed) Puff(actor_!);
        if (!isOver) return;
        var callback = done;
        Stop(force: false);
        callback?.Invoke();
    }

    private void Puff(ModelData fallen)
    {
        hasPuffed = true;
        if (fallen.BattleObject is not { } unit || unit == null) return;
        float size = Math.Clamp(unit.Height * unit.Transform.WorldScale.Y * PuffSize, LeastPuff, LargestPuff);
        string puff = StrokeEffects.Named(StrokeEffects.Puff, "white");
        GlintManager.SpawnAtFeet(fallen, puff, size, follows: true);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (actor_ == null) return;
        RenderManager.AddActorShadow(actor_);
    }
}
