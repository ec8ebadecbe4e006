namespace Server.Features;

/// <summary>A player's way through the maze. There is none while it has no set.</summary>
[Saved("maze")]
internal sealed class MazeRun
{
    public int SetId { get; set; }
    public DateTime Started { get; set; }
    public DateTime Ends { get; set; }
    public int Moves { get; set; }

    /// <summary>Where the player stands, and where the open game is fought.</summary>
    public int Position { get; set; }
    public int Entered { get; set; }
    public List<MazeSpot> Spots { get; set; } = [];
    public List<MazeDummyParty> Guards { get; set; } = [];

    /// <summary>What is left of those who have fought.</summary>
    public List<MazeHero> Heroes { get; set; } = [];

    public MazeSpot Spot(int index) => Spots.Find(spot => spot.Index == index) ?? throw Refuse(ResultCode.NotFoundKey);

    public bool IsOpen(int index) => !Spot(index).Clear && Spot(Position).Links().Contains(index);

    public bool IsOver(DateTime now) => Moves < 1 || now >= Ends;

    public float HealthOf(long heroId) => Heroes.Find(hero => hero.HeroId == heroId)?.Hp ?? 1;

    /// <summary>The fallen stay fallen.</summary>
    public void SetHealth(long heroId, float share)
    {
        if (HealthOf(heroId) <= 0) return;
        Heroes.RemoveAll(hero => hero.HeroId == heroId);
        Heroes.Add(new() { HeroId = heroId, Hp = share });
    }

    public MazeBrief Brief() => new()
    {
        SetId = SetId, StartedTime = Started, EndTime = Ends, Count = Moves, LastSpotId = Position, SpotList = Spots, HeroList = Heroes,
    };
}

/// <summary>A battle of the maze is fought on the spot that was entered, and costs a move.</summary>
internal sealed class MazeGames : GameKind
{
    protected override DungeonType Type => DungeonType.Maze;

    public override void Admit(Player player, DungeonTable stage, HeroParty party)
    {
        var run = player.Own<MazeRun>();
        Require(run.SetId > 0, ResultCode.MazeSeasonOff);
        Require(!run.IsOver(player.Realm.Now), ResultCode.MazeEnded);
        Require(MazeSpotTable.table_.FindData(run.Entered)?.DungeonIndex == stage.Index && run.IsOpen(run.Entered), ResultCode.IllegalCondition);
        Require(player.Members(party).TrueForAll(hero => run.HealthOf(hero.HeroId) > 0), ResultCode.IllegalCondition);
    }

    public override void Charge(Player player, DungeonTable stage) => player.Own<MazeRun>().Moves--;

    /// <summary>A battle of the maze ends by a message of its own.</summary>
    public override GameEndResp End(Player player, OpenGame game, GameEndReq report) => throw Refuse(ResultCode.IllegalCondition);
}
