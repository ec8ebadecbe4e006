using System.Numerics;
using Art.Painting;
using Art.Scenery;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Bodies;

/// <summary>Draws the pieces of a battlefield that are in view, cheaply enough for a moving camera without a graphics card.</summary>
internal sealed class FieldPainter(BodyPainter bodies, SkyPainter sky)
{
    /// <summary>The metres at which the haze begins, hides everything, and hides fine things.</summary>
    private const float Clear = 15, Sight = 64, FineSight = 27;

    /// <summary>The box in which the sun's shadows fall.</summary>
    private static readonly Vector3 shadedMiddle = new(-6, 7, 2), shadedHalf = new(64, 9, 22);

    /// <summary>What a resting camera sees is near, and its shadows are looked at closely.</summary>
    private static readonly Vector3 stillHalf = new(24, 9, 13.5f);
    private const float StillAhead = 10, StillSteps = 4;

    /// <summary>The share of pebbles that is left on floors.</summary>
    private const float Swept = .4f;
    private const string Indoors = "hall";

    private readonly ShaderProgram plain = new("field.vert", "field.frag"), shadowed = new("field.vert", "field.frag", "SHADOWS");
    private readonly ShaderProgram plainGround = new("field.vert", "field.frag", "GROUND");
    private readonly ShaderProgram shadowedGround = new("field.vert", "field.frag", "SHADOWS", "GROUND");
    private readonly Lazy<ShaderProgram> soft = new(static () => new("field.vert", "field.frag", "SHADOWS", "SOFT"));
    private readonly Lazy<ShaderProgram> softGround = new(static () => new("field.vert", "field.frag", "SHADOWS", "SOFT", "GROUND"));
    private readonly Task<ImageData> painting = Task.Run(Grain.Paint);
    private readonly ShaderProgram caster = new("shape.vert", "caster.frag");
    private readonly List<(float Order, MeshBuffer Mesh, PieceKind Kind)> seen = [];
    private readonly HashSet<MeshBuffer> sunny = [];
    private Target? casters;
    private uint grain;
    private (PlaceBody Place, Vector3 ToSun)? sought;
    private (PlaceBody Place, Vector3 ToSun, Vector3 Middle)? shaded;
    private Matrix4x4 sunView;
    private bool isFramed;

    /// <summary>Before drawing; leaves another framebuffer bound.</summary>
    public void Prepare(PlaceBody place, Vector3 toSun) => Shade(place, toSun, shadedMiddle, shadedHalf, 3072, 1024);

    /// <summary>Shadows for the picture of a resting camera: finer, and only around what it sees.</summary>
    public void PrepareStill(PlaceBody place, Vector3 toSun, in Eye eye)
    {
        var seen = (eye.At + Vector3.Normalize(new(eye.View.M13, 0, eye.View.M33)) * StillAhead) / StillSteps;
        Shade(place, toSun, new(MathF.Round(seen.X) * StillSteps, shadedMiddle.Y, MathF.Round(seen.Z) * StillSteps), stillHalf, 2560, 1440);
    }

    private void Shade(PlaceBody place, Vector3 toSun, Vector3 middle, Vector3 half, int width, int height)
    {
        if (shaded == (place, toSun, middle) || Hardware.Detail == QualityLevel.Low) return;
        shaded = (place, toSun, middle);
        casters?.Free();
        casters = new(Math.Min(width, Gl.LargestTexture), Math.Min(height, Gl.LargestTexture), withDepth: true);
        // Everything slides along the light onto the ground, so the picture lies along the strip wherever the sun stands.
        var slide = new Matrix4x4(1, 0, 0, 0, -toSun.X / toSun.Y, 1, -toSun.Z / toSun.Y, 0, 0, 0, 1, 0, 0, 0, 0, 1);
        var fromAbove = new Matrix4x4(1, 0, 0, 0, 0, 0, -1, 0, 0, 1, 0, 0, 0, 0, 0, 1);
        sunView = slide * Matrix4x4.CreateTranslation(-middle) * Matrix4x4.CreateScale(Vector3.One / half) * fromAbove;
        bodies.Begin(default, default, casters.Width, casters.Height);
        Gl.Bind(casters.Framebuffer);
        Rlgl.Viewport(0, 0, casters.Width, casters.Height);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        // The rim stays empty: what lies outside the picture takes its light from there.
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(1, 1, casters.Width - 2, casters.Height - 2);
        caster.Use();
        caster.Set("camera", sunView);
        caster.Set("place", Matrix4x4.Identity);
        caster.Set("cover", .8f);
        foreach (var (mesh, kind) in place.Pieces)
        {
            if (kind != PieceKind.Solid || !Eye.Sees(sunView, mesh.Low, mesh.High)) continue;
            mesh.Draw();
        }
        Rlgl.DisableScissorTest();
        bodies.End();
        casters.FreeDepth();
    }

