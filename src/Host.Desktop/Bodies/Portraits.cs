using System.Numerics;
using Host.Desktop.Flat;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>
/// Heads of units as images of the atlas, so that a list of many heroes stays one draw call. A few
/// are made in each frame; the others show nothing yet.
/// </summary>
internal sealed class Portraits
{
    public const string Folder = "portrait/";
    private const int Size = 128, PerFrame = 2;

    private static readonly Light light = new() { ToSun = Vector3.Normalize(new(-.55f, .62f, -.62f)), Sun = new(1.05f, .92f, .74f), Sky = new(.60f, .64f, .82f), Ground = new(.54f, .43f, .46f), Rim = new(1, .86f, .6f) };

    private readonly BodyPainter bodies;
    private readonly UnitStore store;
    private readonly QuadBatch batch;
    private readonly Atlas atlas;
    private readonly Dictionary<string, AtlasImage?> known = [];
    private readonly Queue<string> waiting = new();
    private readonly Target large = new(Size * 2, Size * 2, withDepth: true);

    public Portraits(BodyPainter bodies, UnitStore store, QuadBatch batch, Atlas atlas)
    {
        (this.bodies, this.store, this.batch, this.atlas) = (bodies, store, batch, atlas);
        atlas.Emptied += known.Clear;
    }

    /// <summary>By the name of the unit's model behind "portrait/"; nothing until it is ready.</summary>
    public AtlasImage? Get(string name)
    {
        if (known.TryGetValue(name, out var found)) return found;
        waiting.Enqueue(name);
        return known[name] = null;
    }

    public bool AreWaiting => waiting.Count > 0;

    /// <summary>Before the frame's own drawing.</summary>
    public void MakeSome()
    {
        for (int i = 0; i < PerFrame && waiting.TryDequeue(out string? name); i++)
            known[name] = new AtlasImage(Make(name[Folder.Length..]), 0, 0, 0, 0, 0);
    }

    private Cell Make(string model)
    {
        var view = new UnitView();
        view.Stand(store.Get(model), Matrix4x4.CreateRotationY(204 * Angles.Degree));
        var unit = view.Body.Model;
        bool monster = unit.Spec.Species is not null, hat = unit.Height > 1.7f;
        float middle = monster ? (unit.Height * .55f + unit.Hover) * unit.Spec.Size : (hat ? 1.25f : 1.155f) * unit.Spec.Size;
        float height = monster ? unit.Height * 1.02f * unit.Spec.Size : (hat ? 1.06f : .90f) * unit.Spec.Size;

        Gl.Bind(large.Framebuffer);
        Rlgl.Viewport(0, 0, large.Width, large.Height);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        bodies.Begin(Eye.LookingAt(new(0, middle + .12f, -6), new(0, middle, 0), height, 1), light, large.Width, large.Height);
        bodies.DrawUnit(view, new UnitLook { RimStrength = 1.5f }, outline: 2.2f);
        bodies.End();

        var cell = atlas.Add(Size, Size, []);
        uint framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(framebuffer, atlas.Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Gl.Bind(framebuffer);
        Rlgl.Viewport(cell.X, cell.Y, Size, Size);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(cell.X, cell.Y, Size, Size);
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableScissorTest();
        batch.Begin(Size, Size, upsideDown: true);
        batch.AddTarget(large.Texture, default, new(Size, Size), Color.White);
        batch.Flush();
        Gl.Bind(0);
        Rlgl.UnloadFramebuffer(framebuffer);
        return cell;
    }
}
