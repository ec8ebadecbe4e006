using System.Numerics;
using Host.Desktop.Effects;
using Host.Desktop.Flat;
using Host.Desktop.Graphics;
using Host.Desktop.Pictures;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>Draws what the cameras see, in their order.</summary>
internal sealed class WorldPainter : IViewSource
{
    internal static readonly Vector4 Shade = new(.05f, .02f, .08f, .46f);

    private const int Crowd = 11;

    /// <summary>How large fights are drawn, from the first to the last resort.</summary>
    private static readonly float[] fightSizes = [1, 1, .75f];

    private readonly QuadBatch batch;
    private readonly Atlas atlas;
    private readonly EffectPainter effects;
    private readonly AirPainter air;
    private readonly BodyPainter bodies = new();
    private readonly UnitStore store = new();
    private readonly PlaceStore placeStore;
    private readonly PlacePainter places;
    private readonly FieldPainter fields;
    private readonly GroundShadows shadows;
    private readonly EffectLights effectLights = new();
    private readonly Stage screen = new();
    private readonly Dictionary<ModelRenderer, UnitView> unitViews = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<Camera, CameraView> cameraViews = new(ReferenceEqualityComparer.Instance);
    private readonly List<(ModelRenderer Unit, UnitView View)> units = [];
    private readonly PropStore propStore = new();
    private readonly List<(ModelRenderer Prop, MeshBuffer Mesh)> props = [];
    private readonly HashSet<string> missing = [];
    private Glow? glow;
    private Target? shrunk;
    private bool isHurried;

    public WorldPainter(QuadBatch batch, Atlas atlas, EffectPainter effects, AirPainter air)
    {
        (this.batch, this.atlas, this.effects, this.air) = (batch, atlas, effects, air);
        placeStore = new(store);
        var sky = new SkyPainter();
        fields = new(bodies, sky);
        places = new(bodies, sky, fields);
        shadows = new(bodies, batch);
        Blur = new(batch);
        ModelRenderer.Carrier = body => unitViews.TryGetValue(body, out var view) ? view.WayOf(body) : default;
        ModelRenderer.MeasureHalfWidth = body => unitViews.TryGetValue(body, out var view) ? view.Body.HalfWidth : 0;
        ModelRenderer.Builder = place => Waits || placeStore.IsBuilt(place);
        ModelRenderer.Measure = body =>
        {
            var unit = store.Get(body.Model).Model;
            return (unit.Clearance, unit.Crown);
        };
        Portraits = new(bodies, store, batch, atlas, shadows, new(bodies, fields, places, shadows, store));
    }

    public Portraits Portraits { get; }

    public Blur Blur { get; }

    public PassPainter Passes { get; } = new();

    /// <summary>Samples for each pixel: more make smoother edges.</summary>
    public int Samples { get; set; } = 4;

    /// <summary>
    /// How much a machine that can't keep up leaves out of fights. First bodies are simpler and have only spots for shadows; then fields and
    /// those who fight there are drawn smaller and stretched. Panels and words stay sharp.
    /// </summary>
    public int Haste { get; private set; }

    public bool CanHurry => Haste + 1 < fightSizes.Length;

    /// <summary>The last frame that showed a battlefield.</summary>
    public int FieldDrawn { get; private set; } = -1;

    /// <summary>The title's is the first.</summary>
    public bool HasShownPlace { get; private set; }

    /// <summary>Whether frames wait for places that are still being built.</summary>
    public bool Waits { get; set; }

    public void Hurry()
    {
        if (CanHurry) Haste++;
    }

    public void Draw()
    {
        bool any = false;
        Bloom? bloom = null;
        bool hidden = Passes.Hides(PassLayer.World);
        isHurried = bodies.IsHurried = Haste > 0 && Samples == 1 && FieldDrawn >= Clock.Frame - 1;
        var small = isHurried && fightSizes[Haste] < 1 && Gl.CanBlit ? Shrunk() : null;
        for (int i = 0; i < Camera.All.Count && !hidden; i++)
        {
            var camera = Camera.All[i];
            if (camera.Target is not null) continue;
            Draw(camera, screen, small?.Width ?? Screen.Width, small?.Height ?? Screen.Height, small?.Framebuffer ?? 0, clears: !any);
            any = true;
            if (camera.GetComponent<Bloom>() is { IsActiveAndEnabled: true } own) bloom = own;
        }
        isHurried = bodies.IsHurried = false;
        if (any) screen.End();
        if (any && small is not null) Gl.Copy(small.Framebuffer, small.Width, small.Height, 0, Screen.Width, Screen.Height);
        if (bloom != null && Hardware.Detail == QualityLevel.High) (glow ??= new()).Apply(bloom);
        Rlgl.Viewport(0, 0, Screen.Width, Screen.Height);
        Passes.Draw(PassLayer.World);
    }

