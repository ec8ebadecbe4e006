using Host;

namespace Rendering;

[Pending("models that dissolve")]
public class DissolveElement
{
    public enum Type { FadeOut, FadeIn }
}
