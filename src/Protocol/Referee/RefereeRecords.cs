using Halvex;

namespace Qel.Shared;

// What a room server and the referee of one of its fights tell each other. None of it reaches a player.

/// <summary>Who fights where.</summary>
[Record] public partial class RefereeSetUp : Cell
{
    public partial int PartyId { get; set; }
    public partial int Dungeon { get; set; }
    public partial List<MultiplayMember>? Members { get; set; }
}

/// <summary>Time has passed, and after it a member has sent records.</summary>
[Record] public partial class RefereeCall : Cell
{
    public partial float Seconds { get; set; }
    public partial List<long>? SpeaksFor { get; set; } // the sender, then whom else he drives; 0 stands for the monsters
    public partial List<DeathMatchSyncInfo>? Records { get; set; }
    public partial bool ListsEffects { get; set; }
}

[Record] public partial class RefereeReport : Cell
{
    public partial List<DeathMatchSyncInfo>? Records { get; set; } // those accepted, with the referee's own among them
    public partial List<RefereeUnit>? Units { get; set; } // heroes and the boss
    public partial int Refused { get; set; }
    public partial List<DeathMatchSyncInfo>? Summons { get; set; } // for a member who comes back
    public partial List<DeathMatchSyncInfo>? Effects { get; set; } // for him too, if the call asks for them
}

[Record] public partial class RefereeUnit : Cell
{
    public partial int Actor { get; set; }
    public partial long UserId { get; set; } // 0 for the boss
    public partial long HeroId { get; set; }
    public partial bool IsATeam { get; set; }
    public partial int Hp { get; set; }
    public partial int MaxHp { get; set; }
    public partial float PosX { get; set; }
    public partial float PosY { get; set; }
    public partial float PosZ { get; set; }
    public partial int Dealt { get; set; }
    public partial int Taken { get; set; }
    public partial int Healed { get; set; }
}
