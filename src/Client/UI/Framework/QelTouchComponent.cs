/*
 * Carries callbacks for moving and stopping a direction pad; its methods only note a pending
 * feature.
 */
using System.Numerics;
using Host;

[Pending("touch input")]
public class QelTouchComponent : QelSingleton<QelTouchComponent>
{
    public Action<Vector2>? onMoveDpad;
    public Action? onStopDpad;

    [Pending("touch input")]
    public void Initialize() => Pending.Note();

    [Pending("touch input")]
    public void ShowDpad(bool show) => Pending.Note();
}
