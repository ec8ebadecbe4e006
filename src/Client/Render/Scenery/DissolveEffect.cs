using System.Collections;
using System.Numerics;
using Host;

namespace Rendering;

/// <summary>The things below it burn into being or away: all at once, or one after the other as a front sweeps over them.</summary>
public sealed class DissolveEffect : QelScenelet
{
    public enum FadeType { In, Out }
    public enum MethodType { Normal, Direction }

    // How far the front has passed a thing, in metres, when it is fully dissolved.
    private const float FrontDepth = 6;

    [Set] public FadeType fadeType_;
    [Set] public MethodType methodType_;

    /// <summary>The front goes the hero's way, not across the picture.</summary>
    [Set] private bool isActorDirection_;

    /// <summary>The front begins at the offset from the hero and goes the distance.</summary>
    [Set] private float cycleTime_ = 2, distance_ = 50, offset_ = -10;

    private Renderer[] Things => GetComponentsInChildren<Renderer>(includeInactive: true);

    public void Run(float cycleTime, FadeType fadeType, MethodType methodType, Transform? actorTM)
    {
        (cycleTime_, fadeType_, methodType_) = (cycleTime, fadeType, methodType);
        Run(actorTM, 0);
    }

    public void Run(Transform? actorTM, float delayTime)
    {
        var way =
            isActorDirection_ && actorTM != null ? actorTM.Forward
            : Camera.Main is { } camera ? camera.Transform.Right
            : Vector3.UnitX;
        StartTask(Dissolve((actorTM != null ? actorTM : transform).Position + way * offset_, way, delayTime));
    }

    protected override void OnCreated()
    {
        foreach (var thing in Things) thing.Enabled &= fadeType_ == FadeType.Out;
    }

    private IEnumerator Dissolve(Vector3 start, Vector3 way, float delay)
    {
        yield return new WaitSeconds(delay);
        var things = Things;
        for (float elapsed = 0; elapsed < cycleTime_; elapsed += QelTime.DeltaTime)
        {
            foreach (var thing in things)
            {
                float share = elapsed / cycleTime_;
                if (methodType_ == MethodType.Direction)
                    share = Math.Clamp((share * distance_ - Vector3.Dot(thing.Transform.Position - start, way)) / FrontDepth, 0, 1);
                thing.Enabled = true;
                ShaderConstant.SetFloat(thing, ShaderConstant.Type.DissolveFactor, fadeType_ == FadeType.In ? share : 1 - share);
            }
            yield return null;
        }
        foreach (var thing in things)
        {
            ShaderConstant.Clear(thing, ShaderConstant.Type.DissolveFactor);
            thing.Enabled = fadeType_ == FadeType.In;
        }
    }
}

public sealed class DissolveTrigger : MapEventTrigger
{
    [Set] private DissolveEffect obj_ = null!;
    [Set] private float delayTime_;

    protected override void Fire(Transform hero) => obj_.Run(hero, delayTime_);
}

/// <summary>A whole map gives way to another, or appears, in burning patches.</summary>
public sealed class DirectionDissolveAgent : QelScenelet
{
    [Set] public DissolveElement.Type type_;
    [Set] public float cycleTime_ = 2;

    /// <summary>The map that changes with this one.</summary>
    [Set] public DirectionDissolveAgent? link_;

    public void Run() => StartTask(Change());

    // The old map is drawn once more for the picture that dissolves.
    private IEnumerator Change()
    {
        RenderAgent.Pass<ScreenDirection>().Run(cycleTime_, inverse: false);
        yield return null;
        Show();
        if (link_ != null) link_.Show();
    }

    private void Show()
    {
        foreach (var part in GetComponentsInChildren<Renderer>(includeInactive: true)) part.Enabled = type_ == DissolveElement.Type.FadeIn;
    }
}
