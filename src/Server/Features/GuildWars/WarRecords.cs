using Qel.Shared;

namespace Server.Features;

/// <summary>How far the server has brought the war.</summary>
[Saved("war calendar")]
internal sealed class WarCalendar
{
    public long? Phase { get; set; }

    /// <summary>When the next sample player attacks, for each guild that is in a battle.</summary>
    public Dictionary<int, DateTime> NextAttacks { get; set; } = [];
}

[Saved("guild war")]
internal sealed class WarState
{
    /// <summary>0 while the master commands.</summary>
    public long Commander { get; set; }
    public DateTime? CommandChanged { get; set; }
    public bool AlwaysRegisters { get; set; }

    // The running round.
    public List<WarEntrant> Entrants { get; set; } = [];
    public bool IsRegistered { get; set; }
    public int Opponent { get; set; }
    public GuildWarRoundRecord Record { get; set; } = new();
    public List<GuildWarBattleLog> Attacks { get; set; } = [];

    /// <summary>What each member has done in this week.</summary>
    public Dictionary<long, GuildWarUserRecord> Merits { get; set; } = [];

    /// <summary>The guild's standings in this season and the last.</summary>
    public Dictionary<int, GuildWarRankingInfo> Standings { get; set; } = [];

    /// <summary>The rounds of this season, the newest first.</summary>
    public List<GuildWarSeasonLog> History { get; set; } = [];
}

internal sealed class WarEntrant
{
    public long Id { get; set; }
    public int Power { get; set; }
    public CastleType Castle { get; set; }
    public byte Position { get; set; }
    public byte Insignia { get; set; }
    public byte AttacksLeft { get; set; }
    public int Score { get; set; }

    public GuildWarBattleTable? Post() => WarRules.Post(Castle, Position);

    public void Take(CastleType castle, int position)
    {
        (Castle, Position) = (castle, (byte)position);
        (Insignia, AttacksLeft) = Post() is { } post ? ((byte)post.InsigniaCount, (byte)post.MilitaryAttackTicket) : default;
    }
}

/// <summary>What belongs to a player, whichever guild he is in.</summary>
[Saved("warrior")]
internal sealed class GuildWarPlayer
{
    public HeroParty? Defence { get; set; }
    public Dictionary<int, HeroParty> AttackParties { get; set; } = [];

    /// <summary>The rounds of this season, the newest first.</summary>
    public List<GuildWarUserRecordLog> Rounds { get; set; } = [];

    /// <summary>At most one of each type.</summary>
    public List<GuildRewardInfo> Rewards { get; set; } = [];
}
