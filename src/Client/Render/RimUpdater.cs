/*
 * Run and Stop only call Pending.Note; RenderManager.StopHitAndRim calls Stop even on inactive
 * ones below a unit.
 */
using Host;

namespace Rendering;

[Pending("the glowing edge of a model")]
public class RimUpdater : QelScenelet
{
    [Pending("the glowing edge of a model")]
    public void Run(object element, ModelData model) => Pending.Note();

    [Pending("the glowing edge of a model")]
    public void Stop() => Pending.Note();
}
