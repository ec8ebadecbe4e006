using System.Collections;
using Host;

/// <summary>Plays one of its clips on its object, at the pace of the game.</summary>
public class QelAnimation : Component
{
    [Set] public MotionClip[] clips_ = [];

    private readonly Queue<Host.ClipEvent> events_ = [];
    private MotionClip? playClip_;
    private StepTask? task_;

    /// <summary>Begins the clip; for a name that it doesn't have, the one that was played last.</summary>
    public void Play(string clipName)
    {
        playClip_ = Array.Find(clips_, clip => clip.Name == clipName) ?? playClip_;
        if (playClip_ is null)
        {
            QelDebug.LogWarning($"{Name} has no clip '{clipName}'.");
            return;
        }
        events_.Clear();
        foreach (var e in playClip_.Events) events_.Enqueue(e);
        task_?.Stop();
        task_ = StartTask(CoPlay(playClip_));
    }

    private IEnumerator CoPlay(MotionClip clip)
    {
        for (float time = 0; time <= clip.Length;)
        {
            time += QelTime.DeltaTime;
            clip.Sample(SceneObject, time);
            while (events_.TryPeek(out var next) && next.Time <= time)
            {
                events_.Dequeue();
                SceneObject.Send(next.Name, next);
            }
            yield return null;
        }
        if (clip.Loops) Play(clip.Name);
    }
}
