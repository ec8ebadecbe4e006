namespace Server.Features;

/// <summary>Runs through the maze. One lasts until its boss falls, its moves are used up, it is given up or the week ends; then its boxes are handed out.</summary>
internal sealed class Mazes : Feature
{
    /// <summary>How many of the players nearest in strength may guard a spot.</summary>
    private const int Candidates = 5;

    protected override void Open()
    {
        On<MazeNewReq>((player, request) => new MazeNewResp { Maze = Begin(player, request.Difficulty).Brief() });
        On<MazeInfoReq>((player, _) => Describe(player));
        // The guards are also asked for right after the information that has ended a run.
        On<MazeMatchReq>((player, _) => new MazeMatchResp { PartyList = player.Own<MazeRun>().Guards });
        On<MazeStartReq>(Enter);
        On<MazeResumeReq, MazeResumeResp>((player, request) => GameOf(player, request.GameToken));
        On<MazeUpdateReq, MazeUpdateResp>(Update);
        On<MazeEndReq>(End);
        On<MazeGiveUpReq>((player, _) =>
        {
            Require(player.Own<MazeRun>() is { SetId: > 0, Moves: > 0 }, ResultCode.MazeEnded);
            return new MazeGiveUpResp { Rewards = Finish(player) };
        });
    }

    private MazeRun Begin(Player player, int difficulty)
    {
        var set = MazeSetTable.table_.Values.FirstOrDefault(row => row.MazeGroup == difficulty) ?? throw Refuse(ResultCode.InvalidParameter);
        DropOpenGame(player);
        var run = player.Own<MazeRun>();
        run.SetId = Chance.Between(set.MazeSetIndexMin, set.MazeSetIndexMax);
        var rows = MazeSpotTable.table_.Values.Where(row => row.MazeSetIndex == run.SetId).ToList();
        Require(rows.Count > 0, ResultCode.NotFoundKey);
        var today = Now.GetLastDailyResetTime(-1);
        (run.Started, run.Ends, run.Moves, run.Position) = (Now, today.AddDays(7 - ((int)today.DayOfWeek + 6) % 7), set.MazeMoveLimit, rows[0].Index);
        run.Heroes = [];
        run.Spots = rows.ConvertAll(row => new MazeSpot
        {
            Index = row.Index, Clear = row.Index == run.Position, SubSpot01 = row.LinkMazeSubSpot01, SubSpot02 = row.LinkMazeSubSpot02, SubSpot03 = row.LinkMazeSubSpot03,
        });
        run.Guards = [.. rows.Where(static row => row.eSpotType == SpotType.Player).Select(row => FindGuard(player, row)).OfType<MazeDummyParty>()];
        return run;
    }

    private MazeDummyParty? FindGuard(Player player, MazeSpotTable spot)
    {
        int wanted = DungeonTable.GetData(spot.DungeonIndex).StandardBattlePower;
        var near = Players.All.Where(other => other.Id != player.Id && other.Members(other.Preset(0)).Count > 0)
            .OrderBy(other => Math.Abs(other.Power - wanted)).Take(Candidates).ToList();
        if (near.Count == 0) return null;
        var guard = Chance.Pick(near);
        var party = guard.Preset(0);
        int power = (int)guard.Members(party).Sum(static hero => StatusCalculator.Of(hero)[StatusType.BattlePower]);
        return new()
        {
            PartyType = spot.Index, BattlePoint = power, Event = (byte)(Chance.Happens(spot.PlayerNPCRewardEventProbabilty) ? 1 : 0),
            PlayerProfile = new() { UserProfile = guard.Profile, BattlePower = power, HeroProfiles = party.Heroes!.ConvertAll(id => guard.Hero(id)?.ToProfile() ?? new()) },
        };
    }

    private MazeInfoResp Describe(Player player)
    {
        var run = player.Own<MazeRun>();
        Require(run.SetId > 0, ResultCode.MazeSeasonOff);
        if (!run.IsOver(Now)) return new() { Maze = run.Brief() };
        run.Moves = 0;
        return new() { Maze = run.Brief(), Rewards = Finish(player) };
    }

    private static Rewards Finish(Player player)
    {
        var run = player.Own<MazeRun>();
        run.SetId = 0;
        DropOpenGame(player);
        return player.Grant(run.Spots.Where(static spot => spot.BoxId > 0).Select(static spot => new Prize(spot.BoxId)), Reason.MazeReward);
    }

