using Host;

namespace Rendering;

[Pending("the flash of a struck model")]
public class HitElement
{
    public Color targetColor_;
    public System.Numerics.Vector3 targetPosition_;
    public float hitRange_;
    public HitMethodType.Type method_;
}

[Pending("the rim light of a caster")]
public class RimElement;

[Pending("models that fade")]
public class FadeAlphaElement;

[Pending("directed dissolves")]
public class DirectionElement;

[Pending("a blurred screen")]
public class BlurElement;

[Pending("a noisy screen")]
public class TvNoiseElement;
