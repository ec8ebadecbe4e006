namespace Server.Features;

/// <summary>Nothing can be summoned yet, so no player has a draw to list.</summary>
internal sealed class Summons : Feature
{
    protected override void Open() => On<TreasureListReq, TreasureListResp>((_, _) => { });
}