    private static void DropOpenGame(Player player)
    {
        if (player.Own<OpenGame>() is { Token.Length: > 0, Stage.eDungeonType: DungeonType.Maze } game)
            player.CloseGame(game.Token, fightsWon: 0);
    }

    private static OpenGame GameOf(Player player, string token) =>
        player.GameOf(token) is { Stage.eDungeonType: DungeonType.Maze } game ? game : throw Refuse(ResultCode.NotFoundKey);

    private static MazeStartResp Enter(Player player, MazeStartReq request)
    {
        var run = player.Own<MazeRun>();
        var spot = MazeSpotTable.table_.FindData(request.SpotId) ?? throw Refuse(ResultCode.NotFoundKey);
        var stage = DungeonTable.table_.FindData(spot.DungeonIndex) ?? throw Refuse(ResultCode.IllegalCondition);
        run.Entered = spot.Index;
        var game = player.StartGame(stage, player.ChooseParty(PartyType.Maze, request.PartyIndex));
        Require(spot.eSpotType != SpotType.Player || run.Guards.Exists(guard => guard.PartyType == spot.Index), ResultCode.IllegalCondition);
        return new() { GameToken = game.Token, HeroList = run.Heroes };
    }

    /// <summary>Whoever of the party isn't listed is unhurt. Of foes the game reports nothing: they are fresh each time.</summary>
    private static void Update(Player player, MazeUpdateReq report)
    {
        var (run, hurt) = (player.Own<MazeRun>(), Checked(report.HeroList));
        foreach (var hero in player.Members(GameOf(player, report.GameToken).Party)) run.SetHealth(hero.HeroId, hurt.Find(state => state.HeroId == hero.HeroId)?.Hp ?? 1);
    }

    private static MazeEndResp End(Player player, MazeEndReq report)
    {
        var game = player.CloseGame(GameOf(player, report.GameToken).Token, fightsWon: report.Complete ? 1 : 0);
        var run = player.Own<MazeRun>();
        // The list comes with the spot's heal in it, which only a win has earned.
        foreach (var state in Checked(report.HeroList).Where(state => player.Hero(state.HeroId) is not null))
            run.SetHealth(state.HeroId, report.Complete ? state.Hp : Math.Min(state.Hp, run.HealthOf(state.HeroId)));
        return report.Complete ? Win(player, run, game) : new();
    }

    private static MazeEndResp Win(Player player, MazeRun run, OpenGame game)
    {
        var (row, spot, drops) = (MazeSpotTable.GetData(run.Entered), run.Spot(run.Entered), DungeonDropTable.table_.FindData(game.Stage.Droplink));
        (run.Position, spot.Clear, spot.BoxId, spot.BoxType) = (spot.Index, true, Math.Max(0, row.BoxID), (sbyte)row.BoxIcon);
        var rewards = Drops.Pay(player, game, !player.HasCleared(game.DungeonId), Reason.MazeReward, countsMonsters: false).Rewards!;
        spot.Gold = row.eEventType == EventType.Gold ? row.EventValue1 : run.Guards.Exists(guard => guard.PartyType == spot.Index && guard.Event == 1) ? row.PlayerNPCRewardGold : 0;
        if (spot.Gold > 0) player.Grant([new Prize(ItemCode.Gold, spot.Gold)], Reason.MazeReward, into: rewards);

        int stars = Math.Max(1, DungeonRules.MostStars - player.Members(game.Party).Count(hero => run.HealthOf(hero.HeroId) <= 0));
        player.Report(new GameWon(game.Stage, game.Party, new() { Complete = true, Stars = (byte)stars }, player.RecordWin(game.Stage, stars), rewards));
        var answer = new MazeEndResp { Rewards = rewards, NewSpot = spot };
        if (row.eSpotType != SpotType.Boss) return answer;
        run.Moves = 0;
        if (drops is { GoldMax: > 0 }) answer.BonusGold = (int)player.Grant(ItemCode.Gold, drops.GoldMax, Reason.MazeReward).GameMoney;
        return answer;
    }

    private static List<MazeHero> Checked(List<MazeHero>? states)
    {
        Require(states?.TrueForAll(static state => state is { Hp: >= 0 and <= 1, Gauge: >= 0 and <= 1 }) != false);
        return states ?? [];
    }
}
