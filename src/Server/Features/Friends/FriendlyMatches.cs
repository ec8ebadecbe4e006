namespace Server.Features;

/// <summary>Hands out another player's stored party. The match costs nothing and pays nothing, so its reports are only heard.</summary>
internal sealed class FriendlyMatches : Feature
{
    protected override void Open()
    {
        On<AsyncFriendlyPvPInfoReq>((_, request) => Opponent(Players[request.OpponentId]));
        On<FriendlyPvPStart>(static (_, _) => null);
        On<FriendlyPvPEnd>(static (_, _) => null);
    }

    private static AsyncFriendlyPvPInfoResp Opponent(Player other)
    {
        var party = other.PartyFor(PartyType.Common);
        return new()
        {
            Skills = other.BattleSetUp(party),
            PvPMatchingInfo = new()
            {
                UserId = other.Id, NickName = other.Profile.Nickname, Image = other.Profile.Image, Level = other.Profile.Level, BattlePower = other.Profile.BattlePoint,
                HeroProfiles = [.. (party.Heroes ?? []).Select(id => other.Hero(id) ?? new HeroProfile())],
            },
        };
    }
}
