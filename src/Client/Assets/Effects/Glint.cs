using Host;

/// <summary>
/// An effect: its layers play, stop and are sorted together, at the pace of the unit that it belongs to. It tells
/// <see cref="GlintManager"/> when it appears and vanishes, and shows nothing while there are too many of its kind.
/// </summary>
public partial class Glint : QelScenelet
{
    private GlintLayer[]? layers;
    private bool initialized;

    // How fast an effect takes on the strength of its striker, a second, and its size where that is 0.
    private const float StrengthPace = 25, FaintSize = 0.5f;

    private float strength = 1;

    /// <summary>Seconds until a pool takes the effect back; 0 for one that stays until it is stopped.</summary>
    [Set] public float lifeTime;
    [Set] public float baseScale_ = 1;
    [Set] public int additionalSortingOrder;

    /// <summary>The size that is asked for counts; otherwise the effect keeps its own, whatever it hangs on.</summary>
    [Set] public bool isApplyCustomScale = true;

    /// <summary>The cameras that see the unit it hangs on see the effect.</summary>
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
        DimFromTheStart();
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

    /// <summary>While another unit leads, the effect is small and pale from its first frame on.</summary>
    internal void DimFromTheStart()
    {
        if (Striker != null) OnLateFrame();
    }

    public void StopSmoothly(float fadeTime)
    {
        foreach (var layer in Layers) layer.StopSmoothly(fadeTime);
    }

    public void ChanageSortingOrder(string name, int order)
    {
        int total = additionalSortingOrder + order;
        if (sortingOrder == total) return;
        (sortingLayerName, sortingOrder) = (name, total);
        foreach (var layer in Layers) layer.Sort(name, total);
    }

    /// <summary>Draws the effect below all that stands on an element; without one, by its order again.</summary>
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
        var shade = Rendering.RenderManager.CalcColor(this);
        if (Striker != null)
        {
            HearStriker(all, pace, shade);
            return;
        }
        for (int i = 0; i < all.Count; i++) all[i].Pace(pace, shade);
    }

    protected override void OnEnabled() => CountIn();

    protected override void OnDisabled() => CountOut();

    private void HearStriker(IReadOnlyList<GlintLayer> all, float pace, Host.Color shade)
    {
        strength = float.Lerp(strength, Striker!.Loudness, MathF.Min(1, StrengthPace * Clock.Delta));
        for (int i = 0; i < all.Count; i++)
        {
            all[i].Pace(pace, shade.WithAlpha(shade.A * strength));
            all[i].Scale(Scale * float.Lerp(FaintSize, 1, strength));
        }
    }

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
