using System.Collections;
using Host;

/// <summary>
/// Lets a text that is wider than its label run through it, over and over, with a rest after some
/// rounds. A text that fits stands still.
/// </summary>
public class FlowQelText : GraphicEffect
{
    [Set] public float speed_ = 3.5f;
    [Set] public float flowTime_ = 0.07f;
    [Set] public int waitCount_ = 2;
    [Set] public float waitTime_ = 3;
    [Set] public float spacing_ = 50;

    private QelText? qelText_;
    private StepTask? flowTask_;
    private float value_;
    private int waitCountvalue_;
    private bool isWait_;

    public QelText? QelText => qelText_ != null ? qelText_ : qelText_ = GetComponent<QelText>();

    public bool IsFlow => QelText is { } label && label.Rect.Width < label.PreferredWidth;

    public override void Change(Graphic graphic, List<DrawItem> items)
    {
        if (!IsFlow) return;
        if (flowTask_ is null) SetDirty();
        ModifyVertices(items);
    }

    protected override void OnEnabled() => SetDirty();

    protected override void OnDisabled()
    {
        flowTask_?.Stop();
        flowTask_ = null;
    }

    private void SetDirty()
    {
        if (!IsFlow) return;
        var label = QelText!;
        label.Alignment = Alignment.MiddleLeft;
        label.Wraps = label.BestFit = false;
        flowTask_?.Stop();
        flowTask_ = StartTask(CoFlow());
    }

    // What has left at the left edge comes in again at the right, so a part at the edge is shown twice.
    private void ModifyVertices(List<DrawItem> items)
    {
        var window = QelText!.Rect.Rect;
        float round = QelText.PreferredWidth + spacing_;
        Advance(round);
        for (int i = 0, count = items.Count; i < count; i++)
        {
            var item = items[i];
            item.Area = item.Area with { X = item.Area.X - value_ };
            item.Clip = window;
            items[i] = item;
            if (item.Area.X >= window.X) continue;
            item.Area = item.Area with { X = item.Area.X + round };
            items.Add(item);
        }
    }

    private void Advance(float round)
    {
        value_ += speed_;
        if (value_ <= round) return;
        value_ = 0;
        if (++waitCountvalue_ < waitCount_) return;
        waitCountvalue_ = 0;
        isWait_ = true;
    }

    private IEnumerator CoFlow()
    {
        while (true)
        {
            yield return new WaitForSecondsQelTime(flowTime_);
            if (isWait_)
            {
                yield return new WaitForSecondsQelTime(waitTime_);
                isWait_ = false;
            }
            MarkChanged();
        }
    }
}
