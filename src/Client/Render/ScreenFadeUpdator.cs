using Host;

namespace Rendering;

/// <summary>Holds a picture of the screen while the scene or view changes behind it.</summary>
[Pending("the dissolve between two screens")]
public class ScreenFadeUpdator : QelScenelet
{
    public enum FadeType { None = -1, Short, Long, PushLeft, PushRight, PushUp, PushDown, Max_Types }

    [Pending("the dissolve between two screens")]
    public bool IsProgress
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("the dissolve between two screens")]
    public void TakeScreenShot(FadeType type) => Pending.Note();

    [Pending("the dissolve between two screens")]
    public void Fade(FadeType type) => Pending.Note();
}
