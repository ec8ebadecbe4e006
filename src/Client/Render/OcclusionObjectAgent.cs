using Host;

namespace Rendering;

[Pending("scenery that fades where it hides a unit")]
public class OcclusionObjectAgent : QelScenelet
{
    [Pending("scenery that fades where it hides a unit")]
    public static void ClearAll() => Pending.Note();
}
