using System.Numerics;
using DesignConfig;
using Host;

namespace Rendering;

public sealed class FadeAlphaElement
{
    public float cycleTime_ = 0.8f, alphaMin_ = 0.5f;
}

/// <summary>The things below it that have a <see cref="FadeAlphaUpdator"/> grow faint while they stand between the camera and a
/// fighter.</summary>
public sealed partial class OcclusionObjectAgent : QelScenelet
{
    private const float ChestHeight = 0.9f;

    private static readonly List<FadeAlphaUpdator> fadeAlphas_ = [];

    /// <summary>Whatever hides that spot of the picture fades.</summary>
    public static void ApplyFadeOutAppha(Vector3 position)
    {
        if (
            fadeAlphas_.Count == 0
            || RenderManager.isDialogueProcessing_
            || RenderManager.isVirtualCamera_
            || SceneAgent.isLoading_
            || Camera.Main is not { } camera
        )
            return;
        // Monsters wait in the next clearing, outside the picture.
        if (camera.WorldToViewport(position) is not { X: > 0 and < 1, Z: > 0 }) return;
        foreach (var thing in fadeAlphas_)
            if (thing.Hides(position + new Vector3(0, ChestHeight, 0), camera.Transform.Position)) thing.Run(isFadeIn: false);
    }

    public static void ClearAll()
    {
        foreach (var thing in fadeAlphas_) thing.Stop();
    }

    internal static void AddID(FadeAlphaUpdator thing) => fadeAlphas_.Add(thing);
    internal static void RemoveID(FadeAlphaUpdator thing) => fadeAlphas_.Remove(thing);

    protected override void OnFrame()
    {
        if (BattleSystem.BattleGame.Instance != null)
            BattleSystem.BattleGame.Instance.ForeachAliveActors(static actor => ApplyFadeOutAppha(actor.transform.Position));
    }
}

/// <summary>A thing that may hide somebody. It comes back a while after it has last been in the way.</summary>
public sealed class FadeAlphaUpdator : Component
{
    private const float Hold = 1;

    /// <summary>The box that it fills, standing on its object.</summary>
    [Set] private Vector3 size_ = new(1.5f, 4, 1.5f);

    /// <summary>Hidden while it is faint.</summary>
    [Set] private SceneObject? particleLink_;

    private float faint, heldFor;

    public bool Hides(Vector3 spot, Vector3 eye)
    {
        var box = new Bounds(Transform.Position + new Vector3(0, size_.Y / 2, 0), size_);
        return QelProjectile_Utill.IsRayIntersect(spot, (eye - spot).Normalized(), box, Vector3.Distance(spot, eye));
    }

    public void Run(bool isFadeIn) => heldFor = isFadeIn ? 0 : Hold;

    /// <summary>The object is fully seen at once.</summary>
    public void Stop()
    {
        (faint, heldFor, GetComponent<Renderer>()!.Enabled) = (0, 0, true);
        Show();
    }

    protected override void OnEnabled() => OcclusionObjectAgent.AddID(this);
    protected override void OnDisabled() => OcclusionObjectAgent.RemoveID(this);

    protected override void OnFrame()
    {
        if (heldFor <= 0 && faint == 0) return;
        heldFor -= QelTime.DeltaTime;
        faint = Math.Clamp(faint + MathF.CopySign(QelTime.DeltaTime, heldFor) / RenderingConfig.Config.fadealphaElement_.cycleTime_, 0, 1);
        Show();
    }

    private void Show()
    {
        ShaderConstant.SetFloat(
            GetComponent<Renderer>()!,
            ShaderConstant.Type.Shiness,
            float.Lerp(1, RenderingConfig.Config.fadealphaElement_.alphaMin_, faint)
        );
        if (particleLink_ != null) particleLink_.SetActive(faint < 1);
    }
}
