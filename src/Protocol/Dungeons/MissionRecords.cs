using Halvex;

namespace Qel.Shared;

/// <summary>A mission of the pub in one of its slots.</summary>
[Record] public partial class Mission : Cell
{
    public partial int Id { get; set; }
    public partial int GroupId { get; set; } // the slot, counted from 1
    public partial bool Started { get; set; }
    public partial List<long>? Heroes { get; set; }
    public partial DateTime StartTime { get; set; } // server time
}

/// <summary>A pub mission in flat form, as the lobby's notices use it.</summary>
[Record] public partial class PubMissionRecord : Cell
{
    public partial int GroupId { get; set; }
    public partial int PubMissionId { get; set; }
    public partial long HeroId1 { get; set; }
    public partial long HeroId2 { get; set; }
    public partial long HeroId3 { get; set; }
    public partial long HeroId4 { get; set; }
    public partial long HeroId5 { get; set; }
    public partial long HeroId6 { get; set; }
    public partial DateTime StartDate { get; set; }
    public partial short IsStart { get; set; }
    public partial int RemainSec { get; set; }
}

/// <summary>Where a hero is busy.</summary>
[Record] public partial class Placement : Cell
{
    public partial byte PlaceType { get; set; } // a PlaceType
    public partial int PlaceIndex { get; set; }
    public partial byte PlaceSlot { get; set; }
}
