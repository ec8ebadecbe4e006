using Host;

namespace BattleSystem.Component;

public partial class LevelEventData
{
    /// <summary>A cut-scene of the level under the name by which scripts play it.</summary>
    public class TimeLineKeyPair
    {
        [Set] public string key = "";
        [Set] public QelTimeLine? timelineTemplate;
        public QelTimeLine? clone;
    }

    [Set] public List<TimeLineKeyPair> qelTimeLineList = [];

    private IEnumerable<QelTimeLine> TimeLines => qelTimeLineList.Where(static pair => pair.clone != null).Select(static pair => pair.clone!);

    /// <summary>A cut-scene that the level lacks is over at once.</summary>
    public QelTimeLine? PlayTimeLine(string key, Action? onComplete, bool resume)
    {
        var timeLine = qelTimeLineList.Find(pair => pair.key == key)?.clone;
        if (timeLine == null) onComplete?.Invoke();
        else if (resume) timeLine.ResumeTimeline();
        else timeLine.PlayTimeLine(onComplete);
        return timeLine;
    }

    /// <summary>For a cut-scene that stops itself; only the level's own are heard.</summary>
    public void PauseTimeLine(QelTimeLine playing)
    {
        if (TimeLines.Contains(playing)) playing.PauseTimeline();
    }

    public void PauseAllTimeLine()
    {
        foreach (var timeLine in TimeLines) timeLine.PauseTimeline();
    }

    public void ResumeAllTimeLine()
    {
        foreach (var timeLine in TimeLines) timeLine.ResumeTimeline();
    }

    private void MakeTimeLines()
    {
        foreach (var pair in qelTimeLineList)
        {
            if (pair.timelineTemplate == null || pair.clone != null) continue;
            var made = pair.timelineTemplate.SceneObject.Copy(SceneObject);
            pair.clone = made.GetComponent<QelTimeLine>()!;
            pair.clone.Init(true);
            made.SetActive(false);
        }
    }
}
