using Host;
using Qel.Shared;

namespace Rendering;

public enum FilterType { Dark, DarkCircle }

[Pending("the picture losing its colours")]
public class ScreenGrayScale : QelScenelet
{
    public float Fade { get; set; }
}

[Pending("the red edge of the picture")]
public class ScreenWarning : QelScenelet
{
    public float Alpha { get; set; }
}

[Pending("noise over the picture")]
public class ScreenTvNoise : QelScenelet
{
    [Pending("noise over the picture")]
    public void InitTvNoise(float lifeTime, float noiseSpeed) => Pending.Note();
}

public static class PrismatelManager
{
    [Pending("the filters that some stages lay over the picture")]
    public static void AddFilter(Camera camera, PrismatelType type) => Pending.Note();
}

public static class CullingAgent
{
    [Pending("leaving out small things in the distance")]
    public static void SetCullDistance(Camera camera) => Pending.Note();
}

public static partial class RenderManager
{
    /// <summary>A hidden object that darkens the camera's picture while it is shown.</summary>
    [Pending("the darkened field")]
    public static SceneObject CreateCameraFilter(Camera camera, FilterType type, int queue)
    {
        var filter = new SceneObject("Screen_Filter : " + type, camera.SceneObject);
        filter.SetActive(false);
        return filter;
    }

    [Pending("standing in front of the darkened field")]
    public static void ChangeLayer(ModelData model) => Pending.Note();

    [Pending("a model through which one can see")]
    public static void SetSeeThrough(ModelData model, float opacity) => Pending.Note();

    [Pending("fades of the whole picture")]
    public static void EnableFadeInOut(float cycleTime, bool inverse, Color color, bool isRemain) => Pending.Note();

    [Pending("fades of the whole picture")]
    public static void EmptyScreenColor() => Pending.Note();
}
