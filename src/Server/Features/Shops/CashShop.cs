namespace Server.Features;

/// <summary>Nothing can be bought yet.</summary>
internal sealed class CashShop : Feature
{
    protected override void Open()
    {
        On<CashShopStatListReq>((_, _) => new CashShopStatListResp { StatList = [] });
    }
}
