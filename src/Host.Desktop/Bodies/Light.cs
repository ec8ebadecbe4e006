using System.Numerics;
using Art.Scenery;

namespace Host.Desktop.Bodies;

/// <summary>Light and air as the shaders want them; strengths are linear.</summary>
internal record struct Light
{
    public Vector3 ToSun, Sun, Sky, Ground, Rim, Air, AirToSun;
    /// <summary>Density, thinning with height, distance without any.</summary>
    public Vector3 Haze;

    private static readonly LightRig usual = new(Vector3.Normalize(new(-.38f, .60f, -.70f)), new(1.04f, .86f, .60f), new(.50f, .56f, .80f), new(.60f, .46f, .42f), new(1, .86f, .6f));
    private static readonly LightRig usualUnits = new(usual.Direction, new(1.08f, .94f, .72f), new(.62f, .68f, .86f), new(.56f, .48f, .50f), new(1, .88f, .55f));

    /// <summary>What falls on the scenery: the scene's own sun, or else that of the place.</summary>
    public static Light OfScene(Sun? sun, Place? place) => sun == null ? Of(place?.Light ?? usual) : new()
    {
        ToSun = -sun.Direction, Sun = Part(sun.Light), Sky = Part(sun.Sky), Ground = Part(sun.Ground), Rim = usual.Rim,
        Air = Part(sun.Fog), AirToSun = Vector3.Lerp(Part(sun.Fog), new(1, .90f, .74f), .7f), Haze = new(sun.FogDensity, .012f, 4),
    };

    /// <summary>
    /// What falls on units: clear and warm whatever the place, so that they stand out. A sun of the
    /// scene's own tints it, so that they belong to the night or the fire around them.
    /// </summary>
    public static Light OfUnits(Sun? sun, Place? place)
    {
        var own = Of(place?.UnitLight ?? usualUnits);
        if (sun == null) return own;
        const float Share = .35f;
        return own with { Sun = Vector3.Lerp(own.Sun, Part(sun.Light), Share), Sky = Vector3.Lerp(own.Sky, Part(sun.Sky), Share), Ground = Vector3.Lerp(own.Ground, Part(sun.Ground), Share) };
    }

    private static Light Of(LightRig rig) => new()
    {
        ToSun = rig.Direction, Sun = rig.Sun, Sky = rig.Sky, Ground = rig.Ground, Rim = rig.Rim,
        Air = rig.Fog, AirToSun = rig.FogTowardsSun, Haze = new(rig.FogDensity, rig.FogHeight, 4),
    };

    private static Vector3 Part(Color c) => new(c.R, c.G, c.B);
}
