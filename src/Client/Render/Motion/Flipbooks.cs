using System.Numerics;
using Host;
using Rendering;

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

/// <summary>Plays its cells so many times, and then hides its object.</summary>
public sealed class EffectSpriteUpdator : SheetAnimation
{
    [Set] public int Fps_ = 30, repeatCount_ = 1, height_ = 4, width_ = 4;

    public int GetTotalCount() => height_ * width_;

    protected override void Show()
    {
        int shown = (int)(elapsedTime * Fps_);
        if (shown < GetTotalCount() * repeatCount_) ShowCell(shown % GetTotalCount(), width_, height_);
        else SceneObject.SetActive(false);
    }
}

/// <summary>Plays some of its cells for ever.</summary>
public sealed class AnimationSpriteSheet : SheetAnimation
{
    [Set] public int colCount = 4, rowCount = 4, rowNumber, colNumber, totalCells = 4, fps = 10;

    protected override void Show() =>
        ShowCell(rowNumber * colCount + colNumber + (int)(elapsedTime * fps) % totalCells, colCount, rowCount);
}

/// <summary>Each cell lights up from darkness, and then gives way to the next.</summary>
public sealed class SpriteUpdator : SheetAnimation
{
    private const float Brightest = 5;

    [Set] public int columns_ = 4, rows_ = 2;
    [Set] public float intervalTime_ = 0.2f;

    protected override void Show()
    {
        float cells = elapsedTime / intervalTime_;
        ShowCell((int)cells % (columns_ * rows_), columns_, rows_);
        ShaderConstant.SetFloat(Sheet, ShaderConstant.Type.SpriteIntensity, Brightest * (cells % 1));
    }
}

/// <summary>The picture flows for a while, and then its object is hidden.</summary>
public sealed class EffectUVUpdator : SheetAnimation
{
    [Set] public float cycleTime_ = 1.5f, speedX_ = 1, speedY_;

    protected override void Show()
    {
        Sheet.Offset = new Vector2(speedX_, speedY_) * elapsedTime;
        if (elapsedTime > cycleTime_) SceneObject.SetActive(false);
    }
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
