using System.Numerics;
using Host.Desktop.Bodies;
using Host.Desktop.Effects;
using Host.Desktop.Flat;
using Host.Desktop.Graphics;
using Host.Desktop.Letters;
using Raylib_cs;

namespace Host.Desktop;

/// <summary>Draws one frame: what the cameras see, and the flat list over it.</summary>
internal sealed class Painter
{
    private readonly QuadBatch batch = new();
    private readonly FlatPainter flat;
    private readonly WorldPainter world;

    public Atlas Atlas { get; }
    public ImageStore Images { get; }
    public LetterCache Letters { get; }

    public Painter()
    {
        Atlas = new Atlas(batch);
        Images = new ImageStore(Atlas);
        Letters = new LetterCache(Atlas);
        var effects = new EffectPainter(batch, Atlas, Images);
        world = new WorldPainter(batch, Atlas, effects);
        flat = new FlatPainter(batch, Atlas, Images, Letters, effects) { Views = world };
        Images.Portraits = world.Portraits.Get;
    }

    /// <summary>Whether frames wait for what is still being made, so that each run shows the same.</summary>
    public bool Waits { get => world.Waits; set => world.Waits = Images.Waits = value; }

    public void Draw()
    {
        batch.ResetCounts();
        Images.Collect();
        world.Draw();
        batch.Begin(Screen.Width, Screen.Height);
        float scale = Canvas.PixelsPerUnit;
        flat.Draw(Canvas.Picture.Sorted(), new Matrix3x2(scale, 0, 0, -scale, 0, Screen.Height));
    }
}
