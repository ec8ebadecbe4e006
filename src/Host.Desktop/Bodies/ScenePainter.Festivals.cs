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

    /// <summary>The same for the winner of a prize, which stands at his side.</summary>
    private const float WinnerPlace = .42f, WinnerLeft = .01f, WinnerRight = .86f, WinnerFeet = .085f, WinnerHeight = .82f, PrizePlace = .97f;

    /// <summary>How far before the landmark he stands.</summary>
    private const float BeforeLandmark = 5;

    /// <summary>How far the shadow under his feet reaches. It is a closed one: whatever is held aside would tear it.</summary>
    private const float Footing = .46f;
    private readonly Lazy<ShaderProgram> footing = new(static () => new("backdrop.vert", "footing.frag"));

    /// <summary>How a landmark is seen: how much height there is in the picture, from how far above the host's middle one looks, so that
    /// one sees the ground on which he stands, and how far to the right of him it is.</summary>
    private static readonly Dictionary<string, (float Seen, float Over, float Aside)> framed = new()
    {
        ["hall_tales"] = (9.2f, .45f, .3f), ["hall_savings"] = (7.8f, .5f, .2f), ["hall_kitchen"] = (7.8f, .6f, .5f), ["meadow_office"] = (8.8f, .45f, .3f),
        ["hall_midnight"] = (8.1f, .35f, .12f), ["meadow_stage"] = (8, .35f, 1.5f), ["meadow_maze"] = (7.6f, .5f, .1f), ["hall_stairs"] = (7.4f, .6f, 0),
    };
    private static readonly (float Seen, float Over, float Aside) usually = (6, .9f, .5f);

    /// <summary>Behind cards the place is soft and pale: from where to where across the picture, in heights of it, and how pale.</summary>
    private const float CalmFrom = .50f, CalmTo = .72f, Pale = .12f;

    /// <summary>In place of a host: nothing but the sky.</summary>
    private const string OnlySky = "sky";

    /// <summary>The same: the place in focus, for a picture of its own.</summary>
    private const string InFocus = "clear";

    private const string Arena = "meadow_stage";
    private static readonly Vector3 dusk = new(.19f, .13f, .40f);

    private readonly Lazy<Target[]> hazes = new(static () => [new(1706, 720), new(853, 360), new(427, 180), new(214, 90)]);
    private readonly Lazy<ShaderProgram> calming = new(static () => new("backdrop.vert", "calm.frag"));

    /// <param name="host">A model, one of the poses in which portraits present something, and maybe a thing beside him; nothing for the
    /// place alone.</param>
    private static FestivalGroup ArrangeFestival(Place place, string[] host, float aspect, string kind, UnitStore store)
    {
        // At a gala he stands in the middle, on a stage.
        bool isGala = kind == "gala", isAward = kind == "award";
        var (at, from, to, step) = isGala ? (aspect / 2, .03f, aspect - .03f, GalaStep) : isAward ? (WinnerPlace, WinnerLeft, WinnerRight, 0) : (HostPlace, HostLeft, HostRight, 0);
        var (feetAt, high) = isGala ? (.09f, .86f) : isAward ? (WinnerFeet, WinnerHeight) : (HostFeet, HostHeight);
        var mark = place.Landmark;
        float side = MathF.Sign(mark.Z), seen = isGala ? 1 : UsualHost / high, shift = 0;
        var view = new UnitView();
        var pose = host is [_, var named, ..] ? Portraits.PoseOf(named) : default;
        if (host.Length > 0)
        {
            view.Stand(store.Get(host[0]), Matrix4x4.CreateRotationY(166 * Angles.Degree), pose.Clip, pose.Phase, pose.Mood);
            var (left, right, top) = view.Reach();
            seen = MathF.Max(seen, MathF.Max((top + step) / high, (right - left) / (to - from)));
            shift = MathF.Min(MathF.Max(0, seen * (from - at) - left), seen * (to - at) - right);
        }
        var (behind, over, landmarkAside) = framed.GetValueOrDefault(place.Name, usually);
        // One cup is enough.
        if (isAward && place.Name == Arena) landmarkAside = -9;
        float distance = BeforeLandmark * seen / (behind - seen);
        float angle = 2 * MathF.Atan(seen / 2 / distance) / Angles.Degree, middle = seen * (.5f - feetAt);
        Vector3 feet = new(mark.X - landmarkAside * side, 0, mark.Z - BeforeLandmark * side);
        var eye = EyeAt(FestivalGroup.At(feet, side, 0, middle + over, -distance), FestivalGroup.At(feet, side, 0, middle, 0), aspect, angle: angle);
        // He is seen straight on, though he stands at the left.
        var moved = eye.Projection;
        moved.M31 = 2 * at / aspect - 1;
        if (host.Length > 0)
        {
            var turned = Matrix4x4.CreateRotationY((166 + (side > 0 ? 0 : 180)) * Angles.Degree);
            view.Stand(view.Body, turned * Matrix4x4.CreateTranslation(FestivalGroup.At(feet, side, shift, step, 0)), pose.Clip, pose.Phase, pose.Mood);
        }
        return new(new(eye.At, eye.View, moved), host.Length > 0 ? [view] : [])
        {
            Feet = feet, Side = side, Seen = seen, Shift = shift, Spot = at, Distance = distance, Over = over, Middle = middle,
        };
    }

    private void PaintFestival(PlaceBody place, Target picture, string kind, string[] host, FestivalGroup? people)
    {
        float aspect = picture.Width / (float)picture.Height;
        if (people is null)
        {
            PaintSky(place, picture, aspect);
            return;
        }
        bool isClear = host is [InFocus], isGala = kind == "gala", isAward = kind == "award";
        var (eye, seen, shift, distance, over) = (people.Eye, people.Seen, people.Shift, people.Distance, people.Over);
        var light = Light.OfScene(null, place.Place);
        fields.Prepare(place, light.ToSun);
        Begin(picture);
        fields.Draw(place, eye, light, picture.Width, picture.Height);
        var haze = place.Place.Light.Fog;
        // What has been won shines in the dusk.
        if (isAward) Calm(picture, 0, CalmTo, .5f, dusk, new(PrizePlace / aspect, .5f, host.Length > 2 ? 1 : 0));
        else if (host.Length == 0) Calm(picture, -2, -1, Pale, haze);
        else if (!isGala && !isClear) Calm(picture, CalmFrom, CalmTo, Pale, haze);
        if (people.People is not [var view]) return;
        if (isGala) host = [host[0], host[1], "podium_1"];
        // A podium stands where the window puts its prizes, however large the host is and from how far above one sees the ground.
        bool isPodium = host is [_, _, ['p', 'o', 'd', ..], ..], isPair = host is [_, _, TwoPodiums, ..];
        float farther = (distance * distance + over * (over + people.Middle)) / MathF.Sqrt(distance * distance + over * over) / distance;
        float size = isAward ? seen * WinnerHeight / UsualHost : isPodium && !isGala ? seen * HostHeight / UsualHost * farther : 1;
        var spot = isPodium ? people.At(host[2][^1] switch { '1' => shift, '2' => PodiumOfTwo * size, _ => PodiumAside * size }, 0, 0) : isAward ? people.At((PrizePlace - people.Spot) * seen, 0, PrizeBehind) : people.At(ThingAside, 0, ThingBehind);
        if (host.Length > 2) DarkenUnder(spot, eye, (isPodium || isAward ? 1.4f : 1) * size * Footing / seen * new Vector2(1 / aspect, over / distance));
        DarkenUnder(people.At(shift, .02f, 0), eye, Footing / seen * new Vector2(1 / aspect, over / distance));
        bodies.Begin(eye, Light.OfUnits(null, place.Place), picture.Width, picture.Height);
        bodies.DrawUnit(view, new UnitLook { RimStrength = 1.7f }, outline: 3.4f);
        if (isPair)
        {
            Show("podium", spot);
            Show(TwoPodiums, people.At((PodiumOfTwo + LowerPodium) * size, 0, 0));
        }
        else if (host is [_, _, var beside, ..]) Show(beside, spot);
        bodies.End();

        void Show(string name, Vector3 where)
        {
            if (Things.Build(name) is not { } model) return;
            var thing = new MeshBuffer(model);
            float turn = (isPodium ? 0 : ThingTurn) + (people.Side > 0 ? 0 : 180);
            var stands = Matrix4x4.CreateScale(isPair ? size * OfPair : size) * Matrix4x4.CreateRotationY(turn * Angles.Degree) * Matrix4x4.CreateTranslation(where);
            bodies.SeeFrom(isPodium || isAward ? StraightBefore(eye, where) : eye);
            bodies.DrawProp(thing, stands, new UnitLook { RimStrength = .8f }, outline: 3, apart: .012f);
            thing.Free();
        }
    }

    private sealed record FestivalGroup(Eye Eye, UnitView[] People) : Group(Eye, People)
    {
        public required Vector3 Feet { get; init; }

        /// <summary>The side from where they are seen: 1 or -1.</summary>
        public required float Side { get; init; }

        /// <summary>How much height is seen at the host, how far aside he stands of his place, and where that is in the picture.</summary>
        public required float Seen { get; init; }
        public required float Shift { get; init; }
        public required float Spot { get; init; }

        /// <summary>Of the eye, from the host, above his middle, and how high that is.</summary>
        public required float Distance { get; init; }
        public required float Over { get; init; }
        public required float Middle { get; init; }

        /// <summary>From the host: to the right, up, and towards the landmark.</summary>
        public Vector3 At(float right, float up, float ahead) => At(Feet, Side, right, up, ahead);

        public static Vector3 At(Vector3 feet, float side, float right, float up, float ahead) => feet + new Vector3(right * side, up, ahead * side);
    }

    /// <summary>The same eye, moved aside until it is straight before a thing, which stays where it was in the picture: what is round
    /// leans at the edge of a wide view.</summary>
    private static Eye StraightBefore(in Eye eye, Vector3 thing)
    {
        var (view, projection) = (eye.View, eye.Projection);
        var seen = Vector3.Transform(thing, view);
        projection.M31 += projection.M11 * seen.X / seen.Z;
        var right = new Vector3(view.M11, view.M21, view.M31);
        return new(eye.At + right * seen.X, view * Matrix4x4.CreateTranslation(-seen.X, 0, 0), projection);
    }

    private void PaintSky(PlaceBody place, Target picture, float aspect)
    {
        const float High = 9, Upwards = .36f;
        var mark = place.Place.Landmark;
        var from = new Vector3(mark.X, High, 0);
        var light = Light.OfScene(null, place.Place);
        fields.Prepare(place, light.ToSun);
        Begin(picture);
        fields.Draw(place, EyeAt(from, from + new Vector3(0, Upwards, MathF.Sign(mark.Z)), aspect), light, picture.Width, picture.Height);
    }

    /// <param name="from">In heights of the picture, from its left edge.</param>
    /// <param name="light">Where it shines, as shares of the picture, and how strongly.</param>
    private void Calm(Target picture, float from, float to, float pale, Vector3 haze, Vector3 light = default)
    {
        var program = calming.Value;
        if (!Gl.CanBlit || !program.Works) return;
        var steps = hazes.Value;
        Target[] way = [picture, .. steps, steps[2], steps[1]];
        foreach (var (a, b) in way.Zip(way.Skip(1))) Gl.Copy(a.Framebuffer, a.Width, a.Height, b.Framebuffer, b.Width, b.Height);
        Gl.Bind(picture.Framebuffer);
        Rlgl.Viewport(0, 0, picture.Width, picture.Height);
        float aspect = picture.Width / (float)picture.Height;
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        program.Use();
        program.Set("picture", 0);
        program.Set("haze", haze);
        program.Set("soft", new Vector3(from / aspect, to / aspect, pale));
        program.Set("centre", light);
        program.Set("aspect", aspect);
        FullScreen.Draw(steps[1].Texture);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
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
    private const float ThingAside = .44f, ThingBehind = .7f, ThingTurn = 14, PodiumAside = 1.2f, PodiumOfTwo = .92f, PrizeBehind = .45f;

    /// <summary>A podium with a lower one beside it, and how far that is from it.</summary>
    private const string TwoPodiums = "podium_2";
    private const float LowerPodium = .75f;

    /// <summary>Two are smaller, so that they stand apart.</summary>
    private const float OfPair = .8f;
}
