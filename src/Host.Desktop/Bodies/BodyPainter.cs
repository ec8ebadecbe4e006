using System.Numerics;
using System.Runtime.InteropServices;
using Art.Painting;
using Host.Desktop.Flat;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>Draws meshes: shaded bodies with their outlines, and their bare shapes for shadows.</summary>
internal sealed unsafe class BodyPainter
{
    /// <summary>Meshes are wound outwards; in a left-handed picture that means hiding the front, as the card counts it.</summary>
    private const int HideInside = 0, HideOutside = 1;

    /// <summary>How much wider the outline in the colour of a side is, and how many metres it lies behind the body.</summary>
    private const float SideWidth = 4, SideDepth = 0.8f;

    private readonly ShaderProgram unit = new("surface.vert", "surface.frag", "BONES", "FACE");
    private readonly ShaderProgram smallUnit = new("surface.vert", "surface.frag", "BONES", "SMALL");
    private readonly ShaderProgram smallFace = new("surface.vert", "surface.frag", "BONES", "SMALL", "FACE");
    private readonly ShaderProgram changedUnit = new("surface.vert", "surface.frag", "BONES", "FACE", "CHANGED");
    private readonly ShaderProgram largeUnit = new("surface.vert", "surface.frag", "BONES", "FACE", "FINE");
    private readonly ShaderProgram changedLargeUnit = new("surface.vert", "surface.frag", "BONES", "FACE", "FINE", "CHANGED");
    private readonly ShaderProgram scenery = new("surface.vert", "surface.frag", "SHADOWS");
    private readonly ShaderProgram prop = new("surface.vert", "surface.frag");
    private readonly ShaderProgram changedProp = new("surface.vert", "surface.frag", "CHANGED");
    private readonly ShaderProgram propOutline = new("outline.vert", "outline.frag");
    private readonly ShaderProgram unitOutline = new("outline.vert", "outline.frag", "BONES");
    private readonly ShaderProgram unitShape = new("shape.vert", "shape.frag", "BONES");
    private readonly ShaderProgram sceneryShape = new("shape.vert", "shape.frag");
    private static Task<ImageData>? facePainting;

    private readonly Lazy<uint> faces = new(LoadFaces);

    /// <summary>Whether threads and hairs are left out, even from near.</summary>
    public bool IsHurried { get; set; }

    private Eye eye;
    private Light light;
    private Vector2 pixels;

    public void Begin(in Eye eye, in Light light, float width, float height)
    {
        (this.eye, this.light, pixels) = (eye, light, new(width, height));
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(HideInside);
    }

    /// <summary>Who is drawn from now on.</summary>
    public void SeeFrom(in Eye other) => eye = other;

