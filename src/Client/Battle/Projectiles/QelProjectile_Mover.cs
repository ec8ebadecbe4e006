using System.Collections;
using System.Numerics;
using Host;
using Qel.Shared;

/// <summary>What all kinds of projectile share: the start at the caster, moving and turning, reporting hits, and the end.</summary>
public class QelProjectile_Mover : QelProjectile_Base
{
    protected QelSpline oriSpline_ = null!;
    protected QelSplineMoveData moveData_ = null!;
    protected SplineTableData tableData_ = null!;
    protected HitTestBase hitTest_ = null!;
    protected ProjectileEffectMaker effectMaker_ = null!;
    protected SplineMoverInfo moverInfo_;

    /// <summary>Where this leg began, and the target's nearest point as seen from the launch.</summary>
    protected Vector3 origin_, originTargetPos_;

    private bool abandoned;

    public QelProjectile Owner { get; private set; } = null!;

    protected ZORBattleObject? Caster => Owner.CasterData.BattleObject;
    protected ZORBattleObject? Target => Owner.TargetData.BattleObject;
    protected bool HasTarget => Owner.TargetData.ModelData != null;
    protected Bounds TargetBounds => Owner.TargetData.ModelData!.CharCollider.WorldBounds;

    /// <summary>Such a flight ends when there is nobody to fly at.</summary>
    protected virtual bool NeedsTarget => true;

    public override void Play(float delayTime, float lifeTime)
    {
        Owner = GetComponent<QelProjectile>()!;
        origin_ = transform.Position;
        var angles = transform.WorldAngles;
        QelProjectile_Utill.CalcPositionSpawn(Owner, ref origin_, ref angles);
        (transform.Position, transform.WorldAngles) = (origin_, angles);
        if (HasTarget)
        {
            originTargetPos_ = TargetBounds.ClosestPoint(origin_);
            transform.Position += Vector3.Transform(
                Owner.projectileSpline_.spline_.GetPoint(0),
                Angles.LookRotation(originTargetPos_ - origin_)
            );
        }
        gameObject.SetActive(true);
        OnSpawn();
        After(delayTime, Activate);
        After(delayTime + lifeTime, () => State = SplineState.End);
    }

    /// <summary>A projectile slows down and freezes with its caster.</summary>
    public override float GetDeltaTime() => Caster != null ? Caster.DeltaTime : QelTime.DeltaTime;

    public bool HitTest(Vector3 newPos) => hitTest_.HitTest(newPos, moverInfo_.SplineNomalTime);

    public void HitNotifyImmediately()
    {
        var look = Owner.projectileEffect_;
        while (hitTest_.Pop(out var hit))
        {
            effectMaker_.MakeAllHitEffect(hit.hitPos_);
            var info = new QelProjectileManager.HitInfo(
                Owner,
                Caster,
                hit.hitObj_,
                Owner.SkillTable,
                Owner.SkillHitTable,
                Owner.hitDeley_,
                Owner.IsCritical,
                transform.Position,
                look.hitColor_,
                look.hitMethodType_
            );
            if (Owner.hitDeley_ > 0 && QelProjectileManager.instance != null) QelProjectileManager.instance.OnHitOfDelay(info);
            else info.Report();
        }
    }

    /// <summary>Hits everybody around, except the one who was hit last.</summary>
    public void SplashHit()
    {
        effectMaker_.MakeExplosionEffect();
        if (tableData_.endSplashRadius_ <= 0) return;
        hitTest_.Push(QelProjectile_Utill.Splash(Owner, tableData_, hitTest_.GetLastHit()));
        HitNotifyImmediately();
    }

    public void SetTrChange(Vector3 newPos, float deltaTime)
    {
        // A frozen flight keeps its heading for the time when it goes on.
        if (newPos != moverInfo_.curPos_) moverInfo_.lastHeading_ = newPos - moverInfo_.curPos_;
        moverInfo_.curPos_ = newPos;
        transform.Rotation = GetNewRot(newPos, deltaTime);
        if (!float.IsNaN(newPos.X)) transform.Position = newPos;
    }

