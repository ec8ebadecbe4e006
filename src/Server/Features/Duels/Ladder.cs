namespace Server.Features;

/// <summary>The places of occupation, the best first. They last from season to season.</summary>
[Saved("duel-ladder")]
internal sealed class Ladder
{
    public List<long> Places { get; set; } = [];

    /// <summary>With the sample players on it.</summary>
    public static Ladder Of(Realm realm)
    {
        var ladder = realm.Store.Get<Ladder>();
        ladder.Places = [.. ladder.Places.Where(id => realm.Players.Find(id) is not null).Union(realm.Players.Samples.Select(static sample => sample.Id).Reverse())];
        return ladder;
    }

    /// <summary>With that player as well; a newcomer stands last.</summary>
    public static Ladder With(Player player)
    {
        var ladder = Of(player.Realm);
        if (!ladder.Places.Contains(player.Id)) ladder.Places.Add(player.Id);
        return ladder;
    }

    public int RankOf(long playerId) => Places.IndexOf(playerId) + 1;

    /// <returns>How many places the winner has climbed.</returns>
    public int Conquer(long winner, long loser)
    {
        int from = Places.IndexOf(winner), to = Places.IndexOf(loser);
        if (to < 0 || to > from) return 0;
        (Places[from], Places[to]) = (loser, winner);
        return from - to;
    }
}

[Saved("duelist")]
internal sealed class Duelist
{
    // In this season, as the attacker.
    public int Won { get; set; }
    public int Lost { get; set; }
    public byte StraightWins { get; set; }

    public int PrevSeasonRank { get; set; }
    public bool RewardWaits { get; set; }

    /// <summary>Somebody has taken his place since he last looked for opponents.</summary>
    public bool HasLostRank { get; set; }

    public List<long> Offered { get; set; } = [];
    public List<PvPLogRecord> Log { get; set; } = [];

    // The last duel that he began. It has an outcome once it is over, which a repeated report is told again.
    public string Token { get; set; } = "";
    public long Opponent { get; set; }
    public bool IsFighting { get; set; }
    public DuelOutcome? Outcome { get; set; }
}

internal sealed record DuelOutcome(int Rank, int Climbed, Rewards Rewards);

/// <summary>Against a stored party, in occupation or the grand arena.</summary>
internal sealed record DuelWon(DungeonTable Stage) : Deed;

/// <summary>A duel's ticket is taken when its fight begins.</summary>
internal sealed class DuelGames : GameKind
{
    protected override DungeonType Type => DungeonType.PVP;

    public override void Admit(Player player, DungeonTable stage, HeroParty party)
    {
        Require(Season.Daily(player.Realm.Now).IsOpenAt(player.Realm.Now), ResultCode.PvPSeasonOff);
        Require(player.Count(ItemCode.OccupyTicket) > 0, ResultCode.InsufficientEntryTicket);
    }

    public override void UseTicket(Player player, OpenGame game)
    {
        var duelist = player.Own<Duelist>();
        Require(duelist.Token == game.Token, ResultCode.IllegalCondition);
        player.Pay(ItemCode.OccupyTicket, 1, Reason.OccupyPvPEntrance);
        duelist.IsFighting = true;
    }

    /// <summary>A duel ends by a message of its own.</summary>
    public override GameEndResp End(Player player, OpenGame game, GameEndReq report) => throw Refuse(ResultCode.IllegalCondition);
}
