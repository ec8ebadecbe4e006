namespace Rendering;

/// <summary>How a struck model lights up.</summary>
public sealed class HitMethodType
{
    public enum Type { Normal, Short, Long, Lightning, Dark, Custom1, Custom2, Custom3 }

    public Type type_;
    public float cycleTime_ = 0.2f;
}
