using Halvex;

namespace Qel.Shared;

/// <summary>A run through the maze.</summary>
[Record] public partial class MazeSeason : Cell
{
    public partial int Season { get; set; }
    public partial int SetId { get; set; }
    public partial DateTime StartedTime { get; set; }
    public partial DateTime EndTime { get; set; }
    public partial int Count { get; set; } // moves left
    public partial int LastSpotId { get; set; } // the last spot cleared, 0 for none
}

/// <summary>A run with its map and the player's heroes.</summary>
[Record] public partial class MazeBrief : MazeSeason
{
    public partial List<MazeSpot>? SpotList { get; set; }
    public partial List<MazeHero>? HeroList { get; set; } // only heroes that have fought
}

/// <summary>A run with its opponents.</summary>
[Record] public partial class Maze : MazeBrief
{
    public partial List<MazeDummyParty>? DummyPartyList { get; set; }
    public partial List<MazeEnemyHero>? EnemyHeroList { get; set; }
}

[Record] public partial class MazeSpot : Cell
{
    public partial int Index { get; set; }
    public partial bool Clear { get; set; }
    public partial int Gold { get; set; }
    public partial int SubSpot01 { get; set; } // further spots to go to from here
    public partial int SubSpot02 { get; set; }
    public partial int SubSpot03 { get; set; }
    public partial sbyte BoxType { get; set; } // a BoxType
    public partial int BoxId { get; set; } // the item code of the box found here, 0 for none
}

/// <summary>What is left of a hero or monster after its last battle.</summary>
[Record] public partial class MazeHero : Cell
{
    public partial long HeroId { get; set; } // a monster has its dungeon in the low half and its spawn id in the high half
    public partial float Hp { get; set; } // a share, 0 to 1
    public partial float Gauge { get; set; } // a share, 0 to 1
}

[Record] public partial class MazeEnemyHero : MazeHero
{
    public partial int PartyType { get; set; }
}

/// <summary>The opponent on one spot.</summary>
[Record] public partial class MazeDummyParty : Cell
{
    public partial int PartyType { get; set; } // the spot
    public partial int BattlePoint { get; set; }
    public partial PlayerProfile? PlayerProfile { get; set; }
    public partial int SeasonScore { get; set; }
    public partial int PrevSeasonRank { get; set; }
    public partial byte Event { get; set; } // 1: pays extra gold
}
