/*
 * Reveals a text with two labels, of which the fading copy holds one letter more than the label
 * itself. Init resets the state and, for Stack, starts CoStack, which raises the copy's alpha with
 * unscaled time. Each time the interval is over, PlayStack moves both labels on by one letter,
 * with EventCount as the shared position. After the last letter it shows the whole text, stops the
 * task and calls back.
 */
using System.Collections;
using Host;

/// <summary>
/// Writes a text letter by letter: each one fades in on a copy of the label and then stands on the
/// label itself.
/// </summary>
public class QelTextAnimation : Component
{
    /// <summary>Letter by letter, all at once, or not at all.</summary>
    public enum eAnimationType { Stack, Immidately, Max }

    [Set] public string testString_ = "";
    [Set] public QelText? label_;
    [Set] public float aniIntervalTime_ = 0.05f;
    [Set] public QelText? labelAlpha_;

    public QelText? Text => label_;
    public float IntervalTime => aniIntervalTime_;
    public float ProgressTime { get; set; }
    public string Data { get; set; } = "";

    /// <summary>How many letters stand on the fading copy.</summary>
    public int EventCount { get; set; }
    public StepTask? EventTask { get; set; }
    public eAnimationType AniType { get; set; } = eAnimationType.Max;
    public Action? Callback { get; set; }
    public bool IsEndEvent => EventTask is null;

    public void Init(eAnimationType type, string text)
    {
        SceneObject.SetActive(true);
        Data = text;
        ProgressTime = 0;
        EventCount = 1;
        AniType = type;
        if (label_ == null) return;
        if (labelAlpha_ == null) labelAlpha_ = CopyLabel(label_!);
        // Max ends here: the data is stored, but neither label is written.
        if (type == eAnimationType.Max) return;
        Stop();
        if (type == eAnimationType.Immidately) ShowAll();
        else if (SceneObject.ActiveInHierarchy)
        {
            var task = StartTask(CoStack());
            // With an empty text, PlayStack ends at its first call and leaves EventCount at 1, so
            // CoStack's loop doesn't run. A task that is already done isn't kept, and IsEndEvent
            // stays true.
            if (task is { Done: false }) EventTask = task;
        }
    }

    public void TestStart() => Init(eAnimationType.Stack, testString_);

    public void StopAnimation()
    {
        Stop();
        // A stop from outside also calls back, but just for Stack.
        if (AniType == eAnimationType.Stack) Callback?.Invoke();
    }

    public void ForceImmidatelyEvent()
    {
        StopAnimation();
        ShowAll();
    }

    public void PlayStack()
    {
        // For "Hi" the calls give copy "H" and label "", then "Hi" and "H"; at the third, 3 > 2
        // ends the run.
        if (EventCount > TaggedText.Count(Data))
        {
            ShowAll();
            StopAnimation();
            return;
        }
        labelAlpha_!.text = TaggedText.Start(Data, EventCount);
        label_!.text = TaggedText.Start(Data, EventCount - 1);
        EventCount++;
    }

    protected override void OnDestroyed() => Callback = null;

    private IEnumerator CoStack()
    {
        labelAlpha_!.Alpha = 0;
        PlayStack();
        while (EventCount > 1)
        {
            ProgressTime += Clock.UnscaledDelta;
            labelAlpha_.Alpha = ProgressTime / aniIntervalTime_;
            if (ProgressTime >= aniIntervalTime_)
            {
                // Without this the next letter would stand at full strength for a frame before it
                // fades in.
                labelAlpha_.Alpha = 0;
                PlayStack();
                ProgressTime = 0;
            }
            yield return null;
        }
    }

    private void Stop()
    {
        EventTask?.Stop();
        EventTask = null;
    }

    private void ShowAll()
    {
        label_!.text = Data;
        labelAlpha_!.text = "";
    }

    private static QelText CopyLabel(QelText label)
    {
        // The copy goes beside the label, so the label must have a parent.
        var copy = label.SceneObject.Copy(label.Transform.Parent!.SceneObject);
        copy.Name = label.Name + " fading";
        return copy.GetComponent<QelText>()!;
    }
}
