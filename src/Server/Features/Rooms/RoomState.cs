namespace Server.Features;

[Saved("room", OnDisk = false)]
internal sealed class RoomState
{
    public MultiplayRoomInfo Info { get; set; } = new();

    /// <summary>When the room came into its state.</summary>
    public DateTime Since { get; set; }

    public DateTime Pinged { get; set; }

    /// <summary>The member who leads the room, and whose game is the simulator.</summary>
    public long Leader { get; set; }

    /// <summary>In the order in which they were taken.</summary>
    public List<Seat> Seats { get; set; } = [];

    public List<long> Invited { get; set; } = [];

    /// <summary>The waiting members are leaving, as one has left without whom the room can't go on.</summary>
    public bool IsBreakingUp { get; set; }

    public MultiplayResult? Result { get; set; }
}

/// <summary>One who fights in a room.</summary>
internal sealed class Seat
{
    /// <summary>How many battle indexes belong to each place: more than a party has heroes.</summary>
    private const int IndexesPerPlace = 10;

    public MultiplayMember Member { get; set; } = new();

    /// <summary>From 0. It decides the battle indexes of the heroes.</summary>
    public int Place { get; set; }

    /// <summary>A sample player or a stored party: nobody sits behind it, and the simulator drives its heroes.</summary>
    public bool IsStandIn { get; set; }

    /// <summary>Fights without being a member: the clients know of him from elsewhere.</summary>
    public bool IsStoredOpponent { get; set; }

    public bool HasPaid { get; set; }

    public DateTime DroppedAt { get; set; }

    /// <summary>The player's game was started anew, and goes alone through the states that the room has behind it.</summary>
    public bool IsCatchingUp { get; set; }

    /// <summary>The others take him for cut off while he loads, but his game hears the room.</summary>
    public bool Hears => IsConnected || IsCatchingUp && IsPresent;

    public bool IsLoading => IsCatchingUp && Member.MultiplayState is MultiplayStateType.Enter or MultiplayStateType.EnterComplated;

    /// <summary>For how many seconds his seat is kept. A game that loads the battle again has as long as all have at its start.</summary>
    public int TimeToReturn => IsLoading ? MultiPlayConst.LoadingTimeOut : MultiPlayConst.ReLoginTimeOut;

    /// <summary>The player's line of the result, once there is one.</summary>
    public MultiplayUserResult Line { get; set; } = new();

    /// <summary>What the result tells him he has got.</summary>
    public Rewards? Rewards { get; set; }

    public long UserId => Member.UserId;

    public bool IsATeam => Member.PlayerProfile!.IamATeam;

    public bool IsConnected => Member.ConnectState == MultiplayConnectType.Connect;

    /// <summary>Gave up, was sent away or didn't come back. His heroes fight on.</summary>
    public bool HasLeft => Member.ConnectState is MultiplayConnectType.Disconnect or MultiplayConnectType.Disconnected;

    /// <summary>A real player who is there or may still come.</summary>
    public bool IsPresent => !IsStandIn && !HasLeft;

    /// <summary>A player with a saved party, as a battle needs him. Each place has battle indexes of its own, all below those of monsters.</summary>
    public static MultiplayMember Describe(Player player, HeroParty party, int place, bool isATeam)
    {
        List<HeroProfile> heroes = [.. (party.Heroes ?? []).Select(id => player.Hero(id)?.ToProfile() ?? new())];
        foreach (var (i, hero) in heroes.Where(static hero => hero.HeroId > 0).Index()) hero.BattleHeroIdx = (byte)(place * IndexesPerPlace + i + 1);
        return new()
        {
            UserId = player.Id, PartyIndex = party.Index, AccountBuff = player.BattleSetUp(party),
            PlayerProfile = new() { UserProfile = player.Profile, HeroProfiles = heroes, IamATeam = isATeam, BattlePower = player.PowerOf(party) },
        };
    }

    public void Set(byte state, byte connection) => (Member.OldMultiplayState, Member.MultiplayState, Member.ConnectState) = (Member.MultiplayState, state, connection);
}

/// <summary>
/// A ticket taken for a fight which isn't over. Rooms end with their server, and then it is given back, but not to the player whose own
/// game has ended it.
/// </summary>
[Saved("room entry")]
internal sealed class OpenEntry
{
    public sbyte BattleType { get; set; }

    public static void Note(Player player, sbyte battleType)
    {
        if (player.Id != player.Realm.HostId) player.Own<OpenEntry>().BattleType = battleType;
    }
}

/// <summary>The room in which a player has a seat; 0 for none.</summary>
[Saved("room of player", OnDisk = false)]
internal sealed class RoomPlace
{
    public int Room { get; set; }
}
