using System.Numerics;
using Host;

/// <summary>Keeps its element as large as a label's text, with some space around it.</summary>
public class FitTextSize : Component
{
    [Set] public QelText? source_;
    [Set] public Vector2 Padding_;
    [Set] public bool isFitStart_;

    protected override void OnStart()
    {
        if (source_ == null) return;
        source_!.CallUpdateGeometry += FitRectTransform;
        if (isFitStart_) FitRectTransform(source_);
    }

    protected override void OnDestroyed()
    {
        if (source_ != null) source_!.CallUpdateGeometry -= FitRectTransform;
    }

    private void FitRectTransform(QelText label) =>
        ((UIRect)Transform).Size = new Vector2(label.PreferredWidth, label.PreferredHeight) + Padding_;
}
