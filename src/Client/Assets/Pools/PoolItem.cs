using Host;

namespace Pool;

/// <summary>Says which pool an object returns to.</summary>
public class PoolItem : Component
{
    public enum Type { Effect, Projectile, UI, DamageFont, Max_Types }

    public Type type_;
    public bool dontDestroy_;
    public WillDespawn? willDespawn_;
}
