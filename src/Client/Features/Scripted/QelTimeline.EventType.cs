/// <summary>What a timeline tells about itself.</summary>
public static class QelTimeline
{
    public enum eEventType { None, CutScene, BattleStart, BossSpawn, Basic, Max }
}
