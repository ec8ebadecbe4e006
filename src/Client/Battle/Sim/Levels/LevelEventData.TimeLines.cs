using Host;

namespace BattleSystem.Component;

public partial class LevelEventData
{
    /// <summary>The cut-scenes that scripts may play in this level, by their names.</summary>
    [Set] public List<string> qelTimeLineList = ["entrance", "boss"];

    private readonly Dictionary<string, QelTimeLine?> clones = [];

    private IEnumerable<QelTimeLine> TimeLines => clones.Values.OfType<QelTimeLine>();

    /// <summary>A cut-scene that the level lacks is over at once.</summary>
    public QelTimeLine? PlayTimeLine(string key, Action? onComplete, bool resume)
    {
        var timeLine = qelTimeLineList.Contains(key)
            ? clones[key] = clones.GetValueOrDefault(key) is { } made ? made : QelTimeLine.Make(key, SceneObject)
            : null;
        if (timeLine == null) onComplete?.Invoke();
        else if (resume) timeLine.ResumeTimeline(onComplete);
        else timeLine.PlayTimeLine(onComplete);
        return timeLine;
    }

    public void PauseAllTimeLine()
    {
        foreach (var timeLine in TimeLines) timeLine.PauseTimeline();
    }

    public void ResumeAllTimeLine()
    {
        foreach (var timeLine in TimeLines) timeLine.ResumeTimeline();
    }
}