    uint IViewSource.Find(string image)
    {
        string name = image["view/".Length..];
        for (int i = 0; i < Camera.All.Count; i++)
            if (Camera.All[i].Target is { } target && (target == name || target == image)) return Find(Camera.All[i]);
        return 0;
    }

    /// <summary>Drawn when an element shows it, once a frame.</summary>
    public uint Find(Camera camera)
    {
        if (camera == null || !camera.IsActiveAndEnabled) return 0;
        var size = camera.TargetSize == default ? Screen.Size : camera.TargetSize;
        int width = Math.Clamp((int)size.X, 1, Gl.LargestTexture), height = Math.Clamp((int)size.Y, 1, Gl.LargestTexture);
        var view = ViewOf(camera);
        var (stage, target) = view.Picture(width, height);
        if (view.Drawn != Clock.Frame)
        {
            view.Drawn = Clock.Frame;
            Draw(camera, stage, width, height, target.Framebuffer, clears: true);
            stage.End();
            BackToWindow();
        }
        return target.Texture;
    }

    /// <summary>Whether the picture of that camera hides all that lies behind it. Before some only people are seen.</summary>
    public bool IsFull(Camera? camera) => camera is { IsActiveAndEnabled: true } && cameraViews.TryGetValue(camera, out var view) && view.IsFull;

    uint IViewSource.Blur(long key) => Blur.Take(key);

    private void Draw(Camera camera, Stage stage, int width, int height, uint target, bool clears)
    {
        var eye = Eye.Of(camera);
        var place = Collect(camera.Mask, height, eye, out var origin);
        var light = Light.OfScene(Sun.Current, place?.Place);
        var view = ViewOf(camera);
        var backdrop = view.Backdrop;
        view.IsFull = place is not null;
        bool shadowed = units.Count > 0 && !isHurried && Hardware.Detail != QualityLevel.Low;
        if (shadowed) shadows.Prepare(units, eye, light.ToSun);
        uint unitShadows = shadowed ? shadows.Texture : 0;
        var inPlace = eye.From(origin);
        bool isLive = place is { IsField: true } && !camera.Rests;
        HasShownPlace |= place is not null;
        if (place is not null && isLive)
        {
            // No curtain may have been drawn before the first one.
            if (FieldDrawn < 0) atlas.RenewIfCrowded();
            if (FieldDrawn < Clock.Frame - 1) effects.PaintAhead();
            FieldDrawn = Clock.Frame;
            fields.Prepare(place, light.ToSun);
            if (Gl.Software) fields.FindSunny(place, light.ToSun);
        }
        else if (place is not null) backdrop.Prepare(place, inPlace, light, width, height);
        if (stage == screen) LastPicture.Show();
        stage.Begin(width, height, Samples, target);
        var ground = camera.Background;
        if (clears || ground.A > 0)
        {
            Rlgl.ClearColor(Color.Byte(ground.R * ground.A), Color.Byte(ground.G * ground.A), Color.Byte(ground.B * ground.A), Color.Byte(ground.A));
            Rlgl.ClearScreenBuffers();
        }
        if (place is not null && isLive) fields.Draw(place, inPlace, light, width, height, framed: true);
        else if (place is not null) backdrop.Show(unitShadows, Shade);
        if (isLive) DrawMeanwhile();
        if (shadowed && (place is null || isLive)) shadows.Lay(width, height);
        if (place?.Place.Shafts is { } shafts) air.DrawShafts(shafts, width, height);
        effects.DrawContacts(units, props, eye, width, height);
        effects.DrawInWorld(eye, camera.Mask, width, height, ground: true);
        // Nothing drifts across the faces of those whom a resting eye looks at.
        if (place is not null && !isLive) air.Draw(place.Air, width, height);
        var onBodies = Light.OfUnits(Sun.Current, place?.Place);
        bool darkened = camera == Camera.Main && stage == screen && PassPainter.Any(PassLayer.Field);
        DrawBodies(eye, onBodies, width, height, lifted: darkened ? false : null);
        if (isLive) DrawMeanwhile();
        if (darkened)
        {
            Passes.Draw(PassLayer.Field);
            DrawBodies(eye, onBodies, width, height, lifted: true);
        }
        effects.DrawInWorld(eye, camera.Mask, width, height, ground: false);
        if (place is not null && isLive) air.Draw(place.Air, width, height);
    }

    // Without a graphics card the other processors begin with what has been handed over, while this one works out the rest.
    private static void DrawMeanwhile()
    {
        if (Gl.Software) Gl.Flush();
    }

