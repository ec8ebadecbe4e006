using Halvex;

namespace Qel.Shared;

/// <summary>Another player as lists of friends show one.</summary>
[Record] public partial class Friend : Cell
{
    public partial long FriendId { get; set; }
    public partial string Name { get; set; }
    public partial int Level { get; set; }
    public partial int Image { get; set; } // a unit skin
    public partial long HeroId { get; set; }
    public partial int BattlePoint { get; set; }
    public partial bool IsOnline { get; set; }
    public partial DateTime LastLogoffTime { get; set; }
    public partial bool IsPointSend { get; set; } // the player gave this friend today's points
    public partial bool IsPointRecv { get; set; } // this friend gave the player today's points
    public partial bool IsPointRecvCheck { get; set; } // and the player has taken them
    public partial int GuildId { get; set; }
    public partial int GuildImage { get; set; }
    public partial string GuildName { get; set; }
    public partial int OccupyPvpRank { get; set; } // 0: none
    public partial int CompetitionPvpScore { get; set; }
    public partial int DeathMatchScore { get; set; }
    public partial int GrandArenaScore { get; set; }
    public partial bool IsHeroBorrowed { get; set; }
}

[Record] public partial class FriendInvite : Cell
{
    public partial long UserId { get; set; }
    public partial DateTime RegTime { get; set; }
}
