using Host;

/// <summary>
/// An effect: its layers play, stop and are sorted together, at the pace of the unit that it belongs to. It tells
/// <see cref="GlintManager"/> when it appears and vanishes, and shows nothing while there are too many of its kind.
/// </summary>
public partial class Glint : QelScenelet
{
    private GlintLayer[]? layers;
    private bool initialized;

    // Of whoever strikes, and how small that is which isn't loud.
    private const float LoudnessPace = 25, QuietSize = 0.33f, Goes = 0.05f;

    // After its brightest moment what lasts passes so much more slowly; of a skill there is more to see.
    private const float Brightest = 0.08f, Slowed = 0.12f, SlowedOfSkill = 0.35f, Spent = 1.7f;

    private float loudness = 1, shownSince;

    /// <summary>Seconds until a pool takes the effect back; 0 for one that stays until it is stopped.</summary>
    [Set] public float lifeTime;
    [Set] public float baseScale_ = 1;
    [Set] public int additionalSortingOrder;

    /// <summary>The size that is asked for counts; otherwise the effect keeps its own, whatever it hangs on.</summary>
    [Set] public bool isApplyCustomScale = true;

    /// <summary>It is seen by the cameras that see the unit it hangs on.</summary>
    [Set] public bool applyParentLayer;
    [Set] public bool ignoreTimeScale;
    [Set] public bool useQelTime_;
    [Set] public bool Background_;

    public float customScale_ = 1;
    public ModelData? caster_;
    public ZORBattleObject? battleObject_;
    public bool isProjectile_;
    public string sortingLayerName = "";
    public int sortingOrder = int.MinValue;

    public IReadOnlyList<GlintLayer> Layers => layers ??= GetComponentsInChildren<GlintLayer>(includeInactive: true);

    /// <summary>What its time passes by.</summary>
    public float CustomTimeScale => battleObject_ != null ? battleObject_.TimeScale : useQelTime_ ? QelTime.TimeScale : 1;

    /// <summary>Begins from the start.</summary>
    public void Active()
    {
        Initialize();
        gameObject.SetActive(true);
        ResetLayers();
        Hear();
    }

    /// <summary>Hides the effect, ready to begin again.</summary>
    /// <param name="isDespawn">Gives it back to its pool.</param>
    public void DeActive(bool isDespawn)
    {
        Initialize();
        ResetLayers();
        gameObject.SetActive(false);
        if (isDespawn) Pool.PoolAgent.Despawn(transform, false);
    }

    /// <summary>What another one does is small and pale from its first frame on.</summary>
    internal void Hear()
    {
        if (Striker != null) OnLateFrame();
    }

    public void StopSmoothly(float fadeTime)
    {
        foreach (var layer in Layers) layer.StopSmoothly(fadeTime);
    }

    /// <summary>Nothing of it is seen any more, not even in this frame.</summary>
    public void Vanish()
    {
        Strength = 0;
        foreach (var layer in Layers) layer.Pace(1, default);
    }

    public void ChanageSortingOrder(string name, int order)
    {
        int total = additionalSortingOrder + order;
        if (sortingOrder == total) return;
        (sortingLayerName, sortingOrder) = (name, total);
        foreach (var layer in Layers) layer.Sort(name, total);
    }

    /// <summary>Below all that stands on the element, or by its order again.</summary>
    public void LieOn(UIRect? element)
    {
        for (int i = 0; i < Layers.Count; i++) Layers[i].LieOn(element);
    }

    public void SetCollisionGoalPos(Transform? target)
    {
        foreach (var layer in Layers)
            if (layer.detectsCollision) layer.CollisionGoal = target;
    }

    public void SetGravityTarget(Transform? target)
    {
        foreach (var layer in Layers)
            if (layer.isDrawn) layer.GravityTarget = target;
    }

    public void SetLayer(int layer) => this.SetLayerRecursively(layer);

    protected override void OnLateFrame()
    {
        float pace = ignoreTimeScale ? 1 : CustomTimeScale;
        var all = Layers;
        var shade = Rendering.RenderManager.CalcColor(this) * Dye;
        shade = shade.WithAlpha(shade.A * Strength);
        if (Striker != null)
        {
            HearStriker(all, pace, shade);
            return;
        }
        for (int i = 0; i < all.Count; i++) all[i].Pace(pace, shade);
    }

    protected override void OnEnabled()
    {
        shownSince = (float)Clock.Time;
        CountIn();
    }

    protected override void OnDisabled() => CountOut();

    private void HearStriker(IReadOnlyList<GlintLayer> all, float pace, Host.Color shade)
    {
        float wanted = Shot != null ? Striker!.LoudnessOf(Shot) : Striker!.LoudnessOn(Struck);
        // What the last one who led has left goes at once.
        if (Struck != null && wanted < loudness) StopSmoothly(Goes);
        // And what his last blow has left as soon as he draws back for the next.
        if (Lasts && DamagePlotter.instance is { } numbers && numbers.IsOfLastBlow(Striker, (float)Clock.Time - shownSince))
        {
            Lasts = false;
            StopSmoothly(Goes);
        }
        loudness = wanted < loudness ? wanted : float.Lerp(loudness, wanted, MathF.Min(1, LoudnessPace * Clock.Delta));
        float full = Math.Clamp((loudness - ZORBattleObject.FaintBlow) / (1 - ZORBattleObject.FaintBlow), 0, 1);
        float lasting = pace * (wanted == 1 ? LastingPace() : 1);
        for (int i = 0; i < all.Count; i++)
        {
            bool lasts = all[i].Age > Brightest && !all[i].IsLeaving;
            all[i].Pace(lasts ? lasting : pace, shade.WithAlpha(shade.A * (all[i].isDrawn ? full : loudness)));
            all[i].Scale(Scale * float.Lerp(QuietSize, 1, full));
        }
    }

    // Whoever has been struck by the one who leads shows it until another one does.
    private float LastingPace() =>
        Lasts && Struck is { IsDead: true } ? Spent
        : !Lasts || Struck == null || DamagePlotter.instance is not { } numbers || !numbers.IsMet(Struck, isLast: true) ? 1
        : numbers.Leading != null ? SlowedOfSkill
        : Slowed;

    private void Initialize()
    {
        Rescale();
        if (initialized) return;
        initialized = true;
        var atlas = GlintAtlasManager.instance;
        foreach (var layer in Layers)
            if (atlas != null) atlas.SetEffectAtlas(layer);
    }

    private void ResetLayers()
    {
        var all = Layers;
        for (int i = 0; i < all.Count; i++) all[i].Restart(shown);
    }
}
