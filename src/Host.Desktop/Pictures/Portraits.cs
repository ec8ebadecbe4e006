using System.Numerics;
using Host.Desktop.Bodies;
using Host.Desktop.Flat;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Pictures;

/// <summary>
/// Painted pictures as images of the atlas, so that a list of many heroes stays one draw call. A few are made in each frame; the others show
/// nothing yet.
/// </summary>
internal sealed class Portraits
{
    private const int PerFrame = 2;

    /// <summary>Up to this width a picture is painted finer: the smaller a face, the more each of its pixels must tell.</summary>
    private const int Small = 128;

    /// <summary>By how much a window may still grow when it is first seen. A host's picture that was begun for that size does for the whole
    /// one: to paint another takes long.</summary>
    private const float Growth = 1.15f;

    private static readonly Vector2[] soft = [new(.8f, .4f), new(-.4f, .8f), new(-.8f, -.4f), new(.4f, -.8f)];

    private readonly QuadBatch batch;
    private readonly Atlas atlas;
    private readonly ScenePainter scenery;
    private readonly FigurePainter figures;
    private readonly ThingPainter things;
    private readonly SmallCopies copies;
    private readonly SharedTarget half = new();

    /// <summary>By the image's name and the width of the kind that suits its size on the screen.</summary>
    private readonly Dictionary<(string Name, int Width), AtlasImage?> known = [];
    private readonly Queue<(PictureKind Kind, string Name)> alone = new(), scenes = new();

    /// <summary>Painted in the frame before. Its way into the atlas is enough for another one.</summary>
    private (PictureKind Kind, string Name, Target Picture)? painted;

    /// <summary>The map that is wanted, and the one that is shown until that is ready. They are as large as the screen, so each leaves its
    /// room to the next.</summary>
    private string? map, lastMap;

    public Portraits(BodyPainter bodies, UnitStore store, QuadBatch batch, Atlas atlas, GroundShadows shadows, ScenePainter scenery)
    {
        (this.batch, this.atlas, this.scenery) = (batch, atlas, scenery);
        var room = new SharedTarget(withDepth: true);
        (figures, things, copies) = (new(bodies, store, shadows, room), new(bodies, room), new(atlas));
        atlas.Emptied += () =>
        {
            known.Clear();
            copies.Clear();
        };
    }

    /// <summary>Nothing until it is ready.</summary>
    /// <param name="pixels">How large it will be on the screen.</param>
    public AtlasImage? Get(PictureKind kind, string name, float pixels)
    {
        while (kind.Smaller is { } smaller && pixels <= smaller.UpTo * (IsBegun(smaller.Kind) ? Growth : 1)) kind = smaller.Kind;
        if (kind is MapPicture) map = name;
        if (!known.TryGetValue((name, kind.Width), out var found))
        {
            known[(name, kind.Width)] = null;
            (kind is FigurePicture or ThingPicture ? alone : scenes).Enqueue((kind, name));
        }
        if (found is null && kind is MapPicture && lastMap is not null) found = known.GetValueOrDefault((lastMap, kind.Width));
        return found is { } picture ? copies.Fit(picture, pixels) : null;

        bool IsBegun(PictureKind smaller) => smaller is HostPicture && known.ContainsKey((name, smaller.Width));
    }

    public bool AreWaiting => alone.Count + scenes.Count > 0 || painted is not null || copies.AreWaiting;

    /// <summary>Before the frame's own drawing. Tells whether a picture with a place was painted, which takes long.</summary>
    /// <param name="waits">Whether the frame waits for a battlefield that is still being built.</param>
    public bool MakeSome(bool waits = false)
    {
        copies.AtOnce = waits;
        copies.MakeSome();
        if (painted is var (kind, name, finished))
        {
            painted = null;
            Keep(kind, name, finished);
            finished.Free();
            if (kind is MapPicture) LeaveLastMap(kind, name);
            return false;
        }
        // A map that was left before it was drawn.
        while (scenes.TryPeek(out var left) && left.Kind is MapPicture && left.Name != map) known.Remove((left.Name, scenes.Dequeue().Kind.Width));
        if (scenes.TryPeek(out var scene) && scenery.Draw(scene.Kind, WhatOf(scene.Name), waits) is { } picture)
        {
            scenes.Dequeue();
            painted = (scene.Kind, scene.Name, picture);
        }
        // A battlefield has left its own target and size.
        Gl.Bind(0);
        Rlgl.Viewport(0, 0, Screen.Width, Screen.Height);
        if (painted is not null) return true;
        // While the player waits for the game, fewer frames are drawn.
        for (int i = Clock.IsLoading ? -3 * PerFrame : 0; i < PerFrame && alone.TryDequeue(out var next); i++) Make(next.Kind, next.Name);
        return false;
    }

    /// <summary>Makes all that has been asked for but the scenes, and tells whether that was anything.</summary>
    public bool MakePeople()
    {
        bool any = alone.Count > 0;
        while (alone.TryDequeue(out var next)) Make(next.Kind, next.Name);
        return any;
    }

    private static string WhatOf(string name) => name[(name.IndexOf('/', PictureKind.Folder.Length) + 1)..];

    private void LeaveLastMap(PictureKind kind, string next)
    {
        if (lastMap is not null && lastMap != next && known.Remove((lastMap, kind.Width), out var last) && last is { } drawn) atlas.Release(drawn.Cell);
        lastMap = next;
    }

    private void Make(PictureKind kind, string name)
    {
        string what = WhatOf(name);
        bool isSmall = kind.Width <= Small;
        var drawn = kind is FigurePicture figure ? figures.Draw(figure, what, finer: isSmall ? 4 : 2) : things.Draw((ThingPicture)kind, what);
        if (isSmall)
        {
            var larger = drawn;
            drawn = half.Begin(kind.Width * 2, kind.Height * 2);
            batch.Begin(kind.Width * 2, kind.Height * 2);
            AddHalved(larger, kind.Width * 2, kind.Height * 2, default, 1);
            batch.Flush();
        }
        Keep(kind, name, drawn);
    }

    // Half the size, as a part of the atlas.
    private void Keep(PictureKind kind, string name, Target drawn)
    {
        int wide = kind.Width, high = kind.Height;
        var cell = atlas.Add(wide, high, []);
        uint framebuffer = atlas.NewFramebuffer();
        Gl.Bind(framebuffer);
        Rlgl.Viewport(cell.X, cell.Y, wide, high);
        SharedTarget.Clear(cell.X, cell.Y, wide, high);
        batch.Begin(wide, high, upsideDown: true);
        AddHalved(drawn, wide, high, default, 1);
        // The mean of five pictures that lie a little beside each other.
        for (int i = 0; kind.IsSmooth && i < soft.Length; i++) AddHalved(drawn, wide, high, soft[i], 1f / (i + 2));
        batch.Flush();
        Gl.Bind(0);
        Rlgl.Viewport(0, 0, Screen.Width, Screen.Height);
        Rlgl.UnloadFramebuffer(framebuffer);
        known[(name, wide)] = new AtlasImage(cell, 0, 0, 0, 0, 0);
    }

    private void AddHalved(Target drawn, int wide, int high, Vector2 shift, float strength)
    {
        Vector2 share = new Vector2(wide, high) * 2 / new Vector2(drawn.Width, drawn.Height), low = new(0, 1 - share.Y);
        Vector2 all = new Vector2(wide, high) / share;
        batch.AddTarget(drawn.Texture, shift - all * low, all, Color.White with { A = strength }, low, new(share.X, 1));
    }
}