    public void End()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableTexture();
        Rlgl.SetCullFace(HideOutside);
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
    }

    /// <param name="outline">In pixels of the picture; 0 for none.</param>
    /// <param name="apart">How many metres the outline lies behind the body: parts that touch then show no broken line where they
    /// meet.</param>
    public void DrawUnit(UnitView view, in UnitLook look, float outline, float apart = 0)
    {
        if (view.IsSmall && look is { Dissolved: <= 0, Opacity: >= 1 } && Gl.Software)
        {
            Prepare(smallUnit, look);
            smallUnit.Set("bones", view.Bones);
            smallUnit.Set("grey", look.Grey);
            view.Mesh.Draw(face: false);
            PrepareFace(smallFace, view, look);
            smallFace.Set("grey", look.Grey);
            view.Mesh.Draw(face: true);
        }
        else DrawWhole(view, look);
        if (outline > 0 && look.Dissolved <= 0)
        {
            Rlgl.SetCullFace(HideOutside);
            unitOutline.Use();
            unitOutline.Set("camera", eye.ToClip);
            unitOutline.Set("bones", view.Bones);
            unitOutline.Set("pixels", pixels);
            unitOutline.Set("thickness", outline);
            unitOutline.Set("side", Vector4.Zero);
            unitOutline.Set("softness", view.IsFine ? 1f : 0);
            unitOutline.Set("behind", new Vector2(eye.Projection.M33, 1) * apart);
            unitOutline.Set("tint", new Vector4(look.Tint, look.Opacity));
            view.OutlineMesh.Draw();
            if (look.Side is { } side) DrawSide(view, side, outline * SideWidth, SideDepth);
            Rlgl.SetCullFace(HideInside);
        }
        if (look.Opacity < 1) Rlgl.DisableColorBlend();
    }

    // Only around the whole figure: it lies a little behind the body.
    private void DrawSide(UnitView view, Vector3 colour, float outline, float apart)
    {
        unitOutline.Set("thickness", outline);
        unitOutline.Set("side", new Vector4(colour, 1));
        unitOutline.Set("behind", new Vector2(eye.Projection.M33, 1) * apart);
        view.OutlineMesh.Draw();
    }

    /// <summary>Nothing but the shape. Its layers lie over each other, the widest first, so there are no lines in it.</summary>
    public void DrawShape(UnitView view, params ReadOnlySpan<(Vector3 Colour, float Wider)> layers)
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        unitOutline.Use();
        unitOutline.Set("camera", eye.ToClip);
        unitOutline.Set("bones", view.Bones);
        unitOutline.Set("pixels", pixels);
        unitOutline.Set("softness", 0f);
        unitOutline.Set("behind", Vector2.Zero);
        unitOutline.Set("tint", Vector4.One);
        foreach (var (colour, wider) in layers)
        {
            unitOutline.Set("thickness", wider);
            unitOutline.Set("side", new Vector4(colour, 1));
            view.Mesh.Draw();
        }
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthTest();
    }

    private void DrawWhole(UnitView view, in UnitLook look)
    {
        var program = view.IsFine && !IsHurried ? look.IsChanged ? changedLargeUnit : largeUnit : look.IsChanged ? changedUnit : unit;
        PrepareFace(program, view, look);
        if (look.Opacity < 1)
        {
            // Only what is nearest shows through, not the unit's own inside.
            DrawShapeDepth(view);
            Rlgl.EnableColorBlend();
            Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
            program.Use();
        }
        view.Mesh.Draw();
    }

    private void PrepareFace(ShaderProgram program, UnitView view, in UnitLook look)
    {
        Prepare(program, look);
        program.Set("bones", view.Bones);
        program.Set("faces", 0);
        program.Set("faceRegion", view.FaceRegion);
        program.Set("iris", view.Body.Model.Colours.Iris);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(faces.Value);
    }

    /// <summary>Only its rim and its glow, in the coarse mesh.</summary>
    public void DrawGhost(UnitView view, Ghost ghost)
    {
        var (rim, glow) = (new Vector3(ghost.Rim.R, ghost.Rim.G, ghost.Rim.B), new Vector3(ghost.Glow.R, ghost.Glow.G, ghost.Glow.B));
        Prepare(changedUnit, new UnitLook { Tint = rim * .4f, Flash = glow * .6f, Rim = rim, RimStrength = 5, Opacity = ghost.Opacity });
        changedUnit.Set("bones", CollectionsMarshal.AsSpan(ghost.Bones));
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableDepthMask();
        changedUnit.Use();
        view.Body.Far.Draw();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
    }

    /// <summary>A single thing, in the light of units. Its numbers "wave" and "pace" say how far and how fast the wind moves it.</summary>
    /// <param name="outline">In pixels of the picture; 0 for none.</param>
    public void DrawProp(MeshBuffer mesh, ModelRenderer thing, float outline) =>
        DrawProp(mesh, thing.Transform.ToWorld, UnitLook.Of(thing), outline, thing.GetNumber("wave", 1), thing.GetNumber("pace", 1));

    /// <param name="apart">As of a unit.</param>
    public void DrawProp(
        MeshBuffer mesh, in Matrix4x4 place, in UnitLook look, float outline, float wind = 0, float pace = 1, float apart = 0)
    {
        var program = look.IsChanged ? changedProp : prop;
        Prepare(program, look);
        Put(program, place, wind, pace);
        if (look.Opacity < 1)
        {
            Rlgl.ColorMask(false, false, false, false);
            mesh.Draw();
            Rlgl.ColorMask(true, true, true, true);
            Rlgl.EnableColorBlend();
            Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
            program.Use();
        }
        mesh.Draw();
        Rlgl.DisableColorBlend();
        if (outline <= 0 || look.Dissolved > 0 || look.Opacity < 1) return;
        Rlgl.SetCullFace(HideOutside);
        propOutline.Use();
        propOutline.Set("camera", eye.ToClip);
        propOutline.Set("pixels", pixels);
        propOutline.Set("thickness", outline);
        propOutline.Set("behind", new Vector2(eye.Projection.M33, 1) * apart);
        propOutline.Set("tint", new Vector4(look.Tint, 1));
        Put(propOutline, place, wind, pace);
        mesh.Draw();
        Rlgl.SetCullFace(HideInside);
    }

    private static void Put(ShaderProgram program, in Matrix4x4 place, float wind = 1, float pace = 1)
    {
        program.Set("place", place);
        program.Set("seconds", Clock.Time * pace);
        program.Set("wind", wind);
    }

    /// <summary>The scenery drawn from now on catches these shadows.</summary>
    public void UseShadow(SunShadow shadow)
    {
        scenery.Use();
        scenery.Set("sunView", shadow.ToClip);
        scenery.Set("sunDepth", 1);
        scenery.Set("sunPixel", 1f / SunShadow.Size);
        Rlgl.ActiveTextureSlot(1);
        Rlgl.EnableTexture(shadow.Depth);
        Rlgl.ActiveTextureSlot(0);
    }

    public void DrawScenery(MeshBuffer mesh)
    {
        Use(scenery);
        mesh.Draw();
    }

    /// <summary>Gives a shader of scenery the eye, the light and the wind.</summary>
    public void Use(ShaderProgram program)
    {
        Prepare(program, Vector3.One, Vector3.Zero, .25f);
        Put(program, Matrix4x4.Identity);
    }

    public void DrawSceneryShape(MeshBuffer mesh, in Matrix4x4 toClip)
    {
        sceneryShape.Use();
        sceneryShape.Set("camera", toClip);
        Put(sceneryShape, Matrix4x4.Identity);
        mesh.Draw();
    }

    /// <summary>Without shading, as a shadow needs it.</summary>
    public void DrawShape(UnitView view, in Matrix4x4 toClip, bool exact = false)
    {
        unitShape.Use();
        unitShape.Set("camera", toClip);
        unitShape.Set("bones", view.Bones);
        (exact ? view.Mesh : view.Shadow).Draw();
    }

    private void DrawShapeDepth(UnitView view)
    {
        Rlgl.ColorMask(false, false, false, false);
        DrawShape(view, eye.ToClip, exact: true);
        Rlgl.ColorMask(true, true, true, true);
    }

    private void Prepare(ShaderProgram program, in UnitLook look)
    {
        Prepare(program, look.Tint, look.Flash, look.RimStrength);
        if (look.ToBlow != default) program.Set("toBlow", look.ToBlow);
        if (look.Rim is { } rim) program.Set("rim", rim);
        if (look.IsUnlit)
        {
            program.Set("sun", Vector3.Zero);
            program.Set("sky", Vector3.One);
            program.Set("ground", Vector3.One);
        }
        if (!look.IsChanged) return;
        program.Set("change", new Vector4(look.Dissolved, look.Grey, look.Opacity, 0));
        program.Set("edgeColour", look.EdgeColour);
    }

    private void Prepare(ShaderProgram program, Vector3 tint, Vector3 flash, float rimStrength)
    {
        program.Use();
        program.Set("camera", eye.ToClip);
        program.Set("eye", eye.At);
        program.Set("toSun", light.ToSun);
        program.Set("sun", light.Sun);
        program.Set("sky", light.Sky);
        program.Set("ground", light.Ground);
        program.Set("rim", light.Rim);
        program.Set("air", light.Air);
        program.Set("airToSun", light.AirToSun);
        program.Set("haze", new Vector4(light.Haze, 0));
        program.Set("rimStrength", rimStrength);
        program.Set("tint", tint);
        program.Set("flash", flash);
        program.Set("toBlow", Vector3.Zero);
    }

    /// <summary>The faces take longest to paint and can be begun before there is a window.</summary>
    public static void PaintAhead() => facePainting ??= Task.Run(() => PaintedPictures.Get("faces", () => Faces.Paint()));

    private static uint LoadFaces()
    {
        PaintAhead();
        var image = facePainting!.GetAwaiter().GetResult();
        facePainting = null; // 16 MB
        uint texture;
        fixed (byte* p = image.Pixels) texture = Rlgl.LoadTexture(p, image.Width, image.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        int levels = 0;
        Rlgl.GenTextureMipmaps(texture, image.Width, image.Height, PixelFormat.UncompressedR8G8B8A8, &levels);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        return texture;
    }
}
