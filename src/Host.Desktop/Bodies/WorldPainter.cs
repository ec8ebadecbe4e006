using System.Numerics;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>Draws what the cameras see, in their order.</summary>
internal sealed class WorldPainter
{
    private readonly QuadBatch batch;
    private readonly BodyPainter bodies = new();
    private readonly UnitStore store = new();
    private readonly GroundShadows shadows;
    private readonly Stage stage = new(4);
    private readonly Dictionary<ModelRenderer, UnitView> views = new(ReferenceEqualityComparer.Instance);
    private readonly List<(ModelRenderer Unit, UnitView View)> units = [];

    public WorldPainter(QuadBatch batch)
    {
        this.batch = batch;
        shadows = new(bodies, batch);
    }

    public void Draw()
    {
        store.NextFrame();
        bool any = false;
        for (int i = 0; i < Camera.All.Count; i++)
        {
            var camera = Camera.All[i];
            if (camera.Target is not null) continue;
            if (!any) stage.Begin(Screen.Width, Screen.Height);
            any = true;
            Draw(camera, stage.Framebuffer, Screen.Width, Screen.Height);
        }
        if (any) stage.End();
    }

    private void Draw(Camera camera, uint framebuffer, int width, int height)
    {
        var eye = Eye.Of(camera);
        var light = Light.OfScene(Sun.Current);
        Collect(camera.Mask);
        if (units.Count > 0) shadows.Prepare(units, eye, light.ToSun);
        Gl.Bind(framebuffer);
        Rlgl.Viewport(0, 0, width, height);
        if (camera.Background.A > 0) Rlgl.ClearColor(Color.Byte(camera.Background.R), Color.Byte(camera.Background.G), Color.Byte(camera.Background.B), 255);
        Rlgl.ClearScreenBuffers();
        if (units.Count > 0) shadows.Lay(width, height, new(0, 0, 0, .42f));
        bodies.Begin(eye, Light.OfUnits(light), width, height);
        foreach (var (unit, view) in units) bodies.DrawUnit(view, UnitLook.Of(unit), unit.Outline);
        bodies.End();
    }

    private void Collect(int mask)
    {
        units.Clear();
        for (int i = 0; i < Renderer.All.Count; i++)
        {
            if (Renderer.All[i] is not ModelRenderer unit || (1 << unit.SceneObject.Layer & mask) == 0) continue;
            if (!unit.Model.StartsWith(UnitNames.Folder, StringComparison.Ordinal)) continue;
            if (!views.TryGetValue(unit, out var view)) views[unit] = view = new();
            view.Pose(unit, store);
            units.Add((unit, view));
        }
    }
}
