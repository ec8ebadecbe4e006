using System.Numerics;

namespace Rendering;

/// <summary>When and where an effect was last shown.</summary>
public class EffectOverlapElement
{
    public float createTime_;
    public Vector3 createPosition_;
}
