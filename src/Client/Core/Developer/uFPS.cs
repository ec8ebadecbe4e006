using System.Globalization;
using Host;

/// <summary>Shows how many frames a second has.</summary>
[Template("UI/afpsmanager", Frame.Bare)]
public class uFPS : UIBase, IDesigned
{
    private const float Interval = 0.5f; // seconds

    [Ui] private QelText text_;

    private float passed;
    private int frames;

    protected override void OnFrame()
    {
        frames++;
        passed += Clock.UnscaledDelta;
        if (passed < Interval) return;
        text_.text = string.Create(CultureInfo.InvariantCulture, $"{frames / passed:0} fps");
        (passed, frames) = (0, 0);
    }

    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_always;
        text_.Put(window_, Alignment.UpperCenter, 0, -2, 100, 22);
        (text_.Caption, text_.Content) = (null, "");
        Looks.Edge(Looks.Write(text_, TextRole.Note, 14, Alignment.MiddleCenter));
        text_.RaycastTarget = false;
    }
}
