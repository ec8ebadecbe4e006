using System.Numerics;
using DesignConfig;
using Host;
using Qel;

/// <summary>Hands out the marks that lie where a ground skill goes on.</summary>
public class GroundSkillObjectManager : QelSingleton<GroundSkillObjectManager>
{
    public List<GroundSkillObject> UsedGroundSkillObjects { get; } = [];

    public SceneObject? PopGroundSkill(SkillHitTable? skillHitTable, Vector3 position)
    {
        var made = PoolSystem.At().Pop(GlobalVariable.GroundSkillObject_Path, Transform);
        if (made == null) return null;
        var mark = made.GetComponent<GroundSkillObject>()!;
        mark.Init(skillHitTable, position);
        UsedGroundSkillObjects.Add(mark);
        return made;
    }

    public void PushGroundSkill(GroundSkillObject mark)
    {
        if (UsedGroundSkillObjects.Remove(mark)) PoolSystem.At().Push(mark.gameObject);
    }

    public void PushAllGroundSkill()
    {
        foreach (var mark in UsedGroundSkillObjects)
            if (mark != null) mark.HideObject();
        UsedGroundSkillObjects.Clear();
    }

    protected override void OnDestroyed()
    {
        PushAllGroundSkill();
        base.OnDestroyed();
    }
}

/// <summary>The ring of a ground skill, with the effect of its result in the middle.</summary>
public class GroundSkillObject : QelScenelet
{
    private const float scaleFactor = 0.2f, GroundSearch = 5, AboveGround = 0.01f;

    [Set] private GroundMark projector = null!;
    [Set] private Transform fxPos = null!;

    private ZORGlint? glint;

    public void Init(SkillHitTable? skillHitTable, Vector3 position)
    {
        transform.Position = WalkGround.Nearest(position, out var ground, GroundSearch)
            ? ground + new Vector3(0, AboveGround, 0)
            : position;
        if (skillHitTable is not { } row) return;
        float border = GlobalPropertiesConfig.Config.battleDirectionProperties.groundSkillObjectBorder_;
        projector.Shape = GroundShape.Sector(
            border > 0 && row.ExpRange01 < row.ExpRange02 ? MathF.Max(row.ExpRange01, 0) : 0,
            row.ExpRange02,
            360
        );
        if (border > 0) projector.Border = border;
        SetSkillResult(SkillResultTable.table_.FindData(row.AddSkillResult1), row.ExpRange02);
    }

    /// <summary>The effect lasts until the mark goes.</summary>
    public void SetSkillResult(SkillResultTable? row, float maxRadius)
    {
        HideObject();
        if (row is { Effect.Length: > 0 } && GlintManager.instance != null)
            GlintManager.instance.SpawnEffectToTransform(row.Effect, fxPos, -1, maxRadius * scaleFactor, true, spawned => glint = spawned);
    }

    public void HideObject()
    {
        // When the scene ends, the pools may have gone first.
        if (glint != null && glint.transform.Parent == fxPos)
            ZORGlint.SafeDeActive(glint, despawn: Pool.SpawnPools.Count >= (int)Pool.PoolItem.Type.Max_Types);
        glint = null;
    }

    public void Destroy()
    {
        HideObject();
        if (GroundSkillObjectManager.instance != null) GroundSkillObjectManager.instance.PushGroundSkill(this);
    }
}
