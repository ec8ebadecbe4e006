using System.Security.Cryptography;

namespace Server.Features;

/// <summary>
/// Battles from their start to their end. The client fights; the server knows which game is open, what it costs and what it pays.
/// A kind of dungeon joins in with a <see cref="GameKind"/>. Modes with messages of their own use <see cref="PlayerGames"/>.
/// </summary>
internal sealed class Games : Feature
{
    protected override void Open()
    {
        On<GameStartReq>((player, request) =>
        {
            var stage = DungeonTable.table_.FindData(request.DungeonId) ?? throw Refuse(ResultCode.NotFoundKey);
            return new GameStartResp { GameToken = player.StartGame(stage, player.ChooseParty(request.PartyType, request.PartyIndex)).Token };
        });
        On<GameEndReq>((player, report) =>
        {
            var kind = GameKind.Of(player.GameOf(report.GameToken).Stage);
            return kind.End(player, player.CloseGame(report.GameToken, kind.ShareWon(report)), report);
        });
        On<GameResumeReq, GameResumeResp>((player, request) => player.GameOf(request.GameToken));
        On<GameRevivalReq, GameRevivalResp>((player, request) => Revive(player, player.GameOf(request.GameToken)));
        On<EntryTicketUseReq, EntryTicketUseResp>((player, request) => UseTicket(player, player.GameOf(request.GameToken)));
    }

    private static void Revive(Player player, OpenGame game)
    {
        int cost = DungeonRules.RevivalCost(game.Stage.eDungeonType, game.Revivals++);
        Require(cost >= 0, ResultCode.ReachedLimit);
        if (cost > 0) player.Pay(ItemCode.Dia, cost, Reason.GameRevival);
    }

    /// <summary>The client repeats this request when the answer is late.</summary>
    private static void UseTicket(Player player, OpenGame game)
    {
        if (!game.IsTicketUsed) GameKind.Of(game.Stage).UseTicket(player, game);
        game.IsTicketUsed = true;
    }
}

/// <summary>The one game that a player is in; it has no token when there is none.</summary>
[Saved("game")]
internal sealed class OpenGame
{
    public string Token { get; set; } = "";
    public int DungeonId { get; set; }

    /// <summary>As it was at the start.</summary>
    public HeroParty Party { get; set; } = new();
    public int Revivals { get; set; }
    public bool IsTicketUsed { get; set; }
    public DateTime Started { get; set; }

    internal DungeonTable Stage => DungeonTable.GetData(DungeonId);
}

internal sealed record GameStarted(DungeonTable Stage, HeroParty Party) : Deed;

/// <summary>Whoever has more to give for a win grants it into the rewards.</summary>
internal sealed record GameWon(DungeonTable Stage, HeroParty Party, GameEndReq Report, int NewStars, Rewards Rewards) : Deed;

internal static class PlayerGames
{
    /// <summary>The strongest party still has to walk up to its enemies. A real one has never needed less than ten.</summary>
    private static readonly TimeSpan shortestFight = TimeSpan.FromSeconds(2);

    extension(Player player)
    {
        /// <summary>Checks and charges as the stage's kind says. A game that was still open is lost.</summary>
        public OpenGame StartGame(DungeonTable stage, HeroParty party)
        {
            var kind = GameKind.Of(stage);
            Require(party.Heroes?.Exists(static id => id > 0) == true, ResultCode.IllegalCondition);
            Require(player.Profile.Level >= stage.NeedLevel, ResultCode.InsufficientUserLevel);
            kind.Admit(player, stage, party);
            kind.Charge(player, stage);
            var game = player.Own<OpenGame>();
            (game.Token, game.DungeonId, game.Revivals, game.IsTicketUsed) = (RandomNumberGenerator.GetHexString(32), stage.Index, 0, false);
            game.Party = new() { Type = party.Type, Index = party.Index, Heroes = [.. party.Heroes!], SpiritId = party.SpiritId };
            game.Started = player.Realm.Now;
            player.Report(new GameStarted(stage, game.Party));
            return game;
        }

        /// <summary>Refuses any token but that of the open game.</summary>
        public OpenGame GameOf(string token) => player.Own<OpenGame>() is { Token.Length: > 0 } game && game.Token == token ? game : throw Refuse(ResultCode.NotFoundKey);

        /// <summary>
        /// Finds the open game and ends it: the token opens nothing any more. Refuses to have won that many fights sooner than anybody could.
        /// </summary>
        public OpenGame CloseGame(string token, float fightsWon)
        {
            var game = player.GameOf(token);
            var lasted = player.Realm.Now - game.Started;
            player.RequirePossible(lasted >= fightsWon * shortestFight, $"{fightsWon} won in {lasted.TotalSeconds:0.0} s");
            game.Token = "";
            return game;
        }

        /// <summary>
        /// Refuses what no party could have done. It is told as a fault, so that journeys and benchmarks end if it ever meets an honest player.
        /// </summary>
        public void RequirePossible(bool condition, string result)
        {
            if (condition) return;
            player.Realm.Fault($"{player} is refused a result that nobody could have: {result}.");
            throw Refuse(ResultCode.IllegalCondition);
        }
    }
}
