using Host;

namespace Rendering;

[Pending("the values of shaders")]
public static partial class ShaderConstant
{
    [Pending("the values of shaders")]
    public static void SetGlobalFloat(Type type, float value) => Pending.Note();

    [Pending("the values of shaders")]
    public static void SetGlobalColor(Type type, Color value) => Pending.Note();

    public static Texture? GetTexture(Material material, Type type) => material.GetTexture(type.ToString());
    public static void SetTexture(Material material, Type type, Texture? value) => material.SetTexture(type.ToString(), value);
}
