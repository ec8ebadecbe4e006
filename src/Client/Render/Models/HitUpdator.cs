using System.Numerics;
using DesignConfig;
using Host;

namespace Rendering;

/// <summary>How long a struck model lights up, and how brightly over that time.</summary>
public sealed class HitMethodType
{
    public enum Type { Normal, Short, Long, Lightning, Dark, Custom1, Custom2, Custom3 }

    public Type type_;
    public float cycleTime_ = 0.2f;
    public Curve graph_ = new() { Keys = [new(0, 0.12f), new(1, 0)] };
}

/// <summary>One hit, or as a row of the config the ways to flash and the rim of a skill's target.</summary>
public sealed class HitElement : RenderElement
{
    public Color color_ = Color.White;
    public Vector3 targetPosition_;

    /// <summary>The body lights up on the side of that place, and otherwise in front.</summary>
    public bool direction_ = true;

    public float range_ = 1.5f;
    public HitMethodType.Type methodType_;
    public HitMethodType[] hitMethodType_ = [];
    public Color targetColor_ = Color.Hex("FF3020");
    public float targetThickness_ = 5;

    public HitMethodType? GetHitMethodType(int typeIndex) =>
        typeIndex >= 0 && typeIndex < hitMethodType_.Length ? hitMethodType_[typeIndex] : null;

    public override void Run(ModelData actor) => RenderManager.ApplyHitEffect(actor, this);

    public static void DirectlyRun(ModelData collidee, HitElement element, HitMethodType methodType)
    {
        var dissolve = collidee.GetComponent<DissolveUpdator>();
        if (dissolve == null || !dissolve.IsDissolving)
            collidee.SceneObject.GetOrAddComponent<HitUpdator>().DirectlyRun(collidee, element, methodType);
    }
}

/// <summary>A struck body lights up; a new hit begins anew, but fainter, or a boss under a hail of blows would stay white.</summary>
public sealed class HitUpdator : ModelUpdater
{
    private const float Recovery = 0.6f, Faintest = 0.2f;

    private HitMethodType? methodType_;
    private float lastHit = -Recovery, strength;

    protected override ShaderConstant.Type Animated => ShaderConstant.Type.HitFactor;
    protected override float Step => Clock.Delta;

    public void DirectlyRun(ModelData actor, HitElement element, HitMethodType methodType)
    {
        // What is brighter isn't ended by less.
        if (methodType_ != null && elapsed < methodType_.cycleTime_ / 2 && Brightness(methodType_) > Brightness(methodType)) return;
        (methodType_, strength, lastHit) = (methodType, Math.Clamp((Clock.Time - lastHit) / Recovery, Faintest, 1), Clock.Time);
        if (!Begin(actor)) return;
        Set(element.color_);
        var side = element.direction_ ? (element.targetPosition_ - actor.Transform.Position) with { Y = 0 } : actor.Transform.Forward;
        foreach (var body in renderers_)
            if (body != null) body.FlashSide = side.Normalized();
        Show();
    }

    public void Stop() => End();

    private static float Brightness(HitMethodType method) => method.graph_.Evaluate(0);

    protected override void Show()
    {
        if (elapsed >= methodType_!.cycleTime_) End();
        else Set(strength * methodType_.graph_.Evaluate(ShareOf(methodType_.cycleTime_)));
    }
}
