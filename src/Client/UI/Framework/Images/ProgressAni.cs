using System.Collections;
using Host;

/// <summary>Fills a bar evenly from one value to another.</summary>
public class ProgressAni
{
    private UIProgressbar? progress_;
    private float time_, currentTime_, from_, to_;
    private StepTask? coroutine_;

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
    public void SetValue(float from, float to, float time, Action? finishCallback)
    {
        if (progress_ == null) return;
        (from_, to_, time_, currentTime_) = (from, to, time, 0);
        Stop();
        if (!progress_!.SceneObject.ActiveInHierarchy) return;
        var task = progress_.StartTask(CoFill(finishCallback));
        if (task is { Done: false }) coroutine_ = task;
    }

    private IEnumerator CoFill(Action? finishCallback)
    {
        while (currentTime_ < time_)
        {
            progress_!.Value = from_ + (to_ - from_) * currentTime_ / time_;
            yield return null;
            currentTime_ += QelTime.DeltaTime;
        }
        coroutine_ = null;
        progress_!.Value = to_;
        finishCallback?.Invoke();
    }

    private void Stop()
    {
        coroutine_?.Stop();
        coroutine_ = null;
    }
}
