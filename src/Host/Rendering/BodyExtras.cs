using System.Numerics;

namespace Host;

/// <summary>A chain of bones that lags behind the body and swings back.</summary>
/// <param name="Damping">The share of its speed that it loses in a sixtieth of a second.</param>
/// <param name="Elasticity">How hard it is drawn back.</param>
/// <param name="Stiffness">0 lets it swing out flat, 1 not at all.</param>
/// <param name="Inertia">The share of the body's movement that it follows at once.</param>
public readonly record struct BoneSpring(string Bone, float Damping, float Elasticity, float Stiffness, float Inertia);

/// <summary>A see-through copy of a body, in the pose in which it is first drawn.</summary>
public sealed class Ghost
{
    public Color Rim { get; set; }
    public Color Glow { get; set; }
    public float Opacity { get; set; }
    public float Scale { get; set; } = 1;

    /// <summary>Where the body stood when it left the copy behind.</summary>
    public Vector3 Place { get; set; }

    /// <summary>The window's copy of the bones; empty until it has drawn the ghost.</summary>
    public List<Vector4> Bones { get; } = [];
}
