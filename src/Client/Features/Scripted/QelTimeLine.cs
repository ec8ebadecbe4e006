using Host;

/// <summary>Plays the timeline of its object.</summary>
[Pending("timelines")]
public class QelTimeLine : QelScenelet
{
    [Pending("timelines")]
    public void Init(bool resetShader) => Pending.Note();

    [Pending("timelines")]
    public void PlayTimeLine(Action? finish)
    {
        Pending.Note();
        finish?.Invoke();
    }

    [Pending("timelines")]
    public void PauseTimeline() => Pending.Note();

    [Pending("timelines")]
    public void ResumeTimeline() => Pending.Note();
}
