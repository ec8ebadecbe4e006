using System.Numerics;
using Art.Painting;
using Art.Scenery;
using Host.Desktop.Bodies;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Pictures;

/// <summary>Paints the pictures that show a place, with people or without; each type of <see cref="PictureKind"/> has a part of its own.</summary>
internal sealed partial class ScenePainter(BodyPainter bodies, FieldPainter fields, PlacePainter places, GroundShadows shadows, UnitStore store)
{
    private const float Angle = 36, Far = 90;

    /// <summary>How far from the landmark something may stand and still be seen, and how far behind the eye and still throw a shadow.</summary>
    private const float Sideways = 26, Behind = 6;

    private Task<(Place, ImageData)>? building;
    private PlaceBody? place;
    private string land = "";

    /// <summary>Nothing while the place, which is kept for the pictures that follow, or somebody in it isn't ready. Otherwise a picture of twice
    /// the size, which the caller frees; another framebuffer is left bound.</summary>
    public Target? Draw(PictureKind kind, string what, bool waits)
    {
        var (wanted, cast) = Split(kind, what);
        if (land != wanted)
        {
            place?.Free();
            place = null;
            land = wanted;
            building = Task.Run(() => InView(PlaceStore.Build(land)));
        }
        if (place is null)
        {
            if (!building!.IsCompleted && !waits) return null;
            place = new(building.GetAwaiter().GetResult(), store);
            if (place.IsField) fields.Prepare(place, Light.OfScene(null, place.Place).ToSun);
            // That was enough for one frame.
            if (!waits) return null;
        }
        var people = Gather(kind, place.Place, cast, store);
        // Nor is more than one body made in a frame.
        if (!waits && people?.People.Any(static view => view.Body.MakeLargest()) == true) return null;
        var picture = new Target(kind.Width * 2, kind.Height * 2, withDepth: true);
        if (people is not null) Paint(kind, place, people, cast, picture);
        else Paint(kind, place, cast, picture);
        return picture;
    }

    /// <summary>The name of the place, and who or what is in its picture.</summary>
    public static (string Place, string Cast) Split(PictureKind kind, string what)
    {
        int end = kind is MapPicture ? -1 : what.LastIndexOf('/');
        return end < 0 ? (what, "") : (what[..end], what[(end + 1)..]);
    }

    /// <summary>Who is in a picture, and from where he is seen, before anything is painted; nothing for a place alone.</summary>
    public static Group? Gather(PictureKind kind, Place place, string cast, UnitStore store)
    {
        if (cast.Length == 0 && kind is not HostPicture) return null;
        string[] names = cast.Split('+');
        var people = kind switch
        {
            PeoplePicture row => Arrange(row, place.Landmark, [.. names.Select(store.Get)]),
            PartyPicture row => Arrange(row, place.Landmark, [.. names.Select(store.Get)]),
            MapStopPicture => ArrangeStop(kind, place.Stops, StopOf(cast), [.. names[1..].Select(store.Get)]),
            TableauPicture row => Arrange(row, place.Landmark, names, store),
            OfferPicture row => Arrange(row, place.Landmark, names, store),
            HostPicture row when cast != OnlySky => Arrange(row, place, names, store),
            _ => null,
        };
        foreach (var one in people?.People ?? []) one.RiseToGround();
        return people;
    }

    private void Paint(PictureKind kind, PlaceBody place, Group people, string cast, Target picture)
    {
        switch (kind)
        {
            case PeoplePicture { IsLitAlone: true }: PaintLitAlone(place, people, picture); break;
            case PeoplePicture row: Paint(row, place, people, picture); break;
            case PartyPicture row: PaintPeople(place, people, picture, new() { RimStrength = .8f, Tint = new(.8f) }, lie: row.HasFallen); break;
            case MapStopPicture: PaintStop(place, people, picture, StopOf(cast) / 9f); break;
            case TableauPicture row: Paint(row, place, people, cast.Split('+'), picture); break;
            case OfferPicture: Paint(place, (OfferGroup)people, cast.Split('+')[0], picture); break;
            case HostPicture row: Paint(row, place, (HostGroup)people, cast.Split('+'), picture); break;
        }
        bodies.End();
    }

    internal record Group(Eye Eye, UnitView[] People);

