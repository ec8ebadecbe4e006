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

/// <summary>Scales the root bone of a model once.</summary>
public sealed class BoneScaleCorrection : Component
{
    [Set] private float scale_ = 1;

    private Transform? rootBones_;

    protected override void OnEnabled()
    {
        if (rootBones_ != null) return;
        rootBones_ = Array.Find(
            GetComponentsInChildren<Transform>(includeInactive: true),
            static t => t.Name.Equals("bip001", StringComparison.OrdinalIgnoreCase)
        );
        if (rootBones_ != null) rootBones_.LocalScale = new(scale_);
        else QelDebug.Log($"BoneScaleCorrection: '{Name}' has no root bone.");
    }
}
