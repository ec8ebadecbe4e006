using System.Numerics;
using Host;

namespace Rendering;

/// <summary>The finish of a picture. All at their defaults change nothing.</summary>
public readonly record struct PostProcessProfile(
    float Bloom = 0, float Vignette = 0, float Grain = 0, float Temperature = 0, float Saturation = 0, float Contrast = 0,
    float LensDistortion = 0, float ChromaticAberration = 0, float DepthOfField = 0)
{
    public static PostProcessProfile Lerp(in PostProcessProfile a, in PostProcessProfile b, float t) =>
        new(
            float.Lerp(a.Bloom, b.Bloom, t),
            float.Lerp(a.Vignette, b.Vignette, t),
            float.Lerp(a.Grain, b.Grain, t),
            float.Lerp(a.Temperature, b.Temperature, t),
            float.Lerp(a.Saturation, b.Saturation, t),
            float.Lerp(a.Contrast, b.Contrast, t),
            float.Lerp(a.LensDistortion, b.LensDistortion, t),
            float.Lerp(a.ChromaticAberration, b.ChromaticAberration, t),
            float.Lerp(a.DepthOfField, b.DepthOfField, t)
        );
}

/// <summary>Gives its camera's picture a finish, and moves it from a saved one to another. The lowest quality has none.</summary>
public sealed partial class PostProcessUpdator : Component
{
    private const float BloomFrom = 0.8f;

    private ScreenPass grade = null!, depth = null!, grain = null!, vignette = null!;

    public PostProcessProfile Profile { get; set; }

    /// <summary>Who stays sharp when the rest of the picture doesn't; without one, its middle.</summary>
    public Transform? Focus { get; set; }

    public static PostProcessUpdator? OfMainCamera() =>
        Camera.Main is { } camera ? camera.SceneObject.GetOrAddComponent<PostProcessUpdator>() : null;

    protected override void OnCreated()
    {
        (grade, depth, grain, vignette) = (Add(PassKind.Grade), Add(PassKind.Blur), Add(PassKind.Noise), Add(PassKind.Edge));
        vignette.Colour = Color.Black;
    }

    protected override void OnLateFrame()
    {
        var p = Hardware.Detail == QualityLevel.Low ? default : Profile;
        grade.Detail = new(1 + p.Saturation, 1 + p.Contrast, p.LensDistortion, p.ChromaticAberration);
        grade.Colour = new(1 + p.Temperature * 0.2f, 1, 1 - p.Temperature * 0.2f, 1);
        grade.Amount = p.Temperature != 0 || grade.Detail != new Vector4(1, 1, 0, 0) ? 1 : 0;
        var sharp = Focus != null && GetComponent<Camera>() is { } camera ? camera.WorldToViewport(Focus.Position) : new(0.5f);
        (depth.Amount, depth.Detail) = (Hardware.Detail == QualityLevel.High ? p.DepthOfField : 0, new(sharp.X, sharp.Y, 0.3f, 0.4f));
        (grain.Amount, grain.Detail) = (p.Grain * 0.2f, new(Clock.Time % 1, 1, 0, 0));
        vignette.Amount = p.Vignette;
        if (p.Bloom > 0 || GetComponent<QelBloom>() != null)
            SceneObject.GetOrAddComponent<QelBloom>().settings = new() { threshold = BloomFrom, intensity = p.Bloom };
    }

    private ScreenPass Add(PassKind kind)
    {
        var pass = SceneObject.AddComponent<ScreenPass>();
        (pass.Kind, pass.Amount) = (kind, 0);
        return pass;
    }
}

/// <summary>The depth of field of a cut-scene.</summary>
public static class DOFUpdater
{
    public static void Begin(string targetName)
    {
        if (PostProcessUpdator.OfMainCamera() is { } finish)
            finish.Focus = SceneObject.Find(targetName) is { } target ? target.Transform : null;
    }

    /// <summary>Both from 0 to 1: a small aperture and a great intensity blur most.</summary>
    public static void Process(float aperture, float intensity)
    {
        if (PostProcessUpdator.OfMainCamera() is { } finish && finish.Focus != null)
            finish.Profile = finish.Profile with { DepthOfField = Math.Clamp(intensity, 0, 1) * (1 - Math.Clamp(aperture, 0, 1)) };
    }

    public static void End()
    {
        if (PostProcessUpdator.OfMainCamera() is { } finish)
            (finish.Focus, finish.Profile) = (null, finish.Profile with { DepthOfField = 0 });
    }
}

/// <summary>The fog of a cut-scene. It stays as it was left.</summary>
public static class LightMapFogUpdator
{
    // At its end distance the fog hides nineteen twentieths.
    private const float Thick = 3;

    private static Color fromFogColor_, toFogColor_;
    private static float fromEndDistant_, toEndDistant_;

    public static void Begin(Color toFogColor, float fromEndDistant, float toEndDistant)
    {
        if (Sun.Current == null) QelDebug.LogError("[QEL] : LightMapFogUpdator : Run() : This map is not setting to fog");
        else (fromFogColor_, toFogColor_, fromEndDistant_, toEndDistant_) = (Sun.Current.Fog, toFogColor, fromEndDistant, toEndDistant);
    }

    public static void Process(float factor)
    {
        if (Sun.Current == null) return;
        factor = Math.Clamp(factor, 0, 1);
        Sun.Current.Fog = Color.Lerp(fromFogColor_, toFogColor_, factor);
        Sun.Current.FogDensity = Thick / MathF.Max(float.Lerp(fromEndDistant_, toEndDistant_, factor), 1);
    }
}

/// <summary>The bloom of its camera follows the player's option.</summary>
public sealed class HDRController : Component
{
    [Set] private float threshold_ = 0.92f, intensity_ = 0.15f;

    private QelBloom? bloom_;

    protected override void OnCreated()
    {
        if (Hardware.HasGraphicsCard)
            (bloom_ = SceneObject.GetOrAddComponent<QelBloom>()).settings = new() { threshold = threshold_, intensity = intensity_ };
    }

    protected override void OnFrame()
    {
        if (bloom_ != null && GameOptionManager.instance != null) bloom_.Enabled = GameOptionManager.instance.GameOption.isHDR_;
    }
}
