using Host;

[Pending("projectiles")]
public class QelProjectile : QelScenelet
{
    [Pending("projectiles")]
    public void PreloadEffects(int spawnCount) => Pending.Note();
}