    /// <summary>People before their place, with their shadows. More may be drawn beside them.</summary>
    /// <param name="lie">Nobody flies, even who usually does.</param>
    /// <param name="blur">As <see cref="PictureKind.Blur"/>.</param>
    private void PaintPeople(PlaceBody place, Group people, Target picture, UnitLook look, Light? changed = null, bool lie = false, int blur = 0)
    {
        var light = changed ?? Light.OfScene(null, place.Place);
        shadows.Prepare(people.People, people.Eye, light.ToSun, lie);
        PaintPlace(place, people.Eye, picture, light);
        shadows.Lay(picture.Width, picture.Height);
        Soften(picture, blur);
        bodies.Begin(people.Eye, Light.OfUnits(null, place.Place), picture.Width, picture.Height);
        foreach (var view in people.People) bodies.DrawUnit(view, look, outline: 3);
    }

    private void PaintPlace(PlaceBody place, in Eye eye, Target picture, Light? changed = null)
    {
        var light = changed ?? Light.OfScene(null, place.Place);
        if (!place.IsField)
        {
            places.Draw(place, eye, light, picture, picture.Height);
            return;
        }
        fields.Prepare(place, light.ToSun);
        Gl.Bind(picture.Framebuffer);
        Rlgl.Viewport(0, 0, picture.Width, picture.Height);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        fields.Draw(place, eye, light, picture.Width, picture.Height);
    }

    private static void Soften(Target picture, int steps)
    {
        if (Gl.CanBlit) Free(Spread(picture, steps), picture);
    }

    /// <summary>Makes smaller and smaller copies of a picture and stretches the smallest again: each step of the way down and up mixes neighbours.</summary>
    /// <param name="back">To which copy the way up leads; 0 is the picture itself.</param>
    private static Target[] Spread(Target picture, int steps, int back = 0)
    {
        var way = new List<Target> { picture };
        for (int i = 0; i < steps; i++) way.Add(new((way[i].Width + 1) / 2, (way[i].Height + 1) / 2));
        for (int i = 0; i < steps; i++) Copy(way[i], way[i + 1]);
        for (int i = steps; i > back; i--) Copy(way[i], way[i - 1]);
        return [.. way.Skip(1)];
    }

    private static void Free(Target[] halves, Target picture)
    {
        foreach (var half in halves) half.Free();
        // Whatever is given back takes the binding with it.
        Gl.Bind(picture.Framebuffer);
    }

    private static void Copy(Target from, Target to) => Gl.Copy(from.Framebuffer, from.Width, from.Height, to.Framebuffer, to.Width, to.Height);

    /// <summary>Before the values of a shader that mixes something into the whole picture; <see cref="Lay"/> follows them.</summary>
    private static void BeginLayer(ShaderProgram program)
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        program.Use();
    }

    private static void Lay(params ReadOnlySpan<uint> textures)
    {
        FullScreen.Draw(textures);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>The whole battlefield would take several frames to bring to the card.</summary>
    private static (Place, ImageData) InView((Place Place, ImageData Panorama) built)
    {
        var (place, panorama) = built;
        var mark = place.Landmark;
        return (place with { Pieces = [.. place.Pieces.Where(piece => piece.Mesh.High.X > mark.X - Sideways && piece.Mesh.Low.X < mark.X + Sideways
            && (mark.Z > 0 ? piece.Mesh.High.Z > -Behind : piece.Mesh.Low.Z < Behind))] }, panorama);
    }

    /// <summary>The side of the field from which its landmark is seen: 1, or -1 where all is mirrored.</summary>
    private static float SideOf(Vector3 mark) => mark.Z < 0 ? -1 : 1;

    private static float Aspect(PictureKind kind) => kind.Width / (float)kind.Height;

    /// <param name="lean">How far the picture's upper side leans to the left, as a share of its height.</param>
    private static Eye EyeAt(Vector3 from, Vector3 to, float aspect, float lean = 0, float angle = Angle)
    {
        const float Near = .3f;
        float h = 1 / MathF.Tan(angle / 2 * Angles.Degree), range = Far - Near;
        var projection = new Matrix4x4(h / aspect, 0, 0, 0, 0, h, 0, 0, 0, 0, (Far + Near) / range, 1, 0, 0, -2 * Far * Near / range, 0);
        return new(from, Matrix4x4.CreateLookAtLeftHanded(from, to, new(lean, 1, 0)), projection);
    }
}
