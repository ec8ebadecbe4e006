namespace Qel.Patch;

/// <summary>The folder of a download group, for each format of pictures.</summary>
public readonly struct BundleGroupPath(string path_etc2, string path_astc)
{
    public readonly string path_etc2 = path_etc2, path_astc = path_astc;

    public string GetPath(Setting.eTextureType textureType) => textureType switch
    {
        Setting.eTextureType.ETC2 => path_etc2,
        Setting.eTextureType.ASTC => path_astc,
        _ => "",
    };
}
