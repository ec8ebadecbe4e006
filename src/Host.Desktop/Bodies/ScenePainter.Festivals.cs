using System.Numerics;
using Art.Scenery;
using Art.Units;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>Who presents an event before what its place is known by, in one light with it.</summary>
internal sealed partial class ScenePainter
{
    /// <summary>Measured in heights of the picture: where the host stands from its left edge, how far to both sides he may reach, how
    /// high his feet are and how high he may be.</summary>
    private const float HostPlace = .285f, HostLeft = .03f, HostRight = .535f, HostFeet = .115f, HostHeight = .72f;

    /// <summary>People up to this size are as large as they are, taller ones are seen from farther away.</summary>
    private const float UsualHost = 1.86f;

    /// <summary>How far before the landmark he stands, and how much height is seen there.</summary>
    private const float BeforeLandmark = 5, SeenBehind = 6;

    /// <summary>From so far above his middle one sees the ground on which he stands.</summary>
    private const float OverHost = .9f;

    /// <summary>How far the shadow under his feet reaches. It is a closed one: whatever is held aside would tear it.</summary>
    private const float Footing = .46f;
    private readonly Lazy<ShaderProgram> footing = new(static () => new("backdrop.vert", "footing.frag"));

    /// <summary>What is so large that it is seen from farther away.</summary>
    private static readonly Dictionary<string, float> larger = new() { ["hall_tales"] = 1.3f, ["hall_savings"] = 1.12f, ["hall_kitchen"] = 1.15f, ["meadow_office"] = 1.16f };

    /// <param name="host">A model, one of the poses in which portraits present something, and maybe a thing beside him; nothing for the
    /// place alone.</param>
    private void PaintFestival(PlaceBody place, Target picture, string[]? host, bool isGala = false)
    {
        float aspect = picture.Width / (float)picture.Height;
        // At a gala he stands in the middle, on a stage.
        var (at, from, to, step) = isGala ? (aspect / 2, .03f, aspect - .03f, GalaStep) : (HostPlace, HostLeft, HostRight, 0);
        var (feetAt, high) = isGala ? (.09f, .86f) : (HostFeet, HostHeight);
        var mark = place.Place.Landmark;
        float side = MathF.Sign(mark.Z), seen = isGala ? 1 : UsualHost / HostHeight, shift = 0;
        var view = new UnitView();
        var pose = host is [_, var named, ..] ? Portraits.PoseOf(named) : default;
        if (host is not null)
        {
            view.Stand(store.Get(host[0]), Matrix4x4.CreateRotationY(166 * Angles.Degree), pose.Clip, pose.Phase, pose.Mood);
            var (left, right, top) = view.Reach();
            seen = MathF.Max(seen, MathF.Max((top + step) / high, (right - left) / (to - from)));
            shift = MathF.Min(MathF.Max(0, seen * (from - at) - left), seen * (to - at) - right);
        }
        // From the host: to the right, up, and towards the landmark.
        float behind = SeenBehind * larger.GetValueOrDefault(place.Place.Name, 1);
        float distance = BeforeLandmark * seen / (behind - seen);
        float angle = 2 * MathF.Atan(seen / 2 / distance) / Angles.Degree, middle = seen * (.5f - feetAt);
        Vector3 feet = new(mark.X - LandmarkAside * side, 0, mark.Z - BeforeLandmark * side);
        var eye = EyeAt(At(0, middle + OverHost, -distance), At(0, middle, 0), aspect, angle: angle);
        // He is seen straight on, though he stands at the left.
        var moved = eye.Projection;
        moved.M31 = 2 * at / aspect - 1;
        eye = new(eye.At, eye.View, moved);

        var light = Light.OfScene(null, place.Place);
        fields.Prepare(place, light.ToSun);
        if (host is not null)
        {
            var turned = Matrix4x4.CreateRotationY((166 + (side > 0 ? 0 : 180)) * Angles.Degree);
            view.Stand(view.Body, turned * Matrix4x4.CreateTranslation(At(shift, step, 0)), pose.Clip, pose.Phase, pose.Mood);
        }
        Begin(picture);
        fields.Draw(place, eye, light, picture.Width, picture.Height);
        if (host is null) return;
        if (isGala) host = [host[0], host[1], "podium_1"];
        // A podium stands where the window puts its prizes, however large the host is.
        bool isPodium = host is [_, _, ['p', 'o', 'd', ..], ..];
        float size = isPodium && !isGala ? seen * HostHeight / UsualHost : 1;
        var spot = isPodium ? At(host[2][^1] switch { '1' => shift, '2' => PodiumOfTwo * size, _ => PodiumAside * size }, 0, 0) : At(ThingAside, 0, ThingBehind);
        if (host.Length > 2) DarkenUnder(spot, eye, (isPodium ? 1.4f : 1) * size * Footing / seen * new Vector2(1 / aspect, OverHost / distance));
        DarkenUnder(At(shift, .02f, 0), eye, Footing / seen * new Vector2(1 / aspect, OverHost / distance));
        bodies.Begin(eye, Light.OfUnits(null, place.Place), picture.Width, picture.Height);
        bodies.DrawUnit(view, new UnitLook { RimStrength = 1.7f }, outline: 3.4f);
        if (host is [_, _, var beside, ..] && Things.Build(beside) is { } model)
        {
            var thing = new MeshBuffer(model);
            bodies.DrawProp(thing, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(((isPodium ? 0 : ThingTurn) + (side > 0 ? 0 : 180)) * Angles.Degree) * Matrix4x4.CreateTranslation(spot), new UnitLook { RimStrength = .8f }, outline: 3, apart: .012f);
            thing.Free();
        }
        bodies.End();

        Vector3 At(float right, float up, float ahead) => feet + new Vector3(right * side, up, ahead * side);
    }

    /// <param name="size">How far it reaches to the side and up, as shares of the picture.</param>
    private void DarkenUnder(Vector3 feet, in Eye eye, Vector2 size)
    {
        var program = footing.Value;
        if (!program.Works) return;
        var seen = Vector4.Transform(feet, eye.ToClip);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        program.Use();
        program.Set("centre", new Vector2(seen.X, seen.Y) / seen.W / 2 + new Vector2(.5f));
        program.Set("size", size);
        FullScreen.Draw();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>How high that stage is.</summary>
    private const float GalaStep = .16f;

    /// <summary>Where a thing stands beside the host.</summary>
    private const float ThingAside = .44f, ThingBehind = .7f, ThingTurn = 14, PodiumAside = 1.2f, PodiumOfTwo = .96f;

    /// <summary>How far to the right of him it is, so that he doesn't hide it.</summary>
    private const float LandmarkAside = .5f;
}
