/// <summary>A side story of up to five stages.</summary>
[Table(40)]
public partial class BreakInTimeTable
{
    public partial int Index { get; set; }
    [Default(-1)] public partial int EpisodeName { get; set; }
    [Default(-1)] public partial int EpisodeDes { get; set; }
    [Default(-1)] public partial int EpisodeNum { get; set; }
    /// <summary>
    /// This default is the text "-1", not the number that the columns around it use, so a test for
    /// it has to compare strings.
    /// </summary>
    [Default("-1")] public partial string EpisodeResources { get; set; }
    [Default(-1)] public partial int NeedEnergy { get; set; }
    /// <summary>
    /// Stages and heroes are separate columns numbered 01 to 05, each with the default -1. A side
    /// story of three stages can leave Dungeon04 and Dungeon05 at -1, so code that walks the stages
    /// must test each value before it looks up a dungeon.
    /// </summary>
    [Default(-1)] public partial int Dungeon01 { get; set; }
    [Default(-1)] public partial int Dungeon02 { get; set; }
    [Default(-1)] public partial int Dungeon03 { get; set; }
    [Default(-1)] public partial int Dungeon04 { get; set; }
    [Default(-1)] public partial int Dungeon05 { get; set; }
    [Default(-1)] public partial int RepresentHero01 { get; set; }
    [Default(-1)] public partial int RepresentHero02 { get; set; }
    [Default(-1)] public partial int RepresentHero03 { get; set; }
    [Default(-1)] public partial int RepresentHero04 { get; set; }
    [Default(-1)] public partial int RepresentHero05 { get; set; }
    [Default(-1)] public partial int MissionIcon { get; set; }
    [Default(-1)] public partial int MissionText { get; set; }
    public partial bool OpenFlag { get; set; }
}
