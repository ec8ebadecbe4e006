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

    private readonly QuadBatch batch;
    private readonly List<Shelf> shelves = [];
    private readonly List<Cell> free = [];
    private readonly byte[] blank = new byte[MostSize * BlankRows * 4];
    private int nextShelf;

    private sealed class Shelf { public int Y, Height, Used; }

    public uint Texture { get; private set; }
    public int Size { get; private set; }

    /// <summary>All cells have lost their content.</summary>
    public event Action? Emptied;

    public Atlas(QuadBatch batch)
    {
        this.batch = batch;
        (Texture, Size) = (New(FirstSize), FirstSize);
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
            if (shelf.Height != rounded || shelf.Used + width + Gap > Size) continue;
            cell = Take(shelf);
            return true;
        }
        cell = default;
        if (nextShelf + rounded + Gap > Size || width + 2 * Gap > Size) return false;
        shelves.Add(new Shelf { Y = nextShelf + Gap, Height = rounded, Used = Gap });
        Clear(0, nextShelf, Size, rounded + 2 * Gap);
        nextShelf += rounded + Gap;
        cell = Take(shelves[^1]);
        return true;

        Cell Take(Shelf shelf)
        {
            var taken = new Cell(shelf.Used, shelf.Y, width, height);
            shelf.Used += width + Gap;
            return taken;
        }
    }

    private void MakeRoom()
    {
        batch.Flush();
        int most = Math.Min(MostSize, Gl.LargestTexture);
        if (Size * 2 <= most) Grow();
        else StartOver();
    }

    private void Grow()
    {
        int size = Size * 2;
        uint bigger = New(size);
        // Through the processor's memory: it happens once or twice in a session and needs no rare call.
        var pixels = Rlgl.ReadTexturePixels(Texture, Size, Size, PixelFormat.UncompressedR8G8B8A8);
        if (pixels != null)
        {
            Rlgl.UpdateTexture(bigger, 0, 0, Size, Size, PixelFormat.UncompressedR8G8B8A8, pixels);
            Raylib.MemFree(pixels);
        }
        Rlgl.UnloadTexture(Texture);
        (Texture, Size) = (bigger, size);
        Clear(size / 2, 0, size / 2, nextShelf + Gap);
    }

    private void StartOver()
    {
        Log.Information("The interface atlas is full and starts over.");
        shelves.Clear();
        free.Clear();
        nextShelf = 0;
        Rlgl.UnloadTexture(Texture);
        Texture = New(Size);
        Emptied?.Invoke();
    }

    // What a shelf leaves free must be empty, since it shows at the edges of stretched pictures. All at once it would take long.
    private void Clear(int x, int y, int width, int height)
    {
        for (int end = Math.Min(y + height, Size); y < end; y += BlankRows)
            Write(new(x, y, width, Math.Min(BlankRows, end - y)), blank);
    }

    private static uint New(int size)
    {
        uint texture = Rlgl.LoadTexture(null, size, size, PixelFormat.UncompressedR8G8B8A8, 1);
        Target.SmoothEdges(texture);
        return texture;
    }
}
