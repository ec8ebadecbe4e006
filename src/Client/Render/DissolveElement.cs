using Host;

namespace Rendering;

[Pending("models that dissolve")]
public class DissolveElement
{
    public enum Type { FadeOut, FadeIn }

    public float cyleTime = 2;

    /// <summary>A fallen monster dissolves before it leaves.</summary>
    public bool immediately_;
}
