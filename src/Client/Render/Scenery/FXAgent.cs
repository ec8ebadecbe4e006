using System.Numerics;
using Host;

namespace Rendering;

/// <summary>The root of a scenery's effects. The lowest quality has none, and those far from the camera rest.</summary>
public sealed class FXAgent : QelScenelet
{
    // An effect comes back only this much nearer than where it went.
    private const float Margin = 3;

    private static FXAgent? root_;

    [Set] private float cullDistance_ = 35;

    private Effect[] small = [];

    public static void Show(bool value)
    {
        if (root_ != null) root_.gameObject.SetActive(value);
    }

    protected override void OnStart()
    {
        root_ = this;
        small =
        [
            .. GetComponentsInChildren<Effect>(includeInactive: true)
                .Where(static e => !e.Name.Contains("cloud") && !e.Name.Contains("ignore")),
        ];
        Show(RenderManager.GetQualityLevel() > QualityLevel.Low);
    }

    protected override void OnFrame()
    {
        if (Camera.Main is not { } camera) return;
        foreach (var effect in small)
            effect.Enabled =
                Vector3.Distance(effect.Transform.Position, camera.Transform.Position) < cullDistance_ - (effect.Enabled ? 0 : Margin);
    }
}

/// <summary>A cloud drifts to and fro and grows fainter and denser, until it is sent away.</summary>
public sealed class CloudMoveEffect : Component
{
    [Set] private float blinkPower_ = 0.1f, blinkSpeed_ = 0.1f, moveSpeed_ = 0.1f, moveDistance_ = 0.1f;

    private Vector3 home;
    private float left = 1, removeTime;

    public void Remove(float seconds) => removeTime = MathF.Max(seconds, float.Epsilon);

    protected override void OnCreated() => home = Transform.LocalPosition;

    protected override void OnEnabled() => (left, removeTime) = (1, 0);

    protected override void OnFrame()
    {
        if (removeTime > 0) left = MathF.Max(0, left - Clock.Delta / removeTime);
        Transform.LocalPosition = home + new Vector3(MathF.Sin(Clock.Time * moveSpeed_ + home.X) * moveDistance_, 0, 0);
        float opacity = left * (1 - blinkPower_ * (1 + MathF.Sin(Clock.Time * blinkSpeed_ * MathF.Tau)) / 2);
        if (GetComponent<Renderer>() is { } body) ShaderConstant.SetFloat(body, ShaderConstant.Type.AlphablendFactor, opacity);
        if (GetComponent<Effect>() is { } puffs) puffs.Shade = Color.White with { A = opacity };
        Enabled = left > 0;
    }
}