    // Whoever can be seen through comes last, so that there is something to see behind him.
    private void DrawBodies(in Eye eye, in Light light, int width, int height, bool? lifted)
    {
        bodies.Begin(eye, light, width, height);
        effectLights.Find();
        foreach (bool faint in (ReadOnlySpan<bool>)[false, true])
        {
            foreach (var (unit, view) in units)
            {
                if (!IsDue(unit, faint, out var look)) continue;
                var middle = unit.Transform.Position + new Vector3(0, view.Body.Model.Height / 2, 0);
                if (unit.Before > 0) bodies.SeeFrom(eye.Before(middle, unit.Before));
                // Whoever has nothing to do with it keeps his own colours: he would seem to be struck.
                bodies.DrawUnit(view, effectLights.On(look, middle, 1 - unit.Shaded), unit.Outline && !UnitLook.StandsBack(unit) ? height / 480f : 0);
                if (unit.Before > 0) bodies.SeeFrom(eye);
            }
            foreach (var (prop, mesh) in props)
                if (IsDue(prop, faint, out _)) bodies.DrawProp(mesh, prop, prop.Outline ? height / 480f : 0);
        }
        foreach (var (unit, view) in units)
            foreach (var ghost in unit.Ghosts)
                if (ghost.Bones.Count > 0 && (lifted is null || lifted == unit.Lifted)) bodies.DrawGhost(view, ghost);
        bodies.End();

        bool IsDue(ModelRenderer body, bool faint, out UnitLook look) =>
            (look = UnitLook.Of(body)).Opacity < 1 == faint && look.Opacity > 0 && (lifted is null || lifted == body.Lifted);
    }

    // Poses the units that a camera sees and finds the place around them.
    private PlaceBody? Collect(int mask, int height, in Eye eye, out Vector3 origin)
    {
        PlaceBody? place = null;
        origin = default;
        bool isCrowd = Gl.Software && units.Count > Crowd, inHaste = Gl.Software && !Waits && FieldDrawn >= Clock.Frame - 1;
        units.Clear();
        props.Clear();
        for (int i = 0; i < Renderer.All.Count; i++)
        {
            if (Renderer.All[i] is not ModelRenderer body || (1 << body.SceneObject.Layer & mask) == 0) continue;
            if (body.Model.StartsWith(PlaceStore.Folder, StringComparison.Ordinal))
            {
                if (placeStore.Get(body.Model, Waits) is { } found) (place, origin) = (found, body.Transform.Position);
                continue;
            }
            if (body.Model.StartsWith(PropStore.Folder, StringComparison.Ordinal))
            {
                if (propStore.Get(body.Model) is { } mesh && Eye.Sees(body.Transform.ToWorld * eye.ToClip, mesh.Low, mesh.High)) props.Add((body, mesh));
                continue;
            }
            if (!body.Model.StartsWith(UnitNames.Folder, StringComparison.Ordinal)) { Miss(body.Model); continue; }
            if (!unitViews.TryGetValue(body, out var view)) unitViews[body] = view = new();
            view.Follow(body, store);
            // Wide enough for its weapon, its shadow and its after-images.
            var reach = new Vector3(3 + 2 * view.Body.Model.Spec.Size * body.Transform.WorldScale.Y);
            if (!Eye.Sees(eye.ToClip, body.Transform.Position - reach, body.Transform.Position + reach)) continue;
            float depth = MathF.Max(Vector3.Transform(body.Transform.Position, eye.View).Z, .1f);
            view.ChooseMesh(eye.Projection.M22 * height / 2 / depth * body.Transform.WorldScale.Y, isCrowd || isHurried, inHaste);
            units.Add((body, view));
        }
        return place;
    }

    private void Miss(string model)
    {
        if (model.Length > 0 && missing.Add(model)) Log.Information($"There is no model '{model}': names begin with '{UnitNames.Folder}', '{PropStore.Folder}' or '{PlaceStore.Folder}'.");
    }

    private CameraView ViewOf(Camera camera)
    {
        if (!cameraViews.TryGetValue(camera, out var view)) cameraViews[camera] = view = new CameraView(places);
        return view;
    }

    private Target Shrunk()
    {
        int width = (int)(Screen.Width * fightSizes[Haste]), height = (int)(Screen.Height * fightSizes[Haste]);
        if (shrunk is { } same && same.Width == width && same.Height == height) return same;
        shrunk?.Free();
        return shrunk = new(width, height, withDepth: true);
    }

    private void BackToWindow()
    {
        Gl.Bind(0);
        Rlgl.Viewport(0, 0, Screen.Width, Screen.Height);
        batch.Begin(Screen.Width, Screen.Height);
    }

    /// <summary>In every frame, drawn or not: makes portraits, and gives back what destroyed objects left on the card.</summary>
    public void Tidy()
    {
        if (Portraits.MakeSome(Waits)) Blur.Postpone();
        store.Tidy();
        Passes.Tidy();
        if (Clock.Frame % 300 != 0) return;
        foreach (var (unit, _) in unitViews)
            if (unit.Destroyed) unitViews.Remove(unit);
        foreach (var (camera, view) in cameraViews)
        {
            view.Backdrop.Tidy();
            if (!camera.Destroyed) continue;
            view.Free();
            cameraViews.Remove(camera);
        }
    }
}
