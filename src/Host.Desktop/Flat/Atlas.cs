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
    private const int FirstSize = 2048, MostSize = 4096, Gap = 2, BlankRows = 16;

    /// <summary>The share of the last columns that a view may leave filled to the next.</summary>
    private const float Crowded = .25f;

    private readonly QuadBatch batch;
    private readonly List<Shelf> shelves = [];
    private readonly List<Cell> free = [];
    private readonly byte[] blank = new byte[MostSize * BlankRows * 4];
    // Where the shelves begin that are being filled, and the next of them.
    private int left, nextShelf;
    // The next column begins below pictures that reach into it.
    private int belowWide;

    private sealed class Shelf { public int Y, Height, Used, End; }

    public uint Texture { get; private set; }
    public int Width { get; private set; }
    public int Height { get; private set; }
    public Vector2 Size => new(Width, Height);

    /// <summary>All cells have lost their content.</summary>
    public event Action? Emptied;

    public Atlas(QuadBatch batch)
    {
        this.batch = batch;
        Texture = New(FirstSize, FirstSize);
    }

    /// <summary>Room for a picture; the pixels are premultiplied and may follow later.</summary>
    public Cell Add(int width, int height, ReadOnlySpan<byte> pixels)
    {
        Cell cell;
        while (!TryPlace(width, height, out cell)) MakeRoom();
        if (!pixels.IsEmpty) Write(cell, pixels);
        return cell;
    }

    public void Write(Cell cell, ReadOnlySpan<byte> pixels)
    {
        fixed (byte* p = pixels) Rlgl.UpdateTexture(Texture, cell.X, cell.Y, cell.Width, cell.Height, PixelFormat.UncompressedR8G8B8A8, p);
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
        int rounded = (height + 7) / 8 * 8;
        foreach (var shelf in shelves)
        {
            if (shelf.Height != rounded || shelf.Used + width + Gap > shelf.End) continue;
            cell = Take(shelf, width, height);
            return true;
        }
        cell = default;
        if (nextShelf + rounded + Gap > Height && left + FirstSize < Width) (left, nextShelf) = (left + FirstSize, belowWide);
        if (nextShelf + rounded + Gap > Height || left + width + 2 * Gap > Width) return TryHigherShelf(width, height, rounded, out cell);
        // Shelves over the whole width would be as many and stay half empty.
        bool isWide = width + 2 * Gap > FirstSize;
        int end = isWide ? Width : Math.Min(left + FirstSize, Width);
        shelves.Add(new Shelf { Y = nextShelf + Gap, Height = rounded, Used = left + Gap, End = end });
        Clear(left, nextShelf, end - left, rounded + 2 * Gap);
        nextShelf += rounded + Gap;
        if (isWide) belowWide = nextShelf + Gap;
        cell = Take(shelves[^1], width, height);
        return true;
    }

    // Before the atlas grows or starts over, the ends of shelves that are somewhat too high are good enough.
    private bool TryHigherShelf(int width, int height, int rounded, out Cell cell)
    {
        Shelf? lowest = null;
        foreach (var shelf in shelves)
            if (shelf.Height > rounded && shelf.Height <= rounded * 2 && shelf.Used + width + Gap <= shelf.End && shelf.Height < (lowest?.Height ?? int.MaxValue)) lowest = shelf;
        cell = lowest is null ? default : Take(lowest, width, height);
        return lowest is not null;
    }

    private static Cell Take(Shelf shelf, int width, int height)
    {
        var taken = new Cell(shelf.Used, shelf.Y, width, height);
        shelf.Used += width + Gap;
        return taken;
    }

    private void MakeRoom()
    {
        batch.Flush();
        int most = Math.Min(MostSize, Gl.LargestTexture);
        // Half the step takes half the time and memory, and is often enough.
        if (Height * 2 <= most) Grow(Width, Height * 2);
        else if (Width * 2 <= most) Grow(Width * 2, Height);
        else StartOver();
    }

    private void Grow(int width, int height)
    {
        var (from, oldWidth, oldHeight) = (Texture, Width, Height);
        Texture = New(width, height);
        // Through the processor's memory: it happens once or twice in a session and needs no rare call.
        var pixels = Rlgl.ReadTexturePixels(from, oldWidth, oldHeight, PixelFormat.UncompressedR8G8B8A8);
        if (pixels != null)
        {
            Rlgl.UpdateTexture(Texture, 0, 0, oldWidth, oldHeight, PixelFormat.UncompressedR8G8B8A8, pixels);
            Raylib.MemFree(pixels);
        }
        Rlgl.UnloadTexture(from);
        // Beside the old shelves is room for new ones, of the heights that are needed now.
        if (width > oldWidth) (left, nextShelf) = (oldWidth, 0);
    }

    /// <summary>
    /// Starts over if little room is left, so that it won't have to in the middle of a battle. For moments in which nothing of it is seen.
    /// </summary>
    public void RenewIfCrowded()
    {
        int most = Math.Min(MostSize, Gl.LargestTexture);
        if (nextShelf <= Height * Crowded || Width >= most && left + FirstSize < Width) return;
        batch.Flush();
        // Growing would hold up the battle as well.
        (Width, Height) = (Math.Max(Width, most), Math.Max(Height, most));
        StartOver();
    }

    private void StartOver()
    {
        Log.Information("The interface atlas starts over.");
        shelves.Clear();
        free.Clear();
        (left, nextShelf, belowWide) = (0, 0, 0);
        Rlgl.UnloadTexture(Texture);
        Texture = New(Width, Height);
        Emptied?.Invoke();
    }

    // What a shelf leaves free must be empty, since it shows at the edges of stretched pictures. All at once it would take long.
    private void Clear(int x, int y, int width, int height)
    {
        for (int end = Math.Min(y + height, Height); y < end; y += BlankRows)
            Write(new(x, y, width, Math.Min(BlankRows, end - y)), blank);
    }

    private uint New(int width, int height)
    {
        (Width, Height) = (width, height);
        uint texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Target.SmoothEdges(texture);
        return texture;
    }
}
