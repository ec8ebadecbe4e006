using System.Numerics;

namespace Host;

/// <summary>What a pass does with the picture, and what its detail says.</summary>
public enum PassKind : byte
{
    /// <summary>Covers it with the colour.</summary>
    Fill,
    /// <summary>Covers what lies outside a circle: its middle, its radius and the width of its edge, in shares of the picture's height.</summary>
    Circle,
    /// <summary>The colour creeps in from the edges.</summary>
    Edge,
    Grey,
    /// <summary>Softens it and multiplies it by the colour; a circle as above stays sharp.</summary>
    Blur,
    /// <summary>Snow and torn lines: a seed, the size of the grain and how far lines are torn.</summary>
    Noise,
    /// <summary>Streaks: the time, the slant, the size, and whether it flashes.</summary>
    Rain,
    /// <summary>Shows the picture that was taken, shifted by the first two, softened if the third is 1.</summary>
    Still,
    /// <summary>The taken picture gives way in patches as the amount falls.</summary>
    Wipe,
    /// <summary>One of the fancy filters, by its number, and the time.</summary>
    Filter,
    /// <summary>Saturation, contrast, bulge and colour fringe; the colour multiplies it.</summary>
    Grade,
    /// <summary>Ripples inside a circle: its middle, its radius, and the time.</summary>
    Warp,
    /// <summary>Blacks out what is near the colour.</summary>
    Key,
}

public enum PassLayer : byte
{
    /// <summary>Over the world, but behind its effects and behind whoever is <see cref="Renderer.Lifted"/>.</summary>
    Field,
    /// <summary>Over all that cameras see, below the interface.</summary>
    World,
    /// <summary>Over the interface too.</summary>
    Everything,
}

/// <summary>Something that is done with the whole picture while it is enabled. Passes of one layer follow their order, and then their age.</summary>
public class ScreenPass : Component
{
    private static readonly List<ScreenPass> drawn = [];

    [Set] public PassKind Kind;
    [Set] public PassLayer Layer = PassLayer.World;

    /// <summary>From 0, at which it costs nothing, to 1.</summary>
    [Set] public float Amount = 1;
    [Set] public Color Colour = Color.White;
    [Set] public Vector4 Detail;

    /// <summary>How often a picture is halved to make it soft.</summary>
    [Set] public int Halvings = 3;

    public static Listing<ScreenPass> Running => new(drawn);

    /// <summary>The frame in which it has asked for a picture.</summary>
    public int AskedIn { get; private set; } = -1;

    /// <summary>Lower ones come first.</summary>
    protected virtual int Order => 0;

    /// <summary>The next picture that is drawn is kept, as far as this pass would find it. Without a window there never is one.</summary>
    public void TakePicture() => AskedIn = Clock.Frame;

    protected override void OnEnabled()
    {
        int place = drawn.FindIndex(other => other.Order > Order);
        drawn.Insert(place < 0 ? drawn.Count : place, this);
    }

    protected override void OnDisabled() => drawn.Remove(this);
}
