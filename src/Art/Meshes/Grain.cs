namespace Art.Meshes;

/// <summary>
/// What a surface of a hero is made of, in the alpha of its colour. The shader of bodies seen from near paints folds, strands and
/// engraved edges by it; see content/shaders/grain.glsl.
/// </summary>
internal static class Grain
{
    /// <summary>Smooth, as skin is.</summary>
    public const byte None = 255;

    /// <summary>Smooth, and without an outline of its own.</summary>
    public const byte Soft = 254;

    /// <summary>A plate whose <see cref="Vertex.Uv"/> grows from its edge, 0, over its bevel, 1, to its middle; a long one has no more than that.</summary>
    public const byte Plate = 127;

    private const byte Hair = 128;
    private const float Step = .02f;

    /// <summary>Below 127 cloth, from 128 hair; the rest is the way around it in steps of 2 cm.</summary>
    public static byte Of(float girth, bool isHair) => (byte)(Math.Clamp(MathF.Round(girth / Step), 2, 125) + (isHair ? Hair : 0));
}
