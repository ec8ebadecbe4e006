using System.Numerics;
using Host.Desktop.Bodies;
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
        flat = new FlatPainter(batch, Atlas, Images, Letters);
        world = new WorldPainter(batch);
    }

    public void Draw(DrawList list)
    {
        batch.ResetCounts();
        world.Draw();
        batch.Begin(Screen.Width, Screen.Height);
        float scale = MathF.Min(Screen.Width / 1280f, Screen.Height / 720f);
        flat.Draw(list.Sorted(), new Matrix3x2(scale, 0, 0, -scale, 0, Screen.Height));
    }
}
