using Host;

namespace Rendering;

[Pending("models that dissolve")]
public class DissolveUpdator : QelScenelet
{
    [Pending("models that dissolve")]
    public void Stop(bool force) => Pending.Note();
}
