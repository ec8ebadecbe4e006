using Device;
using Rendering;

/// <summary>Widens an element where the screen is wide.</summary>
public class FixScaleByReolution : QelScenelet
{
    protected override void OnStart()
    {
        var scale = Transform.LocalScale;
        Transform.LocalScale = scale with { X = scale.X * DeviceManager.GetRatioResolutionX(RenderManager.GetQualityLevel()) };
    }
}