    public Quaternion GetNewRot(Vector3 newPos, float deltaTime)
    {
        var step = newPos - transform.Position;
        if (step.Length() < 0.00001f || moverInfo_.IsEndSplineMove || moveData_.lookatType_ == SplineLookatType.LookatType_None)
            return transform.Rotation;
        var way = moveData_.lookatType_ == SplineLookatType.LookatType_Target ? moverInfo_.endPos_ - newPos : step;
        return Vectors.RotateTowards(transform.Rotation, Angles.LookRotation(way), moveData_.lookAtMaxDeltaPerFrame_ * deltaTime * 30);
    }

    /// <summary>Makes room for a new flight of the same object, which this one must not give back to the pool.</summary>
    internal void Abandon()
    {
        abandoned = true;
        moveData_.NotShortlyLine = false;
        effectMaker_.Release();
        DestroyNow(this);
    }

    protected void After(float seconds, Action action)
    {
        if (seconds <= 0) action();
        else StartTask(CoInvoke(seconds, action));
    }

    /// <summary>Hits the target wherever it is.</summary>
    protected void ForceHit(Vector3 at)
    {
        hitTest_.Push(new HitData(Target, at));
        HitNotifyImmediately();
    }

    /// <summary>Jumps onto the target and hits it.</summary>
    protected void StrikeAtOnce()
    {
        var aim = QelProjectile_Utill.GetFutureTargetPosition(Owner, 0, out _);
        transform.LookAt(aim);
        transform.Position = aim;
        ForceHit(aim);
    }

    protected override void OnSpawn()
    {
        var paths = Owner.projectileSpline_;
        (tableData_, moveData_, oriSpline_) = (paths.splineTableData_, paths.moveData_, paths.spline_);
        moverInfo_.spline_ = Owner.FlownPath;
        if (Owner.SkillHitTable is { } row)
        {
            AimBy(row);
            tableData_.projectileType_ = row.eProjectile;
            tableData_.hitCount_ = row.ProjectileTarget;
            tableData_.endSplashRadius_ = row.ExpRange01;
        }
        hitTest_ = tableData_.projectileType_ switch
        {
            Projectile.None or Projectile.Target or Projectile.Pass or Projectile.Cushion or Projectile.Guide or Projectile.Rehit =>
                new HitTestTarget(Owner, tableData_.hitCount_, Target),
            Projectile.Straight or Projectile.Return => new HitTestTargetList(Owner, tableData_),
            _ => new HitTestBase(Owner, tableData_.hitCount_),
        };
        effectMaker_ = new(Owner, Owner.projectileEffect_);
        effectMaker_.MakeSpawnEffect();
        effectMaker_.MakeProjectileEffect();
        effectMaker_.MakeTargetEffect();
    }

    protected void AimBy(SkillHitTable row) => (tableData_.skillTarget_, tableData_.targetType_) = (row.eSkillTarget, row.eTargetType);

    protected override void OnPreActive() => effectMaker_.MakeActivateEffect();

    protected override void OnFrame()
    {
        if (NeedsTarget && !HasTarget) State = SplineState.End;
        base.OnFrame();
    }

    protected override void OnEnterHit()
    {
        HitNotifyImmediately();
        if (hitTest_.IsEnd()) State = SplineState.MoveComplated;
        else RollBackState();
    }

    protected override void OnEnterMoveComplated()
    {
        effectMaker_.MakeHitAttachEffect(moverInfo_.BipOffset);
        SplashHit();
        State = SplineState.End;
    }

    protected override void OnEnterEnd()
    {
        moveData_.NotShortlyLine = false;
        if (Owner.bulletStayTime_ > 0) After(Owner.bulletStayTime_, effectMaker_.FadeBulletHead);
        if (Owner.tailStayTime_ > 0) After(Owner.tailStayTime_, effectMaker_.FadeBulletTail);
        StartTask(CoRelease());
    }

    protected override void OnDestroyed()
    {
        if (!abandoned && GetComponent<Pool.PoolItem>() is { } item && Pool.PoolAgent.GetPool(item.type_) != null)
            Pool.PoolAgent.Despawn(transform, false);
    }

    private IEnumerator CoRelease() => CoInvoke(effectMaker_.DestroyTime, () =>
    {
        effectMaker_.Release();
        Destroy(this);
    });

    private void Activate()
    {
        if (NeedsTarget && !HasTarget) return;
        OnPreActive();
        OnActive();
    }
}
