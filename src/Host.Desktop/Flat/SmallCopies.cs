using System.Numerics;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Flat;

/// <summary>
/// Smaller copies of pictures that are shown reduced. Drawing a large one small would take only some of its pixels, which
/// shows as steps along the edges; reducing it well takes too long to do it in every frame.
/// </summary>
internal sealed class SmallCopies(Atlas atlas)
{
    /// <summary>How many frames a size must last before it gets a copy: what grows or shrinks passes many.</summary>
    private const int Patience = 6;

    /// <summary>On larger pictures steps are hardly seen, and copies would take much time and room.</summary>
    private const int Largest = 200;

    private const int PerFrame = 4;

    private readonly ShaderProgram shader = new("backdrop.vert", "reduce.frag");
    private readonly Dictionary<(Cell Picture, int Pixels), Copy> known = [];
    private readonly Queue<(Cell Picture, int Pixels)> waiting = new();
    private readonly SharedTarget room = new();

    private struct Copy
    {
        public AtlasImage? Image;
        public int Asked;
        public bool Waits;
    }

    /// <summary>Whether a copy is made as soon as it is asked for, so that each run shows the same.</summary>
    public bool AtOnce { get; set; }

    public bool AreWaiting => waiting.Count > 0;

    /// <summary>All cells have lost their content.</summary>
    public void Clear()
    {
        known.Clear();
        waiting.Clear();
    }

    /// <summary>The copy of this size; the picture itself until there is one, and where it is hardly larger.</summary>
    /// <param name="pixels">The shorter side on the screen.</param>
    public AtlasImage Fit(in AtlasImage picture, float pixels)
    {
        int size = Math.Max((int)MathF.Round(pixels), 8);
        if (size > Largest || size * 1.04f > Math.Min(picture.Cell.Width, picture.Cell.Height) || !shader.Works) return picture;
        var key = (picture.Cell, size);
        if (!known.TryGetValue(key, out var copy)) known[key] = copy = new() { Asked = Clock.Frame };
        if (copy.Image is { } image) return image;
        if (copy.Waits || Clock.Frame - copy.Asked < Patience && !AtOnce) return picture;
        known[key] = copy with { Waits = true };
        waiting.Enqueue(key);
        return picture;
    }

    /// <summary>Before the frame's own drawing.</summary>
    public void MakeSome()
    {
        for (int i = 0; i < PerFrame && waiting.TryDequeue(out var next); i++)
        {
            var copy = Reduce(next.Picture, next.Pixels);
            // When the atlas has started over for it, the place belongs to another picture.
            if (known.ContainsKey(next)) known[next] = new() { Image = new AtlasImage(copy, 0, 0, 0, 0, 0) };
        }
    }

    private Cell Reduce(Cell picture, int pixels)
    {
        float scale = pixels / (float)Math.Min(picture.Width, picture.Height);
        int width = (int)MathF.Round(picture.Width * scale), height = (int)MathF.Round(picture.Height * scale);
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Rlgl.DisableDepthTest();
        var between = room.Begin(width, height);
        // The atlas can't be read while it is drawn into.
        Draw(atlas.Texture, picture, between.Framebuffer, new(0, 0, width, height));
        var cell = atlas.Add(width, height, []);
        uint framebuffer = atlas.NewFramebuffer();
        Draw(between.Texture, new(0, 0, width, height), framebuffer, cell);
        Gl.Bind(0);
        Rlgl.Viewport(0, 0, Screen.Width, Screen.Height);
        Rlgl.UnloadFramebuffer(framebuffer);
        Rlgl.EnableColorBlend();
        return cell;
    }

    private void Draw(uint from, Cell part, uint to, Cell place)
    {
        Gl.Bind(to);
        Rlgl.Viewport(place.X, place.Y, place.Width, place.Height);
        shader.Use();
        shader.Set("picture", 0);
        shader.Set("part", new Vector4(part.X, part.Y, part.Width, part.Height));
        shader.Set("place", new Vector4(place.X, place.Y, place.Width, place.Height));
        FullScreen.Draw(from);
    }
}
