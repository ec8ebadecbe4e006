using Host;

namespace Rendering;

/// <summary>The one place that says which of the game's properties the window draws, and under which name. Others are stored by their
/// own.</summary>
public static partial class ShaderConstant
{
    public static Texture? GetTexture(Material material, Type type) => material.GetTexture(type.ToString());
    public static void SetTexture(Material material, Type type, Texture? value) => material.SetTexture(type.ToString(), value);

    public static float GetFloat(Renderer body, Type type) => AsDrawn(type, body.GetNumber(GetID(type), AsDrawn(type, Neutral(type))));
    public static void SetFloat(Renderer body, Type type, float value) => body.SetNumber(GetID(type), AsDrawn(type, value));
    public static void SetColor(Renderer body, Type type, Color value) => body.SetColor(GetID(type), value);

    /// <summary>The body is drawn as if the property and its colour had never been set.</summary>
    public static void Clear(Renderer body, Type type)
    {
        body.ClearNumber(GetID(type));
        body.ClearColor(GetID(type));
    }

    /// <summary>A number and the colour that goes with it share their name.</summary>
    public static string GetID(Type type) => type switch
    {
        Type.DissolveFactor or Type.DissolveRampTex => "dissolve",
        Type.AlphablendFactor or Type.Shiness => "fade",
        Type.GreyscaleFactor => "grey",
        Type.HitFactor or Type.HitColor or Type.FlashFactor or Type.FlashColor or Type.EmissiveColor => "flash",
        Type.RimThickness or Type.RimColor => "rim",
        Type.Brightness or Type.SpriteIntensity or Type.DiffuseColor or Type.TintColor => "light",
        _ => type.ToString(),
    };

    private static float Neutral(Type type) =>
        type is Type.DissolveFactor or Type.AlphablendFactor or Type.Shiness or Type.Brightness ? 1 : 0;

    // The game counts what is left of a body, the window what is gone.
    private static float AsDrawn(Type type, float value) => type == Type.DissolveFactor ? 1 - value : value;
}
