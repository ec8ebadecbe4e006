using System.Diagnostics;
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
    private const double TooLong = 31;
    private const int PunctualForEachLate = 100, LateAtMost = 10, FramesBetweenCovered = 8;

    private readonly QuadBatch batch = new();
    private readonly FlatPainter flat;
    private readonly WorldPainter world;
    private QualityLevel detail = QualityLevel.High;
    private int late, coveredFrames;
    private bool wasHidden, isCovered;

    /// <summary>Samples for each pixel of the world: more make smoother edges.</summary>
    public int Samples { get => world.Samples; set => world.Samples = value; }

    public Atlas Atlas { get; }
    public ImageStore Images { get; }
    public LetterCache Letters { get; }

    public Painter()
    {
        Atlas = new Atlas(batch);
        Images = new ImageStore(Atlas);
        Letters = new LetterCache(Atlas);
        var effects = new EffectPainter(batch, Atlas, Images);
        world = new WorldPainter(batch, Atlas, effects, new AirPainter(batch, Atlas, Images));
        flat = new FlatPainter(batch, Atlas, Images, Letters, effects) { Views = world };
        Images.Portraits = world.Portraits.Get;
    }

    /// <summary>Whether frames wait for what is still being made, so that each run shows the same.</summary>
    public bool Waits
    {
        get => world.Waits;
        set
        {
            world.Waits = Images.Waits = value;
            ChooseSamples();
        }
    }

    // Without a graphics card smooth edges cost more than all the rest, and aren't missed at once.
    private void ChooseSamples() => world.Samples = Gl.Software && !Waits ? 1 : detail switch { QualityLevel.Low => 1, QualityLevel.Middle => 2, _ => 4 };

    /// <summary>Draws the frame. A machine without a graphics card that can't keep up leaves something out of fights.</summary>
    /// <param name="frameStart">Since then the world has taken its step, and the picture before this one was finished.</param>
    public void DrawInTime(long frameStart)
    {
        Draw();
        if (!Gl.Software || world.Samples > 1 || !world.CanHurry || isCovered || world.FieldDrawn != Clock.Frame) return;
        bool isLate = Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds > TooLong;
        late = isLate ? late + PunctualForEachLate : Math.Max(0, late - 1);
        if (late < LateAtMost * PunctualForEachLate) return;
        late = 0;
        world.Hurry();
        Log.Information("Fights are drawn more simply from now on, because this machine has no graphics card.");
    }

    /// <summary>Draws the frame again if portraits were missing in it; where they need the room of others, those follow.</summary>
    public void DrawComplete()
    {
        const int MostDrawings = 4;
        Draw();
        for (int drawn = 1; drawn < MostDrawings && world.Portraits.AreWaiting; drawn++)
        {
            while (world.Portraits.AreWaiting) world.Portraits.MakeSome(waits: true);
            Draw();
        }
    }

    public void Draw()
    {
        Rlgl.Viewport(0, 0, Screen.Width, Screen.Height);
        if (detail != Hardware.Detail)
        {
            detail = Hardware.Detail;
            ChooseSamples();
        }
        batch.ResetCounts();
        Images.Collect();
        world.Tidy();
        if (world.Passes.Hides(PassLayer.Everything))
        {
            LastPicture.Show();
            // Not before the title, for which the player waits.
            if (world.HasShownPlace)
            {
                SpareMemory.GiveBack();
                // Between two pages of the town it may stay as full as behind the loading picture of a fight.
                bool isLoaded = Sprites.AwaitsMany ? isCovered : !Clock.IsLoading;
                if (!wasHidden) Atlas.RenewIfCrowded(isLoaded, isForMany: Sprites.AwaitsMany);
                Images.PaintAwaited();
            }
            wasHidden = true;
            world.Passes.Draw(PassLayer.Everything);
            return;
        }
        float scale = Canvas.PixelsPerUnit;
        var toPixels = new Matrix3x2(scale, 0, 0, -scale, 0, Screen.Height);
        var items = Canvas.Picture.Sorted();
        int veil = LastOver(items, toPixels, DrawKind.Blur);
        bool isVeiled = veil >= 0 && world.Blur.IsFresh(items[veil]);
        if (isVeiled)
        {
            items = items[veil..];
            world.Blur.KeepOnce();
        }
        flat.Prepare(items, toPixels);
        // The world must be ready when a picture goes that covers it.
        isCovered = LastOver(items, toPixels, DrawKind.View) >= 0;
        if (!isVeiled && (!(isCovered || IsBehindPlain(items)) || ++coveredFrames % FramesBetweenCovered == 1)) Camera.ShowAll(world.Draw);
        LastPicture.Show();
        if (isCovered) world.Blur.TakeAhead();
        batch.Begin(Screen.Width, Screen.Height);
        flat.Draw(items);
        batch.Flush();
        world.Passes.Draw(PassLayer.Everything);
        if (!wasHidden) return;
        wasHidden = false;
        // One late frame while the curtain is still nearly closed, in place of many in the first seconds of a battle.
        if (world.FieldDrawn == Clock.Frame && world.Portraits.MakePeople()) Draw();
    }

    // As behind the splash, where the title's place is being made ready.
    private static bool IsBehindPlain(ReadOnlySpan<DrawItem> items)
    {
        foreach (ref readonly var item in items)
        {
            if (item is not { Kind: DrawKind.Image, Image: null, Upper.A: >= 1, Lower.A: >= 1, Additive: 0 }) continue;
            var seen = item.SeenArea;
            float unit = Canvas.PixelsPerUnit;
            if (seen.X * unit <= 1 && seen.Y * unit <= 1 && seen.Right * unit >= Screen.Width - 1 && seen.Top * unit >= Screen.Height - 1) return true;
        }
        return false;
    }

    // What lies behind a veil or picture over the whole screen needs no drawing as long as that is fresh.
    private int LastOver(ReadOnlySpan<DrawItem> items, in Matrix3x2 toPixels, DrawKind kind)
    {
        for (int i = items.Length - 1; i >= 0; i--)
        {
            if (items[i].Kind != kind || items[i].Upper.A < 1 || kind == DrawKind.View && !world.IsFull(items[i].View)) continue;
            var place = items[i].Place * toPixels;
            Vector2 a = Vector2.Transform(items[i].Area.Position, place), b = Vector2.Transform(new(items[i].Area.Right, items[i].Area.Top), place);
            if (MathF.Min(a.X, b.X) <= 1 && MathF.Min(a.Y, b.Y) <= 1 && MathF.Max(a.X, b.X) >= Screen.Width - 1 && MathF.Max(a.Y, b.Y) >= Screen.Height - 1) return i;
        }
        return -1;
    }
}
