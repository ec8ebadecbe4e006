namespace Host;

/// <summary>A stretch of a timeline. It begins once and ends once, also when it lies wholly between two frames.</summary>
public abstract class TimelineClip
{
    public float start, length = 0.5f;

    /// <summary>The clips of a group are muted together.</summary>
    public string group = "";

    internal bool Begun, Over;

    /// <summary>Each time that its timeline is played.</summary>
    protected internal virtual void Create(Timeline timeline) { }

    protected internal virtual void Begin(Timeline timeline) { }

    /// <param name="time">Since its own start.</param>
    protected internal virtual void Update(Timeline timeline, float time) { }

    /// <summary>Called at the clip's end, also when its timeline is cut short.</summary>
    protected internal virtual void End(Timeline timeline) { }
}

/// <summary>Clips, and moments at which operations are called on the object that carries it.</summary>
public sealed class Timeline : Playback
{
    [Set] private List<ClipEvent> moments = [];

    public List<ClipEvent> Moments => moments;
    public List<TimelineClip> Clips { get; } = [];
    public HashSet<string> MutedGroups { get; } = [];

    /// <summary>Stops it, and ends the clips that are under way.</summary>
    public void Cut()
    {
        Stop();
        foreach (var clip in Clips) EndOnce(clip);
    }

    protected override void OnPlay()
    {
        foreach (var clip in Clips)
        {
            clip.Begun = clip.Over = false;
            clip.Create(this);
        }
        PassClips(0);
    }

    protected override void OnPassed(float from, float to)
    {
        foreach (var m in moments)
            if ((m.Time > from || from == 0 && m.Time == 0) && m.Time <= to)
                SceneObject.Send(m.Name, m.Text.Length > 0 ? m.Text : m.Number != 0 ? m.Number : null);
        PassClips(to);
    }

    private void PassClips(float time)
    {
        foreach (var clip in Clips)
        {
            if (clip.Over || time < clip.start || MutedGroups.Contains(clip.group) || Destroyed) continue;
            if (!clip.Begun)
            {
                clip.Begun = true;
                clip.Begin(this);
            }
            if (!clip.Over) clip.Update(this, MathF.Min(time - clip.start, clip.length));
            if (time > clip.start + clip.length) EndOnce(clip);
        }
    }

    private void EndOnce(TimelineClip clip)
    {
        bool isUnderWay = clip.Begun && !clip.Over;
        clip.Over = true;
        if (isUnderWay) clip.End(this);
    }
}
