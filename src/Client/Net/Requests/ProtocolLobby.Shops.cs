/*
 * Fetches the shop's products and buys them, leaving ContentsShop to apply the results. A purchase
 * may take several requests, whose rewards Join merges so that ContentsShop is told once.
 */
using System.Collections;
using Halvex;
using Qel.Logics;
using Qel.Shared;

public static partial class ProtocolLobby
{
    public static IEnumerator OnShopProductListReq(Coroutine task, Action? callback) =>
        Ask<ShopProductListResp>(task, new ShopProductListReq(), answer =>
        {
            ContentsShop.instance.SetShopProductListInfo(answer);
            callback?.Invoke();
        });

    /// <summary>Buys several pieces: one by one where each counts for itself, else at once. What was bought is applied together.</summary>
    public static IEnumerator ShopProductBuyReq(Coroutine task, ContentsShopTable table, int count)
    {
        // With a count of 5, a single product takes five requests of one piece, any other product
        // one request of 5.
        bool single = table.eBuyCycle != BuyCycle.None || table.ShopType == (short)ShopType.RouletteEvent;
        int bought = 0;
        ShopProductRewards? rewards = null;
        Response? refusal = null;
        // Held over the whole loop, which is why the requests inside it pass Block.None.
        UIBlocking.On(true);
        for (int left = single ? count : 1; left > 0; left--)
        {
            int pieces = single ? 1 : count;
            yield return Send<ShopProductBuyResp>(task, new ShopProductBuyReq
            {
                ShopType = (sbyte)table.ShopType,
                ProductId = table.ItemIndex,
                BuyCount = pieces,
                ShopId = table.Index,
            }, Block.None);
            // No answer ends the loop, but pieces bought before it are still applied below.
            if (Receive<ShopProductBuyResp>(task, Block.None) is not { } answer) break;
            // A refusal doesn't stop the remaining requests; only the first one is explained.
            if (answer.Result)
            {
                bought += pieces;
                rewards = Join(rewards, answer.ProductRewards);
            }
            else if (refusal is null) Explain(refusal = answer, ShownMessages.Count);
        }
        UIBlocking.Off();
        if (bought > 0) ContentsShop.instance.ResponseShopProductBuy(table, rewards, bought);
    }

    private static ShopProductRewards? Join(ShopProductRewards? first, ShopProductRewards? next)
    {
        // With one side null the other is returned as it is; otherwise the first object is changed
        // and returned.
        if (first is null || next is null) return first ?? next;
        if (next.Rewards is { } more) first.Rewards = first.Rewards is { } held ? held.Add(more) : more;
        first.OriginalPrice += next.OriginalPrice;
        first.Price += next.Price;
        // The latest answer knows the current stock, so it replaces the value while prices add up.
        first.SoldOut = next.SoldOut;
        return first;
    }
}
