using Host;

namespace Rendering;

[Pending("clipping of effects")]
public class EffectClipping : QelScenelet
{
    [Pending("clipping of effects")]
    public static void Refresh() => Pending.Note();
}
