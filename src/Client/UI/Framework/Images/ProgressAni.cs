using System.Collections;
using Host;

/// <summary>Fills a bar evenly from one value to another.</summary>
public class ProgressAni
{
    private UIProgressbar? progress_;
    private float time_, currentTime_, from_, to_;
    private StepTask? coroutine_;
    private Action? finished;

    public float Time => time_;
    public float Value => progress_ != null ? progress_!.Value : 0;

    public void Init(UIProgressbar progress)
    {
        progress_ = progress;
        time_ = currentTime_ = 0;
        coroutine_ = null;
    }

    public void SetValue(float value)
    {
        if (progress_ == null) return;
        Stop();
        progress_!.Value = value;
    }

    /// <summary>Does nothing while the bar is hidden.</summary>
    /// <param name="stands">For so many seconds it keeps the first value, unless it runs already.</param>
    public void SetValue(float from, float to, float time, Action? finishCallback, float stands = 0)
    {
        if (progress_ == null) return;
        from_ = from;
        to_ = to;
        time_ = time;
        currentTime_ = coroutine_ is { Done: false } ? MathF.Min(currentTime_, 0) : -stands;
        finished = finishCallback;
        bool shown = progress_!.SceneObject.ActiveInHierarchy;
        if (shown && time > 0 && coroutine_ is { Done: false })
        {
            // The fill that still runs goes on with the new values: bars of health are hit again and again.
            progress_.Value = from;
            return;
        }
        Stop();
        if (!shown) return;
        var task = progress_.StartTask(CoFill());
        if (task is { Done: false }) coroutine_ = task;
    }

    private IEnumerator CoFill()
    {
        while (currentTime_ < time_)
        {
            progress_!.Value = from_ + (to_ - from_) * MathF.Max(currentTime_, 0) / time_;
            yield return null;
            currentTime_ += QelTime.DeltaTime;
        }
        coroutine_ = null;
        progress_!.Value = to_;
        finished?.Invoke();
    }

    private void Stop()
    {
        coroutine_?.Stop();
        coroutine_ = null;
    }
}
