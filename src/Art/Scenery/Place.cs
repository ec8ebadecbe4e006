using System.Numerics;
using Art.Meshes;
using Art.Painting;
using Art.Units;

namespace Art.Scenery;

/// <summary>Somewhere to stand: everything needed to draw it, as numbers and meshes. x right, y up, z away from the camera.</summary>
public sealed record Place
{
    public required string Name { get; init; }

    /// <summary>Casts and catches shadows.</summary>
    public MeshData? Near { get; init; }

    /// <summary>Catches shadows at most: distant hills, tree crowns above the frame.</summary>
    public MeshData? Far { get; init; }

    /// <summary>Instead of those two, for a battlefield: it is too large to be drawn whole, and its camera never rests.</summary>
    public IReadOnlyList<Piece> Pieces { get; init; } = [];
    public required SkyLook Sky { get; init; }
    public required LightRig Light { get; init; }

    /// <summary>Units have their own light, without fog, so that they stand out.</summary>
    public required LightRig UnitLight { get; init; }
    public required CameraView Camera { get; init; }

    /// <summary>What stands so near to the eye that it rises out of the picture's lower left corner, and mirrored out of the right one:
    /// x from the side and y from below, in halves of the picture's height.</summary>
    public MeshData? Frame { get; init; }

    /// <summary>The foot of what a battlefield is known by.</summary>
    public Vector3 Landmark { get; init; }

    /// <summary>Middle and half width of the square that the shadow picture covers.</summary>
    public Vector3 ShadowCentre { get; init; }
    public float ShadowReach { get; init; } = 12;

    /// <summary>Where units can walk: corners in x and z around a flat floor at height 0.</summary>
    public IReadOnlyList<Vector2> Floor { get; init; } = [];

    /// <summary>Where the stages are on a map.</summary>
    public IReadOnlyList<Vector3> Stops { get; init; } = [];
    public IReadOnlyList<Resident> Residents { get; init; } = [];
    public IReadOnlyList<Drift> Air { get; init; } = [];

    /// <summary>Colour of the light that falls through leaves or windows in shafts; null for none.</summary>
    public Vector3? Shafts { get; init; }
}

/// <summary>What is solid casts shadows, and what is fine may be left out.</summary>
public enum PieceKind { Solid, Fine, Ground }

public sealed record Piece(MeshData Mesh, PieceKind Kind);

/// <summary>Colours of light are linear and may exceed 1; fog colours are sRGB.</summary>
/// <param name="Direction">From the ground towards the sun.</param>
/// <param name="Rim">Colour of the light along a unit's outline.</param>
public sealed record LightRig(Vector3 Direction, Vector3 Sun, Vector3 Sky, Vector3 Ground, Vector3 Rim)
{
    public Vector3 Fog { get; init; }
    public Vector3 FogTowardsSun { get; init; }

    /// <summary>Per unit of distance; 0 means no fog.</summary>
    public float FogDensity { get; init; }

    /// <summary>How quickly fog thins with height.</summary>
    public float FogHeight { get; init; }
}

/// <summary>A sky in three colours from top to horizon with a painted panorama in front.</summary>
/// <param name="Panorama">Paints it, which takes a while; null for none.</param>
/// <param name="PanoramaPlace">Picture coordinates are (angle * X + Y, 1 - (height - Z) * W), where angle is atan2(x, z) and height the y of the view direction.</param>
public sealed record SkyLook(Vector3 Top, Vector3 Middle, Vector3 Horizon, Vector3 SunDirection, Vector3 SunGlow, Func<ImageData>? Panorama, Vector4 PanoramaPlace);

/// <param name="Angle">Vertical field of view in degrees.</param>
public sealed record CameraView(Vector3 Eye, Vector3 Target, float Angle);

/// <summary>Somebody in the background.</summary>
/// <param name="Yaw">Degrees; 0 looks away from the camera.</param>
public sealed record Resident(UnitSpec Spec, Vector3 At, float Yaw, string Clip = "idle2");

/// <summary>Small things in the air, drawn over the scene.</summary>
/// <param name="Particle">One of <see cref="Particles.Names"/>.</param>
/// <param name="Size">Smallest and largest, in interface units.</param>
/// <param name="Speed">Interface units per second, x right and y down.</param>
public sealed record Drift(string Particle, Vector3 Colour, int Count, Vector2 Size, Vector2 Speed, bool Shines = false);
