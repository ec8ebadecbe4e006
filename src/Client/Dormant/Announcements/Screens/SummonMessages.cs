/*
 * Messages for the stages of a drawing, mostly bare signals; the cube messages also tell whether
 * it is a single one.
 */
using Host;
using QelMessenger;

namespace QelNotify;

public class FlipSlot : Messenger<FlipSlot>;

public class Drawing_EndEvent : Messenger<Drawing_EndEvent>;

public class Drawing_ShowCube : Messenger<Drawing_ShowCube>
{
    public bool isOne;
}

public class Drawing_ShowCubeOpenEffect : Messenger<Drawing_ShowCubeOpenEffect>
{
    public bool isOne;
    public SceneObject? thisObj;

    /// <summary>
    /// Releases the scene object, so that the message doesn't keep it after use.
    /// </summary>
    protected override void OnReset() => thisObj = null;
}

public class Drawing_ShowCubeUI : Messenger<Drawing_ShowCubeUI>;

public class Drawing_ShowMapOpenEffect : Messenger<Drawing_ShowMapOpenEffect>;