    /// <summary>
    /// For a battlefield that will be drawn often: finds the squares of ground on which no shadow falls. Looking for one at each
    /// pixel takes a machine without a graphics card longer than all the rest.
    /// </summary>
    public unsafe void FindSunny(PlaceBody place, Vector3 toSun)
    {
        if (sought == (place, toSun) || shaded != (place, toSun, shadedMiddle)) return;
        sought = (place, toSun);
        sunny.Clear();
        var picture = (uint*)Rlgl.ReadTexturePixels(casters!.Texture, casters.Width, casters.Height, PixelFormat.UncompressedR8G8B8A8);
        if (picture == null) return;
        foreach (var (mesh, kind) in place.Pieces)
            if (kind == PieceKind.Ground && !IsCovered(mesh)) sunny.Add(mesh);
        Raylib.MemFree(picture);

        bool IsCovered(MeshBuffer mesh)
        {
            const uint Cover = 0xFF00;
            Vector2 low = new(float.MaxValue), high = new(float.MinValue), size = new(casters.Width, casters.Height);
            for (int i = 0; i < 8; i++)
            {
                var corner = new Vector3((i & 1) == 0 ? mesh.Low.X : mesh.High.X, (i & 2) == 0 ? mesh.Low.Y : mesh.High.Y, (i & 4) == 0 ? mesh.Low.Z : mesh.High.Z);
                var at = Vector3.Transform(corner, sunView);
                (low, high) = (Vector2.Min(low, new(at.X, at.Y)), Vector2.Max(high, new(at.X, at.Y)));
            }
            // Soft edges reach one pixel over.
            (low, high) = ((low + Vector2.One) / 2 * size - new Vector2(2), (high + Vector2.One) / 2 * size + new Vector2(2));
            int left = Math.Max((int)low.X, 0), right = Math.Min((int)high.X, casters.Width);
            for (int y = Math.Max((int)low.Y, 0); y < Math.Min((int)high.Y, casters.Height); y++)
                for (int x = left; x < right; x++)
                    if ((picture[y * casters.Width + x] & Cover) != 0) return true;
            return false;
        }
    }

    /// <summary>Into the bound framebuffer, whose depth must be clear.</summary>
    /// <param name="eye">Seen from the place's own origin.</param>
    /// <param name="still">The picture is kept, so it may take its time.</param>
    /// <param name="framed">Darker towards the edges, so that one looks at those who stand there.</param>
    public void Draw(PlaceBody place, in Eye eye, in Light light, int width, int height, bool still = false, bool framed = false)
    {
        isFramed = framed;
        Choose(place, eye, fine: still || Hardware.Detail == QualityLevel.High);
        Paint(place, eye, light, width, height, still);
    }

    private void Paint(PlaceBody place, in Eye eye, in Light light, int width, int height, bool still = false)
    {
        bodies.Begin(eye, light, width, height);
        if (Hardware.Detail != QualityLevel.Low)
        {
            Rlgl.ActiveTextureSlot(0);
            Rlgl.EnableTexture(casters!.Texture);
            Paint(still ? soft.Value : shadowed, light, still, place, isGround: false, inSun: false);
            Paint(still ? softGround.Value : shadowedGround, light, still, place, isGround: true, inSun: false);
        }
        Paint(plain, light, still, place, isGround: false, inSun: true);
        Paint(plainGround, light, still, place, isGround: true, inSun: true);
        sky.Draw(place, eye);
        // In a picture that is kept panels lie before the corners, and leaves beside them would look like spikes.
        if (isFramed && !still && place.Frame is { } frame) DrawFrame(frame, light, width / (float)height);
        bodies.End();
    }

    /// <summary>In both lower corners. It has no depth, so that all who fight are seen before it.</summary>
    private void DrawFrame(MeshBuffer frame, in Light light, float aspect)
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Use(plain, light);
        plain.Set("eye", Vector3.Zero);
        plain.Set("framed", 0f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            plain.Set("camera", new Matrix4x4(-side / aspect, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, side, -1, 0, 1));
            frame.Draw();
        }
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthTest();
    }

    private void Paint(ShaderProgram shader, in Light light, bool still, PlaceBody place, bool isGround, bool inSun)
    {
        Use(shader, light);
        shader.Set("framed", isFramed ? 1 : 0f);
        if (!inSun)
        {
            shader.Set("sunView", sunView);
            shader.Set("casters", 0);
            if (still) shader.Set("casterPixel", Vector2.One / new Vector2(casters!.Width, casters.Height));
        }
        if (isGround)
        {
            shader.Set("grain", 1);
            shader.Set("worn", place.Place.Name.StartsWith(Indoors, StringComparison.OrdinalIgnoreCase) ? Swept : 1);
            Rlgl.ActiveTextureSlot(1);
            Rlgl.EnableTexture(grain == 0 ? grain = Load(painting.GetAwaiter().GetResult()) : grain);
        }
        bool hasShadows = Hardware.Detail != QualityLevel.Low;
        foreach (var (_, mesh, kind) in seen)
            if (kind == PieceKind.Ground == isGround && (!hasShadows || sunny.Contains(mesh)) == inSun) mesh.Draw();
        Rlgl.ActiveTextureSlot(0);
    }

    private static unsafe uint Load(ImageData image)
    {
        uint texture;
        int levels;
        fixed (byte* p = image.Pixels) texture = Rlgl.LoadTexture(p, image.Width, image.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.GenTextureMipmaps(texture, image.Width, image.Height, PixelFormat.UncompressedR8G8B8A8, &levels);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR_MIP_NEAREST);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_REPEAT);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_REPEAT);
        return texture;
    }

    private void Use(ShaderProgram program, in Light light)
    {
        bodies.Use(program);
        program.Set("haze", new Vector4(light.Haze.X, light.Haze.Y, Clear, Sight));
    }

    // Near things first and the ground last, so that few pixels are painted twice.
    private void Choose(PlaceBody place, in Eye eye, bool fine)
    {
        seen.Clear();
        foreach (var (mesh, kind) in place.Pieces)
        {
            float far = Vector3.Distance(eye.At, Vector3.Clamp(eye.At, mesh.Low, mesh.High));
            float sight = kind switch { PieceKind.Fine => fine ? FineSight : 0, _ => Sight };
            if (far < sight && Eye.Sees(eye.ToClip, mesh.Low, mesh.High)) seen.Add((far + (int)kind * Sight, mesh, kind));
        }
        seen.Sort(static (a, b) => a.Order.CompareTo(b.Order));
    }
}
