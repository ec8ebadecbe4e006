/*
 * Both static calls do nothing but reach Pending.Note, so the point given to FadeOutBefore is not
 * read and callers get nothing back.
 */
using Host;

namespace Rendering;

[Pending("scenery that fades where it hides a unit")]
public class OcclusionObjectAgent : QelScenelet
{
    [Pending("scenery that fades where it hides a unit")]
    public static void ClearAll() => Pending.Note();

    /// <summary>What stands between the camera and a point.</summary>
    [Pending("scenery that fades where it hides a unit")]
    public static void FadeOutBefore(System.Numerics.Vector3 point) => Pending.Note();
}
