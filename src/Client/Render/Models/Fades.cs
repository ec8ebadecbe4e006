using DesignConfig;
using Host;
using Property = Rendering.ShaderConstant.Type;

namespace Rendering;

/// <summary>How a model comes into view or leaves it.</summary>
public sealed class DirectionElement
{
    public DirectionUpdater.Type type_ = DirectionUpdater.Type.Dissolve;
    public float cycleTime_ = 1.2f;
    public Color ramp_ = Color.Hex("BFE6FF");
    public Curve graph_ = new() { Keys = [new(0, 0), new(1, 1)] };

    internal Property Animated => type_ == DirectionUpdater.Type.Dissolve ? Property.DissolveFactor : Property.AlphablendFactor;
}

/// <summary>A hero comes into view in the lobby.</summary>
public sealed class DirectionUpdater : ModelUpdater
{
    public enum Type { None = -1, Alphablend, Dissolve, Max_Types }

    private static DirectionElement Row => RenderingConfig.Config.directionElement_;

    protected override Property Animated => Row.Animated;

    /// <summary>Unless the config wants nothing of the kind.</summary>
    public static void Introduce(ModelData? actor)
    {
        if (actor != null && Row.type_ != Type.None) actor.SceneObject.GetOrAddComponent<DirectionUpdater>().Run(actor);
    }

    public void Run(ModelData actor)
    {
        if (!Begin(actor)) return;
        Set(Row.ramp_);
        Show();
    }

    public void Stop() => End();

    protected override void Show()
    {
        if (elapsed >= Row.cycleTime_) End();
        else Set(MathF.Min(Row.graph_.Evaluate(ShareOf(Row.cycleTime_)), 1));
    }
}

/// <summary>A unit leaves the picture with its effects, or comes back.</summary>
public sealed class CharacterFadeUpdater : ModelUpdater
{
    private bool fadeOut_;

    private static DirectionElement Row => RenderingConfig.Config.characterFadeElement_;

    protected override Property Animated => Row.Animated;

    public void Run(ModelData actor, bool fadeOut)
    {
        fadeOut_ = fadeOut;
        if (!Begin(actor)) return;
        if (!fadeOut) ShowBodies(true);
        RenderManager.RemoveActorShadow(actor);
        Set(Row.ramp_);
        Show();
    }

    /// <summary>The unit is seen again, wherever the fade has got to.</summary>
    public void Stop()
    {
        End();
        ShowBodies(true);
        if (actor_ != null) RenderManager.AddActorShadow(actor_);
    }

    protected override void Show()
    {
        float share = MathF.Min(Row.graph_.Evaluate(ShareOf(Row.cycleTime_)), 1);
        Set(fadeOut_ ? 1 - share : share);
        if (elapsed < Row.cycleTime_) return;
        Stop();
        if (!fadeOut_) return;
        ShowBodies(false);
        foreach (var effect in actor_!.GetComponentsInChildren<Glint>()) effect.DeActive(isDespawn: true);
    }
}

public sealed class StealthElement
{
    public enum Type { FadeIn, FadeOut, None }

    public Type type_ = Type.FadeOut;

    /// <summary>Seconds for which it holds and in which it fades, and how much of the body is left then.</summary>
    public float cycleTime_ = 1, fadeTime_ = 0.5f, alpha_ = 0.5f;
}

/// <summary>A unit grows faint for a while. The component is there only as long as that lasts.</summary>
public sealed class StealthUpdater : ModelUpdater
{
    private StealthElement element_ = null!;

    protected override Property Animated => Property.AlphablendFactor;

    public void Run(StealthElement element, ModelData actor)
    {
        element_ = element;
        if (!Begin(actor) || element.cycleTime_ <= 0) Stop();
    }

    public void Stop()
    {
        End();
        Destroy(this);
    }

    protected override void Show()
    {
        float share = ShareOf(element_.fadeTime_);
        Set(float.Lerp(element_.alpha_, 1, element_.type_ == StealthElement.Type.FadeOut ? 1 - share : share));
        if (elapsed >= element_.fadeTime_ + element_.cycleTime_) Stop();
    }

    protected override void OnDisabled() => Stop();
}

public sealed class GreyscaleElement : RenderElement
{
    /// <summary>Whether the colours go or come.</summary>
    public enum Type { FadeOut, FadeIn }

    public float cycleTime_ = 2;
    public Type type_ = Type.FadeIn;

    public override void Run(ModelData actor) => actor.SceneObject.GetOrAddComponent<GreyscaleUpdater>().Run(actor, this);
}

/// <summary>A body loses its colours, and stays grey until this is stopped, or gets them back.</summary>
public sealed class GreyscaleUpdater : ModelUpdater
{
    private GreyscaleElement element_ = null!;

    protected override Property Animated => Property.GreyscaleFactor;

    public void Run(ModelData actor, GreyscaleElement element)
    {
        element_ = element;
        if (Begin(actor)) Show();
    }

    public void Stop() => End();

    protected override void Show() =>
        Set(element_.type_ == GreyscaleElement.Type.FadeOut ? ShareOf(element_.cycleTime_) : 1 - ShareOf(element_.cycleTime_));
}
