/*
 * Scales the target evenly from startScale_ to endScale_ and then invokes the callback. Playing
 * again or ResetScale stops the task, and the callback of the stopped run isn't invoked.
 * Destruction goes through ResetScale too, which leaves a target that is another object at its end
 * size.
 */
using System.Collections;
using System.Numerics;
using Host;

/// <summary>Lets its element pop up: from one size to another, quickly.</summary>
public class uDirectionScale : QelScenelet
{
    [Set] public Transform? target_;
    [Set] public float startScale_ = 2;
    [Set] public float endScale_ = 1;
    [Set] public float playTime_ = 0.3f;
    [Set] public bool playAtAwake_;

    private StepTask? coroutine_;
    private Action? callback_;

    public void Play(Action? callback)
    {
        if (target_ == null)
        {
            QelDebug.Log("target is null!");
            return;
        }
        callback_ = callback;
        coroutine_?.Stop();
        coroutine_ = StartTask(CoPlay());
    }

    public void ResetScale()
    {
        coroutine_?.Stop();
        coroutine_ = null;
        if (target_ != null) target_.LocalScale = new Vector3(endScale_);
    }

    protected override void OnCreated()
    {
        // Must come before Play, which does nothing without a target.
        if (target_ == null) target_ = Transform;
        if (playAtAwake_) Play(null);
    }

    protected override void OnDestroyed() => ResetScale();

    private IEnumerator CoPlay()
    {
        for (float passed = 0; passed < playTime_;)
        {
            passed += QelTime.DeltaTime;
            target_!.LocalScale = new Vector3(startScale_ + (endScale_ - startScale_) * passed / playTime_);
            yield return null;
        }
        // Frames seldom end exactly at playTime_, so the end size is set here.
        target_!.LocalScale = new Vector3(endScale_);
        // Cleared before the callback, which may call Play and store a new task.
        coroutine_ = null;
        callback_?.Invoke();
    }
}
