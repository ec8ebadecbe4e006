using System.Numerics;

namespace Host;

/// <summary>
/// Base of what a camera can see. The host keeps the list; the window draws it, and without a
/// window nothing happens.
/// </summary>
public abstract class Renderer : Component
{
    private static readonly List<Renderer> all = [];
    private Dictionary<string, float>? numbers;
    private Dictionary<string, Color>? colors;

    [Set] private int sortingOrder;
    [Set] private Color tint = Color.White;

    public static IReadOnlyList<Renderer> All => all;

    public int SortingOrder { get => sortingOrder; set => sortingOrder = value; }

    public Color Tint { get => tint; set => tint = value; }

    /// <summary>Values for the shader by name, as "dissolve" or "rim"; the drawing side knows some and leaves out the rest.</summary>
    public void SetNumber(string name, float value) => (numbers ??= [])[name] = value;
    public void SetColor(string name, Color value) => (colors ??= [])[name] = value;
    public float GetNumber(string name, float otherwise = 0) => numbers is not null && numbers.TryGetValue(name, out float v) ? v : otherwise;
    public Color GetColor(string name, Color otherwise = default) => colors is not null && colors.TryGetValue(name, out var v) ? v : otherwise;
    /// <summary>Drawn in front of the passes that darken the field.</summary>
    public bool Lifted { get; set; }

    /// <summary>The way to the side on which a "flash" is brightest; zero for all sides alike.</summary>
    public Vector3 FlashSide { get; set; }

    public void ClearNumber(string name) => numbers?.Remove(name);
    public void ClearColor(string name) => colors?.Remove(name);
    public bool HasNumber(string name) => numbers is not null && numbers.ContainsKey(name);
    public void ClearValues() { numbers?.Clear(); colors?.Clear(); FlashSide = default; }

    protected override void OnEnabled() => all.Add(this);
    protected override void OnDisabled() => all.Remove(this);

    internal static void Clear() => all.Clear();
}
