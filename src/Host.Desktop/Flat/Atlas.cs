using System.Numerics;
using Host.Desktop.Graphics;
using Raylib_cs;

namespace Host.Desktop.Flat;

/// <summary>A rectangle of the atlas in pixels, first row at the top.</summary>
internal readonly record struct Cell(int X, int Y, int Width, int Height);

/// <summary>
/// One texture for everything flat: images, letters, particles, portraits. It grows when it is full,
/// and starts over when it can't grow: whoever keeps cells then makes them anew.
/// </summary>
internal sealed unsafe class Atlas
{
    private const int FirstWidth = 2048, Gap = 2;

    /// <summary>
    /// The shares that a view and a loading picture may leave filled to what comes next. Behind that picture all is painted that a fight is
    /// known to show, and a long one needs the rest.
    /// </summary>
    private const float Crowded = .25f, CrowdedWhenLoaded = .6f;

    private readonly QuadBatch batch;
    private readonly List<Cell> free = [];
    private RectanglePacker room = new(0, 0);
    private byte[] framed = [];

    private static int MostSize => Math.Min(4096, Gl.LargestTexture);

    public uint Texture { get; private set; }
    public int Width { get; private set; }
    public int Height { get; private set; }
    public Vector2 Size => new(Width, Height);

    /// <summary>All cells have lost their content.</summary>
    public event Action? Emptied;

    public Atlas(QuadBatch batch)
    {
        this.batch = batch;
        Begin(FirstWidth);
    }

    /// <summary>Room for a picture; the pixels are premultiplied and may follow later.</summary>
    public Cell Add(int width, int height, ReadOnlySpan<byte> pixels)
    {
        Cell cell;
        while (!TryPlace(width, height, out cell)) MakeRoom();
        Write(cell, pixels);
        return cell;
    }

    // What lies around a picture must be empty, since it shows at the edges when the picture is stretched.
    private void Write(Cell cell, ReadOnlySpan<byte> pixels)
    {
        int width = cell.Width + 2 * Gap, height = cell.Height + 2 * Gap, length = width * height * 4, row = cell.Width * 4;
        if (framed.Length < length) framed = GC.AllocateUninitializedArray<byte>(length);
        framed.AsSpan(0, length).Clear();
        for (int y = 0; y < cell.Height && !pixels.IsEmpty; y++) pixels.Slice(y * row, row).CopyTo(framed.AsSpan(((y + Gap) * width + Gap) * 4));
        fixed (byte* p = framed) Rlgl.UpdateTexture(Texture, cell.X - Gap, cell.Y - Gap, width, height, PixelFormat.UncompressedR8G8B8A8, p);
    }

    /// <summary>For drawing into cells; the caller unloads it before the atlas can grow.</summary>
    public uint NewFramebuffer()
    {
        uint made = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(made, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        return made;
    }

    /// <summary>The cell may be given to another picture of the same size.</summary>
    public void Release(Cell cell) => free.Add(cell);

    private bool TryPlace(int width, int height, out Cell cell)
    {
        for (int i = 0; i < free.Count; i++)
        {
            if (free[i].Width != width || free[i].Height != height) continue;
            cell = free[i];
            free.RemoveAt(i);
            return true;
        }
        bool fits = room.TryPlace(width + Gap, height + Gap, out int x, out int y);
        cell = new(x + Gap, y + Gap, width, height);
        return fits;
    }

    private void MakeRoom()
    {
        batch.Flush();
        if (Width < MostSize) Grow();
        else StartOver();
    }

    private void Grow()
    {
        var (from, oldWidth) = (Texture, Width);
        Texture = New(MostSize);
        // Through the processor's memory: it happens at most once in a session and needs no rare call.
        var pixels = Rlgl.ReadTexturePixels(from, oldWidth, Height, PixelFormat.UncompressedR8G8B8A8);
        if (pixels != null)
        {
            Rlgl.UpdateTexture(Texture, 0, 0, oldWidth, Height, PixelFormat.UncompressedR8G8B8A8, pixels);
            Raylib.MemFree(pixels);
        }
        Rlgl.UnloadTexture(from);
        room.Grow(Width - Gap, Height - Gap);
    }

    /// <summary>
    /// Starts over if little room is left, so that it won't have to in the middle of a battle. For moments in which nothing of it is seen.
    /// </summary>
    /// <param name="isForMany">Otherwise it may stay small.</param>
    public void RenewIfCrowded(bool isLoaded = false, bool isForMany = true)
    {
        if (Width == MostSize ? room.Taken <= (isLoaded ? CrowdedWhenLoaded : Crowded) * MostSize * MostSize : !isForMany) return;
        batch.Flush();
        // Growing would hold up the battle as well.
        Width = MostSize;
        StartOver();
    }

    private void StartOver()
    {
        Log.Information("The interface atlas starts over.");
        free.Clear();
        Rlgl.UnloadTexture(Texture);
        Begin(Width);
        Emptied?.Invoke();
    }

    private void Begin(int width)
    {
        Texture = New(width);
        room = new(Width - Gap, Height - Gap);
    }

    private uint New(int width)
    {
        (Width, Height) = (width, MostSize);
        uint texture = Rlgl.LoadTexture(null, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1);
        Target.SmoothEdges(texture);
        return texture;
    }
}
