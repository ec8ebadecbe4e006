using System.Numerics;
using Host;

/// <summary>One kind of particles of an effect.</summary>
public class GlintLayer : QelScenelet
{
    private Effect? particles;
    private bool loops;
    private float ownSize, fadeTime, faded;
    private Color ownTint;

    [Set] public Material? material;
    [Set] public eAtlasType atlasType = eAtlasType.none;
    [Set] public bool useAtlas;

    /// <summary>The part of the picture that is shown.</summary>
    [Set] public Vector2 topLeftUV;
    [Set] public Vector2 uvSize = Vector2.One;

    /// <summary>Particles with a mesh of their own have its number of corners and triangles here.</summary>
    [Set] public int meshVertexCount;
    [Set] public int meshTriangleCount;

    /// <summary>The particles end where the goal is.</summary>
    [Set] public bool detectsCollision;

    /// <summary>The particles are drawn to a target.</summary>
    [Set] public bool isDrawn;

    public GlintAtlasInfo? atlasInfo;
    public Transform? CollisionGoal { get; set; }
    public Transform? GravityTarget
    {
        get;
        set
        {
            field = value;
            if (Particles is { } effect) Aim(effect);
        }
    }

    private Effect? Particles
    {
        get
        {
            if (particles != null) return particles;
            particles = GetComponent<Effect>();
            if (particles != null) (loops, ownSize, ownTint) = (particles.Loop, particles.Size, particles.Tint);
            return particles;
        }
    }

    /// <summary>The layer has been told to go.</summary>
    public bool IsLeaving => fadeTime > 0;

    public float Age => Particles is { } effect && effect != null ? effect.Age : 0;

    public void Restart(bool shown)
    {
        fadeTime = 0;
        var effect = Particles;
        if (effect == null) return;
        (effect.Loop, effect.Tint) = (loops, ownTint);
        Aim(effect);
        effect.Enabled = shown;
        effect.Play();
    }

    public void Scale(float scale)
    {
        var effect = Particles;
        if (effect != null) effect.Size = ownSize * scale;
    }

    public void Sort(string sortingLayer, int order)
    {
        var effect = Particles;
        if (effect != null) (effect.SortingLayer, effect.SortingOrder) = (sortingLayer, order);
    }

    public void LieOn(UIRect? element)
    {
        var effect = Particles;
        if (effect != null) effect.Ground = element;
    }

    public void Show(bool visible)
    {
        var effect = Particles;
        if (effect != null) effect.Enabled = visible;
    }

    public void StopSmoothly(float fadeTime)
    {
        (this.fadeTime, faded) = (MathF.Max(fadeTime, float.Epsilon), 0);
        StopEmit();
    }

    public void StopEmit()
    {
        var effect = Particles;
        if (effect != null) effect.Loop = false;
    }

    /// <summary>Once a frame: how fast its time passes, and how much it is dimmed.</summary>
    public void Pace(float speed, Color shade)
    {
        var effect = Particles;
        if (effect == null) return;
        (effect.Speed, effect.Shade) = (speed, shade);
        if (fadeTime <= 0 || !effect.Playing) return;
        faded += Clock.Delta * speed;
        if (faded >= fadeTime) effect.Stop();
        else effect.Tint = ownTint.WithAlpha(ownTint.A * (1 - faded / fadeTime));
    }

    private void Aim(Effect effect) => effect.Target = CollisionGoal != null ? CollisionGoal : GravityTarget;
}
