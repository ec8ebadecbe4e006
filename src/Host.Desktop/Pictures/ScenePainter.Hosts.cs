using System.Numerics;
using Art.Scenery;
using Host.Desktop.Bodies;
using Host.Desktop.Graphics;

namespace Host.Desktop.Pictures;

/// <summary>Who presents an event before what its place is known by, in one light with it.</summary>
internal sealed partial class ScenePainter
{
    /// <summary>People up to this size are as large as they are, taller ones are seen from farther away.</summary>
    private const float UsualHost = 1.86f;

    /// <summary>How far before the landmark he stands.</summary>
    private const float BeforeLandmark = 5;

    /// <summary>How far the shadow under his feet reaches. It is a closed one: whatever is held aside would tear it.</summary>
    private const float Footing = .46f;

    /// <summary>In place of a host: nothing but the sky, or the place in focus.</summary>
    private const string OnlySky = "sky", InFocus = "clear";

    /// <summary>A podium with a lower one beside it.</summary>
    private const string TwoPodiums = "podium_2";

    private const string Arena = "meadow_stage";

    /// <summary>How a landmark is seen: how much height there is in the picture, from how far above the host's middle one looks, so that
    /// one sees the ground on which he stands, and how far to the right of him it is.</summary>
    private static readonly Dictionary<string, (float Seen, float Over, float Aside)> framed = new()
    {
        ["hall_tales"] = (9.2f, .45f, .3f), ["hall_savings"] = (7.8f, .5f, .2f), ["hall_kitchen"] = (7.8f, .6f, .5f), ["meadow_office"] = (8.8f, .45f, .3f),
        ["hall_midnight"] = (8.1f, .35f, .12f), ["meadow_stage"] = (8, .35f, 1.5f), ["meadow_maze"] = (7.6f, .5f, .1f), ["hall_stairs"] = (7.4f, .6f, 0),
    };
    private static readonly (float Seen, float Over, float Aside) usually = (6, .9f, .5f);

    private readonly Lazy<ShaderProgram> footing = new(static () => new("backdrop.vert", "footing.frag")), calming = new(static () => new("backdrop.vert", "calm.frag"));

    /// <param name="host">A model, its posture, and maybe a thing beside him; nobody for the place alone.</param>
    private static HostGroup Arrange(HostPicture kind, Place place, string[] host, UnitStore store)
    {
        const float PodiumHeight = .16f;
        float step = kind.HasPodium ? PodiumHeight : 0, seen = kind.HasPodium ? 1 : UsualHost / kind.Highest, shift = 0, aspect = Aspect(kind);
        var mark = place.Landmark;
        float side = SideOf(mark);
        var view = host.Length > 1 ? new UnitView() : null;
        var posture = view is null ? default : Posture.Named(host[1]);
        if (view is not null)
        {
            view.Stand(store.Get(host[0]), Matrix4x4.CreateRotationY(166 * Angles.Degree), posture);
            var (left, right, top) = view.Reach();
            seen = MathF.Max(seen, MathF.Max((top + step) / kind.Highest, (right - left) / (kind.Right - kind.Left)));
            shift = MathF.Min(MathF.Max(0, seen * (kind.Left - kind.At) - left), seen * (kind.Right - kind.At) - right);
        }
        var (behind, over, landmarkAside) = framed.GetValueOrDefault(place.Name, usually);
        // One cup is enough.
        if (kind.HasPrize && place.Name == Arena) landmarkAside = -9;
        float distance = BeforeLandmark * seen / (behind - seen), angle = 2 * MathF.Atan(seen / 2 / distance) / Angles.Degree, middle = seen * (.5f - kind.Feet);
        var feet = new Vector3(mark.X - landmarkAside * side, 0, mark.Z - BeforeLandmark * side);
        var eye = EyeAt(feet + new Vector3(0, middle + over, -distance * side), feet + new Vector3(0, middle, 0), aspect, angle: angle);
        view?.Stand(view.Body, Matrix4x4.CreateRotationY((166 + (side > 0 ? 0 : 180)) * Angles.Degree) * Matrix4x4.CreateTranslation(feet + new Vector3(shift * side, step, 0)), posture);
        // He is seen straight on, though he stands at the left.
        eye = new(eye.At, eye.View, eye.Projection with { M31 = 2 * kind.At / aspect - 1 });
        return new(eye, view is null ? [] : [view], feet, shift, side, seen, distance, over, middle);
    }

