using System.Numerics;
using Host;

/// <summary>Moves the picture on the sheet of its object.</summary>
public abstract class SheetAnimation : Component
{
    protected SheetRenderer Sheet { get; private set; } = null!;

    protected float elapsedTime;

    protected abstract void Show();

    /// <summary>Cells are counted along the rows, from the top.</summary>
    protected void ShowCell(int index, int columns, int rows) =>
        (Sheet.Tiling, Sheet.Offset) = (
            new(1f / columns, 1f / rows),
            new(index % columns / (float)columns, 1 - (index / columns + 1f) / rows)
        );

    protected override void OnCreated() => Sheet = SceneObject.GetOrAddComponent<SheetRenderer>();

    protected override void OnEnabled() => elapsedTime = 0;

    protected sealed override void OnFrame()
    {
        Show();
        elapsedTime += Clock.Delta;
    }
}

/// <summary>Plays some of its cells for ever.</summary>
public sealed class AnimationSpriteSheet : SheetAnimation
{
    [Set] public int colCount = 4, rowCount = 4, rowNumber, colNumber, totalCells = 4, fps = 10;

    protected override void Show() =>
        ShowCell(rowNumber * colCount + colNumber + (int)(elapsedTime * fps) % totalCells, colCount, rowCount);
}

/// <summary>The picture flows for ever.</summary>
public sealed class AnimatedUVs : SheetAnimation
{
    [Set] public float scrollSpeed = 0.02f, scrollSpeedX_;

    protected override void Show() => Sheet.Offset = new(Clock.Time * scrollSpeedX_ % 1, Clock.Time * scrollSpeed % 1);
}

/// <summary>The corners of the sheet go through recorded places, again and again.</summary>
public sealed class PointCacheAnimation : SheetAnimation
{
    /// <param name="vertexCoords">All corners of the first sample, then all of the second, and so on.</param>
    public sealed record PointCacheData(int numPoints, List<Vector3> vertexCoords)
    {
        public int numSamples => vertexCoords.Count / numPoints;
    }

    [Set] public PointCacheData? pointCacheData;
    [Set] public float scale_ = 0.01f, fps_ = 30;
    [Set] public int startFrame_;

    protected override void Show()
    {
        if (pointCacheData is not { numSamples: > 0 } cache) return;
        int counter = (startFrame_ + (int)(elapsedTime * fps_)) % cache.numSamples * cache.numPoints;
        Sheet.Corners.Clear();
        for (int i = 0; i < cache.numPoints; i++) Sheet.Corners.Add(cache.vertexCoords[counter + i] * scale_);
    }
}
