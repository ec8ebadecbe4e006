using System.Numerics;
using Host;

namespace Rendering;

/// <summary>Somebody who belongs to a place: always at the same movement, and in the light of a lamp that is near.</summary>
public sealed class Bystander : Component
{
    private static readonly Color lamplight = Color.Hex("FFB35A");

    [Set] public string move = "idle";

    /// <summary>Where the lamp is, from the outermost object.</summary>
    [Set] public Vector3 lamp;

    /// <summary>How much of its light falls on him; 0 for none.</summary>
    [Set] public float lit;

    protected override void OnEnabled()
    {
        if (GetComponent<Animator>() is { } animator) animator.Play(move);
        if (lit > 0 && GetComponent<ModelRenderer>() is { } body) Light(body, lamp - Transform.LocalPosition - Vector3.UnitY, lit);
    }

    /// <summary>Only the side towards the lamp catches much of it.</summary>
    public static void Light(ModelRenderer body, Vector3 toLamp, float strength)
    {
        body.SetColor("flash", lamplight);
        body.SetNumber("flash", strength);
        body.FlashSide = toLamp.Normalized();
    }
}
