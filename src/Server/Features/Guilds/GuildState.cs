namespace Server.Features;

/// <summary>All that is kept of a guild; its key is the guild's id. The way to it is <see cref="Guild"/>.</summary>
[Saved("guild")]
internal sealed class GuildState
{
    public string Name { get; set; } = "";
    public string Notice { get; set; } = "";
    public int Image { get; set; }
    public byte JoinLv { get; set; }
    public byte Admission { get; set; }
    public DateTime Founded { get; set; }
    public int Level { get; set; } = 1;
    public int Exp { get; set; }

    /// <summary>What the ranking goes by.</summary>
    public int Point { get; set; }
    public int Gold { get; set; }
    public int Items { get; set; }

    /// <summary>In the order in which they joined.</summary>
    public List<GuildMember> Members { get; set; } = [];

    /// <summary>By player, since when each waits.</summary>
    public Dictionary<long, DateTime> Applicants { get; set; } = [];
    public Dictionary<long, DateTime> Invited { get; set; } = [];
    public Dictionary<int, int> SkillLevels { get; set; } = [];
    public GuildMission Mission { get; set; } = new();
}

internal sealed class GuildMember
{
    public long Id { get; set; }

    /// <summary>A <see cref="GuildType"/>: lower stands higher.</summary>
    public sbyte Class { get; set; }
    public DateTime Joined { get; set; }
    public int GivenGold { get; set; }
    public int GivenItems { get; set; }
}

internal sealed class GuildMission
{
    public int Id { get; set; }
    public DateTime Start { get; set; }
    public DateTime End { get; set; }
    public int Count { get; set; }

    /// <summary>When each milestone was reached, as far as they are.</summary>
    public List<DateTime> Reached { get; set; } = [];
}

/// <summary>The newest line first; the key is the guild's id.</summary>
[Saved("guild log")]
internal sealed class GuildJournal
{
    public List<GuildLog> Lines { get; set; } = [];
}

/// <summary>A player's side of it. The day's check-in stays his when he changes guilds.</summary>
[Saved("membership")]
internal sealed class Membership
{
    /// <summary>0: in none.</summary>
    public int GuildId { get; set; }
    public int AppliedTo { get; set; }
    public DateTime WaitsUntil { get; set; }
    public GuildUserDetail Detail { get; set; } = new();
}

internal sealed record JoinedGuild(Guild Guild) : Deed;

/// <param name="Class">A <see cref="GuildType"/>.</param>
internal sealed record ChangedClass(Guild Guild, sbyte Class) : Deed;

/// <summary>The player is about to leave or to be expelled. Whoever still needs him refuses.</summary>
internal sealed record LeavingGuild(Guild Guild) : Deed;

/// <summary>The last member has left; features remove what they keep under this id.</summary>
internal sealed record GuildDissolved(int GuildId) : Deed;
