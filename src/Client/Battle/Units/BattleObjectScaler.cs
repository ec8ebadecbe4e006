/*
 * Keeps the factors of a unit's size and writes their product to its model. Init takes the model
 * and the skin's scale and sets the rest to 1; after that SetDesireScale only names a goal, and
 * Update brings AddScale towards it frame by frame.
 */
using Host;

/// <summary>How large a unit is: as its skin says, as it was spawned, and as skills make it grow or shrink.</summary>
public class BattleObjectScaler
{
    private const float NearEnough = 0.005f, Pace = 5;

    public float BaseScale { get; set; } = 1;
    public float TableScale { get; set; } = 1;
    public float SpawnScale { get; set; } = 1;
    public float AddScale { get; set; } = 1;
    public float DesireScale { get; set; } = 1;
    public Transform? ModelTransform { get; set; }

    /// <summary>
    /// Includes BaseScale, which UpdateScale leaves out of the model's own size.
    /// </summary>
    public float EffectScale => BaseScale * TableScale * SpawnScale * AddScale;
    public float AttackRangeScale => AddScale;

    public void Init(ZORBattleObject unit)
    {
        (ModelTransform, TableScale) = (unit.Transform, unit.GetTableScale());
        ReInit();
    }

    public void ReInit()
    {
        SpawnScale = AddScale = DesireScale = 1;
        UpdateScale();
    }

    public void UpdateScale()
    {
        if (ModelTransform != null) ModelTransform.LocalScale = new(AddScale * TableScale * SpawnScale);
    }

    public void SetSpawnScale(float scale)
    {
        SpawnScale = scale;
        UpdateScale();
    }

    public void SetDesireScale(float scale) => DesireScale = scale;

    public void Update()
    {
        if (AddScale == DesireScale) return;
        // Each step covers a share of what is left: a delta of 0.02 gives 0.1, so from 1 towards 2
        // it goes 1.1, then 1.19. That alone would only creep closer, hence the jump within 0.005.
        // The clamp keeps a long frame from overshooting.
        AddScale =
            MathF.Abs(AddScale - DesireScale) <= NearEnough
                ? DesireScale
                : float.Lerp(AddScale, DesireScale, Math.Clamp(Clock.Delta * Pace, 0, 1));
        UpdateScale();
    }
}
