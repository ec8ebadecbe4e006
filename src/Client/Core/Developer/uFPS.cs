/*
 * Counts frames and the time they take, and at least every half second writes their quotient as
 * the frame rate before both start again from zero.
 */
using System.Globalization;
using Host;
using static Kit;

/// <summary>Shows how many frames a second has.</summary>
[Template("UI/afpsmanager"), Window(eUIType.FPS)]
public class uFPS : UIBase, ILook
{
    private const float Interval = 0.5f; // seconds

    [Ui] private QelText text_;

    private float passed;
    private int frames;

    protected override void OnFrame()
    {
        frames++;
        // Unscaled time keeps the rate true when the game's time is slowed or stopped.
        passed += Clock.UnscaledDelta;
        if (passed < Interval) return;
        // Divides by the time really passed, not by Interval: 31 frames in 0.52 seconds show 60
        // fps.
        text_.text = string.Create(CultureInfo.InvariantCulture, $"{frames / passed:0} fps");
        (passed, frames) = (0, 0);
    }

    public uFPS() => layer_ = eUILayer.layer_always;

    Box ILook.Look()
    {
        var look = Place(Note(out text_).Sized(14f).Center().Edged().At(Alignment.UpperCenter, 0, -2, 100, 22));
        text_.RaycastTarget = false;
        return look;
    }
}
