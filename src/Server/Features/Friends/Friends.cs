namespace Server.Features;

/// <summary>Nobody has friends yet.</summary>
internal sealed class Friends : Feature
{
    protected override void Open()
    {
        On<FriendContextReq>((_, _) => new FriendContextResp());
        On<FriendListReq>((_, _) => new FriendListResp());
        On<FriendShowReq, FriendShowResp>(static (player, request) => Require(player.Hero(request.HeroId) is not null, ResultCode.ErrHeroUnit));
    }
}
