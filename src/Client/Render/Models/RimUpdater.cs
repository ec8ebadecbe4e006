using DesignConfig;
using Host;

namespace Rendering;

public sealed class RimElement : RenderElement
{
    public float fadeTime_ = 1, thickness_ = 1;
    public Color color_ = Color.White;
}

/// <summary>The rim of a caster swells while the field is dark, and he stands in front of the dark.</summary>
public sealed class RimUpdater : ModelUpdater
{
    private RimElement element_ = null!;

    protected override ShaderConstant.Type Animated => ShaderConstant.Type.RimThickness;
    protected override float Step => Clock.Delta;

    public void Run(RimElement element, ModelData actor)
    {
        element_ = element;
        if (!Begin(actor)) return;
        Set(element.color_);
        Show();
    }

    public void Stop()
    {
        if (Enabled && actor_ != null && (CameraManager.instance == null || !CameraManager.instance.DarkEffectLock))
            RenderManager.RecoveryLayer(actor_);
        End();
    }

    protected override void Show()
    {
        if (elapsed > element_.fadeTime_) return;
        var unit = actor_!.BattleObject;
        if (unit != null && unit.BattleActor.Machine.Current is BattleSystem.Actions.Actor.Reaction)
        {
            Stop();
            return;
        }
        Set(element_.thickness_ * (1 + ShareOf(element_.fadeTime_)) / 2);
        RenderManager.ChangeLayer(actor_);
    }
}

public sealed class FlashElement : RenderElement
{
    public bool loop_;
    public float cycleTime_ = 1, thickness_ = 1;
    public Color color_ = Color.White;
    public Curve graph_ = new() { Keys = [new(0, 0), new(1, 1)] };

    public override void Run(ModelData actor) => DirectlyRun(actor, this);
    public override void Stop(ModelData actor) => DirectlyStop(actor);

    public static void DirectlyRun(ModelData collidee, FlashElement element) =>
        collidee.SceneObject.GetOrAddComponent<FlashUpdator>().Run(element, collidee);

    public static void DirectlyStop(ModelData collidee)
    {
        var flash = collidee.GetComponent<FlashUpdator>();
        if (flash != null) flash.Stop();
    }
}

/// <summary>An outline that pulses once, or until it is stopped.</summary>
public sealed class FlashUpdator : ModelUpdater
{
    private const float Thickest = 5, Faintest = 3;

    private FlashElement element_ = null!;

    protected override ShaderConstant.Type Animated => ShaderConstant.Type.RimThickness;
    protected override float Step => Clock.Delta;

    public void Run(FlashElement element, ModelData actor)
    {
        element_ = element;
        if (Begin(actor)) Set(element.color_);
    }

    public void Stop() => End();

    protected override void Show()
    {
        Set(
            Math.Clamp(element_.graph_.Evaluate(ShareOf(element_.cycleTime_)), 0, 1) * (Faintest + MathF.Min(element_.thickness_, Thickest))
        );
        if (elapsed <= element_.cycleTime_) return;
        if (element_.loop_) elapsed = 0;
        else End();
    }
}
