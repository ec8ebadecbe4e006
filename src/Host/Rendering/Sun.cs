/*
 * Enabled suns stand in the order of their enabling and the newest is current, so disabling it
 * hands over to the one enabled before it.
 */
using System.Numerics;

namespace Host;

/// <summary>Light and air of a scene. The last enabled one counts.</summary>
public sealed class Sun : Component
{
    private static readonly List<Sun> all = [];

    [Set] private Color light = new(1.04f, 0.86f, 0.60f), sky = new(0.50f, 0.56f, 0.80f), ground = new(0.60f, 0.46f, 0.42f), fog = Color.Hex("CFE0F2");
    [Set] private float fogDensity = 0.008f;

    /// <summary>
    /// Enabling A and then B gives B; disabling B gives A again, and null once A is disabled too.
    /// </summary>
    public static Sun? Current => all.Count > 0 ? all[^1] : null;

    public Color Light { get => light; set => light = value; }
    public Color Sky { get => sky; set => sky = value; }
    public Color Ground { get => ground; set => ground = value; }
    public Color Fog { get => fog; set => fog = value; }
    public float FogDensity { get => fogDensity; set => fogDensity = value; }
    public Vector3 Direction => Transform.Forward;

    protected override void OnEnabled() => all.Add(this);
    protected override void OnDisabled() => all.Remove(this);

    internal static void Clear() => all.Clear();
}
