using Qel.Shared;

/// <summary>Gives a projectile the component that flies it.</summary>
public static class QelProjectile_Factory
{
    public static QelProjectile_Base ProjectileFactory(QelProjectile projectile)
    {
        var kind = projectile.SkillHitTable?.eProjectile ?? projectile.projectileSpline_.splineTableData_.projectileType_;
        var earlier = projectile.GetComponent<QelProjectile_Mover>();
        if (earlier != null)
        {
            QelDebug.Log("이전 발사체가 정상적으로 종료 되지 않아, 강제 종료 처리 합니다.");
            earlier.Abandon();
        }
        var flight = (QelProjectile_Base)projectile.gameObject.AddComponent(GetComponentType(kind));
        if (projectile.showIndicator_ && flight is QelProjectile_Floor floor)
        {
            // As wide as what it will do there.
            float radius = projectile.SkillHitTable is { ExpRange01: > 0 } row ? row.ExpRange01 : projectile.indicatorRadius_;
            floor.SetIndicator(radius, projectile.indicatorMaterial_);
        }
        return flight;
    }

    public static Type GetComponentType(Projectile kind) => kind switch
    {
        Projectile.Target or Projectile.Guide => typeof(QelProjectile_Guide),
        Projectile.Straight => typeof(QelProjectile_Straight),
        Projectile.Pass => typeof(QelProjectile_Pass),
        Projectile.Cushion => typeof(QelProjectile_Cushion),
        Projectile.Return => typeof(QelProjectile_Return),
        Projectile.Floor => typeof(QelProjectile_Floor),
        Projectile.Reverse => typeof(QelProjectile_Reverse),
        Projectile.Rehit => typeof(QelProjectile_Rehit),
        Projectile.Instant => typeof(QelProjectile_Instant),
        Projectile.SubSplash => typeof(QelProjectile_SubSplash),
        _ => typeof(QelProjectile_FutureTarget),
    };
}
