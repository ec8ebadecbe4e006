using Host;

/// <summary>An effect on an element of a window that goes on and off. It is taken from its pool when it is first needed.</summary>
internal sealed class SwitchedEffect(GlintManager.eEffectTag tag)
{
    private ZORGlint? glint;
    private bool isOn;

    public void Set(bool on, Transform at)
    {
        if (on == isOn) return;
        isOn = on;
        if (!on) ZORGlint.SafeDeActive(glint, despawn: false);
        else if (UIBase.FindParentUI(at) is { } window) window.ShowUIEffect(tag, at, ref glint, 1);
    }

    public void Restart(Transform at)
    {
        isOn = false;
        Set(true, at);
    }
}
