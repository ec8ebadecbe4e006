using Host;

namespace Rendering;

[Pending("gradations of interface elements")]
public class UIUpdater : QelScenelet
{
    [Pending("gradations of interface elements")]
    public void MaterialUpdate(bool force) => Pending.Note();
}
