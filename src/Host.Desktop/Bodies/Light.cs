using System.Numerics;

namespace Host.Desktop.Bodies;

/// <summary>Light and air as the shaders want them; strengths are linear.</summary>
internal record struct Light
{
    public Vector3 ToSun, Sun, Sky, Ground, Rim, Air, AirToSun;
    /// <summary>Density, thinning with height, distance without any.</summary>
    public Vector3 Haze;

    private static readonly Vector3 usualDirection = Vector3.Normalize(new(-.38f, .60f, -.70f));

    /// <summary>What falls on the scenery.</summary>
    public static Light OfScene(Sun? sun) => sun == null
        ? new() { ToSun = usualDirection, Sun = new(1.04f, .86f, .60f), Sky = new(.50f, .56f, .80f), Ground = new(.60f, .46f, .42f), Rim = new(1, .86f, .6f) }
        : new()
        {
            ToSun = -sun.Direction, Sun = Part(sun.Light), Sky = Part(sun.Sky), Ground = Part(sun.Ground), Rim = new(1, .86f, .6f),
            Air = Part(sun.Fog), AirToSun = Vector3.Lerp(Part(sun.Fog), new(1, .90f, .74f), .7f), Haze = new(sun.FogDensity, .012f, 4),
        };

    /// <summary>
    /// What falls on units: clear and warm whatever the place, so that they stand out, with a share
    /// of the scene's own light, so that they belong to it.
    /// </summary>
    public static Light OfUnits(in Light scene)
    {
        const float Own = .7f;
        return scene with
        {
            ToSun = Vector3.Normalize(scene.ToSun with { Y = MathF.Max(scene.ToSun.Y, .5f), Z = MathF.Min(scene.ToSun.Z, -.4f) }),
            Sun = Vector3.Lerp(scene.Sun, new(1.08f, .94f, .72f), Own),
            Sky = Vector3.Lerp(scene.Sky, new(.62f, .68f, .86f), Own),
            Ground = Vector3.Lerp(scene.Ground, new(.56f, .48f, .50f), Own),
            Rim = new(1, .88f, .55f),
            Haze = default,
        };
    }

    private static Vector3 Part(Color c) => new(c.R, c.G, c.B);
}
