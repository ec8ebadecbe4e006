using System.Collections;
using Host;

namespace Qel;

public static class GraphicFades
{
    /// <summary>Takes a graphic to an opacity in real seconds, whatever else was under way with it.</summary>
    public static void CrossFadeAlpha(this Graphic graphic, float alpha, float seconds)
    {
        graphic.StopAllTasks();
        if (seconds > 0 && graphic.SceneObject.ActiveInHierarchy) graphic.StartTask(Fade(graphic, alpha, seconds));
        else graphic.Alpha = alpha;
    }

    private static IEnumerator Fade(Graphic graphic, float to, float seconds)
    {
        float from = graphic.Alpha;
        for (float passed = 0; passed < seconds; passed += Clock.UnscaledDelta)
        {
            graphic.Alpha = from + (to - from) * passed / seconds;
            yield return null;
        }
        graphic.Alpha = to;
    }
}
