using Host;

[Pending("timelines")]
public class QelTimeline : QelScenelet
{
    public enum eEventType { None, CutScene, BattleStart, BossSpawn, Basic, Max }
}