    private void Paint(HostPicture kind, PlaceBody place, HostGroup people, string[] host, Target picture)
    {
        // Across the picture, in its heights: behind cards the place is soft and pale.
        const float SoftFrom = .50f, SoftTo = .72f, Pale = .12f;
        // From the host: where a thing stands, a podium, the first of two, the lower one from that, and a prize. Two are smaller, so that they stand apart.
        const float ThingAside = .44f, ThingBehind = .7f, ThingTurn = 14, PodiumAside = 1.2f, FirstOfTwo = .92f, LowerPodium = .75f, OfPair = .8f, PrizeAt = .97f, PrizeBehind = .45f;
        float aspect = Aspect(kind);
        var (eye, seen, shift, distance, over) = (people.Eye, people.Seen, people.Shift, people.Distance, people.Over);
        PaintPlace(place, eye, picture);
        var haze = place.Place.Light.Fog;
        if (kind.HasPrize) Calm(picture, 0, SoftTo, .5f, new(.19f, .13f, .40f), new(PrizeAt / aspect, .5f, host.Length > 2 ? 1 : 0));
        else if (host is [""]) Calm(picture, -2, -1, Pale, haze);
        else if (!kind.HasPodium && host is not [InFocus]) Calm(picture, SoftFrom, SoftTo, Pale, haze);
        if (people.People is not [var view]) return;
        string? thing = kind.HasPodium ? "podium_1" : host.ElementAtOrDefault(2);
        bool isPodium = thing?.StartsWith("pod", StringComparison.Ordinal) == true, isPair = thing == TwoPodiums;
        // A podium stands where the window puts its prizes, however large the host is and from how far above one sees the ground.
        float farther = (distance * distance + over * (over + people.Middle)) / MathF.Sqrt(distance * distance + over * over) / distance;
        float size = kind.HasPodium || !isPodium && !kind.HasPrize ? 1 : seen * kind.Highest / UsualHost * (isPodium ? farther : 1);
        var spot = isPodium ? people.At(thing![^1] switch { '1' => shift, '2' => FirstOfTwo * size, _ => PodiumAside * size })
            : kind.HasPrize ? people.At((PrizeAt - kind.At) * seen, ahead: PrizeBehind) : people.At(ThingAside, ahead: ThingBehind);
        var reach = Footing / seen * new Vector2(1 / aspect, over / distance);
        if (thing is not null) DarkenUnder(spot, eye, (isPodium || kind.HasPrize ? 1.4f : 1) * size * reach);
        DarkenUnder(people.At(shift, .02f), eye, reach);
        bodies.Begin(eye, Light.OfUnits(null, place.Place), picture.Width, picture.Height);
        bodies.DrawUnit(view, new UnitLook { RimStrength = 1.7f }, outline: 3.4f);
        if (thing is null) return;
        Show(isPair ? "podium" : thing, spot);
        if (isPair) Show(TwoPodiums, people.At((FirstOfTwo + LowerPodium) * size));

        void Show(string name, Vector3 where)
        {
            if (Things.Build(name) is not { } model) return;
            var mesh = new MeshBuffer(model);
            float turn = (isPodium ? 0 : ThingTurn) + (people.Side > 0 ? 0 : 180);
            var stands = Matrix4x4.CreateScale(isPair ? size * OfPair : size) * Matrix4x4.CreateRotationY(turn * Angles.Degree) * Matrix4x4.CreateTranslation(where);
            bodies.SeeFrom(isPodium || kind.HasPrize ? StraightBefore(eye, where) : eye);
            bodies.DrawProp(mesh, stands, new UnitLook { RimStrength = .8f }, outline: 3, apart: .012f);
            mesh.Free();
        }
    }

    /// <param name="Feet">The host's place, from which he stands so far aside.</param>
    /// <param name="Side">From where they are seen: 1 or -1.</param>
    /// <param name="Seen">How much height is seen at the host.</param>
    /// <param name="Distance">Of the eye, from the host, above his middle, and how high that is.</param>
    private sealed record HostGroup(Eye Eye, UnitView[] People, Vector3 Feet, float Shift, float Side, float Seen, float Distance, float Over, float Middle) : Group(Eye, People)
    {
        /// <summary>From the host's place: to the right, up, and towards the landmark.</summary>
        public Vector3 At(float right, float up = 0, float ahead = 0) => Feet + new Vector3(right * Side, up, ahead * Side);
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

    /// <param name="from">In heights of the picture, from its left edge.</param>
    /// <param name="light">Where it shines, as shares of the picture, and how strongly.</param>
    private void Calm(Target picture, float from, float to, float pale, Vector3 haze, Vector3 light = default)
    {
        var program = calming.Value;
        if (!Gl.CanBlit || !program.Works) return;
        var halves = Spread(picture, 4, back: 2);
        Gl.Bind(picture.Framebuffer);
        float aspect = picture.Width / (float)picture.Height;
        BeginLayer(program);
        program.Set("picture", 0);
        program.Set("haze", haze);
        program.Set("soft", new Vector3(from / aspect, to / aspect, pale));
        program.Set("centre", light);
        program.Set("aspect", aspect);
        Lay(halves[1].Texture);
        Free(halves, picture);
    }

    /// <param name="size">How far it reaches to the side and up, as shares of the picture.</param>
    private void DarkenUnder(Vector3 feet, in Eye eye, Vector2 size)
    {
        var program = footing.Value;
        if (!program.Works) return;
        var seen = Vector4.Transform(feet, eye.ToClip);
        BeginLayer(program);
        program.Set("centre", new Vector2(seen.X, seen.Y) / seen.W / 2 + new Vector2(.5f));
        program.Set("size", size);
        Lay();
    }
}
