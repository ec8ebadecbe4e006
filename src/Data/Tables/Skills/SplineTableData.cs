/// <summary>The settings of one projectile that flies along a curve.</summary>
public sealed record SplineTableData
{
    public bool DevMode_ { get; set; }
    public int hitCount_ { get; set; }
    public Projectile projectileType_ { get; set; }
    public SkillTarget skillTarget_ { get; set; }
    public TargetType targetType_ { get; set; }
    public float endSplashRadius_ { get; set; }
}
