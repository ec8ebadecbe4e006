/// <summary>A spot on the map of a maze.</summary>
[Table(20)]
public partial class MazeSpotTable
{
    public partial int Index { get; set; }
    [Default(-1)] public partial int SpotName { get; set; }
    [Default(-1)] public partial int MazeSetIndex { get; set; }
    public partial short SpotType { get; set; }
    [Default(-1)] public partial int SpotPosition { get; set; }
    [Default(-1)] public partial int LinkMazeMainSpot { get; set; }
    [Default(-1)] public partial int LinkMazeSubSpot01 { get; set; }
    [Default(-1)] public partial int LinkMazeSubSpot02 { get; set; }
    [Default(-1)] public partial int LinkMazeSubSpot03 { get; set; }
    [Default(-1)] public partial int DungeonIndex { get; set; }
    [Default(-1)] public partial int AddMazeSkill { get; set; }
    [Default(-1)] public partial float PlayerNPCRewardEventProbabilty { get; set; }
    [Default(-1)] public partial int PlayerNPCRewardGold { get; set; }
    [Default(-1)] public partial float BoxGoldProbability { get; set; }
    public partial short BoxIcon { get; set; }
    [Default(-1)] public partial int BoxID { get; set; }
    public partial short EventType { get; set; }
    [Default(-1)] public partial int EventValue1 { get; set; }

    public SpotType eSpotType => (SpotType)SpotType;
    public BoxType eBoxIcon => (BoxType)BoxIcon;
    public EventType eEventType => (EventType)EventType;

    public int[] LinkMazeSubSpot => field ??= [LinkMazeSubSpot01, LinkMazeSubSpot02, LinkMazeSubSpot03];
}
