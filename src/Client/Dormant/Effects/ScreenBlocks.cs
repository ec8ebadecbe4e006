using System.Numerics;
using Host;

namespace Rendering;

/// <summary>A picture that fills the view of the camera above it, or one upright strip of that view.</summary>
public class ScreenBlock : Component
{
    // As a share of the way from the camera's nearest to its farthest.
    protected virtual float Distance => 0.0001f;

    protected SheetRenderer Sheet { get; private set; } = null!;

    /// <summary>The left and right edge of the strip, in shares of the view's width.</summary>
    public (float Left, float Right) Strip { get; set; } = (0, 1);

    public void Run() => Enabled = true;

    public void SetTexture(Texture? texture) => (Sheet.Picture, Sheet.Enabled) = texture != null ? (texture.Name, true) : (null, false);

    protected override void OnCreated() =>
        Sheet = new SceneObject("Background", SceneObject) { Layer = SceneObject.Layer }.AddComponent<SheetRenderer>();

    protected override void OnEnabled() => Sheet.SceneObject.SetActive(true);

    protected override void OnDisabled()
    {
        if (Sheet != null) Sheet.SceneObject.SetActive(false);
    }

    protected override void OnLateFrame()
    {
        if (GetComponentInParent<Camera>() is not { } camera) return;
        float depth = float.Lerp(camera.Near, camera.Far, Distance);
        ReadOnlySpan<Vector2> corners = [new(Strip.Left, 0), new(Strip.Right, 0), new(Strip.Right, 1), new(Strip.Left, 1)];
        for (int i = 0; i < corners.Length; i++)
            Sheet.Corners[i] = Sheet.Transform.InversePoint(camera.ViewportToWorld(new(corners[i], depth)));
    }
}

/// <summary>Covers all that its camera sees.</summary>
public sealed class ScreenQuad : ScreenBlock
{
    [Set] public Texture? texture_;
    [Set] public float brightness_ = 1;

    protected override void OnStart()
    {
        SetTexture(texture_);
        ShaderConstant.SetFloat(Sheet, ShaderConstant.Type.Brightness, brightness_);
    }
}

/// <summary>Lies behind all that its camera sees.</summary>
public sealed class ScreenBlock2 : ScreenBlock
{
    [Set] public Texture? backgroundTexture_;
    [Set] public Color textureColor_ = Color.White;

    protected override float Distance => 0.5f;

    protected override void OnStart()
    {
        SetTexture(backgroundTexture_);
        Sheet.Tint = textureColor_;
    }
}

/// <summary>Up to five pictures side by side, with lines between them.</summary>
public sealed class ScreenBlockAgent : Component
{
    public enum SplitCount { One = 1, Two, Three, Four, Five }

    private const float Line = 0.004f;

    [Set] public Color lineColor_ = Color.Black;

    private readonly ScreenBlock?[] blocks_ = new ScreenBlock?[(int)SplitCount.Five];

    public void SplitBlock(SplitCount splitCount)
    {
        int count = (int)splitCount;
        for (int i = 0; i < blocks_.Length; i++)
        {
            if (blocks_[i] == null && i < count) blocks_[i] = new SceneObject($"ScreenBlock{i}", SceneObject).AddComponent<ScreenBlock>();
            if (blocks_[i] is not { } block) continue;
            (block.Enabled, block.Strip) = (i < count, (i / (float)count + Line, (i + 1f) / count - Line));
        }
    }

    public void SetTexture(int index, Texture texture)
    {
        if (blocks_.ElementAtOrDefault(index) is { } block) block.SetTexture(texture);
        else QelDebug.Log("Failed, void SplitBlock() - out of range or block is null");
    }

    protected override void OnStart()
    {
        if (GetComponent<Camera>() is { } camera) (camera.Mask, camera.Background) = (1 << (int)eLayer.Default, lineColor_);
    }
}
