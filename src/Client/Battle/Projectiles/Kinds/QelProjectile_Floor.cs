using Host;
using QelAI.Skill;

/// <summary>Lands on the ground under its target and hits it as often as its row says.</summary>
public class QelProjectile_Floor : QelProjectile_FutureTarget
{
    private const eModelBone targetBone_ = eModelBone.Dummy_Root;

    // The circle is full a little before the landing.
    private const float IndicatorLead = 1.1f;

    private eModelBone temp_ = eModelBone.Max;

    /// <summary>Shows where it will land.</summary>
    public SkillRange? SkillRange { get; private set; }

    public void SetIndicator(float radius, Material? material)
    {
        if (SkillRange != null) return;
        SkillRange = new SceneObject("floor_indicator").AddComponent<SkillRange>();
        SkillRange.Shape = GroundShape.Circle(radius);
        SkillRange.SetMaterial(material);
        SkillRange.SceneObject.SetActive(false);
    }

    /// <summary>Gives the bone at which it aimed before.</summary>
    public eModelBone SetTargetBone(eModelBone bone)
    {
        (bone, Owner.targetPositionInfo_.bone_) = (Owner.targetPositionInfo_.bone_, bone);
        return bone;
    }

    protected override void OnSpawn()
    {
        base.OnSpawn();
        temp_ = SetTargetBone(targetBone_);
    }

    protected override void OnEnterSplineMove()
    {
        base.OnEnterSplineMove();
        if (SkillRange == null) return;
        SkillRange.Active(true);
        SkillRange.Transform.Position = moverInfo_.endPos_;
    }

    protected override void OnSplineMove(float deltaTime)
    {
        base.OnSplineMove(deltaTime);
        if (SkillRange != null) SkillRange.SetProgress(moverInfo_.SplineNomalTime * IndicatorLead);
    }

    protected override void OnEnterExtensionMove()
    {
        hitTest_.Push(new HitData(Target, moverInfo_.curPos_));
        State = SplineState.Hit;
    }

    protected override void OnEnterEnd()
    {
        TidyUp();
        base.OnEnterEnd();
    }

    protected override void OnDestroyed()
    {
        TidyUp();
        base.OnDestroyed();
    }

    // However the flight ends, the next one of this object aims as its template says.
    private void TidyUp()
    {
        if (temp_ != eModelBone.Max) SetTargetBone(temp_);
        if (SkillRange != null) Destroy(SkillRange.SceneObject);
        (temp_, SkillRange) = (eModelBone.Max, null);
    }
}
