namespace Host.Desktop.Flat;

/// <summary>Finds room for rectangles: each stands as low as it can on those that are there, so that hardly anything stays empty between them.</summary>
public sealed class RectanglePacker(int width, int height)
{
    // From left to right, each as high as the rectangles below it reach.
    private readonly List<(int X, int Y, int Width)> steps = [(0, 0, width)];

    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;

    /// <summary>How much has been taken, in pixels.</summary>
    public long Taken { get; private set; }

    public bool TryPlace(int width, int height, out int x, out int y)
    {
        (x, y) = (0, int.MaxValue);
        int best = -1;
        for (int i = 0; i < steps.Count && steps[i].X + width <= Width; i++)
        {
            int ground = GroundFrom(i, width);
            if (ground < y && ground + height <= Height) (best, x, y) = (i, steps[i].X, ground);
        }
        if (best < 0) return false;
        Cover(best, (x, y + height, width));
        Taken += (long)width * height;
        return true;
    }

    public void Grow(int width, int height)
    {
        if (width > Width) steps.Add((Width, 0, width - Width));
        (Width, Height) = (width, height);
    }

    private int GroundFrom(int first, int width)
    {
        int ground = 0, end = steps[first].X + width;
        for (int i = first; i < steps.Count && steps[i].X < end; i++) ground = Math.Max(ground, steps[i].Y);
        return ground;
    }

    private void Cover(int first, (int X, int Y, int Width) roof)
    {
        int end = roof.X + roof.Width;
        steps.Insert(first, roof);
        for (int next = first + 1; next < steps.Count && steps[next].X < end;)
        {
            var (x, y, width) = steps[next];
            if (x + width <= end) steps.RemoveAt(next);
            else steps[next++] = (end, y, x + width - end);
        }
    }
}
