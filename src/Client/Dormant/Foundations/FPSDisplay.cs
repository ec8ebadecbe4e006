/*
 * Builds its own canvas and label at the start, then rewrites the label in each frame from a
 * smoothed frame time.
 */
using System.Globalization;
using Host;

/// <summary>Writes the time of a frame into the upper left corner of the screen.</summary>
public class FPSDisplay : Component
{
    private float deltaTime;
    private Text? label;

    protected override void OnStart()
    {
        var sheet = new SceneObject("frame time", SceneObject, ui: true);
        var canvas = sheet.AddComponent<Canvas>();
        canvas.ScaleMode = ScaleMode.Pixels;
        canvas.SortingOrder = short.MaxValue;
        var line = new SceneObject("label", sheet, ui: true);
        line.Rect.Pin(0, 0, Screen.Width);
        // Taken from the screen only once: at a height of 1080 the line is 54 high.
        line.Rect.Pin(1, 0, Screen.Height * 5 / 100);
        label = line.AddComponent<Text>();
        label.FontSize = Screen.Height * 5 / 100;
        label.Alignment = Alignment.UpperLeft;
        label.Color = new(0, 0, 0.5f);
    }

    protected override void OnFrame()
    {
        // Moves a tenth of the way to the newest time, which softens single slow frames. With
        // steady frames of 20 ms the value climbs from 0 to 2, then 3.8, and so on towards 20.
        deltaTime += (Clock.UnscaledDelta - deltaTime) * 0.1f;
        if (label != null)
            label.Content = string.Format(CultureInfo.CurrentCulture, "{0:0.0} ms ({1:0.} fps)", deltaTime * 1000, 1 / deltaTime);
    }
}
