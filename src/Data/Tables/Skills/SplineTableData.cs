/// <summary>The settings of one projectile that flies along a curve.</summary>
public sealed class SplineTableData
{
    public bool DevMode_;
    public int hitCount_;
    public Projectile projectileType_;
    public SkillTarget skillTarget_;
    public TargetType targetType_;
    public float endSplashRadius_;
}
