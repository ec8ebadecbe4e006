namespace Server.Features;

/// <summary>Hands out another player's stored party. The match costs nothing and pays nothing, so its reports are only heard.</summary>
internal sealed class FriendlyMatches : Feature
{
    protected override void Open()
    {
        On<AsyncFriendlyPvPInfoReq>((player, request) => Opponent(player, Players[request.OpponentId]));
        On<FriendlyPvPStart>(static (_, _) => null);
        On<FriendlyPvPEnd>(static (_, _) => null);
    }

    private static AsyncFriendlyPvPInfoResp Opponent(Player player, Player other)
    {
        Require(other != player);
        var (party, ladder) = (other.PartyFor(PartyType.Common), Ladder.Of(player.Realm));
        return new() { Skills = other.BattleSetUp(party), PvPMatchingInfo = Duels.AsOpponent(other, party, ladder), MyRanking = ladder.RankOf(player.Id) };
    }
}
