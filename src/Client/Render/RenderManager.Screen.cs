using DesignConfig;
using Host;

namespace Rendering;

public enum FilterType { None = -1, Dark, DarkCircle, ScreenFilter }

// Fades, fills and filters of the whole picture. All end with their scene at the latest.
public static partial class RenderManager
{
    private const float DarkShare = 0.45f, FilterShare = 0.3f;

    private static Color SkillFadeColour => BattleSkillConfig.Config.ultimateSkillEventProperties.fadeColor_;

    private static ScreenPass? Dark => CameraManager.instance != null ? CameraManager.instance.ScreenDark.GetComponent<ScreenPass>() : null;

    /// <param name="Inverse">From the colour back to the picture.</param>
    /// <param name="isRemain">The fade keeps its end; otherwise a covered picture is handed to the screen filter.</param>
    public static void EnableFadeInOut(float CycleTime, bool Inverse, Color color, bool isRemain)
    {
        if (Inverse) ScreenFilterOff();
        RenderAgent.Pass<ScreenFadeInOut>().Run(CycleTime, Inverse, color, isRemain);
    }

    public static void DisableFadeInOut() => RenderAgent.End<ScreenFadeInOut>();

    public static void FillScreenColor(Color color) => RenderAgent.Pass<ScreenFillColor>().Fill(color);

    /// <summary>Takes away the screen's colour, even one that a fade has left.</summary>
    public static void EmptyScreenColor()
    {
        RenderAgent.End<ScreenFillColor>();
        DisableFadeInOut();
    }

    /// <summary>Covers the world until somebody fades in, or a little longer than that time. A filter that is on keeps its
    /// colour.</summary>
    public static void ScreenFilterOn(Color color, float cycleTime, bool isLock) =>
        RenderAgent.Pass<ScreenFilter>().Cover(color, cycleTime, isLock);

    public static void ScreenFilterOff()
    {
        RenderAgent.End<ScreenFilter>();
        QelNotify.FadeInOut.TempInstance.fadeIn = true;
        QelNotify.FadeInOut.TempInstance.BroadCast();
    }

    /// <summary>A hidden object that darkens the field while it is shown.</summary>
    public static SceneObject CreateCameraFilter(Camera camera, FilterType type)
    {
        var filter = new SceneObject("Screen_Filter : " + type, camera.SceneObject);
        filter.SetActive(false);
        var pass = filter.AddComponent<ScreenPass>();
        pass.Layer = PassLayer.Field;
        pass.Colour = SkillFadeColour with { A = type == FilterType.ScreenFilter ? FilterShare : DarkShare };
        if (type == FilterType.DarkCircle)
            (pass.Kind, pass.Detail, pass.Colour) = (PassKind.Circle, new(0.5f, 0.5f, 0.08f, 0.55f), SkillFadeColour with { A = 0.88f });
        return filter;
    }

    public static void ForceCameraFilterOn(Color color) => ShowDark(true, color);

    public static void ForceCameraFilterOff() => ShowDark(false, SkillFadeColour with { A = DarkShare });

    public static bool IsCameraFilterOn() => Dark != null && Dark.SceneObject.ActiveSelf;

    /// <summary>The world behind a conversation is soft and dim.</summary>
    public static void ForceBlurOn()
    {
        var (blur, shade) = (RenderAgent.Pass<ScreenBlur>(), RenderingConfig.Config.Color_);
        (blur.Enabled, blur.Colour) = (true, Color.Lerp(Color.White, shade, shade.A) with { A = 1 });
        blur.Halvings = RenderingConfig.Config.conversationBlurIterations_;
    }

    public static void ForceBlurOff() => RenderAgent.End<ScreenBlur>();

    public static void DisableAllPostProcess()
    {
        if (Camera.Main is { } camera && camera.GetComponent<PostProcessUpdator>() is { } post) post.Profile = default;
    }

    private static void ShowDark(bool shown, Color color)
    {
        if (Dark == null) return;
        Dark.Colour = color;
        Dark.SceneObject.SetActive(shown);
    }
}
