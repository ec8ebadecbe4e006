/*
 * On hands the circle's colour, strength and size to the screen effect and enables it; Off
 * disables it and calls back at once, without a fade.
 */
using Host;

namespace Rendering;

/// <summary>A colour around a clear circle in the middle.</summary>
public sealed class ScreenBlend() : ScreenEffect(PassKind.Circle, 0)
{
    public void On(Color color, float size, float fade)
    {
        float edge = size > 0 ? DesignConfig.BattleSkillConfig.Config.ultimateSkillEventProperties.fadeMaskFactor_ : 1;
        Colour = color;
        Amount = fade;
        Detail = new(0.5f, 0.5f, size / 10, edge);
        Enabled = true;
    }

    public void Off(Action? callback)
    {
        Enabled = false;
        callback?.Invoke();
    }
}
