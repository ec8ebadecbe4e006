using Host;

namespace BundleSystem;

/// <summary>The kind of an asset, as the catalogue stores it.</summary>
public enum AssetTypes
{
    None,
    Object,
    Font,
    Text,
    Audio,
    Sprite,
    Texture,
    Lighting,
    LightmapSnapshot,
    Shader,
    Material,
    Animator,
    AnimationClip,
    AnimatorController,
    NavMesh,
    Mesh,
    ParticleSystem,
    ObjectTemplate,
    Scene,
    MaxCount,
}

public static class ConvertAssetType
{
    /// <summary>The class of object to ask for. Shaders are texts here, and meshes come with the models that use them.</summary>
    public static Type ToSystemType(AssetTypes type) => type switch
    {
        AssetTypes.Text or AssetTypes.Shader => typeof(TextAsset),
        AssetTypes.Audio => typeof(SoundClip),
        AssetTypes.Sprite or AssetTypes.Texture => typeof(Texture),
        AssetTypes.Material => typeof(Material),
        AssetTypes.AnimationClip => typeof(ClipInfo),
        AssetTypes.ObjectTemplate => typeof(SceneObject),
        _ => typeof(object),
    };
}
