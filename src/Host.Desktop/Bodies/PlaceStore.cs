using System.Numerics;
using Art.Painting;
using Art.Scenery;
using Host.Desktop.Flat;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>A place on the graphics card, with the people who belong to it.</summary>
internal sealed unsafe class PlaceBody
{
    public Place Place { get; }
    public MeshBuffer? Near { get; }
    public MeshBuffer? Far { get; }
    public MeshBuffer? Frame { get; }
    public List<(MeshBuffer Mesh, PieceKind Kind)> Pieces { get; }
    public bool IsField => Pieces.Count > 0;

    /// <summary>The frame in which it was asked for last.</summary>
    public int Wanted { get; set; }
    public uint Panorama { get; }
    public List<UnitView> Residents { get; } = [];
    public List<(Drift Drift, string Image)> Air { get; }

    public PlaceBody((Place Place, ImageData Panorama) built, UnitStore units)
    {
        var (place, sky) = built;
        Place = place with { Near = null, Far = null, Frame = null, Pieces = [] };
        Pieces = [.. place.Pieces.Select(static piece => (new MeshBuffer(piece.Mesh), piece.Kind))];
        Near = place.Near is null ? null : new(place.Near);
        Far = place.Far is null ? null : new(place.Far);
        Frame = place.Frame is null ? null : new(place.Frame);
        Air = [.. place.Air.Select(d => (d, "particle/" + d.Particle))];
        fixed (byte* pixels = sky.Pixels) Panorama = Rlgl.LoadTexture(pixels, sky.Width, sky.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        Target.SmoothEdges(Panorama);
        foreach (var _ in place.Residents) Residents.Add(new UnitView());
        Settle(units);
    }

    /// <summary>Bodies that nobody has seen for long are given back, and stand here anew when the place is shown again.</summary>
    public void Settle(UnitStore units)
    {
        foreach (var (i, view) in Residents.Index())
        {
            if (view.Body is { Freed: false } body)
            {
                body.LastSeen = Clock.Frame;
                continue;
            }
            var resident = Place.Residents[i];
            var place = Matrix4x4.CreateRotationY(resident.Yaw * Angles.Degree) * Matrix4x4.CreateTranslation(resident.At);
            view.Stand(units.Get(resident.Spec), place, resident.Clip, .3f + i * .37f);
        }
    }

    /// <summary>In the store, for battlefields only: other places stay.</summary>
    public void Free()
    {
        Near?.Free();
        Far?.Free();
        Frame?.Free();
        foreach (var (mesh, _) in Pieces) mesh.Free();
        Rlgl.UnloadTexture(Panorama);
    }
}

/// <summary>Places by name, built in the background when they are first seen.</summary>
internal sealed class PlaceStore(UnitStore units)
{
    public const string Folder = "place/";

    private const int MostFields = 3;

    private readonly Dictionary<string, Task<(Place Place, ImageData Panorama)?>> building = [];
    private readonly Dictionary<string, PlaceBody?> known = [];

    /// <summary>Nothing while it is being built, and for a name that doesn't exist.</summary>
    /// <param name="waits">Whether the frame waits until the place is ready.</param>
    public PlaceBody? Get(string model, bool waits)
    {
        var place = known.TryGetValue(model, out var found) ? found : Finish(model, waits);
        if (place is null) return null;
        place.Wanted = Clock.Frame;
        place.Settle(units);
        return place;
    }

    // Battlefields are large and many: the one seen longest ago makes room.
    private void MakeRoom()
    {
        var fields = known.Where(static pair => pair.Value is { IsField: true }).OrderBy(static pair => pair.Value!.Wanted).ToList();
        if (fields.Count < MostFields) return;
        var (model, oldest) = fields[0];
        oldest!.Free();
        known.Remove(model);
    }

    public bool IsBuilt(string model) => known.ContainsKey(model) || Begin(model).IsCompleted;

    private Task<(Place Place, ImageData Panorama)?> Begin(string model)
    {
        string name = model[Folder.Length..];
        if (building.TryGetValue(model, out var task)) return task;
        return building[model] = Task.Run(() => Places.Has(name) ? Build(name) : default((Place, ImageData)?));
    }

    private PlaceBody? Finish(string model, bool waits)
    {
        var task = Begin(model);
        if (!task.IsCompleted && !waits) return null;
        var built = task.GetAwaiter().GetResult();
        if (built is null) Log.Warning($"There is no place '{model[Folder.Length..]}'.");
        building.Remove(model);
        if (built is { Place.Pieces.Count: > 0 }) MakeRoom();
        return known[model] = built is { } found ? new PlaceBody(found, units) : null;
    }

    /// <summary>The place and the picture on its horizon.</summary>
    public static (Place Place, ImageData Panorama) Build(string name)
    {
        var place = Places.Build(name);
        return (place, place.Sky.Panorama is { } paint ? PaintedPictures.Get("panorama " + name, paint) : ImageData.Empty(1, 1));
    }
}
