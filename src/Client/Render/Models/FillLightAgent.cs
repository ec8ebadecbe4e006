using Host;

namespace Rendering;

/// <summary>The light in which a scene shows the units that enter it.</summary>
public sealed class FillLightAgent : QelScenelet
{
    [Set] public Color diffuseColor_ = Color.White;
    [Set] public float diffuseBrightness_ = 1;

    public static FillLightAgent? Current { get; private set; }

    /// <summary>Where heroes are looked at closely, they keep their own colours.</summary>
    public void ApplyEffect(ModelData collide)
    {
        if (RenderManager.IsHighQualityZone) return;
        foreach (var body in collide.usedMeshRenderer_)
        {
            ShaderConstant.SetColor(body, ShaderConstant.Type.DiffuseColor, diffuseColor_);
            ShaderConstant.SetFloat(body, ShaderConstant.Type.Brightness, diffuseBrightness_);
        }
    }

    protected override void OnEnabled() => Current = this;

    protected override void OnDisabled()
    {
        if (Current == this) Current = null;
    }
}
