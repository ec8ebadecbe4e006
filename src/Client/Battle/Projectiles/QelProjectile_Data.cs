using System.Numerics;
using Host;
using Qel.Shared;

/// <summary>The caster or the target of a flight.</summary>
public struct QelProjectileObjectData
{
    public SceneObject? GameObject { get; private set; }
    public Transform? Transform { get; private set; }
    public ZORBattleObject? BattleObject { get; private set; }
    public ModelData? ModelData { get; private set; }

    public void Clear() => this = default;

    public void SetObject(SceneObject? o)
    {
        Clear();
        if (o == null) return;
        (GameObject, Transform, BattleObject) = (o, o.Transform, o.GetComponent<ZORBattleObject>());
        ModelData = BattleObject != null ? BattleObject.ModelData : o.GetComponent<ModelData>();
    }
}

public enum ePositionType { CasterClipData, Caster, Target, MiddlePoint, BattleField, Camera }

/// <summary>Where on a body a flight starts or aims.</summary>
public sealed class QelProjectile_PositionInfo
{
    [Set] public ePositionType positionType_;
    [Set] public eModelBone bone_ = eModelBone.Bip001_Prop1;
    [Set] public Vector3 offset_, rotationOffSet_;
    [Set] public float random_ = 0.1f;
}

/// <summary>The paths of a template and how they are flown.</summary>
public sealed class QelProjectile_Spline : ICopied
{
    public SplineTableData splineTableData_ = new()
    {
        hitCount_ = 1,
        projectileType_ = Projectile.Target,
        skillTarget_ = SkillTarget.Enemy,
        endSplashRadius_ = -1,
    };
    public QelSplineMoveData moveData_ = new() { speed_ = 10, lookatType_ = SplineLookatType.LookatType_Move };
    public QelSpline spline_ = new();
    public List<QelSpline> multiSpline_ = [];

    // Paths are only read, so all copies share them.
    object ICopied.CopyFor(CopyMap map) => new QelProjectile_Spline
    {
        splineTableData_ = splineTableData_ with { },
        moveData_ = (QelSplineMoveData)map.Map(moveData_)!,
        spline_ = spline_,
        multiSpline_ = [.. multiSpline_],
    };
}

public enum eEffectPosition { hitPos, Breast, surface }

/// <summary>What a flight shows.</summary>
public sealed class QelProjectile_Effect
{
    [Set] public string spawnEffectName_ = "", activateEffectName_ = "", projectileEffectName_ = "", targetEffectName_ = "";
    [Set] public string hitEffectName_ = "", hitTargetEffectName_ = "", hitAttachEffectName_ = "", explosionEffectName_ = "";
    [Set] public bool targetEffectOnFloor_, targetEffectToAttach_, hitEffectOnFloor_, explosionOnFloor_, hitTargetEffectOnFloor_;
    [Set] public Color hitColor_ = ClipEvent.DefaultHitColor;
    [Set] public Rendering.HitMethodType.Type hitMethodType_;
    [Set] public eEffectPosition hitTargetEffectPos_ = eEffectPosition.surface;

    public string[] Names =>
        [
            spawnEffectName_,
            activateEffectName_,
            projectileEffectName_,
            targetEffectName_,
            hitEffectName_,
            hitTargetEffectName_,
            hitAttachEffectName_,
            explosionEffectName_,
        ];
}
