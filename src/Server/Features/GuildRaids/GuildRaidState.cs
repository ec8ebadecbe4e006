namespace Server.Features;

/// <summary>A guild's last raid; the key is the guild's id. The way to it is <see cref="GuildRaid"/>.</summary>
[Saved("guild raid")]
internal sealed class GuildRaidState
{
    public int Dungeon { get; set; }

    /// <summary>A <see cref="GuildRaidStatusType"/>: the last that the guild has been told of.</summary>
    public sbyte Phase { get; set; }
    public DateTime Start { get; set; }

    /// <summary>The boss's fall moves it forward.</summary>
    public DateTime End { get; set; }
    public bool IsWin { get; set; }
    public long Damage { get; set; }
    public Dictionary<long, RaidShare> Shares { get; set; } = [];
    public List<RaidBattle> Battles { get; set; } = [];

    /// <summary>Who was a member at the end and hasn't taken his rewards.</summary>
    public List<long> Unpaid { get; set; } = [];
    public DateTime NextSampleBattle { get; set; }

    /// <summary>How many raids were opened on the day of <see cref="Start"/>, this one included.</summary>
    public int OpenedThatDay { get; set; }
}

internal sealed class RaidShare
{
    public int Battles { get; set; }
    public long Damage { get; set; }
}

/// <summary>One party's fight. Its place in the list, from 1, is the party's id.</summary>
internal sealed class RaidBattle
{
    /// <summary>0 for a party of sample players, whose fight is only reckoned.</summary>
    public int Room { get; set; }
    public List<long> Members { get; set; } = [];
    public DateTime Begun { get; set; }
    public long Score { get; set; }
    public bool IsOver { get; set; }
}

/// <summary>The parties as they went into battle, apart because they are large and seldom read.</summary>
[Saved("guild raid parties")]
internal sealed class GuildRaidParties
{
    public List<UserParty> Parties { get; set; } = [];
}

/// <summary>For which guild a room fights; the key is the room's id.</summary>
[Saved("guild raid room", OnDisk = false)]
internal sealed class GuildRaidRoom
{
    public int GuildId { get; set; }
}
