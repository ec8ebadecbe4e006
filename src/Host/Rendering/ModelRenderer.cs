using System.Numerics;

namespace Host;

/// <summary>
/// A body in the world: a unit, a prop or a whole scenery, by the name of its model. Units take
/// their pose from the <see cref="Animator"/> on the same object or above it.
/// </summary>
public sealed class ModelRenderer : Renderer
{
    [Set] private string model = "";
    [Set] private bool castsShadow = true, outline = true;
    [Set] private string face = "";

    /// <summary>Name under which the art source knows the model, with its parameters, as "unit/hero?class=2&amp;seed=7".</summary>
    public string Model { get => model; set => model = value; }
    public bool CastsShadow { get => castsShadow; set => castsShadow = value; }
    public bool Outline { get => outline; set => outline = value; }

    /// <summary>How wide the ground is dark below a thing; units have their own spots.</summary>
    public float Spot { get; set; }

    /// <summary>A wider outline that shows on whose side somebody is; none for the usual dark one.</summary>
    public Color? SideColor { get; set; }

    /// <summary>Expression of a unit's face; empty for the one its clip gives.</summary>
    public string Face { get => face; set => face = value; }

    /// <summary>Degrees that are added to the turn of a unit's head: down, and to its right.</summary>
    public Vector2 HeadTurn { get; set; }

    /// <summary>From 0 to 1: how loosely a unit's limbs and head flail.</summary>
    public float Flailing { get; set; }

    /// <summary>From 0 to 1: how much it stands ready to fight instead of at ease.</summary>
    public float Guard { get; set; }

    /// <summary>From 0 to 1: how far it recoils from a blow, whatever else it does.</summary>
    public float Flinch { get; set; }

    /// <summary>The pose that is drawn stays until then; the movement itself goes on.</summary>
    public float StillUntil { get; set; }

    /// <summary>The share of a movement's way that is drawn: who is much larger than others would land on them.</summary>
    public float Lunge { get; set; } = 1;

    /// <summary>The share of a movement's leap that is drawn: a giant's head would leave the picture.</summary>
    public float Leap { get; set; } = 1;

    /// <summary>From 0 to 1: how much darker it is because another one is to be seen.</summary>
    public float Shaded { get; set; }

    /// <summary>How many metres before it somebody may stand and still be covered by it.</summary>
    public float Before { get; set; }

    /// <summary>How far its movement now carries the body from where it stands at rest.</summary>
    public (Vector3 Feet, Vector3 Head) Carried => Carrier?.Invoke(this) ?? default;

    /// <summary>Only the drawing side knows the movements.</summary>
    public static Func<ModelRenderer, (Vector3 Feet, Vector3 Head)>? Carrier { get; set; }

    /// <summary>How high the lowest part of a unit's body is above its ground while it rests.</summary>
    public float Clearance => Measure?.Invoke(this).Clearance ?? 0;

    /// <summary>How high above that a unit's head reaches, with hat and horns; 0 without a window.</summary>
    public float Crown => Measure?.Invoke(this).Crown ?? 0;

    public static Func<ModelRenderer, (float Clearance, float Crown)>? Measure { get; set; }

    /// <summary>Half the width of a creature's body with its arms but without its wings; 0 for people, who are all alike, and without a
    /// window.</summary>
    public float HalfWidth => MeasureHalfWidth?.Invoke(this) ?? 0;

    public static Func<ModelRenderer, float>? MeasureHalfWidth { get; set; }

    /// <summary>Whether a place can be shown; it begins to be built when somebody asks. Always without a window.</summary>
    public static bool IsBuilt(string place) => Builder?.Invoke(place) ?? true;

    public static Func<string, bool>? Builder { get; set; }

    public IReadOnlyList<BoneSpring> Springs { get; set; } = [];
    public List<Ghost> Ghosts { get; } = [];
}
